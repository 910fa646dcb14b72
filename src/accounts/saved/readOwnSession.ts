import { tokenUserId } from '@/core/session/jwt';
import { getUserToken } from '@/core/session/sessionTokens';
import type { SessionTokens } from '@/core/session/storedSession';

import { findAccount } from './AccountArchive';
import { loadArchive } from './archiveStore';

/**
 * The stored session of the member whom the phone shows. An app that was closed halfway through a switch has that of the
 * next account by then, and the member's own is still saved: or `null`, where the switch came of its refusal.
 */
export async function readOwnSession(userId: string): Promise<SessionTokens | null> {
  const stored = await getUserToken();
  if (!stored || (tokenUserId(stored.token) ?? userId) === userId) return stored;
  const account = findAccount(await loadArchive(), userId);
  if (!account) return stored;
  const { token, refreshToken } = account;
  return token ? { token, refreshToken } : null;
}
