/*
 * Puts the flow into its opening state from the sensor and the stored lock, which are read side by
 * side. An unreadable lock leads straight to the PIN pad with `isLockUnreadable` set, and nothing
 * after it runs. Otherwise the whole state is written before the biometric check begins, since
 * that check is handed nothing but the flow.
 */
import { track } from '@/config/analytics/track';

import { checkBiometryAuth } from './checkBiometryAuth';
import { readPhoneLock, readSensor } from './readPhoneLock';
import type { SecurityFlow } from './SecurityFlow';
import {
  INITIAL_STATE,
  isBiometricOnlyLock,
  PinSecurityStates,
  SecurityOptionValue,
} from './SecurityFlowState';
import { withPinPad } from './transitions';

const { INIT, CONFIRM } = PinSecurityStates;
const { FACE_ID, TOUCH_ID, PIN } = SecurityOptionValue;

function fallBackToPin(flow: SecurityFlow) {
  const { isFirstTime } = flow.get();
  track('SECURITY_FLOW_SHOW_PIN_AUTHENTICATION');
  track(isFirstTime ? 'SECURITY_FLOW_SET_SECURITY_PIN' : 'SECURITY_FLOW_VALIDATE_SECURITY_PIN');
  // A new PIN starts at INIT, a stored one is asked for at CONFIRM.
  flow.merge({ securityOptionSelected: PIN, pinSecurityState: isFirstTime ? INIT : CONFIRM });
}

/** Starts over from what the phone holds: set-up, the PIN pad, or the biometric check at once. */
export async function initializeStates(flow: SecurityFlow) {
  track('SECURITY_FLOW_PAGE_INIT');
  const [sensor, lock] = await Promise.all([readSensor(), readPhoneLock()]);
  if (!lock) return flow.set({ ...withPinPad(INITIAL_STATE), isLockUnreadable: true });

  const { pin, hasBiometricUnlock } = lock;
  // TOUCH_ID also covers 'Biometrics' and a missing sensor.
  const biometricOption = sensor === 'FaceID' ? FACE_ID : TOUCH_ID;
  flow.set({
    ...INITIAL_STATE,
    expectedPin: pin,
    isFirstTime: !pin,
    isSetupMode: !hasBiometricUnlock,
    isAutoUnlocking: hasBiometricUnlock,
    securityOptionSelected: biometricOption,
    pinSecurityState: hasBiometricUnlock ? CONFIRM : INIT,
  });
  if (!pin) track('SECURITY_FLOW_IS_FIRST_TIME_SECURITY_PIN_DEVICE');

  if (hasBiometricUnlock) await checkBiometryAuth(flow);
  else if (sensor && sensor !== 'Biometrics') track('SECURITY_FLOW_IS_FIRST_TIME_SECURITY_BIOMETRY_DEVICE');

  // Comes after the awaited check, so `isBiometricOnlyLock` judges the state as that check left
  // it. Only a missing sensor can lead to the PIN here.
  if (sensor === 'FaceID') track('SECURITY_FLOW_SHOW_FACE_ID_AUTHENTICATION');
  else if (sensor) track('SECURITY_FLOW_SHOW_TOUCH_ID_AUTHENTICATION');
  else if (!isBiometricOnlyLock(flow.get())) fallBackToPin(flow);
}
