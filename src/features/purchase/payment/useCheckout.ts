import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useLoad } from '@/ui/data/useLoad';

/**
 * The application to pay: the one named, else the one in hand when checkout opened. Never another that the store
 * has taken up since.
 */
export function useCheckout(named?: string) {
  const isFocused = useIsFocused();
  const [heldFirst] = useState(() => useInsurance.getState().proposal?.id);
  const id = named || heldFirst;
  const held = useInsurance((state) => state.proposal);
  const proposal = held && held.id === id ? held : null;

  const { loading, error, reload } = useLoad(async () => {
    if (!id) return null;
    const answer = await useInsurance.getState().loadProposal(id);
    // Taken for one that got lost, it would be asked for again without end.
    if (answer.id !== id) throw new Error('The answer is another application.');
    return answer;
  }, [id]);

  // A screen beneath or above this one may have opened another application meanwhile, or paid for this one.
  const isLost = isFocused && Boolean(id) && !proposal && !loading && !error;
  const standing = isLost ? 'lost' : isFocused ? 'in front' : 'away';
  const loadAgain = useEffectEvent(() => {
    if (!loading) void reload();
  });
  useEffect(() => {
    if (standing !== 'away') loadAgain();
  }, [standing]);

  return { id, proposal, loading: loading || isLost, error, reload: () => void reload() };
}
