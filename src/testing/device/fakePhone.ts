import { getRandomValues, randomUUID } from 'node:crypto';

import type { BiometricOutcome } from '@/platform/biometrics';

const initialState = () => ({
  locale: 'en-US',
  timeZone: 'UTC',
  installReferrer: '',
  clipboard: '',
  haptics: [] as string[],
  hasBiometrics: true,
  biometricOutcome: 'success' as BiometricOutcome,
  biometricPrompts: [] as string[],
});

const phone = initialState();

const buzz = async (style = 'selection') => void phone.haptics.push(style);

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
    'expo-haptics': {
      ImpactFeedbackStyle: { Light: 'light', Medium: 'medium', Heavy: 'heavy' },
      NotificationFeedbackType: { Success: 'success', Warning: 'warning', Error: 'error' },
      impactAsync: buzz,
      notificationAsync: buzz,
      selectionAsync: buzz,
    },
    'expo-local-authentication': {
      hasHardwareAsync: async () => phone.hasBiometrics,
      isEnrolledAsync: async () => phone.hasBiometrics,
      async authenticateAsync({ promptMessage }: { promptMessage: string }) {
        if (!phone.hasBiometrics) return { success: false, error: 'not_available' };
        phone.biometricPrompts.push(promptMessage);
        return {
          success: phone.biometricOutcome === 'success',
          error: phone.biometricOutcome === 'cancelled' ? 'user_cancel' : 'authentication_failed',
        };
      },
    },
  },
};
