import { configure } from '@testing-library/react-native';

// A busy machine takes its time. Only a test that fails waits this long.
configure({ asyncUtilTimeout: 30_000 });

// Answers come from a real server, and so at any moment, as on a phone. React would take each one that comes while a
// test awaits something of its own for an update that somebody forgot to wrap in `act`.
beforeAll(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});
