import { delay } from 'es-toolkit';

import type { PushPayload } from '@/core/push/PushPayload';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { isUnlocked } from '@/navigation/appLock';
import { leaveAll } from '@/navigation/inUse';
import { hasEnteredApp } from '@/navigation/resets';

import { findAccount, withAccountChanged } from './AccountArchive';
import { loadArchive, updateArchive } from './archiveStore';
import { switchAccount } from './switchAccount';

const APP_WAIT_MS = 15_000;
const APP_CHECK_MS = 400;

const idInUse = () => getCurrentUser()?.id;

/** The other account need not be saved on this phone. */
export function pushIsForOtherAccount({ forUserId }: PushPayload): boolean {
  const userId = idInUse();
  return Boolean(forUserId && userId && forUserId !== userId);
}

/** The saved account that a push is for, if another is in use. Also right in a process that only a push has started. */
export async function otherAccountOf({ forUserId }: PushPayload): Promise<string | undefined> {
  if (!forUserId) return undefined;
  const archive = await loadArchive();
  const isInUse = forUserId === (idInUse() ?? archive.activeUserId);
  return isInUse ? undefined : findAccount(archive, forUserId)?.userId;
}

export async function markAccountUnread(userId: string) {
  await updateArchive((archive) =>
    findAccount(archive, userId)?.hasUnread === false
      ? withAccountChanged(archive, userId, { hasUnread: true })
      : archive,
  );
}

async function waitForApp() {
  const deadline = Date.now() + APP_WAIT_MS;
  while (!hasEnteredApp() && Date.now() < deadline) await delay(APP_CHECK_MS);
}

/**
 * Ends when the account that the push names is in use with its screens mounted, or cannot be. False when
 * the app is locked: whoever holds the phone must not choose whose session is in use. Never rejects.
 */
export async function switchForPush({ forUserId }: PushPayload): Promise<boolean> {
  if (isUnlocked()) await waitForApp();
  if (!isUnlocked()) return false;
  if (!forUserId || idInUse() === forUserId || !findAccount(await loadArchive(), forUserId)) return true;
  const stay = await leaveAll();
  if (!stay) return true;
  await new Promise<void>((done) => {
    function end() {
      stay?.();
      done();
    }
    switchAccount(forUserId, { after: done }).then((hasSwitched) => hasSwitched || end(), end);
  });
  return true;
}
