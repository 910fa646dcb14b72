import { getRandomValues, randomUUID } from 'node:crypto';

import { isInFront } from './fakeApp';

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
/** Lowered only by an answer, and until then every later prompt is cancelled at once. */
let isAuthenticating = false;

/** The phone's settings and sensors, as plain values that a test sets and reads. */
export const fakePhone = {
  controls: phone,
  reset() {
    Object.assign(phone, initialState());
    isAuthenticating = false;
  },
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
        if (isAuthenticating) return { success: false, error: 'app_cancel' };
        // Android drops a prompt that is asked for behind another app, and answers nothing.
        isAuthenticating = !isInFront();
        if (isAuthenticating) await new Promise(() => {});
        phone.biometricPrompts.push(promptMessage);
        return { success: phone.biometricOutcome === 'success', error: phone.biometricOutcome };
      },
    },
  },
};
