import { create } from 'zustand';

/** The route that an opened notification or a lost picture leads to, until the app has gone there. */
export const useOpening = create<{ readonly route: string | null }>()(() => ({ route: null }));
