import { closeAccountSwitcher } from '@/accounts/saved/accountUi';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { whenStore } from '@/lib/whenStore';
import { appLock, isUnlocked } from '@/navigation/appLock';
import { isCovering } from '@/navigation/lockState';
import { enterApp, resetRoot } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

import { readPhoneLock } from './flow/readPhoneLock';

/** A lock that cannot be read counts as set up: a failing store must not open the app. */
export async function isLockSetUp(): Promise<boolean> {
  const lock = await readPhoneLock();
  return !lock || lock.pin !== undefined || lock.hasBiometricUnlock;
}

/** Whether a lock is set up that nobody has passed yet. */
export const isLockWaiting = async () => !isUnlocked() && (await isLockSetUp());

/** For the security flow, when the member unlocks or sets a lock up. */
export function markLockPassed() {
  appLock.send({ type: 'unlocked' });
}

/** Answers whether the way into the app is free. It is where no lock is set up, and after the PIN or the prompt. */
export async function passLock(): Promise<boolean> {
  if (!isUnlocked() && !(await isLockSetUp())) markLockPassed();
  await whenStore(appLock, (state) => !isCovering(state));
  return isUnlocked();
}

/** Lets go of what lies beneath the lock, for a way out that takes its place. */
export function giveUpLock() {
  if (!isCovering(appLock.get())) return;
  appLock.send({ type: 'gaveUp' });
  showLock();
}

/** Shows the security flow with nothing below it, so that the back button leaves the app. */
export function showLock() {
  // The switcher lives above every screen, so the reset alone would leave it open over the lock.
  closeAccountSwitcher();
  resetRoot(screens.SecurityFlow, { email: getCurrentUser()?.email });
}

export async function enterAppOrLock(enter = enterApp) {
  const { starts } = appLock.get();
  const hasPassed = await passLock();
  // Mounted anew during the wait, the app chooses its first screen itself.
  if (appLock.get().starts !== starts) return;
  if (hasPassed) enter();
  else showLock();
}
