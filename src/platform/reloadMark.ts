import { storage } from './storage';

const KEY = 'app.isReloading';

/** Runs `reload`, and leaves word for the next run of the script that the app itself did not start anew. */
export async function withReloadMark(reload: () => Promise<void>): Promise<void> {
  await storage.setItem(KEY, 'true');
  try {
    await reload();
  } catch (error) {
    await storage.removeItem(KEY);
    throw error;
  }
}

/** Whether this run of the script follows a reload. Answers true once. */
export async function takeReloadMark(): Promise<boolean> {
  if (!(await storage.getItem(KEY))) return false;
  await storage.removeItem(KEY);
  return true;
}
