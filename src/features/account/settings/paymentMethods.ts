/*
 * Works out a customer's payment methods from the payments alone, and masks phone numbers for
 * display. methodsFromPayments folds the payments into a map with one entry for each pair of
 * operator and number, then sorts the entries.
 */
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';

const PAID = ['SUCCEEDED', 'SUCCESSFUL', 'SUCCESS', 'PAID', 'COMPLETED'];

/** A number that the customer has paid with. Nothing is stored as a method: the payments tell. */
export interface PaymentMethodSummary {
  readonly key: string;
  readonly provider?: string | null;
  readonly phone: string;
  readonly count: number;
  readonly last?: string | null;
  readonly succeeded: boolean;
}

type Payment = Pick<PaymentRecord, 'provider' | 'payer_phone_e164' | 'status' | 'created_at' | 'updated_at'>;

/** By operator and number, the latest first. */
export function methodsFromPayments(payments: readonly Payment[]): PaymentMethodSummary[] {
  const methods = new Map<string, PaymentMethodSummary>();
  for (const { provider, payer_phone_e164: phone, status, created_at, updated_at } of payments) {
    if (!phone) continue;
    const key = `${provider}|${phone}`;
    const known = methods.get(key);
    // Dates are compared as text further down, which follows time only as long as they are all
    // written alike, with the year first.
    const date = created_at ?? updated_at;
    // Replaces the entry made so far: last keeps the later date, and succeeded stays true once a
    // payment has gone through, even if later ones fail.
    methods.set(key, {
      key,
      provider,
      phone,
      count: (known?.count ?? 0) + 1,
      last: date && (!known?.last || date > known.last) ? date : known?.last,
      succeeded: known?.succeeded || PAID.includes(statusCode(status)),
    });
  }
  return [...methods.values()].sort((a, b) => (b.last ?? '').localeCompare(a.last ?? ''));
}

const HIDDEN = '•• •••';

export function maskedPhone(phone: string): string {
  const end = phone.slice(-3);
  // The digit after the country code stays visible: +237677123456 becomes "+237 6•• ••• 456".
  if (phone.startsWith('+237') && phone.length > 8) return `+237 ${phone[4]}${HIDDEN} ${end}`;
  // Seven characters or fewer are shown whole, as the first four and last three would give them
  // all away.
  return phone.length > 7 ? `${phone.slice(0, 4)} ${HIDDEN} ${end}` : phone;
}
