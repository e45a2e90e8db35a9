const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Android refuses plain http by itself only from version 9 on. */
module.exports = (config) =>
  withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:usesCleartextTraffic'] = 'false';
    return android;
  });
