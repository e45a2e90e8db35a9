/*
 * Inspects the generated Android project as text and fails when a setting the app relies on is
 * absent or an unwanted one is present. The files are read first, so the `android` folder must
 * exist already. Each finding becomes the end of a sentence in `problems`, and the exit code tells
 * whether there were any.
 */
import { existsSync, readFileSync } from 'node:fs';
import { at } from './run.mjs';

/** What the app may ask of a phone; a package that brings a further permission fails here. */
const PERMISSIONS = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'CAMERA',
  'INTERNET',
  'POST_NOTIFICATIONS',
  'USE_BIOMETRIC',
  'USE_FINGERPRINT',
  'VIBRATE',
  // The camera stores its pictures through it up to Android 9.
  'WRITE_EXTERNAL_STORAGE',
];

/** Settings of the phone that may change while the app is open, without a new screen in place of what was typed. */
const SETTINGS = [
  'density',
  'fontScale',
  'fontWeightAdjustment',
  'layoutDirection',
  'locale',
  'smallestScreenSize',
];

const manifest = readFileSync(at('android/app/src/main/AndroidManifest.xml'), 'utf8');
const activity = readFileSync(at('android/app/src/main/java/cm/velmora/app/MainActivity.kt'), 'utf8');
const gradle = readFileSync(at('android/app/build.gradle'), 'utf8');
const properties = readFileSync(at('android/gradle.properties'), 'utf8');
const theme = readFileSync(at('src/ui/theme.ts'), 'utf8');
/**
 * The theme is the source of the typeface names, so a face added there must also be among the
 * Android assets.
 */
const faces = [...theme.matchAll(/'(Inter_\w+)'/g)].map(([, name]) => name);
/**
 * The pattern expects the activity's name before its `configChanges`. Without a match no setting
 * counts as handled, and all of them are reported.
 */
const [, handled = ''] =
  /<activity [^>]*android:name="\.MainActivity"[^>]*?android:configChanges="([^"]*)"/.exec(manifest) ?? [];
/**
 * An element marked `tools:node="remove"` takes a permission away instead of asking for it, so it
 * does not count.
 */
const asked = [
  ...manifest.matchAll(/<uses-permission [^>]*?android:name="android\.permission\.(\w+)"[^>]*>/g),
]
  .filter(([element]) => !element.includes('tools:node="remove"'))
  .map(([, name]) => name);

/**
 * Settings are compared as whole names: `locale|density` handles two and leaves four to report.
 * The release signing is looked for before the next closing brace, so that another build type's
 * key does not count. For updates, either switching them off or naming a certificate is enough.
 */
const problems = [
  ...asked.filter((name) => !PERMISSIONS.includes(name)).map((name) => `asks for ${name}`),
  ...SETTINGS.filter((name) => !handled.split('|').includes(name)).map(
    (name) => `loses what was typed when the phone's ${name} changes`,
  ),
  ...(manifest.includes('android:allowBackup="false"') ? [] : ['lets app data into backups']),
  ...(manifest.includes('android:usesCleartextTraffic="false"') ? [] : ['may talk plain http']),
  ...(activity.includes('setRecentsScreenshotEnabled(false)')
    ? []
    : ['is pictured for the list of recent apps']),
  ...(manifest.includes('android:scheme="velmora"') ? [] : ['does not open velmora:// links']),
  ...(manifest.includes('android:autoVerify="true"') ? [] : ['does not open links to the public site']),
  ...(/buildTypes \{.*?release \{[^}]*?signingConfig signingConfigs\.release\s/s.test(gradle)
    ? []
    : ['is released with a key that everybody has']),
  ...(gradle.includes("it.name == 'preReleaseBuild'") ? [] : ['can be released without a key']),
  ...(/^android\.enable(Minify|ShrinkResources)InReleaseBuilds=true/m.test(properties)
    ? ['is shrunk, which has never run on a phone']
    : []),
  ...(manifest.includes('updates.ENABLED" android:value="false"') ||
  manifest.includes('updates.CODE_SIGNING_CERTIFICATE')
    ? []
    : ['takes updates that nobody has signed']),
  ...faces
    .filter((name) => !existsSync(at(`android/app/src/main/assets/fonts/${name}.ttf`)))
    .map((name) => `lacks the typeface ${name}`),
];

// Everything found is printed before the exit, so one run shows the whole list.
for (const problem of problems) console.error(`The Android app ${problem}.`);
process.exit(problems.length ? 1 : 0);
