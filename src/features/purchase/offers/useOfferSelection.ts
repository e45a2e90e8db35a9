import { useState } from 'react';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useLeadOn } from '../useLeadOn';

/** Takes an offer and then opens the application made from it, once the person is there to see it. */
export function useOfferSelection(open: (proposalId: string) => void) {
  const leadOn = useLeadOn();
  const [selecting, setSelecting] = useState<string | null>(null);
  const [refused, setRefused] = useState<{ offer: OfferRecord; error: unknown } | null>(null);
  // New prices are new offers: why an old one was refused no longer matters.
  const isListed = useInsurance(({ offers }) => refused !== null && offers.includes(refused.offer));

  const select = async (offer: OfferRecord) => {
    const { busy, selectOffer } = useInsurance.getState();
    if (busy) return;
    setSelecting(offer.id);
    setRefused(null);
    try {
      const proposal = await selectOffer(offer);
      if (proposal) leadOn(() => open(proposal.id));
    } catch (error) {
      setRefused({ offer, error });
    } finally {
      setSelecting(null);
    }
  };

  return { selecting, error: isListed ? refused?.error : null, select };
}
