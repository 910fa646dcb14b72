import { isCompletePin } from '@/accounts/lock/pad/pinEntry';

import { PinSecurityStates, type SecurityFlowState, SecurityOptionValue } from './SecurityFlowState';

const { VALIDATE, CONFIRM, MAX_ATTEMPTS } = PinSecurityStates;

export const ATTEMPT_LIMIT = 3;

/** Deleting a digit does not take back the last complete entry. */
export function withDigits(state: SecurityFlowState, digits: string): SecurityFlowState {
  const typed = { ...state, digits };
  if (!isCompletePin(digits)) return typed;
  if (state.pinSecurityState === VALIDATE) return { ...typed, expectedPin: digits };
  return state.pinSecurityState === CONFIRM ? { ...typed, confirmationPin: digits } : typed;
}

/** An empty pad that asks for the stored PIN, or else for a new one. */
export function withPinPad(state: SecurityFlowState): SecurityFlowState {
  const pad = { ...state, securityOptionSelected: SecurityOptionValue.PIN, digits: '' };
  return state.isFirstTime
    ? { ...pad, pinSecurityState: VALIDATE, expectedPin: '' }
    : { ...pad, pinSecurityState: CONFIRM };
}

export function withMiss(state: SecurityFlowState): SecurityFlowState {
  const failedAttempts = state.failedAttempts + 1;
  if (failedAttempts < ATTEMPT_LIMIT) return { ...state, digits: '', failedAttempts };
  return {
    ...state,
    digits: '',
    failedAttempts: 0,
    pinSecurityState: state.isFirstTime ? VALIDATE : MAX_ATTEMPTS,
  };
}
