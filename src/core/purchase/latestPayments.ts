import { PaymentsApi } from '../api/payments';
import { orNone } from '../domain/errors';
import type { PaymentRecord } from '../domain/purchaseRecords';

/** No insurer takes longer to issue what was paid. */
export const ISSUED_WITHIN_MS = 60 * 86_400_000;

/** The account's payments of that time, the latest first. For most people one request is enough. */
export async function latestPayments(): Promise<readonly PaymentRecord[]> {
  const first = await PaymentsApi.list().catch(orNone);
  if (!first) return [];
  const { items, info } = first;
  const reachesBack = Date.now() - Date.parse(items.at(-1)?.created_at ?? '') > ISSUED_WITHIN_MS;
  return !info.hasMore || reachesBack ? items : [...items, ...(await PaymentsApi.list(2)).items];
}
