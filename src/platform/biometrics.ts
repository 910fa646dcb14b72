import * as LocalAuthentication from 'expo-local-authentication';

export type BiometryType = 'FaceID' | 'TouchID' | 'Biometrics';
export type BiometricOutcome = 'success' | 'cancelled' | 'failed';

export interface Biometrics {
  /** The kind of sensor, or null when there is none or nothing is enrolled. Android names no kind. */
  sensor: () => Promise<BiometryType | null>;
  /** Rejects when the prompt could not be shown at all. */
  prompt: (options: { message: string; cancelText?: string }) => Promise<BiometricOutcome>;
}

const OUTCOME_OF_ERROR: Partial<Record<LocalAuthentication.LocalAuthenticationError, BiometricOutcome>> = {
  user_cancel: 'cancelled',
  system_cancel: 'cancelled',
  app_cancel: 'cancelled',
  user_fallback: 'cancelled',
};

const CANNOT_PROMPT: readonly LocalAuthentication.LocalAuthenticationError[] = [
  'not_available',
  'not_enrolled',
];

export const biometrics: Biometrics = {
  async sensor() {
    const [hasHardware, isEnrolled] = await Promise.all([
      LocalAuthentication.hasHardwareAsync(),
      LocalAuthentication.isEnrolledAsync(),
    ]);
    return hasHardware && isEnrolled ? 'Biometrics' : null;
  },

  async prompt({ message, cancelText = 'Cancel' }) {
    const result = await LocalAuthentication.authenticateAsync({
      promptMessage: message,
      cancelLabel: cancelText,
      disableDeviceFallback: true,
    });
    if (result.success) return 'success';
    if (CANNOT_PROMPT.includes(result.error)) throw new Error(`No biometric prompt: ${result.error}`);
    return OUTCOME_OF_ERROR[result.error] ?? 'failed';
  },
};
