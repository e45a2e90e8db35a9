import { useState } from 'react';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { useInsurance } from '@/core/purchase';
import { useLeadOn } from '../useLeadOn';

/** Takes an offer and then opens the application made from it, once the person is there to see it. */
export function useOfferSelection(open: (proposalId: string) => void) {
  const leadOn = useLeadOn();
  const [selecting, setSelecting] = useState<string | null>(null);
  const [error, setError] = useState<unknown>(null);

  const select = async (offer: OfferRecord) => {
    const { busy, selectOffer } = useInsurance.getState();
    if (busy) return;
    setSelecting(offer.id);
    setError(null);
    try {
      const proposal = await selectOffer(offer);
      if (proposal) leadOn(() => open(proposal.id));
    } catch (failure) {
      setError(failure);
    } finally {
      setSelecting(null);
    }
  };

  return { selecting, error, select };
}
