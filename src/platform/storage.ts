import { createMMKV } from 'react-native-mmkv';

import { createKeyValueStorage } from './createKeyValueStorage';

const mmkv = createMMKV({
  id: 'mmkv.default',
  // A phone that goes off of a sudden may leave the file damaged, and the library would throw away all that it holds.
  recoveryStrategy: 'recover-on-error',
});

export const storage = createKeyValueStorage({
  get: (key) => mmkv.getString(key) ?? null,
  set: (key, value) => mmkv.set(key, value),
  remove: (key) => mmkv.remove(key),
  keys: () => mmkv.getAllKeys(),
});
