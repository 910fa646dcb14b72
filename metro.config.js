const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Build output and test artefacts change while Metro runs and hold no modules.
config.resolver.blockList = [
  ...[config.resolver.blockList ?? []].flat(),
  new RegExp(`^${__dirname}/(\\.cache|dist|shots|test-results)/`),
];

// Settings are inlined into the code, so a module built with other settings must not come from the cache.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_') && !name.endsWith('_ROOT')),
);

// A module runs when something of it is first used, so the start runs only what the first screen needs.
// What has to listen from the start is called by src/app/startUp/prepareProcess.ts.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

// Metro would take entries that run several times as many modules.
const inPackages = (file) => require('node:path').join(__dirname, 'node_modules', file);
const ENTRIES = {
  'es-toolkit': inPackages('es-toolkit/dist/index.mjs'),
  // In one file, as the phone has it.
  axios: inPackages('axios/dist/esm/axios.js'),
  // The copy that the other half of the library runs.
  '@redux-saga/core/effects': inPackages('@redux-saga/core/effects/dist/redux-saga-core-effects.cjs.js'),
};
/** The entry runs these too, although it takes nothing from them. */
const isIdle = ({ originModulePath }, name) =>
  originModulePath === ENTRIES['es-toolkit'] && name.endsWith('/index.mjs');

config.resolver.resolveRequest = (context, name, platform) => {
  if (isIdle(context, name)) return { type: 'empty' };
  return Object.hasOwn(ENTRIES, name)
    ? { type: 'sourceFile', filePath: ENTRIES[name] }
    : context.resolveRequest(context, name, platform);
};

module.exports = config;
