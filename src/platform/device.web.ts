import Constants from 'expo-constants';
import type * as phone from './device';

/** A browser doesn't know what it runs on. */
export const device: typeof phone.device = {
  manufacturer: '',
  model: '',
  osVersion: '',
  appVersion: Constants.expoConfig?.version ?? '',
  buildVersion: '',
  languageTags: () => [...navigator.languages],
};
