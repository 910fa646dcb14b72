/** An entry for a fake's `modules` that replaces one of React Native's own exports. */
export function reactNativeModule(path: string, fake: object) {
  return {
    [`${process.cwd()}/node_modules/react-native/Libraries/${path}`]: { __esModule: true, default: fake },
  };
}
