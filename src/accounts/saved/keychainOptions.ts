import type { SecureEntryOptions, SecureReadOptions, SecureWriteOptions } from '@/platform/secureStore';

// For secrets behind a biometric or the passcode, such as the wallet key. The prompt is always in English.

export function buildKeychainReadOptions(service: string, title = 'Verify your identity'): SecureReadOptions {
  return { service, prompt: { title, subtitle: 'Use biometrics or your device passcode', cancel: 'Cancel' } };
}

export const buildKeychainWriteOptions = (service: string): SecureWriteOptions => ({
  service,
  requireAuthentication: true,
});

export const buildKeychainResetOptions = (service: string): SecureEntryOptions => ({ service });
