/*
 * Sets the lint rules, above all which folder of src may import from which. The order of LAYERS
 * and FEATURES is the source: for each folder, `overrides` works out what lies above it and closes
 * that off. Where several entries set the same rule for a file, the last one replaces the options
 * of those before it, so each carries its full list and the order of entries counts.
 */
import { defineConfig } from 'oxlint';

import { closedTo, closedToolImporters } from './scripts/lint/closedTools.ts';

/** Lowest first. A feature imports from those before it, and of those after it only what they offer in `embed`. */
const FEATURES = [
  'components',
  'accounts',
  'maps',
  'media',
  'rewards',
  'money',
  'market',
  'social',
  'chat',
  'calls',
  'family',
  'jobs',
  'news',
  'services',
  'ads',
  'ai',
  'seller',
  'notifications',
  'settings',
];

/** Lowest first. A layer imports from itself and from those before it. */
const LAYERS = [['lib'], ['platform'], ['navigation'], ['core', 'i18n', 'config', 'ui'], FEATURES, ['app']];

/**
 * The patterns with `!` let single packages out again and have to follow the wider `expo-*`. Types
 * may be imported anywhere, as they are gone when the code runs.
 */
const NATIVE_MODULES = {
  group: [
    'expo',
    'expo-*',
    'expo-*/**',
    '!expo-image',
    '!expo-linear-gradient',
    '!expo-font',
    '@react-native-firebase/**',
    '@react-native-google-signin/**',
    '@react-native-community/datetimepicker',
    '@sentry/**',
    '@shopify/flash-list',
    '@stripe/**',
    'react-native-branch',
    'react-native-compressor',
    'react-native-google-cast',
    'react-native-keychain',
    'react-native-mmkv',
    'react-native-notify-kit',
    'react-native-share',
    'react-native-view-shot',
    'react-native-webview',
    'react-dom',
    'react-dom/**',
  ],
  allowTypeImports: true,
  message: 'Native modules belong in src/platform.',
};

/**
 * Closed by name, since other parts of react-native stay open. Every folder but `platform` gets
 * this list.
 */
const DEVICE_APIS = {
  name: 'react-native',
  importNames: [
    'Alert',
    'Appearance',
    'AppState',
    'BackHandler',
    'I18nManager',
    'Linking',
    'NativeModules',
    'PermissionsAndroid',
    'Platform',
    'Share',
    'ToastAndroid',
    'Vibration',
  ],
  allowTypeImports: true,
  message: 'Use the face in src/platform.',
};

/**
 * A second entry for the same package, so that these names have their own message. `ui` may use
 * them, as it builds the primitives, and so may `platform`.
 */
const THEMED_BASICS = {
  name: 'react-native',
  importNames: [
    'ActivityIndicator',
    'Modal',
    'Pressable',
    'ScrollView',
    'StyleSheet',
    'Text',
    'TextInput',
    'TouchableOpacity',
    'View',
  ],
  allowTypeImports: true,
  message: 'Take themed basics from @/ui/primitives.',
};

/**
 * Only the globals are meant: a local variable or parameter called `location` is not reported.
 */
const BROWSER_GLOBALS = [
  'window',
  'document',
  'navigator',
  'localStorage',
  'sessionStorage',
  'indexedDB',
  'location',
];

/** The browser and Node have these, so no test would notice. */
const INTL_THAT_HERMES_LACKS = ['DurationFormat', 'ListFormat', 'Segmenter', 'supportedValuesOf'].map(
  (property) => ({ object: 'Intl', property, message: 'Add its polyfill to platform/intlPolyfills first.' }),
);
/** Hermes makes a new formatter or collator at each call, which takes milliseconds. */
const SLOW_ON_HERMES = [
  { property: 'toLocaleString' },
  { property: 'toLocaleDateString' },
  { property: 'toLocaleTimeString' },
  { property: 'localeCompare' },
  { object: 'Intl', property: 'DateTimeFormat' },
  { object: 'Intl', property: 'NumberFormat' },
  { object: 'Intl', property: 'Collator' },
].map((name) => ({ ...name, message: 'Take the tool of @/core/format/intl, which keeps what it makes.' }));
const METHODS_THAT_HERMES_LACKS = [
  { property: 'toSorted' },
  { property: 'getOrInsert' },
  { property: 'getOrInsertComputed' },
  { object: 'Array', property: 'fromAsync' },
  { object: 'RegExp', property: 'escape' },
  { object: 'Uint8Array', property: 'fromBase64' },
  { object: 'Uint8Array', property: 'fromHex' },
  { property: 'toBase64' },
  { property: 'toHex' },
].map((name) => ({
  ...name,
  message: 'Hermes, which runs the app on a phone, lacks it. See es-toolkit and @scure/base.',
}));

