import { markAuthenticated } from '@/accounts/lock/authLock';
import { isLockSetUp, showLock } from '@/accounts/lock/enterAppOrLock';
import { lockStrings } from '@/accounts/lock/lockStrings';
import { getPack } from '@/i18n/usePack';
import { appLock } from '@/navigation/appLock';
import { isLongAbsence } from '@/navigation/lockState';
import { appState } from '@/platform/appState';
import { biometrics } from '@/platform/biometrics';

async function askToUnlock() {
  const message = getPack(lockStrings).unlock;
  const outcome = await biometrics.prompt({ message }).catch(() => 'unavailable');
  if (outcome === 'success') markAuthenticated();
  const mayPass = outcome === 'success' || !(await isLockSetUp());
  const wasAsking = appLock.get().status === 'asking';
  appLock.send({ type: 'answered', mayPass });
  if (wasAsking && !mayPass) showLock();
}

/** Locks the app that has just been mounted, and asks who holds the phone when it comes back after five minutes away. */
export function watchLongAbsence() {
  appLock.send({ type: 'started' });

  return appState.subscribe((status) => {
    const at = Date.now();
    if (status !== 'active') return appLock.send({ type: 'left', at });
    const wasAwayLong = isLongAbsence(appLock.get(), at);
    appLock.send({ type: 'returned', at });
    if (wasAwayLong) void askToUnlock();
  });
}
