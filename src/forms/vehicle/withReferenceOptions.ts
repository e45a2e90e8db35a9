import type { ContractFieldSpec } from '@/forms/contractField';
import type { VehicleReference } from './vehicleReference';

/** A field about the vehicle, such as its fuel, offers what the vehicle reference lists. */
export function withReferenceOptions(
  field: ContractFieldSpec,
  reference: VehicleReference | null,
): ContractFieldSpec {
  if (!field.reference) return field;
  const entries = reference?.[field.reference] ?? [];
  return { ...field, options: entries.map(({ code, label }) => ({ value: code, label })) };
}
