import { decodeTokenClaims, tokenUserId } from '@/core/session/jwt';
import { getUserToken } from '@/core/session/sessionTokens';
import type { SessionTokens } from '@/core/session/storedSession';

import { findAccount } from './AccountArchive';
import { loadArchive } from './archiveStore';

const issuedAt = (token: unknown) => Number(decodeTokenClaims(token)?.iat ?? 0);

/**
 * The stored session of the member whom the phone shows. An app that was closed halfway through a switch has that of the
 * next account by then, and the member's own is still saved: or `null`, where the switch came of its refusal. Saved is
 * also one that was renewed, and that the phone would not store before the app ended.
 */
export async function readOwnSession(userId: string): Promise<SessionTokens | null> {
  const account = findAccount(await loadArchive(), userId);
  const stored = await getUserToken();
  if (!stored || !account) return stored;
  const isOwn = (tokenUserId(stored.token) ?? userId) === userId;
  if (isOwn && issuedAt(account.token) <= issuedAt(stored.token)) return stored;
  const { token, refreshToken } = account;
  return token ? { token, refreshToken } : null;
}
