const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

/**
 * The phone pictures the app for its list of recent apps before the app can cover itself. From
 * Android 13 on the list shows no picture then; the user's own screenshots stay possible.
 */
module.exports = (config) =>
  withMainActivity(config, (activity) => {
    activity.modResults.contents = CodeGenerator.mergeContents({
      src: activity.modResults.contents,
      newSrc: [
        '    if (android.os.Build.VERSION.SDK_INT >= android.os.Build.VERSION_CODES.TIRAMISU) {',
        '      setRecentsScreenshotEnabled(false)',
        '    }',
      ].join('\n'),
      tag: 'private-recents',
      anchor: /super\.onCreate\(/,
      offset: 1,
      comment: '//',
    }).contents;
    return activity;
  });
