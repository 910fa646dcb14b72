import { markLockPassed } from '@/accounts/lock/enterAppOrLock';
import { readPhoneLock } from '@/accounts/lock/flow/readPhoneLock';
import type { SecurityFlow } from '@/accounts/lock/flow/SecurityFlow';
import {
  INITIAL_STATE,
  PinSecurityStates,
  SecurityOptionValue,
} from '@/accounts/lock/flow/SecurityFlowState';
import { withPinPad } from '@/accounts/lock/flow/transitions';

/** Begins after a refused prompt: with the PIN pad, or where there is no PIN with another try. Nothing is set up here. */
export async function startUnlocking(flow: SecurityFlow) {
  const lock = await readPhoneLock();
  if (!lock) flow.set({ ...withPinPad(INITIAL_STATE), isLockUnreadable: true });
  else if (lock.pin) flow.set(withPinPad({ ...INITIAL_STATE, expectedPin: lock.pin }));
  else if (!lock.hasBiometricUnlock) markLockPassed();
  else
    flow.set({
      ...INITIAL_STATE,
      isFirstTime: true,
      securityOptionSelected: SecurityOptionValue.TOUCH_ID,
      pinSecurityState: PinSecurityStates.FAIL,
    });
}
