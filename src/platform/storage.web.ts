/*
 * Key-value storage over the browser's phone storage, whose key listing omits those with the
 * device prefix.
 */
import { DEVICE_KEY_PREFIX } from './browser/deviceMemory';
import { phoneStorage } from './browser/phone';
import { createKeyValueStorage } from './createKeyValueStorage';

export const storage = createKeyValueStorage({
  ...phoneStorage,
  keys: () => phoneStorage.keys().filter((key) => !key.startsWith(DEVICE_KEY_PREFIX)),
});
