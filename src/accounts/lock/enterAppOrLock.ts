import { closeAccountSwitcher } from '@/accounts/saved/accountUi';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { createStore } from '@/lib/createStore';
import { enterApp, resetRoot } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

import { readPhoneLock } from './flow/readPhoneLock';

const hasPassed = createStore(false);

/** A lock that cannot be read counts as set up: a failing store must not open the app. */
export async function isLockSetUp(): Promise<boolean> {
  const lock = await readPhoneLock();
  return !lock || lock.pin !== undefined || lock.hasBiometricUnlock;
}

/** The one check on every way into the app: a lock is set up and has not been passed in this run. */
export async function isLockWaiting(): Promise<boolean> {
  return !hasPassed.get() && (await isLockSetUp());
}

/** For the security flow, when the member unlocks or sets a lock up. */
export function markLockPassed() {
  hasPassed.set(true);
}

/** Shows the security flow with nothing below it, so that the back button leaves the app. */
export function lockApp() {
  hasPassed.set(false);
  // The switcher lives above every screen, so the reset alone would leave it open over the lock.
  closeAccountSwitcher();
  resetRoot(screens.SecurityFlow, { email: getCurrentUser()?.email });
}

export async function enterAppOrLock() {
  if (await isLockWaiting()) lockApp();
  else enterApp();
}
