import { relative } from 'node:path';
import type { ExpoConfig } from 'expo/config';

/** The public site, whose links open the app; it shares the API's host unless the build names another one. */
const siteUrl =
  process.env.EXPO_PUBLIC_SITE_URL || process.env.EXPO_PUBLIC_API_BASE_URL || 'https://velmora.test';

/** The app's project at Expo, which sends its notifications and its updates; without one it gets neither. */
const projectId = process.env.EXPO_PROJECT_ID;
/** Checks that an update is ours. Without one the app takes none: whoever gets at the project would get at every phone. */
const certificate = process.env.UPDATES_CERTIFICATE;

const config: ExpoConfig = {
  name: 'Velmora',
  slug: 'velmora',
  scheme: 'velmora',
  version: '1.0.0',
  platforms: ['android', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  runtimeVersion: { policy: 'appVersion' },
  updates:
    projectId && certificate
      ? {
          url: `https://u.expo.dev/${projectId}`,
          requestHeaders: { 'expo-channel-name': process.env.EXPO_PUBLIC_RELEASE_CHANNEL || 'production' },
          codeSigningCertificate: relative('.', certificate),
          codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
        }
      : { enabled: false },
  extra: { eas: { projectId } },
  android: {
    package: 'cm.velmora.app',
    versionCode: 1,
    allowBackup: false,
    softwareKeyboardLayoutMode: 'resize',
    adaptiveIcon: {
      foregroundImage: './assets/icon_foreground.png',
      backgroundImage: './assets/icon_background.png',
      monochromeImage: './assets/icon_monochrome.png',
    },
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    permissions: [
      'android.permission.CAMERA',
      'android.permission.ACCESS_COARSE_LOCATION',
      'android.permission.ACCESS_FINE_LOCATION',
      'android.permission.POST_NOTIFICATIONS',
      'android.permission.USE_BIOMETRIC',
    ],
    // Packages bring these along for what the app does not do. Writing to the shared storage is not
    // among them: up to Android 9 the camera needs it.
    blockedPermissions: [
      'android.permission.RECORD_AUDIO',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.DOWNLOAD_WITHOUT_NOTIFICATION',
      'android.permission.RECEIVE_BOOT_COMPLETED',
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: ['/app', '/verify', '/invitation', '/invitations/accept'].map((pathPrefix) => ({
          scheme: 'https',
          host: new URL(siteUrl).host,
          pathPrefix,
        })),
      },
    ],
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    [
      'expo-router',
      {
        root: process.env.ROUTES ?? './src/routes',
        // One bundle is the fairer stand-in for a phone when speed is measured.
        asyncRoutes: { web: process.env.ONE_BUNDLE !== '1', default: 'development' },
      },
    ],
    // In the app itself, so that its first screen waits for no fonts.
    [
      'expo-font',
      {
        android: {
          fonts: ['400Regular', '500Medium', '600SemiBold', '700Bold'].map(
            (face) => `./node_modules/@expo-google-fonts/inter/${face}/Inter_${face}.ttf`,
          ),
        },
      },
    ],
    ['expo-secure-store', { configureAndroidBackup: false }],
    ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 144, backgroundColor: '#FFFFFF' }],
    [
      'expo-notifications',
      { icon: './assets/notification.png', color: '#1D5BD6', defaultChannel: 'default' },
    ],
    ['expo-camera', { recordAudioAndroid: false }],
    ['expo-image-picker', { microphonePermission: false }],
    './plugins/withHttpsOnly',
    './plugins/withLastingScreens',
    './plugins/withLightTheme',
    './plugins/withPrivateRecents',
    './plugins/withReleaseKey',
    './plugins/withoutBackups',
  ],
  experiments: { typedRoutes: true, reactCompiler: true },
};

/** `eas update` exports for release as well: every phone that took an update without a server would stop at its start. */
export default (): ExpoConfig => {
  const isRelease = process.env.NODE_ENV === 'production';
  if (isRelease && !process.env.EXPO_PUBLIC_API_BASE_URL?.startsWith('https://')) {
    throw new Error('An export for release needs the address of its server in EXPO_PUBLIC_API_BASE_URL.');
  }
  return config;
};
