import { randomUuid } from '@/platform/random';
import { storage } from '@/platform/storage';

const KEY = 'device:pushToken';

let token: Promise<string> | undefined;

async function loadOrCreate(): Promise<string> {
  const stored = await storage.getItem(KEY);
  if (stored) return stored;
  const created = `sandbox-${randomUuid()}`;
  await storage.setItem(KEY, created);
  return created;
}

/** Lasts across starts like a real one, so that what a member registered stays good. */
export const sandboxPushToken = () => (token ??= loadOrCreate());
