import { markAuthenticated } from '@/accounts/lock/authLock';
import { isLockSetUp, lockApp } from '@/accounts/lock/enterAppOrLock';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { appState } from '@/platform/appState';
import { biometrics } from '@/platform/biometrics';

const LONG_ABSENCE_MS = 5 * 60 * 1000;

async function askToUnlock() {
  const outcome = await biometrics.prompt({ message: 'Sblocca Corvanta' }).catch(() => 'unavailable');
  if (outcome === 'success') markAuthenticated();
  else if (getCurrentUser() && (await isLockSetUp())) lockApp();
}

/** Asks who is holding the phone when the app comes back after five minutes away. */
export function watchLongAbsence() {
  let leftAt: number | undefined;

  return appState.subscribe((status) => {
    if (status !== 'active') {
      leftAt = Date.now();
      return;
    }
    const wasAwayLong = leftAt !== undefined && Date.now() - leftAt >= LONG_ABSENCE_MS;
    leftAt = undefined;
    if (wasAwayLong) void askToUnlock();
  });
}
