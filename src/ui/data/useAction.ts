import { NavigationContext } from 'expo-router/react-navigation';
import { useContext, useRef, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { ask, type Question } from '@/platform/dialogs';
import { STEP_UP_CANCELLED } from '../stepUp/runWithStepUp';
import { handleStepUpRequired, withStepUp } from '../stepUp/stepUp';

interface Options<Result> {
  /** Asked in a dialog before anything happens. */
  ask?: Omit<Question, 'cancel'>;
  /** The purpose of a security code that the action waits for; then it goes on by itself. */
  stepUp?: string | null;
  /** The other way: when the server wants a code for this purpose, the person gives it, comes back and presses again. */
  stepUpReturn?: string;
  /** After success, once the person is on this screen: whoever has looked elsewhere meanwhile is led on at the return. */
  after?: (result: Result) => unknown;
}

/** Something that the person starts and waits for: one run at a time, and why the last one failed. */
export function useAction() {
  const { t } = useTranslation();
  const navigation = useContext(NavigationContext);
  const started = useRef(false);
  const [running, setRunning] = useState(false);
  const [error, setError] = useState<unknown>(null);
  /** What had been asked and answered before the code: it is not asked again for the press that is missing. */
  const [proved, setProved] = useState<{ asked?: string } | null>(null);

  /** For what must not happen late: nobody's phone begins a call while they read something else. */
  const isHere = () => navigation?.isFocused() !== false;
  /**
   * Goes on at once, or at the return of whoever looks elsewhere, also when what was pressed is no longer drawn; never
   * once the screen is closed.
   */
  const whenHere = async () => {
    while (!isHere())
      await new Promise<void>((resolve) => {
        const stop = navigation?.addListener('focus', () => {
          stop?.();
          resolve();
        });
      });
  };
  /** What the work has to ask on its way. Whoever has left says no: on another screen it would be about something else. */
  const askHere = async (question: Question) => isHere() && ask(question);

  const run = async <Result>(work: () => Promise<Result>, options: Options<Result> = {}): Promise<void> => {
    const { ask: question, stepUp, stepUpReturn, after } = options;
    // A second tap can come before the screen is drawn again.
    if (started.current) return;
    started.current = true;
    try {
      const isAnswered = !question || proved?.asked === question.title;
      // Whoever wants something else now has given up what the code was for.
      if (!isAnswered) setProved(null);
      if (!isAnswered && !(await ask({ cancel: t('cancel'), ...question }))) return;
      setRunning(true);
      setError(null);
      setProved(null);
      const result = await (stepUp ? withStepUp(stepUp, work, isHere) : work());
      if (result === STEP_UP_CANCELLED || !after) return;
      await whenHere();
      await after(result as Result);
    } catch (failure) {
      const outcome = stepUpReturn && isHere() ? await handleStepUpRequired(failure, stepUpReturn) : null;
      if (outcome === 'granted') setProved({ asked: question?.title });
      else if (outcome !== 'cancelled') setError(failure ?? {});
    } finally {
      started.current = false;
      setRunning(false);
    }
  };

  return { running, error, run, isHere, whenHere, askHere, onePressMissing: proved !== null };
}
