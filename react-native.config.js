const { dependencies } = require('./package.json');

// Firebase cannot start without a project, and a sandbox build has none.
const unlinked =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? Object.keys(dependencies).filter((name) => name.startsWith('@react-native-firebase/'))
    : [];

module.exports = {
  dependencies: Object.fromEntries(unlinked.map((name) => [name, { platforms: { android: null } }])),
};
