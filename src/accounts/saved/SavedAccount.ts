import { joinNames } from '@/core/format/names';
import { isTokenExpired, isUsableToken } from '@/core/session/jwt';
import type { User } from '@/core/user/User';
import { readNumber, readRecord, readText } from '@/lib/read';

/** One account signed in on this phone. The field names are a stored format. */
export interface SavedAccount {
  userId: string;
  username: string;
  name: string;
  avatarUrl: string | null;
  email: string | null;
  addedAt: number;
  lastUsedAt: number;
  token: string | null;
  refreshToken: string | null;
  authProvider: string | null;
  appleName: string | null;
  /** The session is known to be dead, and the tokens are gone. */
  needsReauth: boolean;
  /** A push arrived for this account while another was in use. */
  hasUnread: boolean;
  /** The server was asked to delete it, and has not been seen to keep it. */
  deletionSent?: boolean;
}

export function readSavedAccount(value: unknown): SavedAccount | undefined {
  const entry = readRecord(value);
  const userId = readText(entry.userId);
  if (!userId) return undefined;

  return {
    ...entry,
    userId,
    username: readText(entry.username) ?? '',
    name: readText(entry.name) ?? '',
    avatarUrl: readText(entry.avatarUrl) ?? null,
    email: readText(entry.email) ?? null,
    addedAt: readNumber(entry.addedAt) ?? 0,
    lastUsedAt: readNumber(entry.lastUsedAt) ?? 0,
    token: readText(entry.token) ?? null,
    refreshToken: readText(entry.refreshToken) ?? null,
    authProvider: readText(entry.authProvider) ?? null,
    appleName: readText(entry.appleName) ?? null,
    needsReauth: entry.needsReauth === true,
    hasUnread: entry.hasUnread === true,
    deletionSent: entry.deletionSent === true,
  };
}

/** Only a ready account is switched to automatically, asked for its unread counts and registered for push. */
export const isReady = (account: SavedAccount) => !account.needsReauth && isUsableToken(account.token);

/**
 * For an account whose session the server refuses. One that has run out in its own time says nothing of a deletion,
 * which the server would have refused as well.
 */
export const wasDeleted = ({ deletionSent, token, refreshToken }: SavedAccount) =>
  deletionSent === true && !isTokenExpired(refreshToken ?? token);

export const mostRecentFirst = (a: SavedAccount, b: SavedAccount) => b.lastUsedAt - a.lastUsedAt;

/** What a user record says of an account. What it lacks is kept from the `saved` entry. */
export function recordFromUser(user: User, saved?: SavedAccount) {
  const joinedName = joinNames(user);
  return {
    userId: user.id,
    username: user.username ?? saved?.username ?? '',
    name: user.fullName || joinedName || user.username || saved?.name || '',
    avatarUrl: user.avatarUrl ?? saved?.avatarUrl ?? null,
    email: user.email ?? saved?.email ?? null,
  };
}

/** Stands in for the user record when neither the server nor the phone has one. */
export function userFromRecord({ userId, username, name, avatarUrl, email }: SavedAccount): User {
  return {
    id: userId,
    username,
    firstName: name,
    avatarUrl: avatarUrl ?? undefined,
    email: email ?? undefined,
  };
}
