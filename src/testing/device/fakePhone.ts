import { getRandomValues, randomUUID } from 'node:crypto';

const initialState = () => ({
  locale: 'en-US',
  timeZone: 'UTC',
  installReferrer: '',
  clipboard: '',
  hasBiometrics: true,
  /** How the prompt ends: "success", or the system's word for what went wrong. */
  biometricOutcome: 'success',
  biometricPrompts: [] as string[],
});

const phone = initialState();

/** The phone's settings and sensors, as plain values that a test sets and reads. */
export const fakePhone = {
  controls: phone,
  reset: () => void Object.assign(phone, initialState()),
  modules: {
    'expo-application': {
      applicationId: 'com.corvanta.app',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      getInstallReferrerAsync: async () => phone.installReferrer,
    },
    'expo-device': { osVersion: '16', modelName: 'Test phone' },
    'expo-localization': {
      getLocales: () => [{ languageTag: phone.locale, regionCode: phone.locale.split('-')[1] ?? null }],
      getCalendars: () => [{ timeZone: phone.timeZone }],
    },
    'expo-crypto': { getRandomValues, randomUUID },
    'expo-clipboard': {
      getStringAsync: async () => phone.clipboard,
      async setStringAsync(text: string) {
        phone.clipboard = text;
        return true;
      },
    },
    'expo-haptics': { AndroidHaptics: {}, performAndroidHapticsAsync: async () => {} },
    'expo-local-authentication': {
      hasHardwareAsync: async () => phone.hasBiometrics,
      isEnrolledAsync: async () => phone.hasBiometrics,
      async authenticateAsync({ promptMessage }: { promptMessage: string }) {
        if (!phone.hasBiometrics) return { success: false, error: 'not_available' };
        phone.biometricPrompts.push(promptMessage);
        return { success: phone.biometricOutcome === 'success', error: phone.biometricOutcome };
      },
    },
  },
};
