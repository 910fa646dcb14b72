import { createMMKV } from 'react-native-mmkv';

import { createKeyValueStorage } from './createKeyValueStorage';

const mmkv = createMMKV();

export const storage = createKeyValueStorage({
  get: (key) => mmkv.getString(key) ?? null,
  set: (key, value) => mmkv.set(key, value),
  remove: (key) => mmkv.remove(key),
  keys: () => mmkv.getAllKeys(),
});
