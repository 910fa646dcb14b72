import { markLockPassed } from '@/accounts/lock/enterAppOrLock';
import { getSecurityPin } from '@/core/storage/appLock';
import { replace, returnTo } from '@/navigation/navigate';
import { enterApp, hasEnteredApp } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

/** A PIN that cannot be read counts as stored, so that a failing store never offers to choose a new one. */
export async function isPinStored() {
  const pin = await getSecurityPin();
  return pin === undefined || Boolean(pin);
}

export function unlockApp() {
  markLockPassed();
  // Whoever was sent here from the app, to sign something with a PIN, goes on where they were.
  if (hasEnteredApp()) returnTo(screens.app);
  else enterApp();
}

export async function leaveForPinPage(biometryType?: string) {
  replace(screens.EnablePin, { biometryType, type: (await isPinStored()) ? 'validate' : 'init' });
}

export async function leaveForBiometricPage(biometryType?: string) {
  replace(
    screens.EnableSetting,
    (await isPinStored()) ? { biometryType, pinSecurity: 'stored', type: 'validate' } : { biometryType },
  );
}
