import { normalizeCameroonPhone } from '@/auth/phone';

type Phone = string | null | undefined;

/**
 * The payout number as it is sent. One that was not changed stays as it was saved: written anew it would pass for
 * another number, which takes a code.
 */
export function payoutPhone(saved: Phone, typed: Phone): Phone {
  const phone = normalizeCameroonPhone(typed ?? '');
  return phone === normalizeCameroonPhone(saved ?? '') ? saved : phone;
}
