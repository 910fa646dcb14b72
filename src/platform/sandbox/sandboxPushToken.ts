import { createEmitter } from '@/lib/createEmitter';
import { randomUuid } from '@/platform/random';
import { storage } from '@/platform/storage';

const KEY = 'device:pushToken';

let token: Promise<string> | undefined;
const changes = createEmitter<string>();

/** Tells the new token, or the empty text when there is none any more. */
export const onSandboxPushToken = changes.subscribe;

async function loadOrCreate(): Promise<string> {
  const stored = await storage.getItem(KEY);
  if (stored) return stored;
  const created = `sandbox-${randomUuid()}`;
  await storage.setItem(KEY, created);
  changes.emit(created);
  return created;
}

/** Lasts across starts like a real one, so that what a member registered stays good. */
export const sandboxPushToken = () => (token ??= loadOrCreate());

/** Whoever asks next gets a new one, which nobody is registered for. */
export async function dropSandboxPushToken(): Promise<void> {
  await storage.removeItem(KEY);
  token = undefined;
  changes.emit('');
}
