import { Linking } from 'react-native';

/** Leaves a link to the app that serves it: browser, dialler, mail, chat. False when there is none. */
export const openLink = (url: string): Promise<boolean> =>
  Linking.openURL(url).then(
    () => true,
    () => false,
  );

/** This app's page in the phone's settings, where a refused permission can be given. */
export const openSettings = (): Promise<boolean> =>
  Linking.openSettings().then(
    () => true,
    () => false,
  );
