import * as LocalAuthentication from 'expo-local-authentication';

import { appState, whenActive } from './appState';

export type BiometryType = 'FaceID' | 'TouchID' | 'Biometrics';
export type BiometricOutcome = 'success' | 'cancelled' | 'failed';

export interface Biometrics {
  /** The kind of sensor, or null when there is none or nothing is enrolled. Android names no kind. */
  sensor: () => Promise<BiometryType | null>;
  /** Waits until the app is in front. Rejects when the sensor could not decide, as after too many wrong fingers. */
  prompt: (options: { message: string; cancelText?: string }) => Promise<BiometricOutcome>;
}

const OUTCOME_OF_ERROR: Partial<Record<LocalAuthentication.LocalAuthenticationError, BiometricOutcome>> = {
  user_cancel: 'cancelled',
  system_cancel: 'cancelled',
  app_cancel: 'cancelled',
  user_fallback: 'cancelled',
  authentication_failed: 'failed',
};

const DROPPED_AFTER_MS = 1500;

/**
 * Android drops a prompt that is asked for just as the app leaves the front. No answer ever comes, and every later prompt
 * is refused, so one that is still open some time after the return is ended.
 */
function endWhenDropped() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const stop = appState.subscribe((status) => {
    clearTimeout(timer);
    if (status === 'active')
      timer = setTimeout(
        () => void LocalAuthentication.cancelAuthenticate().catch(console.warn),
        DROPPED_AFTER_MS,
      );
  });
  return () => {
    clearTimeout(timer);
    stop();
  };
}

export const biometrics: Biometrics = {
  async sensor() {
    const [hasHardware, isEnrolled] = await Promise.all([
      LocalAuthentication.hasHardwareAsync(),
      LocalAuthentication.isEnrolledAsync(),
    ]);
    return hasHardware && isEnrolled ? 'Biometrics' : null;
  },

  async prompt({ message, cancelText = 'Cancel' }) {
    await whenActive();
    const stopWatching = endWhenDropped();
    const result = await LocalAuthentication.authenticateAsync({
      promptMessage: message,
      cancelLabel: cancelText,
      disableDeviceFallback: true,
    }).finally(stopWatching);
    if (result.success) return 'success';
    const outcome = OUTCOME_OF_ERROR[result.error];
    if (!outcome) throw new Error(`The biometric prompt ended with "${result.error}"`);
    return outcome;
  },
};
