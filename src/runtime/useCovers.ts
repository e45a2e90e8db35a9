import { create } from 'zustand';

/** What lies over the screens besides the gate. */
export const useCovers = create<{
  /** The app is in the background: nothing is shown to whoever looks at the phone. */
  readonly away: boolean;
  readonly locked: boolean;
}>()(() => ({ away: false, locked: false }));
