const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Build output and test artefacts change while Metro runs and hold no modules.
config.resolver.blockList = [
  ...[config.resolver.blockList ?? []].flat(),
  new RegExp(`^${__dirname}/(\\.cache|dist|shots|test-results)/`),
];

module.exports = config;
