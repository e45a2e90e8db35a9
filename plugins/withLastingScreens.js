const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Where the phone's settings for letters, display and language end up. */
const SETTINGS = ['fontScale', 'fontWeightAdjustment', 'density', 'locale', 'layoutDirection'];

/** Whoever changes them while the app is open keeps what was typed: else Android builds every screen anew. */
module.exports = (config) =>
  withAndroidManifest(config, (android) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults);
    const handled = activity.$['android:configChanges']?.split('|') ?? [];
    activity.$['android:configChanges'] = [...new Set([...handled, ...SETTINGS])].join('|');
    return android;
  });
