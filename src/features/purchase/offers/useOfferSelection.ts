import { useNavigation } from 'expo-router';
import { useState } from 'react';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { useInsurance } from '@/core/purchase';

/** Takes an offer and then opens the application made from it, unless the person has left the screen. */
export function useOfferSelection(open: (proposalId: string) => void) {
  const navigation = useNavigation();
  const [selecting, setSelecting] = useState<string | null>(null);
  const [error, setError] = useState<unknown>(null);

  const select = async (offer: OfferRecord) => {
    const { busy, selectOffer } = useInsurance.getState();
    if (busy) return;
    setSelecting(offer.id);
    setError(null);
    try {
      const proposal = await selectOffer(offer);
      if (proposal && navigation.isFocused()) open(proposal.id);
    } catch (failure) {
      setError(failure);
    } finally {
      setSelecting(null);
    }
  };

  return { selecting, error, select };
}
