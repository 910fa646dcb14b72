/*
 * Runs the biometric check for a security flow and moves the flow on. A success completes an
 * unlock, while during setup it leads to the PIN step. A refusal or an error ends at the FAIL
 * step, from where the buttons go on.
 */
import { handleBiometricAuth } from '@/accounts/lock/handleBiometricAuth';
import { track } from '@/config/analytics/track';
import { setBiometryEnabled } from '@/core/storage/appLock';
import { toast } from '@/ui/toast';

import { handleCompleteSecurityFlow } from './handleCompleteSecurityFlow';
import type { SecurityFlow } from './SecurityFlow';
import { PinSecurityStates, SecurityOptionValue } from './SecurityFlowState';
import { withPinPad } from './transitions';

function fail(flow: SecurityFlow, message: string) {
  // `isAutoUnlocking` must be cleared too, or the page would keep its loader and never show the
  // retry.
  flow.merge({ isAutoUnlocking: false, pinSecurityState: PinSecurityStates.FAIL });
  toast.showOverLock(message, toast.LONG);
}

async function goOnAfterSuccess(flow: SecurityFlow) {
  const { isSetupMode, isFirstTime } = flow.get();
  if (!isSetupMode) {
    track('SECURITY_FLOW_BIOMETRY_AUTHENTICATION_SUCCESS');
    await handleCompleteSecurityFlow();
  } else if (isFirstTime) {
    // Awaited before the PIN is offered, so a failed write lands in the catch of
    // `checkBiometryAuth` and shows a failure.
    await setBiometryEnabled();
    flow.merge({ securityOptionSelected: SecurityOptionValue.PIN, pinSecurityState: PinSecurityStates.INIT });
  } else {
    // A PIN is already stored here, so the finger alone must not add a second way in. The flag
    // goes last, so the spread state cannot overwrite it.
    flow.set({ ...withPinPad(flow.get()), isBiometryPending: true });
  }
}

export async function checkBiometryAuth(flow: SecurityFlow) {
  try {
    // What follows a success is inside the `try` as well, so an error while storing or completing
    // also ends at FAIL.
    if (await handleBiometricAuth()) await goOnAfterSuccess(flow);
    else fail(flow, 'Authentication failed.');
  } catch (error) {
    console.warn('error checking biometrics: - ', error);
    track('SECURITY_FLOW_BIOMETRY_AUTHENTICATION_FAIL', { error: String(error) });
    fail(flow, 'Authentication failed. Please try again.');
  }
}
