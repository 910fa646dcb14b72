// Gesture Handler asks for the interface thread's runtime as it loads, and Jest has no such thread.
jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  getUIRuntimeHolder: () => ({}),
}));

jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual<{ default: object }>('react-native-safe-area-context/jest/mock').default,
);
// The preset's field has no `setSelection`.
jest.mock('react-native/Libraries/Components/TextInput/TextInput', () => {
  const mock = jest.requireActual<{ default: { prototype: object } }>(
    '@react-native/jest-preset/jest/mocks/TextInput',
  );
  Object.assign(mock.default.prototype, { setSelection: jest.fn() });
  return { __esModule: true, default: mock.default };
});
