import { useState } from 'react';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useAction } from '@/ui/data/useAction';

/** Takes an offer and then opens the application made from it, once the person is there to see it. */
export function useOfferSelection(open: (proposalId: string) => void) {
  const { running, error, run } = useAction();
  const [offer, setOffer] = useState<OfferRecord | null>(null);
  // New prices are new offers: why an old one was refused no longer matters.
  const isListed = useInsurance(({ offers }) => offer !== null && offers.includes(offer));

  const select = async (chosen: OfferRecord) => {
    const { busy, selectOffer } = useInsurance.getState();
    if (busy || running) return;
    setOffer(chosen);
    await run(() => selectOffer(chosen), { after: (proposal) => proposal && open(proposal.id) });
  };

  return { selecting: running && offer ? offer.id : null, error: isListed ? error : null, select };
}
