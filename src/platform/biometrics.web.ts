/*
 * Reports a sensor unconditionally and passes prompts to `showBiometricPrompt`, the message as
 * title.
 */
import type { Biometrics } from './biometrics';
import { showBiometricPrompt } from './browser/showBiometricPrompt';

export const biometrics: Biometrics = {
  sensor: async () => 'Biometrics',
  prompt: ({ message, cancelText }) => showBiometricPrompt({ title: message, cancel: cancelText }),
};
