/*
 * Decides whether a carrier counts as verified: one flag that is set, or a licence status that
 * says active or licensed, is enough.
 */
import type { CarrierRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';

export function carrierVerified(carrier: CarrierRecord | null | undefined): boolean {
  if (!carrier) return false;
  // The check below is strict, so the text "true" or the number 1 in one of these fields does not
  // count.
  const flags = [carrier.verified, carrier.is_verified, carrier.is_licensed];
  // Both spellings of the field are read; the second is used when the first is null or undefined.
  const licence = statusCode(carrier.licence_status ?? carrier.license_status);
  return flags.includes(true) || licence === 'ACTIVE' || licence === 'LICENSED';
}
