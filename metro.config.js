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

// The entry that Metro would take runs every module of es-toolkit; this one runs those that are used.
const toolkit = require.resolve('es-toolkit').replace(/\.js$/, '.mjs');
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'es-toolkit'
    ? { type: 'sourceFile', filePath: toolkit }
    : context.resolveRequest(context, name, platform);

module.exports = config;
