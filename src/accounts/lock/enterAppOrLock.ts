import { BIOMETRY_ON, getEnabledBiometry, getSecurityPin } from '@/core/storage/appLock';
import { enterApp, resetRoot } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

let isLockPassed = false;

/** For the lock's pages, once the member has unlocked the app or set the lock up. */
export function markLockPassed() {
  isLockPassed = true;
}

export async function isLockWaiting(): Promise<boolean> {
  if (isLockPassed) return false;
  const [pin, biometry] = await Promise.all([getSecurityPin(), getEnabledBiometry()]);
  return Boolean(pin) || biometry === BIOMETRY_ON;
}

/** Opens the signed-in app, but never past a lock that has not been passed in this run. */
export async function enterAppOrLock() {
  if (await isLockWaiting()) resetRoot(screens.SecurityFlow);
  else enterApp();
}
