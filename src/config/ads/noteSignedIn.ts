import { quietStorage } from '@/core/storage/quietStorage';
import { createQueue } from '@/lib/createQueue';
import { readId, readList, readRecord, readText } from '@/lib/read';

import { hasAdConsent } from './adConsent';
import { reportSignIn } from './measurement';

const STORAGE_KEY = 'ads:seenUsers';
const MAX_REMEMBERED = 20;
const NEW_ACCOUNT_MS = 30 * 60_000;

// In turn, so that of two calls close together the second sees what the first has stored.
const inTurn = createQueue();

/** Remembers the account, and tells whether it was new to this phone. */
async function remember(id: string): Promise<boolean> {
  const seen = readList(await quietStorage.getJson(STORAGE_KEY), readId);
  if (seen.includes(id)) return false;
  await quietStorage.setJson(STORAGE_KEY, [...seen, id].slice(-MAX_REMEMBERED));
  return true;
}

/** With consent, reports an account's first sign-in on this phone. Never rejects. */
export async function noteSignedIn(user: unknown) {
  const record = readRecord(user);
  const id = readId(record.id);
  if (!id || !hasAdConsent() || !(await inTurn(() => remember(id)))) return;
  const createdAt = Date.parse(readText(record.createdAt) ?? readText(record.created_at) ?? '');
  await reportSignIn({ isNewAccount: Date.now() - createdAt < NEW_ACCOUNT_MS });
}
