import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { parseEnv } from 'node:util';

import type { ConfigContext, ExpoConfig } from 'expo/config';

import { dependencies } from './package.json';

type Plugins = NonNullable<ExpoConfig['plugins']>;

const isSandbox = process.env.EXPO_PUBLIC_SANDBOX === '1';
const googleServicesFile = process.env.GOOGLE_SERVICES_FILE || './google-services.json';
const { UPDATES_URL, UPDATES_CERTIFICATE, BRANCH_KEY, BRANCH_LINK_HOST } = process.env;
const APPLICATION_ID = 'com.corvanta.app';

const ASSETS = './src/assets/android';
const BACKGROUND = '#0B0B0C';

/** The rest of the web site, such as its legal pages, stays in the browser. */
const WEB_LINK_PATHS = [
  { path: '/join' },
  ...['/auth/', '/chat/', '/corvnews/join', '/join/', '/meet/', '/r/', '/shop/', '/u/'].map((pathPrefix) => ({
    pathPrefix,
  })),
];

const PERMISSIONS = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'BLUETOOTH_CONNECT',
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
  'android.permission.ACCESS_BACKGROUND_LOCATION',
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
  [
    'expo-build-properties',
    {
      android: {
        usesCleartextTraffic: isSandbox,
        manifestQueries: VISIBLE_APPS,
        // The video compressor brings no rules for the minifier, which may break it or stop the build.
        enableMinifyInReleaseBuilds: false,
      },
    },
  ],
  ['expo-splash-screen', { image: `${ASSETS}/mark.png`, imageWidth: 240, backgroundColor: BACKGROUND }],
  ['expo-localization', { supportsRTL: true }],
  ['expo-audio', { enableBackgroundPlayback: false }],
  ['expo-media-library', { granularPermissions: ['photo', 'video'] }],
  'expo-camera',
  'expo-image-picker',
  'expo-local-authentication',
  // A shared live location goes on behind a notification, which needs no leave to track in the background.
  [
    'expo-location',
    {
      isAndroidForegroundServiceEnabled: true,
      androidForegroundServiceIcon: `${ASSETS}/notification.png`,
    },
  ],
  'expo-video',
  'expo-web-browser',
  '@react-native-community/datetimepicker',
  ['@stripe/stripe-react-native', { enableGooglePay: true }],
  './plugins/withoutStripeFiles',
  [
    'react-native-google-cast',
    { androidPlayServicesCastFrameworkVersion: '22.1.0', expandedController: true },
  ],
  './plugins/withLiveKit',
  [
    'react-native-notify-kit',
    {
      android: {
        icons: [{ name: 'ic_notification', path: `${ASSETS}/notification.png`, type: 'small' }],
        // Without a service of this kind, Android mutes a call soon after the app has left the screen.
        foregroundService: { types: ['camera', 'microphone'] },
      },
    },
  ],
  ['./plugins/withNotificationResources', { sounds: `${ASSETS}/raw`, icon: 'ic_notification' }],
  './plugins/withPrivateNotifications',
  './plugins/withOwnBackupRule',
  './plugins/withCurrentIntent',
  './plugins/withPrivateInvites',
  './plugins/withRingVolume',
  './plugins/withSharedScreen',
  './plugins/withSteadyActivity',
  './plugins/withSteadyKeychain',
  './plugins/withStrictWebView',
  // The cipher of hidden groups is one of libsodium's.
  ['react-native-quick-crypto', { sodiumEnabled: true }],
];

const BRANCH_PLUGIN = '@config-plugins/react-native-branch';
const hasBranch = !isSandbox && Boolean(BRANCH_KEY);

/** Services that cannot start without a project or a key of their own. */
const UNLINKED = [
  ...Object.keys(dependencies).filter((name) => isSandbox && name.startsWith('@react-native-firebase/')),
  ...(hasBranch ? [] : ['react-native-branch', BRANCH_PLUGIN]),
];

const HOSTED_SERVICE_PLUGINS: Plugins = [
  '@react-native-firebase/app',
  '@react-native-google-signin/google-signin',
  // Its one job is to upload source maps, which takes an account.
  ...(process.env.SENTRY_AUTH_TOKEN ? ['@sentry/react-native'] : []),
  ...(hasBranch
    ? [[BRANCH_PLUGIN, { apiKey: BRANCH_KEY }] as [string, object], './plugins/withBranchBuildConfig']
    : []),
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
  const webHosts = [webHost, `www.${webHost}`];
  const wholeHosts = [shareHost, ...(BRANCH_LINK_HOST ? [BRANCH_LINK_HOST] : [])];
  return [
    {
      ...filter,
      data: webHosts.flatMap((host) => WEB_LINK_PATHS.map((place) => ({ scheme: 'https', host, ...place }))),
    },
    { ...filter, data: wholeHosts.map((host) => ({ scheme: 'https', host })) },
  ];
}

export default function appConfig({ projectRoot }: ConfigContext): ExpoConfig {
  if (!isSandbox) checkReleaseSettings(projectRoot);

  return {
    name: 'Corvanta',
    slug: 'corvanta',
    version: '1.0.0',
    scheme: ['corvanta', APPLICATION_ID],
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
            // The app itself looks for updates, unless one keeps it from starting.
            checkAutomatically: 'ON_ERROR_RECOVERY',
            codeSigningCertificate: UPDATES_CERTIFICATE,
            codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
          }
        : { enabled: false },
    android: {
      package: APPLICATION_ID,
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
    plugins: [
      ...DEVICE_PLUGINS,
      ...(isSandbox ? [] : HOSTED_SERVICE_PLUGINS),
      ...(UNLINKED.length > 0 ? [['./plugins/withoutLibraries', UNLINKED] as [string, string[]]] : []),
    ],
  };
}
