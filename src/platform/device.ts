import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import { manufacturer, modelName, osVersion } from 'expo-device';
import { getLocales } from 'expo-localization';

/** What the phone says about itself and about the app on it. Unknown texts are empty. */
export const device = {
  manufacturer: manufacturer ?? '',
  model: modelName ?? '',
  osVersion: osVersion ?? '',
  appVersion: nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  buildVersion: nativeBuildVersion ?? '',
  /** As ordered in the phone's settings; they can change while the app runs. */
  languageTags: (): string[] =>
    getLocales().map(({ languageTag, languageCode }) => languageTag || languageCode || ''),
};
