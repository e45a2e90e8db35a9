import { useState } from 'react';
import { useAction } from '@/ui/data/useAction';

/** Several things to do on one screen, one of them at a time; `doing` names it. */
export function useActions<Name extends string>() {
  const { running, error, run } = useAction();
  const [started, setStarted] = useState<Name | null>(null);

  return {
    doing: running ? started : null,
    error,
    run: <Result>(name: Name, work: () => Promise<Result>, after?: (result: Result) => unknown) => {
      if (running) return;
      setStarted(name);
      void run(work, { after });
    },
  };
}
