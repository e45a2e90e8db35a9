import { useInsurance } from '@/core/purchase/useInsurance';
import { useAction } from '@/ui/data/useAction';
import { AskFirstError } from './samePurchase';

/** The press that pays. Until it has ended, nothing may be changed that it was pressed for. */
export function usePaying() {
  const { running, error, run } = useAction();
  const busy = useInsurance((state) => state.busy);
  /** The question is answered first, and its own button pays. */
  const isAsked = error instanceof AskFirstError;
  return { isHeld: running || busy, error, isAsked, run };
}
