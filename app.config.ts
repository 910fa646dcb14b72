import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { parseEnv } from 'node:util';

import type { ConfigContext, ExpoConfig } from 'expo/config';

type Plugins = NonNullable<ExpoConfig['plugins']>;

const isSandbox = process.env.EXPO_PUBLIC_SANDBOX === '1';
const googleServicesFile = process.env.GOOGLE_SERVICES_FILE || './google-services.json';
const { UPDATES_URL, UPDATES_CERTIFICATE } = process.env;

const ASSETS = './src/assets/android';
const BACKGROUND = '#0B0B0C';

/** The rest of the web site, such as its legal pages, stays in the browser. */
const WEB_LINK_PATHS = ['/auth/', '/chat/', '/corvnews/join', '/join/', '/meet/', '/r/', '/shop/', '/u/'];

const PERMISSIONS = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'CAMERA',
  'MODIFY_AUDIO_SETTINGS',
  'POST_NOTIFICATIONS',
  'RECORD_AUDIO',
  'USE_BIOMETRIC',
  'USE_FULL_SCREEN_INTENT',
  'VIBRATE',
];

/** Libraries ask for these; the app has no use for them. */
const BLOCKED_PERMISSIONS = [
  'android.permission.ACCESS_ADSERVICES_AD_ID',
  'android.permission.READ_MEDIA_AUDIO',
  'android.permission.SCHEDULE_EXACT_ALARM',
  'android.permission.SYSTEM_ALERT_WINDOW',
  'com.google.android.gms.permission.AD_ID',
];

/** Android hides other apps from one that has not named them or their schemes. */
const VISIBLE_APPS = {
  package: [
    'com.facebook.katana',
    'com.facebook.orca',
    'com.instagram.android',
    'com.twitter.android',
    'com.whatsapp',
    'org.telegram.messenger',
  ],
  intent: ['https', 'http', 'geo', 'google.navigation', 'mailto', 'market', 'sms', 'tel'].map((scheme) => ({
    action: 'VIEW',
    data: { scheme },
  })),
};

const DEVICE_PLUGINS: Plugins = [
  ['expo-build-properties', { android: { usesCleartextTraffic: isSandbox, manifestQueries: VISIBLE_APPS } }],
  ['expo-splash-screen', { image: `${ASSETS}/mark.png`, imageWidth: 240, backgroundColor: BACKGROUND }],
  ['expo-localization', { supportsRTL: true }],
  ['expo-audio', { enableBackgroundPlayback: false }],
  ['expo-media-library', { granularPermissions: ['photo', 'video'] }],
  'expo-camera',
  'expo-image-picker',
  'expo-local-authentication',
  'expo-location',
  'expo-video',
  'expo-web-browser',
  '@react-native-community/datetimepicker',
  ['@stripe/stripe-react-native', { enableGooglePay: true }],
  'react-native-google-cast',
  [
    'react-native-notify-kit',
    { android: { icons: [{ name: 'ic_notification', path: `${ASSETS}/notification.png`, type: 'small' }] } },
  ],
  ['./plugins/withNotificationResources', { sounds: `${ASSETS}/raw`, icon: 'ic_notification' }],
  './plugins/withOwnBackupRule',
];

const HOSTED_SERVICE_PLUGINS: Plugins = [
  '@react-native-firebase/app',
  '@react-native-google-signin/google-signin',
  // Its one job is to upload source maps, which takes an account.
  ...(process.env.SENTRY_AUTH_TOKEN ? ['@sentry/react-native'] : []),
];

/** Every setting that `.env.example` does not comment out is required. */
function checkReleaseSettings(root: string): void {
  const required = Object.keys(parseEnv(readFileSync(path.join(root, '.env.example'), 'utf8')));
  const missing = required.filter((name) => !process.env[name]?.trim());
  if (UPDATES_URL && !UPDATES_CERTIFICATE) missing.push('UPDATES_CERTIFICATE');
  if (!existsSync(path.resolve(root, googleServicesFile)))
    missing.push(`GOOGLE_SERVICES_FILE (no file at ${googleServicesFile})`);

  if (missing.length > 0)
    throw new Error(`A release build needs these settings (see .env.example):\n  ${missing.join('\n  ')}`);
}

function linkFilters(): NonNullable<ExpoConfig['android']>['intentFilters'] {
  const filter = { action: 'VIEW', autoVerify: true, category: ['BROWSABLE', 'DEFAULT'] };
  const { EXPO_PUBLIC_WEB_HOST: webHost, EXPO_PUBLIC_SHARE_HOST: shareHost } = process.env;
  return [
    { ...filter, data: WEB_LINK_PATHS.map((pathPrefix) => ({ scheme: 'https', host: webHost, pathPrefix })) },
    { ...filter, data: [{ scheme: 'https', host: shareHost }] },
  ];
}

export default function appConfig({ projectRoot }: ConfigContext): ExpoConfig {
  if (!isSandbox) checkReleaseSettings(projectRoot);

  return {
    name: 'Corvanta',
    slug: 'corvanta',
    version: '1.0.0',
    scheme: 'corvanta',
    platforms: ['android', 'web'],
    orientation: 'portrait',
    userInterfaceStyle: 'automatic',
    backgroundColor: BACKGROUND,
    icon: `${ASSETS}/icon.png`,
    experiments: { reactCompiler: true },
    runtimeVersion: { policy: 'appVersion' },
    updates:
      UPDATES_URL && !isSandbox
        ? {
            url: UPDATES_URL,
            checkAutomatically: 'NEVER',
            codeSigningCertificate: UPDATES_CERTIFICATE,
            codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
          }
        : { enabled: false },
    android: {
      package: 'com.corvanta.app',
      versionCode: 1,
      allowBackup: false,
      adaptiveIcon: {
        foregroundImage: `${ASSETS}/mark.png`,
        monochromeImage: `${ASSETS}/monochrome.png`,
        backgroundColor: BACKGROUND,
      },
      permissions: PERMISSIONS,
      blockedPermissions: BLOCKED_PERMISSIONS,
      ...(!isSandbox && { googleServicesFile, intentFilters: linkFilters() }),
    },
    web: { bundler: 'metro', output: 'single', favicon: `${ASSETS}/icon.png` },
    plugins: isSandbox ? DEVICE_PLUGINS : [...DEVICE_PLUGINS, ...HOSTED_SERVICE_PLUGINS],
  };
}
