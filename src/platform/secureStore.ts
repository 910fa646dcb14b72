import { Platform } from 'react-native';
import * as Keychain from 'react-native-keychain';

import { whenActive } from './appState';
import { errorCode } from './errorCode';

export interface SecureEntryOptions {
  /** The name that the entry is filed under. */
  service: string;
}

export interface SecurePrompt {
  title: string;
  subtitle?: string;
  cancel?: string;
}

export interface SecureReadOptions extends SecureEntryOptions {
  /** Shown only for an entry that was written with `requireAuthentication`. */
  prompt?: SecurePrompt;
}

export interface SecureWriteOptions extends SecureReadOptions {
  /** The service name by default. */
  account?: string;
  /** Keeps the secret under a hardware key that a biometric or the passcode must release. */
  requireAuthentication?: boolean;
}

export type SecureRead =
  | { status: 'found'; account: string; secret: string }
  | { status: 'missing' }
  | { status: 'cancelled' }
  /** For good: Android destroys the entry's key when the phone's screen lock is turned off. */
  | { status: 'lost' }
  | { status: 'failed'; error: unknown };

export interface SecureStore {
  /**
   * Never rejects. Only "missing" means that there is nothing to lose by writing. What asks the member waits until the
   * app is in front, and so does a write with `requireAuthentication`: a prompt that never shows blocks every entry.
   */
  read: (options: SecureReadOptions) => Promise<SecureRead>;
  /** Rejects when the secret was not stored. */
  write: (options: SecureWriteOptions, secret: string) => Promise<void>;
  remove: (options: SecureEntryOptions) => Promise<void>;
  /** Shows no prompt. */
  has: (options: SecureEntryOptions) => Promise<boolean>;
}

/** Android 9 and 10 refuse to build a prompt for "a strong biometric or the passcode". */
const API_LEVELS_WITHOUT_PASSCODE = [28, 29];

const BEHIND_AUTHENTICATION: Keychain.SetOptions = {
  accessControl: API_LEVELS_WITHOUT_PASSCODE.includes(Number(Platform.Version))
    ? Keychain.ACCESS_CONTROL.BIOMETRY_ANY
    : Keychain.ACCESS_CONTROL.BIOMETRY_ANY_OR_DEVICE_PASSCODE,
  securityLevel: Keychain.SECURITY_LEVEL.SECURE_HARDWARE,
  storage: Keychain.STORAGE_TYPE.AES_GCM,
};

/** Where the key was destroyed, Android 12 and later make a new one, which fits no old entry. */
const isLost = (error: unknown) =>
  errorCode(error) === Keychain.ERROR_CODE.AUTH_INVALIDATED ||
  (error instanceof Error && error.message.includes('Authentication tag verification failed'));

const WITHOUT_AUTHENTICATION: Keychain.SetOptions = { storage: Keychain.STORAGE_TYPE.AES_GCM_NO_AUTH };

export const secureStore: SecureStore = {
  async read({ service, prompt }) {
    if (prompt) await whenActive();
    try {
      const entry = await Keychain.getGenericPassword({
        service,
        // Android offers the passcode in the prompt only when the read asks for it too.
        ...(prompt && { authenticationPrompt: prompt, accessControl: BEHIND_AUTHENTICATION.accessControl }),
      });
      return entry
        ? { status: 'found', account: entry.username, secret: entry.password }
        : { status: 'missing' };
    } catch (error) {
      if (errorCode(error) === Keychain.ERROR_CODE.AUTH_CANCELED) return { status: 'cancelled' };
      return isLost(error) ? { status: 'lost' } : { status: 'failed', error };
    }
  },

  async write({ service, account = service, requireAuthentication, prompt }, secret) {
    if (requireAuthentication) await whenActive();
    const stored = await Keychain.setGenericPassword(account, secret, {
      service,
      ...(prompt && { authenticationPrompt: prompt }),
      ...(requireAuthentication ? BEHIND_AUTHENTICATION : WITHOUT_AUTHENTICATION),
    });
    if (!stored) throw new Error(`The secure store refused "${service}"`);
  },

  async remove({ service }) {
    await Keychain.resetGenericPassword({ service });
  },

  has: ({ service }) => Keychain.hasGenericPassword({ service }),
};
