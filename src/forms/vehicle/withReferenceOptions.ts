import type { ContractFieldSpec } from '@/forms/contractField';
import type { VehicleReference } from './vehicleReference';

/** A field about the vehicle, such as its fuel, offers what the vehicle reference lists, if it lists anything. */
export function withReferenceOptions(
  field: ContractFieldSpec,
  reference: VehicleReference | null,
): ContractFieldSpec {
  const entries = field.reference && reference?.[field.reference];
  if (!entries?.length) return field;
  return { ...field, options: entries.map(({ code, label }) => ({ value: code, label })) };
}
