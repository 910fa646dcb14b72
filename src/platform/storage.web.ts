import { DEVICE_KEY_PREFIX } from './browser/deviceMemory';
import { createKeyValueStorage } from './createKeyValueStorage';

export const storage = createKeyValueStorage({
  get: (key) => localStorage.getItem(key),
  set: (key, value) => localStorage.setItem(key, value),
  remove: (key) => localStorage.removeItem(key),
  keys: () => Object.keys(localStorage).filter((key) => !key.startsWith(DEVICE_KEY_PREFIX)),
});
