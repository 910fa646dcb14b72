import { storage } from '@/platform/storage';

import { constants } from './constants';
import { quietly, quietStorage } from './quietStorage';
import { storedSecret } from './storedSecret';

const storedPin = storedSecret(constants.securityPin);

/** A failed read gives `undefined`, so that it is never taken for "no lock". */
function unreadable(error: unknown): undefined {
  console.warn('error getting the app lock: - ', error);
}

/** Both `null` and the empty text mean that no PIN is set. */
export const getSecurityPin = () => storedPin.read().catch(unreadable);

export async function setSecurityPin(pin: string) {
  await quietly('saving the PIN', () => storedPin.write(pin));
}

/** @public Sign-out and recovery call `removeAppLock` instead. */
export const cleanSecurityPin = () => setSecurityPin('');

/** Installed apps hold "false" when biometric unlock is on, so the marker cannot be turned round. */
export const BIOMETRY_ON = 'false';

export const getEnabledBiometry = () => storage.getItem(constants.enabledBiometry).catch(unreadable);

/** Marks biometric unlock as set up. */
export const setBiometryEnabled = () => quietStorage.setText(constants.enabledBiometry, BIOMETRY_ON);

/**
 * Marks biometric unlock as still to be set up.
 * @public Sign-out and recovery call `removeAppLock` instead.
 */
export const setEnableBiometry = () => quietStorage.setText(constants.enabledBiometry, 'true');

/** @public No screen offers a pattern lock. */
export const getPatternCode = () => quietStorage.getJson(constants.patternCode);

/** @public No screen offers a pattern lock. */
export const setPatternCode = (pattern: unknown) => quietStorage.setJson(constants.patternCode, pattern);

/** Removes the PIN and the biometric marker. */
export async function removeAppLock() {
  await quietly('removing the PIN', storedPin.remove);
  await quietStorage.remove(constants.enabledBiometry);
}
