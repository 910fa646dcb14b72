import { markAuthenticated } from '@/accounts/lock/authLock';
import { isLockSetUp } from '@/accounts/lock/enterAppOrLock';
import { lockStrings } from '@/accounts/lock/lockStrings';
import { ongoingCalls } from '@/calls/notifications/ongoingCall';
import { getPack } from '@/i18n/usePack';
import { whenStore } from '@/lib/whenStore';
import { appLock, isUnlocked } from '@/navigation/appLock';
import { isCovering, isLongAbsence } from '@/navigation/lockState';
import { appState } from '@/platform/appState';
import { biometrics } from '@/platform/biometrics';
import { areAlertsHeld } from '@/platform/heldAlerts';
import { filmWatched } from '@/platform/video/filmWatched';

async function askToUnlock() {
  const message = getPack(lockStrings).unlock;
  const outcome = await biometrics.prompt({ message }).catch(() => 'unavailable');
  if (outcome === 'success') markAuthenticated();
  const mayPass = outcome === 'success' || !(await isLockSetUp());
  appLock.send({ type: 'answered', mayPass });
}

let isDueAfterCall = false;

/** Nobody types a PIN while they talk, so a lock that is due during a call comes as soon as the call is over. */
async function lockAfterCall() {
  appLock.send({ type: 'returned', at: appLock.get().leftAt ?? 0 });
  if (isDueAfterCall) return;
  isDueAfterCall = true;
  await whenStore(ongoingCalls, (calls) => calls.length === 0);
  isDueAfterCall = false;
  appLock.send({ type: 'left', at: 0 });
  appLock.send({ type: 'returned', at: Date.now() });
  if (appLock.get().status === 'asking') await askToUnlock();
}

/** Locks the app that has just been mounted, and asks who holds the phone when it comes back after five minutes away. */
export function watchLongAbsence() {
  appLock.send({ type: 'started' });
  const stopHolding = appLock.subscribe((state) => areAlertsHeld.set(isCovering(state)));

  const stopWatching = appState.subscribe((status) => {
    const at = Date.now();
    if (status !== 'active') return appLock.send({ type: 'left', at });
    const wasAwayLong = isLongAbsence(appLock.get(), at);
    if (wasAwayLong && ongoingCalls.get().length > 0) return void lockAfterCall();
    const wasOpen = isUnlocked();
    appLock.send({ type: 'returned', at });
    // A lock that was there before asks by itself, and who has not signed in has none.
    if (wasOpen && wasAwayLong) void askToUnlock();
  });
  // Whoever watches a film is there. A phone that is put aside stops it.
  const stopWatchingFilms = filmWatched.subscribe(() => {
    if (appLock.get().leftAt !== undefined) appLock.send({ type: 'left', at: Date.now() });
  });
  return () => {
    stopWatchingFilms();
    stopHolding();
    stopWatching();
  };
}
