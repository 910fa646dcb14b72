import { parseJson } from '@/lib/read';
import { storage } from '@/platform/storage';

/** Runs a storage operation that the app can do without: a failure is logged and reads as `null`. */
export async function quietly<Result>(
  task: string,
  operation: () => Promise<Result>,
): Promise<Result | null> {
  try {
    return await operation();
  } catch (error) {
    console.warn(`error ${task}: - `, error);
    return null;
  }
}

/** Device storage for caches and preferences, which never fails. Use `storedRecord` for what must not be lost. */
export const quietStorage = {
  getText: (key: string) => quietly(`getting ${key}`, () => storage.getItem(key)),
  getJson: async (key: string): Promise<unknown> => parseJson(await quietStorage.getText(key)) ?? null,
  async setText(key: string, text: string) {
    await quietly(`saving ${key}`, () => storage.setItem(key, text));
  },
  async setJson(key: string, value: unknown) {
    await quietly(`saving ${key}`, () => storage.setItem(key, JSON.stringify(value)));
  },
  async remove(key: string) {
    await quietly(`removing ${key}`, () => storage.removeItem(key));
  },
};
