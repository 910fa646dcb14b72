export const PinSecurityStates = {
  /** Offers to enable the selected method. */
  INIT: 0,
  /** A new PIN is typed for the first time. */
  VALIDATE: 1,
  /** The PIN typed must equal `expectedPin`. */
  CONFIRM: 2,
  /** The biometric check failed. */
  FAIL: 3,
  MAX_ATTEMPTS: 4,
} as const;
export type PinSecurityState = (typeof PinSecurityStates)[keyof typeof PinSecurityStates];

export const SecurityOptionValue = {
  FACE_ID: 'FaceID',
  TOUCH_ID: 'TouchID',
  PIN: 'PIN',
  MAIN: 'main',
} as const;
export type SecurityOption = (typeof SecurityOptionValue)[keyof typeof SecurityOptionValue];

export interface SecurityFlowState {
  pinSecurityState: PinSecurityState;
  securityOptionSelected: SecurityOption;
  /** No PIN is stored. */
  isFirstTime: boolean;
  /** Biometric unlock was not set up when the page opened. */
  isSetupMode: boolean;
  isAutoUnlocking: boolean;
  /** The phone did not say which lock it holds, so nothing may open it yet. */
  isLockUnreadable: boolean;
  /** The sensor said yes, but biometric unlock is turned on only once the stored PIN has been typed. */
  isBiometryPending: boolean;
  /** The stored PIN, else the first entry of a new one. Empty after a return to choosing it. */
  expectedPin?: string;
  /** The last complete entry typed to confirm. */
  confirmationPin?: string;
  /** What the pad shows. */
  digits: string;
  failedAttempts: number;
}

export const INITIAL_STATE: SecurityFlowState = {
  pinSecurityState: PinSecurityStates.INIT,
  securityOptionSelected: SecurityOptionValue.MAIN,
  isFirstTime: false,
  isSetupMode: false,
  isAutoUnlocking: false,
  isLockUnreadable: false,
  isBiometryPending: false,
  digits: '',
  failedAttempts: 0,
};

export const showsBiometrics = ({ securityOptionSelected: option }: SecurityFlowState) =>
  option === SecurityOptionValue.FACE_ID || option === SecurityOptionValue.TOUCH_ID;

/** Such a lock has no PIN to fall back on, and choosing one now would let anybody in. */
export const isBiometricOnlyLock = (state: SecurityFlowState) => state.isFirstTime && !state.isSetupMode;
