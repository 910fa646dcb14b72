const preset = require('jest-expo/android/jest-preset');

const SOURCE_FILES = '\\.[jt]sx?$';
const [babelJest, babelOptions] = preset.transform[SOURCE_FILES];

/** Packages that ship only ES modules or untranspiled source. */
const TRANSFORMED_PACKAGES = [
  '(jest-)?react-native',
  '@react-native',
  '@react-navigation',
  'expo',
  '@expo',
  '@sentry/react-native',
  '@shopify',
  '@stripe',
  '@formatjs',
  '@noble',
  '@scure',
  '@reduxjs',
  'immer',
  'react-redux',
  'standard-navigation',
  'd3-',
  'internmap',
  'htmlparser2',
  'dom',
  'entities',
  // It ships its worklets as they were written.
  'reanimated-color-picker',
];

module.exports = {
  ...preset,
  displayName: 'android',
  watchPlugins: undefined,
  roots: ['<rootDir>/src', '<rootDir>/sandbox'],
  testEnvironment: '<rootDir>/sandbox/jestEnvironment.cjs',
  testMatch: ['**/*.test.ts?(x)'],
  resolver: 'react-native-reanimated/jest/resolver',
  moduleNameMapper: {
    ...preset.moduleNameMapper,
    // The preset fakes fetch and XMLHttpRequest; the Node build of axios makes real requests.
    '^axios$': '<rootDir>/node_modules/axios/dist/node/axios.cjs',
  },
  transform: {
    ...preset.transform,
    // The d3 packages resolve to .mjs files, which the preset leaves alone.
    '\\.mjs$': [babelJest, babelOptions],
    // Tests run the code that ships, so the React Compiler runs here too.
    [SOURCE_FILES]: [
      babelJest,
      { ...babelOptions, caller: { ...babelOptions.caller, supportsReactCompiler: true } },
    ],
  },
  transformIgnorePatterns: [
    `/node_modules/(?!${TRANSFORMED_PACKAGES.join('|')})`,
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
  setupFiles: [
    ...preset.setupFiles,
    'react-native-gesture-handler/jestSetup.js',
    '@shopify/flash-list/jestSetup.js',
    '<rootDir>/src/testing/stubNativeViews.ts',
  ],
  setupFilesAfterEnv: [
    '<rootDir>/src/testing/installDevice.ts',
    '<rootDir>/src/testing/setPatience.ts',
    '<rootDir>/src/testing/failOnConsoleError.ts',
  ],
  // Long enough for the busiest machine: only a test that hangs waits for it.
  testTimeout: 600_000,
  maxWorkers: process.env.CI ? '75%' : 2,
  workerIdleMemoryLimit: '1GB',
  // A worker with nothing left open still takes about a second to free a heap of that size.
  workerGracefulExitTimeout: 5000,
};
