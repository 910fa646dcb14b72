import { phoneStorage } from './phone';

/** Marks what belongs to the pretended phone, as against the app's own storage. */
export const DEVICE_KEY_PREFIX = 'device:';

/** One value that the phone itself would remember across starts. */
export function deviceMemory<T>(name: string) {
  const key = DEVICE_KEY_PREFIX + name;

  return {
    get: () => JSON.parse(phoneStorage.get(key) ?? 'null') as T | null,
    set: (value: T) => phoneStorage.set(key, JSON.stringify(value)),
    remove: () => phoneStorage.remove(key),
  };
}
