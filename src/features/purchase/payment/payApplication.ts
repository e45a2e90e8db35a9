import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { useInsurance } from '@/core/purchase';

/** Pays the application on screen. Null when nothing was done: the store is busy, or holds another one by now. */
export async function payApplication(
  proposalId: string,
  provider: string,
  phone: string,
): Promise<PaymentRecord | null> {
  const { proposal, requestPayment } = useInsurance.getState();
  return proposal?.id === proposalId ? requestPayment(provider, phone) : null;
}
