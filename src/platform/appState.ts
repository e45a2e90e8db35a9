/*
 * Reduces React Native's app states to two places, for now and for each change.
 */
import { AppState } from 'react-native';

export type AppPlace = 'active' | 'background';

/**
 * All but 'background' counts as active, null and the 'inactive' of iOS too, so a listener can
 * hear 'active' twice running.
 */
const placeOf = (state: string | null): AppPlace => (state === 'background' ? 'background' : 'active');

/** Whether the app is in front of the user. */
export const appState = {
  now: (): AppPlace => placeOf(AppState.currentState),
  listen(listener: (place: AppPlace) => void): () => void {
    const subscription = AppState.addEventListener('change', (state) => listener(placeOf(state)));
    return () => subscription.remove();
  },
};
