import type { CustomerProfile } from '@/core/api/account';
import { rows } from '@/core/page';
import type { Facts } from '@/forms/masterFields';

/**
 * What a saved profile form sends. An empty list deletes the people whom the server knows: it is sent only when the
 * person has seen them and taken them out, or when there is nobody to lose.
 */
export function profileChange(form: Facts, loaded: CustomerProfile | undefined): Facts {
  const { beneficiaries, ...others } = form;
  if (rows(beneficiaries).length > 0) return form;
  const emptied = loaded && (beneficiaries !== undefined || rows(loaded.beneficiaries).length === 0);
  return emptied ? { ...others, beneficiaries: [] } : others;
}
