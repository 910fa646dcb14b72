/*
 * Decides what the two footer buttons and the decline button of a security flow do. Each handler
 * reads the flow's state and either moves it to another step, hands over to the biometric or PIN
 * check, or leaves for recovery or the app. The order of the branches is part of the lock, since
 * several conditions can hold at once and the first one wins.
 */
import { giveUpLock } from '@/accounts/lock/enterAppOrLock';
import { track } from '@/config/analytics/track';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { toast } from '@/ui/toast';

import { checkBiometryAuth } from './checkBiometryAuth';
import { confirmPin } from './confirmPin';
import { handleCompleteSecurityFlow } from './handleCompleteSecurityFlow';
import type { SecurityFlow } from './SecurityFlow';
import { isBiometricOnlyLock, PinSecurityStates, showsBiometrics } from './SecurityFlowState';
import { withPinPad } from './transitions';

const { INIT, VALIDATE, CONFIRM, FAIL, MAX_ATTEMPTS } = PinSecurityStates;

export async function handleOnPrimaryActionButton(flow: SecurityFlow) {
  const state = flow.get();
  const step = state.pinSecurityState;

  // Comes first so that no entry is compared once the attempts are used up, not even the right
  // one.
  if (step === MAX_ATTEMPTS) {
    toast.showOverLock('You have exceeded the attempts.');
    track('SECURITY_FLOW_MAX_EXCEEDED_ATTEMPTS');
  } else if (showsBiometrics(state)) {
    track('SECURITY_FLOW_VALIDATE_BIOMETRY_AUTHENTICATION_BUTTON_CLICK');
    // After a failed check the button leads to the PIN pad, except where the lock has no PIN:
    // there it asks the sensor again.
    if (step === FAIL && !isBiometricOnlyLock(state)) flow.update(withPinPad);
    else await checkBiometryAuth(flow);
  } else if (step === INIT) {
    track('SECURITY_FLOW_PIN_AUTHENTICATION_ENABLED');
    flow.merge({ pinSecurityState: VALIDATE });
  } else if (step === CONFIRM) {
    await confirmPin(flow);
  } else if (state.expectedPin === undefined) {
    toast.showOverLock('Complete the security PIN.');
    track('SECURITY_FLOW_PIN_INCOMPLETED');
  } else {
    // An emptied first entry passes too: cancelling the next step is then the way to skip the PIN.
    flow.merge({ pinSecurityState: CONFIRM, digits: '' });
  }
}

export async function handleOnSecondaryActionButton(flow: SecurityFlow) {
  const state = flow.get();

  // Must stay ahead of the next branch. A biometric-only lock is also `isFirstTime` with no
  // `expectedPin`, so it would otherwise complete the flow and open the app unproved.
  if (state.pinSecurityState === MAX_ATTEMPTS || state.isLockUnreadable || isBiometricOnlyLock(state)) {
    track('SECURITY_FLOW_NAVIGATE_RECOVERY_SECURITY_PIN');
    // Goes before the navigation, because it resets the root while the lock covers the app, and a
    // later reset would drop the recovery screen.
    giveUpLock();
    navigate(screens.RecoverySecurityPin);
  } else if (state.isFirstTime && !state.expectedPin) {
    // Reached with a first entry that is missing or was emptied. Where one was typed, the branch
    // below returns to choosing it instead.
    toast.showOverLock('You can set your pin later.');
    await handleCompleteSecurityFlow();
  } else if (state.isFirstTime) {
    flow.update(withPinPad);
  }
}

export function declineBiometrics(flow: SecurityFlow) {
  flow.update(withPinPad);
}
