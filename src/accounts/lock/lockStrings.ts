/*
 * Holds the English wording of the lock pages, which components read through `usePack` and other
 * code through `getPack`. The placeholders in `pinProgress` are filled by `PinPad`, so two digits
 * typed read as "2 of 4 digits typed", and renaming a placeholder means changing that call as
 * well.
 */
import { definePack } from '@/i18n/definePack';

export const lockStrings = definePack({
  en: {
    enable: 'Enable',
    enableFaceID: 'Enable Face ID',
    enablePIN: 'Enable PIN',
    enableTouchID: 'Enable Touch ID',
    enter_pin: 'Enter your PIN',
    forgot_my_pin: 'Forgot my PIN',
    lockPitch: 'Keep your chats and your money private.',
    lockUnreadable: 'Couldn’t check your PIN. Please try again.',
    pinNotSaved: 'Couldn’t save your PIN. Please try again.',
    pinProgress: '{typed} of {length} digits typed',
    retry_faceID: 'Retry Face ID',
    retry_touchID: 'Retry Touch ID',
    security_pin_max_attempts: 'Too many wrong attempts. Recover your PIN to get back in.',
    set_your_pin: 'Set your PIN',
    title_pin_invalid: "PINs didn't match. Try again.",
    type_your_pin: 'Re-type your PIN',
    use_pin_instead: 'Use PIN instead',
    validate_security_fail: 'We couldn’t confirm that it’s you.',
  },
});
