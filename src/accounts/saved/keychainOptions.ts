import type { SecureEntryOptions, SecureReadOptions, SecureWriteOptions } from '@/platform/secureStore';

// For secrets behind a biometric or the passcode, such as the wallet key. The prompt is always in English.

const promptWith = (title: string) => ({
  title,
  subtitle: 'Use biometrics or your device passcode',
  cancel: 'Cancel',
});

export const buildKeychainReadOptions = (
  service: string,
  title = 'Verify your identity',
): SecureReadOptions => ({
  service,
  prompt: promptWith(title),
});

/** Storing a secret asks the member too, unless they have just unlocked the phone. */
export const buildKeychainWriteOptions = (service: string): SecureWriteOptions => ({
  service,
  requireAuthentication: true,
  prompt: promptWith('Confirm to store your wallet on this phone'),
});

export const buildKeychainResetOptions = (service: string): SecureEntryOptions => ({ service });
