import { getRandomValues, randomUUID } from 'node:crypto';

import { isInFront } from './fakeApp';
import { reactNativeModule } from './reactNativeModule';

const initialState = () => ({
  locale: 'en-US',
  timeZone: 'UTC',
  installReferrer: '',
  clipboard: '',
  hasBiometrics: true,
  /** How the prompt ends: "success", or the system's word for what went wrong. */
  biometricOutcome: 'success',
  biometricPrompts: [] as string[],
  /** The app leaves the front as the next prompt is asked for. */
  dropsNextPrompt: false,
});

const phone = initialState();
/** Ends the prompt that Android has dropped. Until then, every later one is cancelled at once. */
let endDropped: (() => void) | undefined;

/** The phone's settings and sensors, as plain values that a test sets and reads. */
export const fakePhone = {
  controls: phone,
  reset() {
    Object.assign(phone, initialState());
    endDropped = undefined;
  },
  modules: {
    // The preset's phone writes twice as large as usual.
    ...reactNativeModule('Utilities/PixelRatio', {
      get: () => 2,
      getFontScale: () => 1,
      getPixelSizeForLayoutSize: (size: number) => 2 * size,
      roundToNearestPixel: (size: number) => Math.round(2 * size) / 2,
    }),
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
      async cancelAuthenticate() {
        endDropped?.();
        endDropped = undefined;
      },
      hasHardwareAsync: async () => phone.hasBiometrics,
      isEnrolledAsync: async () => phone.hasBiometrics,
      async authenticateAsync({ promptMessage }: { promptMessage: string }) {
        if (!phone.hasBiometrics) return { success: false, error: 'not_available' };
        if (endDropped) return { success: false, error: 'app_cancel' };
        // Android drops a prompt that is asked for behind another app, and answers nothing.
        if (!isInFront() || phone.dropsNextPrompt) {
          phone.dropsNextPrompt = false;
          await new Promise<void>((resolve) => (endDropped = resolve));
          return { success: false, error: 'user_cancel' };
        }
        phone.biometricPrompts.push(promptMessage);
        return { success: phone.biometricOutcome === 'success', error: phone.biometricOutcome };
      },
    },
  },
};
