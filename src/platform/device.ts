import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import { manufacturer, modelName, osVersion } from 'expo-device';
import { getCalendars, getLocales } from 'expo-localization';
import { Platform } from 'react-native';

export interface DeviceLocale {
  languageTag: string;
  languageCode: string;
}

/** What the phone says about itself and about the app on it. Unknown texts are empty. */
export const device = {
  platform: Platform.OS as string,
  manufacturer: manufacturer ?? '',
  model: modelName ?? '',
  osVersion: osVersion ?? '',
  appVersion: nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  buildVersion: nativeBuildVersion ?? '',
  /** As ordered in the phone's settings; they can change while the app runs. */
  locales: (): DeviceLocale[] =>
    getLocales().map(({ languageTag, languageCode }) => ({ languageTag, languageCode: languageCode ?? '' })),
  timeZone: (): string => getCalendars()[0].timeZone ?? '',
};