/**
 * Gives several entries for each folder. For `core`, the layers above are the features and `app`;
 * for `app` there are none, and the pattern is left out.
 */
const overrides = LAYERS.flatMap((folders, depth) => {
  const higher = LAYERS.slice(depth + 1).flat();
  const upwards = {
    group: higher.map((folder) => `@/${folder}/**`),
    allowTypeImports: true,
    message: 'A layer may not import from a higher one. Offer a subscription instead.',
  };
  // Closes each path that climbs to a parent folder, while `./` stays open.
  const sideways = { group: ['../**'], message: 'Import from another folder with @/.' };

  return folders.flatMap((folder) => {
    // Compares the array itself, so LAYERS has to hold FEATURES and not a copy, or the order among
    // features would go unchecked. For `seller` this gives `notifications` and `settings`, for
    // `settings` nothing.
    const laterFeatures = folders === FEATURES ? FEATURES.slice(FEATURES.indexOf(folder) + 1) : [];
    const aboveFeature = {
      group: laterFeatures.flatMap((feature) => [`@/${feature}/**`, `!@/${feature}/embed/**`]),
      allowTypeImports: true,
      message: 'Of a feature above, import only what it offers in its embed folder.',
    };
    const isPlatform = folder === 'platform';
    const drawsBasics = isPlatform || folder === 'ui';
    // Without a file it covers the whole folder; with one, that file alone, with the patterns that
    // `closedTo` gives for it. Everything else in the rule is repeated, because the entry for a
    // file replaces that of its folder.
    const importsOf = (file?: string) => ({
      files: [file ?? `src/${folder}/**`],
      rules: {
        'no-restricted-imports': [
          'error',
          {
            paths: [...(isPlatform ? [] : [DEVICE_APIS]), ...(drawsBasics ? [] : [THEMED_BASICS])],
            patterns: [
              sideways,
              ...closedTo(file),
              ...(higher.length > 0 ? [upwards] : []),
              ...(laterFeatures.length > 0 ? [aboveFeature] : []),
              ...(isPlatform ? [] : [NATIVE_MODULES]),
            ],
          },
        ],
      } satisfies Rules,
    });

    // The folder comes first and its single files after it, so that theirs is the entry that
    // counts.
    return [
      importsOf(),
      ...closedToolImporters.filter((file) => file.startsWith(`src/${folder}/`)).map(importsOf),
      {
        files: [`src/${folder}/**`],
        rules: {
          'no-restricted-globals': isPlatform ? 'off' : ['error', ...BROWSER_GLOBALS],
        } satisfies Rules,
      },
    ];
  });
});

/**
 * Taken from `defineConfig` itself, so `satisfies` checks the generated rules as strictly as those
 * written out below.
 */
type Rules = Parameters<typeof defineConfig>[0]['rules'];

/**
 * The generated overrides come first and the tests last, where the import rule is switched off
 * again. In the same way `src/core/format/intl.ts` first gets all three lists of closed
 * properties, and then an entry that repeats two of them, which lifts only SLOW_ON_HERMES.
 */
export default defineConfig({
  plugins: ['typescript', 'import', 'react', 'oxc', 'unicorn'],
  categories: { correctness: 'error' },
  options: { typeAware: true },
  rules: {
    eqeqeq: ['error', 'always', { null: 'ignore' }],
    'no-empty': 'error',
    'no-unused-vars': [
      'error',
      { ignoreRestSiblings: true, argsIgnorePattern: '^_', varsIgnorePattern: '^_' },
    ],
    'import/no-cycle': 'error',
    'import/no-duplicates': 'error',
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
    'typescript/ban-ts-comment': 'error',
    'typescript/no-explicit-any': 'error',
    'typescript/no-floating-promises': 'error',
    // Stores and clients are objects of plain functions that never use `this`.
    'typescript/unbound-method': 'off',
  },
  overrides: [
    ...overrides,
    {
      files: ['src/**'],
      rules: {
        'no-console': ['error', { allow: ['warn', 'error'] }],
        'no-restricted-properties': [
          'error',
          ...INTL_THAT_HERMES_LACKS,
          ...METHODS_THAT_HERMES_LACKS,
          ...SLOW_ON_HERMES,
        ],
      },
    },
    {
      files: ['src/core/format/intl.ts', 'src/**/*.web.ts'],
      rules: {
        'no-restricted-properties': ['error', ...INTL_THAT_HERMES_LACKS, ...METHODS_THAT_HERMES_LACKS],
      },
    },
    // Never shipped.
    {
      files: ['src/testing/**', '**/*.test.ts', '**/*.test.tsx'],
      rules: { 'no-restricted-properties': 'off' },
    },
    // A test may set up any layer.
    { files: ['**/*.test.ts', '**/*.test.tsx'], rules: { 'no-restricted-imports': 'off' } },
  ],
});
