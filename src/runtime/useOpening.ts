import { create } from 'zustand';
import type { LostPicture } from './findLostPicture';

interface Opening {
  /** Where an opened notification leads to, until the app has gone there. */
  readonly route: string | null;
  /** Until the screen that it was taken for has it, whatever else is opened before. */
  readonly picture: LostPicture | null;
}

export const useOpening = create<Opening>()(() => ({ route: null, picture: null }));
