// Gesture Handler asks for the interface thread's runtime as it loads, and Jest has no such thread.
jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  getUIRuntimeHolder: () => ({}),
}));
