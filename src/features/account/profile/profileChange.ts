import type { CustomerProfile } from '@/core/api/account';
import { rows } from '@/core/page';
import type { Facts } from '@/forms/masterFields';

/**
 * What a saved profile form sends. Its list of beneficiaries replaces the server's: it goes along only when the person
 * has seen whom the server knows, and an empty one only when they have taken everybody out or there is nobody to lose.
 */
export function profileChange(form: Facts, loaded: CustomerProfile | undefined): Facts {
  const { beneficiaries, ...others } = form;
  if (!loaded) return others;
  const kept = beneficiaries === undefined && rows(loaded.beneficiaries).length > 0;
  return kept ? others : { ...others, beneficiaries: beneficiaries ?? [] };
}
