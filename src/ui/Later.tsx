import { type ReactNode, useDeferredValue } from 'react';

/** What lies below the first screenful: it is drawn once that stands, so that a slow phone shows something sooner. */
export function Later({ children }: { children: ReactNode }) {
  return useDeferredValue(true, false) ? children : null;
}
