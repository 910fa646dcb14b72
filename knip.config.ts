import type { KnipConfig } from 'knip';

// The Expo configuration, which knip loads, asks a release build for its settings.
process.env.EXPO_PUBLIC_SANDBOX = '1';

export default {
  entry: [
    'src/**/*.web.{ts,tsx}',
    'src/**/routes.samples.ts',
    // Loaded by a `require` that a release build drops, or only for their effect.
    'src/platform/{*/*Adapter,sandbox/seededGallery,dragIsNoTap}.ts',
    'src/ui/gallery/routes.ts',
    'sandbox/{main,chain/compileToken,topics/**/*}.ts',
    'sandbox/page/page.js',
    'scripts/**/*.{ts,mjs}',
    'bench/{main.ts,floor/index.tsx}',
    'e2e/**/*.{journey,sweep}.ts',
    'public/*.js',
    '*.config.mts',
  ],
  ignoreExportsUsedInFile: true,
  // Started by path or by the Babel preset, so no import names them.
  ignoreDependencies: ['@foundry-rs/anvil', 'babel-plugin-react-compiler'],
  ignoreBinaries: ['adb', 'ffmpeg'],
} satisfies KnipConfig;
