const { CodeGenerator, withMainApplication } = require('expo/config-plugins');

/**
 * The app has light screens only. Without this a phone in dark mode gives it dark dialogs, a dark bar under the
 * screens and a dark flash before the first of them.
 */
module.exports = (config) =>
  withMainApplication(config, (application) => {
    application.modResults.contents = CodeGenerator.mergeContents({
      src: application.modResults.contents,
      newSrc:
        '    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_NO)',
      tag: 'light-theme',
      anchor: /super\.onCreate\(/,
      offset: 1,
      comment: '//',
    }).contents;
    return application;
  });
