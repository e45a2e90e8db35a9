/**
 * Builds an XML resource that excludes every listed storage domain from both cloud backup and
 * device transfer, then points the manifest's application element at it. The rules are put
 * together once, when the plugin is loaded; the file and the attribute are written when the
 * Android project is generated.
 */
const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

/**
 * Each domain but external also gets its device-protected twin: root gives root and device_root,
 * nine entries in all.
 */
const DOMAINS = ['root', 'file', 'database', 'sharedpref', 'external'].flatMap((domain) =>
  domain === 'external' ? [domain] : [domain, `device_${domain}`],
);

const nothingIn = (tag) =>
  [
    `  <${tag}>`,
    ...DOMAINS.map((domain) => `    <exclude domain="${domain}" path="." />`),
    `  </${tag}>`,
  ].join('\n');

const RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
${nothingIn('cloud-backup')}
${nothingIn('device-transfer')}
</data-extraction-rules>
`;

/**
 * `allowBackup: false` stops backups, but from Android 12 on not the copy that a new phone draws from
 * the old one: that takes these rules.
 */
module.exports = (config) => {
  const withRules = withDangerousMod(config, [
    'android',
    (android) => {
      const folder = join(android.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'no_backups.xml'), RULES);
      return android;
    },
  ]);
  return withAndroidManifest(withRules, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    // The name must stay that of the file written above, without its extension, or the resource
    // will not resolve.
    application.$['android:dataExtractionRules'] = '@xml/no_backups';
    return android;
  });
};
