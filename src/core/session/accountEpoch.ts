/** The store action that empties what belongs to the account that the member leaves. */
export const ACCOUNT_SWITCH_RESET = 'ACCOUNT_SWITCH_RESET';

let epoch = 0;
let isSwitching = false;

/** Grows with every account switch. An answer to a request of an earlier epoch is never delivered. */
export const getAccountEpoch = () => epoch;

export function bumpAccountEpoch(): number {
  epoch += 1;
  return epoch;
}

export const isAccountSwitching = () => isSwitching;

export function setAccountSwitching(isOn: boolean) {
  isSwitching = isOn;
}
