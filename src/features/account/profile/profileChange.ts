import type { CustomerProfile } from '@/core/api/account';
import type { JsonRecord } from '@/core/domain/json';
import { rows } from '@/core/page';
import { profileToValues } from '@/forms/formPayload';
import type { FormValues } from '@/forms/formValues';
import type { Facts } from '@/forms/masterFields';

/**
 * What a saved profile form sends. The server keeps what is not named: an answer that the person has emptied, such as
 * the town of the region before, is taken back by its name. The list of beneficiaries replaces the server's: it goes
 * along only when the person has seen whom the server knows, and an empty one only when they have taken everybody out
 * or there is nobody to lose.
 */
export function profileChange(
  form: Facts,
  loaded: CustomerProfile | undefined,
  values: FormValues,
): JsonRecord {
  const { beneficiaries, ...others } = form;
  if (!loaded) return others;
  const { beneficiaries: people, ...known } = profileToValues(loaded);
  const emptied = Object.keys(known).filter((key) => known[key] && values[key]?.trim() === '');
  const change = { ...Object.fromEntries(emptied.map((key) => [key, null])), ...others };
  const kept = beneficiaries === undefined && rows(loaded.beneficiaries).length > 0;
  return kept ? change : { ...change, beneficiaries: beneficiaries ?? [] };
}
