import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** The picture that the phone shows while the app starts. */
export const splash = {
  keep: (): void => {
    preventAutoHideAsync().catch(() => {});
  },
  hide,
};
