const { dependencies } = require('./package.json');

const isSandbox = process.env.EXPO_PUBLIC_SANDBOX === '1';

/** Services that cannot start without a project or a key of their own. */
const unlinked = Object.keys(dependencies).filter(
  (name) =>
    (isSandbox && name.startsWith('@react-native-firebase/')) ||
    (name === 'react-native-branch' && (isSandbox || !process.env.BRANCH_KEY)),
);

module.exports = {
  dependencies: Object.fromEntries(unlinked.map((name) => [name, { platforms: { android: null } }])),
};
