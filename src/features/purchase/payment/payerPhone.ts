import type { Network } from './NetworkTiles';

/** A Cameroonian number, as the operators' payments take it. */
export const isPayerPhone = (phone: string): boolean => /^\+237[26]\d{8}$/.test(phone);

/** The operator whose numbers begin like this one; null where the beginning doesn't tell. */
export function networkOf(phone: string): Network | null {
  if (/^\+2376(7|5[0-4])/.test(phone)) return 'mtn_momo';
  if (/^\+2376(9|5[5-9])/.test(phone)) return 'orange_money';
  return null;
}

/** Chosen beside such a number, the operator would ask somebody it doesn't know. */
export const isOfAnother = (phone: string, network: string): boolean =>
  ![null, network].includes(networkOf(phone));
