import { readFailure } from '@/core/http/readFailure';
import { constants } from '@/core/storage/constants';
import { quietStorage } from '@/core/storage/quietStorage';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { store } from '@/core/store/store';
import { readRecord, readText } from '@/lib/read';
import { typedTexts } from '@/lib/typedTexts';
import { resetToAuth } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

import type { AuthFailureCode } from './AuthFailureError';
import { endSession } from './endSession';
import { leaveAuthBreadcrumb } from './leaveAuthBreadcrumb';
import { peekAuthToken } from './sessionTokens';

let switchToSavedAccount = () => Promise.resolve(false);
let running: Promise<void> | undefined;

/** Lets the saved accounts take over an expired session. `fallback` answers true when one did. */
export function setEvictionFallback(fallback: () => Promise<boolean>) {
  switchToSavedAccount = fallback;
}

function readEmail(storedUser: unknown): string | undefined {
  const { email, data } = readRecord(storedUser);
  const address = readText(email ?? readRecord(data).email);
  return address?.includes('@') ? address : undefined;
}

/** Whoever is back after it finds in the forms what they had typed. */
async function endRefusedSession(code: AuthFailureCode) {
  const [member, typed] = [getCurrentUser(), typedTexts.get()];
  await endSession(`auth:${code}`);
  const stopWaiting = store.subscribe(() => {
    const user = getCurrentUser();
    if (!user) return;
    stopWaiting();
    if (user.id === member?.id) typedTexts.set(typed);
  });
}

async function runEviction(code: AuthFailureCode) {
  const heldToken = peekAuthToken();
  // A switch that fails leaves the member without a session, like having no other account.
  if (code === 'stale_session' && (await switchToSavedAccount().catch(() => false))) return;

  const storedUser = await quietStorage.getJson(constants.userInfo);
  const hasSignedIn = peekAuthToken() !== heldToken;
  if (code === 'missing_token' && (!storedUser || hasSignedIn)) return;

  await endRefusedSession(code);
  try {
    if (code === 'stale_session') resetToAuth(screens.sessionExpired, { email: readEmail(storedUser) });
    else resetToAuth(screens.login);
  } catch (error) {
    leaveAuthBreadcrumb('eviction:route-failed', 'error', { code, message: readFailure(error).message });
  }
}

/** Failures that arrive while an eviction runs share it. */
export function evict(code: AuthFailureCode): Promise<void> {
  running ??= runEviction(code).finally(() => {
    running = undefined;
  });
  return running;
}
