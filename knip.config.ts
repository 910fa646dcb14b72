import type { KnipConfig } from 'knip';

// The Expo configuration, which knip loads, asks a release build for its settings.
process.env.EXPO_PUBLIC_SANDBOX = '1';

/** Finished modules that no screen of this release calls. A single such export is tagged `@public` instead. */
const WITHOUT_CALLERS = [
  'src/core/api/bitcoinAddressApi.ts',
  'src/core/coins/SymbolCoins.ts',
  'src/core/format/{processFaqs,shuffleArray,valueTests}.ts',
  'src/core/media/launchEditor.ts',
  'src/core/storage/storedPreviewLinks.ts',
  'src/market/catalogue/Loader.tsx',
  'src/jobs/embed/VerifiedBadgeView.tsx',
  'src/money/region/ZIBBO_TOKENS.ts',
  'src/rewards/referral/rewardCascade.ts',
  'src/social/stories/own/ProgressBar.tsx',
  'src/ui/images/USER_FAQS_DATA.ts',
  'src/ui/theme/useColorSchemeValue.ts',
];

/** Sets that are kept whole, although screens use only some of their members. */
const WHOLE_SETS = [
  'src/config/buildSwitches.ts',
  'src/core/store/listThunks.ts',
  'src/money/keys/link/walletLink.ts',
  'src/ui/theme/brandTokens.ts',
];

export default {
  entry: [
    'src/**/*.web.{ts,tsx}',
    'src/**/routes.samples.ts',
    // Loaded by a `require` that a release build drops, or only for their effect.
    'src/platform/{*/*Adapter,sandbox/seededGallery,strayClicks,scrollByMouse,steadyFocus}.ts',
    'src/ui/gallery/routes.ts',
    'sandbox/{main,chain/compileToken,topics/**/*}.ts',
    'sandbox/page/page.js',
    'scripts/**/*.{ts,mjs}',
    'bench/{main.ts,floor/{empty,list}.tsx}',
    // Named by a release's configuration only.
    'plugins/withBranchBuildConfig.js',
    'e2e/**/*.{journey,sweep}.ts',
    'public/*.js',
    '*.config.mts',
    ...WITHOUT_CALLERS,
    ...WHOLE_SETS,
  ],
  ignoreExportsUsedInFile: true,
  // Started by path, by the Babel preset or by a release's configuration, so no import names them.
  ignoreDependencies: [
    '@config-plugins/react-native-branch',
    '@foundry-rs/anvil',
    'babel-plugin-react-compiler',
  ],
  ignoreBinaries: ['adb', 'dpkg', 'ffmpeg'],
} satisfies KnipConfig;
