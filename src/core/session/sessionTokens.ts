import { retry } from 'es-toolkit';

import { readFailure } from '@/core/http/readFailure';
import { removeUser } from '@/core/storage/storedUser';
import { storeLater } from '@/core/storage/storeLater';
import { createEmitter } from '@/lib/createEmitter';
import { isWithin } from '@/lib/isWithin';

import { isTokenExpired, isUsableToken, nameDifferentUsers, readToken, tokenIatAgeDays } from './jwt';
import { leaveAuthBreadcrumb } from './leaveAuthBreadcrumb';
import { storedSession, type SessionTokens } from './storedSession';

interface HeldSession {
  tokens: SessionTokens | null;
  source: 'storage' | 'memory' | 'none';
}

const READ_TRIES = 3;
const READ_PAUSE_MS = 200;
const UNREADABLE_PATIENCE_MS = 60_000;

const NO_SESSION: HeldSession = { tokens: null, source: 'none' };

/** `undefined` until storage has been read, or a pair has been accepted or cleared. */
let held: HeldSession | undefined;
let hydration: Promise<void> | undefined;
/** When the secure store first refused, until it has released the pair. */
let unreadableSince: number | undefined;

const changes = createEmitter<{ token: string | null; previousToken: string | null }>();

/** Fires when a pair is accepted, and with no `token` when the session is cleared. */
export const onSessionTokenChange = changes.subscribe;

/** The access token in memory; storage is not read. */
export const peekAuthToken = () => held?.tokens?.token ?? null;

export const getTokenSource = () => (held ?? NO_SESSION).source;

const readWithRetries = () => retry(storedSession.read, { retries: READ_TRIES, delay: READ_PAUSE_MS });

function hydrateFromStorage(): Promise<void> {
  const read: Promise<void> = readWithRetries().then(
    (tokens) => {
      // A pair that was accepted or cleared meanwhile is newer than the one read.
      if (hydration !== read) return;
      held ??= tokens ? { tokens, source: 'storage' } : NO_SESSION;
      // Whoever asked in vain goes on from here.
      const wasUnreadable = unreadableSince !== undefined;
      unreadableSince = undefined;
      if (wasUnreadable && tokens) changes.emit({ token: tokens.token, previousToken: null });
    },
    (error: unknown) => {
      if (hydration !== read) return;
      hydration = undefined;
      unreadableSince ??= Date.now();
      breadcrumb('unreadable', null, { message: readFailure(error).message });
    },
  );
  return read;
}

/** The secure store does not release the pair. There may well be one, so each caller tries again for a while. */
export const isSessionUnreadable = () =>
  !held && unreadableSince !== undefined && isWithin(unreadableSince, UNREADABLE_PATIENCE_MS);

/** The session's pair. Storage is read once, however many callers ask at the same time. */
export async function getUserToken(): Promise<SessionTokens | null> {
  do await (held ? undefined : (hydration ??= hydrateFromStorage()));
  while (!held && unreadableSince === undefined);
  return held?.tokens ?? null;
}

export const getAuthTokenAsync = async () => (await getUserToken())?.token ?? null;

/** @public The session's own code takes both tokens from `getUserToken`. */
export const getRefreshTokenAsync = async () => (await getUserToken())?.refreshToken ?? null;

/** Makes the next reader go back to storage. */
export function resetAuthTokenCache() {
  held = undefined;
  hydration = undefined;
  unreadableSince = undefined;
}

function breadcrumb(event: string, token: unknown, extra?: Record<string, string>) {
  leaveAuthBreadcrumb(`authToken:${event}`, event === 'clear' ? 'warning' : 'info', {
    usable: isUsableToken(token),
    iatAgeDays: tokenIatAgeDays(token),
    expired: isTokenExpired(token),
    source: getTokenSource(),
    ...extra,
  });
}

/** Accepts and stores a pair. A token that is not usable ends the session and answers false. */
export async function setSessionToken(token?: string | null, refreshToken?: string | null): Promise<boolean> {
  if (!isUsableToken(token)) {
    breadcrumb('set-rejected', token, { reason: 'not-a-usable-jwt' });
    await clearSessionToken('invalid-token-write');
    return false;
  }

  const previousToken = peekAuthToken();
  // Another member's refresh token would renew this session as theirs.
  const keptRefreshToken = nameDifferentUsers(token, previousToken) ? null : held?.tokens?.refreshToken;
  const tokens = { token, refreshToken: readToken(refreshToken) ?? keptRefreshToken ?? null };
  held = { tokens, source: 'memory' };
  changes.emit({ token, previousToken });

  const store = () => storedSession.write(tokens);
  try {
    await store();
  } catch (error) {
    breadcrumb('persist-failed', token, { message: readFailure(error).message });
    // The server may have retired the stored pair, and the next start would end the session with it.
    void storeLater(store, () => held?.tokens !== tokens);
  }
  breadcrumb('set', token);
  return true;
}

/** Forgets the pair and the stored user. */
export async function clearSessionToken(reason: string) {
  const previousToken = peekAuthToken();
  held = NO_SESSION;
  changes.emit({ token: null, previousToken });
  await Promise.all([storedSession.remove(), removeUser()]);
  breadcrumb('clear', null, { reason });
}
