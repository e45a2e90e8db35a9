import { useInsurance } from '@/core/purchase/useInsurance';
import { useAction } from '@/ui/data/useAction';

/** The press that pays. Until it has ended, nothing may be changed that it was pressed for. */
export function usePaying() {
  const { running, error, run } = useAction();
  const busy = useInsurance((state) => state.busy);
  return { isHeld: running || busy, error, run };
}
