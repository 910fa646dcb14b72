import { configure } from '@testing-library/react-native';

// A busy machine takes its time. Only a test that fails waits this long.
configure({ asyncUtilTimeout: 10_000 });
