import { storage } from './storage';

/** Who would take what opened the app for news, once its script has been loaded again. */
type Reader = 'links' | 'attribution';

const KEYS: Record<Reader, string> = {
  links: 'app.isReloading',
  attribution: 'app.isReloading.attribution',
};

/** Runs `reload`, and leaves word for the next run of the script that the app itself did not start anew. */
export async function withReloadMark(reload: () => Promise<void>): Promise<void> {
  for (const key of Object.values(KEYS)) await storage.setItem(key, 'true');
  try {
    await reload();
  } catch (error) {
    await storage.multiRemove(Object.values(KEYS));
    throw error;
  }
}

/** Whether this run of the script follows a reload. Answers true once to each reader. */
export async function takeReloadMark(reader: Reader): Promise<boolean> {
  if (!(await storage.getItem(KEYS[reader]))) return false;
  await storage.removeItem(KEYS[reader]);
  return true;
}
