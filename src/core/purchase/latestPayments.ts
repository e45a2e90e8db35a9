import { unlessRefused } from '../api/calls';
import { InsuranceApi } from '../api/insurance';
import { PaymentsApi } from '../api/payments';
import { orNone } from '../domain/errors';
import type { PaymentRecord } from '../domain/purchaseRecords';
import { hasEnded, isSettled } from '../domain/purchaseStage';
import { forgetWithPerson } from '../forgetting';
import type { PageEnvelope } from '../page';
import { timeNow } from '../serverTime';

/** No insurer takes longer to issue what was paid. */
export const ISSUED_WITHIN_MS = 60 * 86_400_000;

const madeAt = (payment?: PaymentRecord) => Date.parse(payment?.created_at ?? '');

/** How long ago it was ordered; of one without a date nobody can say. */
export const ageOf = (payment?: PaymentRecord): number => timeNow() - madeAt(payment);

/** By payment, what it is for, where the list does not say so. It never changes. */
const applications = new Map<string, string | null | undefined>();
forgetWithPerson(() => applications.clear());

/**
 * One that the server refuses is passed over. What has just been ordered need not be found yet, and where money may have
 * gone the refusal may have been a passing one: these are asked for again.
 */
async function withApplication(payment: PaymentRecord): Promise<PaymentRecord> {
  const { id, proposal_id } = payment;
  if (proposal_id || (isSettled(payment.status) && ageOf(payment) > ISSUED_WITHIN_MS)) return payment;
  if (!applications.has(id)) {
    const read = await unlessRefused(() => InsuranceApi.payment(id));
    if (read === 'refused' && !hasEnded(payment.status)) return payment;
    applications.set(id, read === 'refused' ? null : read.proposal_id);
  }
  return { ...payment, proposal_id: applications.get(id) };
}

/** The pages behind the first that are read as well. Where the oldest come first, the last may hold a single payment. */
function furtherPages({ items, info }: PageEnvelope<PaymentRecord>): readonly number[] {
  const [first, last] = [madeAt(items[0]), madeAt(items.at(-1))];
  if (!info.hasMore) return [];
  if (first < last) return [info.lastPage - 1, Math.max(2, info.lastPage)].filter((page) => page > 1);
  return ageOf(items.at(-1)) > ISSUED_WITHIN_MS ? [] : [2];
}

/** Two phones must agree which of two came first, also in the same second. Those without a date stay where they are. */
export function latestFirst(one: PaymentRecord, other: PaymentRecord): number {
  const apart = madeAt(other) - madeAt(one);
  if (apart !== 0) return apart || 0;
  return other.id.length - one.id.length || (other.id > one.id ? 1 : -1);
}

/** The account's payments, while or after they are read. */
export type Account = Promise<readonly PaymentRecord[]>;

/** The account's payments of that time, the latest first. For most people one request is enough. */
export async function latestPayments(): Account {
  const first = await PaymentsApi.list().catch(orNone);
  if (!first) return [];
  const further = await Promise.all(furtherPages(first).map((page) => PaymentsApi.list(page)));
  const all = [first, ...further].flatMap(({ items }) => items);
  const payments = await Promise.all(all.map(withApplication));
  return payments.sort(latestFirst);
}
