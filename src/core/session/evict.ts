import { readFailure } from '@/core/http/readFailure';
import { constants } from '@/core/storage/constants';
import { quietStorage } from '@/core/storage/quietStorage';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { store } from '@/core/store/store';
import { watchAccount } from '@/lib/accountChange';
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

async function runEviction(code: AuthFailureCode) {
  const heldToken = peekAuthToken();
  // A switch that fails leaves the member without a session, like having no other account.
  if (code === 'stale_session' && (await switchToSavedAccount().catch(() => false))) return;

  const storedUser = await quietStorage.getJson(constants.userInfo);
  const hasSignedIn = peekAuthToken() !== heldToken;
  if (code === 'missing_token' && (!storedUser || hasSignedIn)) return;

  await endSession(`auth:${code}`);
  try {
    if (code === 'stale_session') resetToAuth(screens.sessionExpired, { email: readEmail(storedUser) });
    else resetToAuth(screens.login);
  } catch (error) {
    leaveAuthBreadcrumb('eviction:route-failed', 'error', { code, message: readFailure(error).message });
  }
}

/** The member finds in the forms what they had typed until the end, once they are back. */
async function keepingTyped(end: () => Promise<void>) {
  const [member, isSameMember] = [getCurrentUser(), watchAccount()];
  let typed = typedTexts.get();
  const stopFollowing = typedTexts.subscribe(() => {
    if (isSameMember()) typed = typedTexts.get();
  });
  await end().finally(stopFollowing);
  if (!member || isSameMember()) return;
  const stopWaiting = store.subscribe(() => {
    if (getCurrentUser()?.id !== member.id) return;
    stopWaiting();
    typedTexts.set(typed);
  });
}

/** Failures that arrive while an eviction runs share it. */
export function evict(code: AuthFailureCode): Promise<void> {
  running ??= keepingTyped(() => runEviction(code)).finally(() => {
    running = undefined;
  });
  return running;
}
