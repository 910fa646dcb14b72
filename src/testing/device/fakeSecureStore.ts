import type { GetOptions, SetOptions } from 'react-native-keychain';

import { isInFront } from './fakeApp';

type Operation = 'read' | 'write' | 'remove';

interface Entry {
  username: string;
  password: string;
  accessControl?: string;
  /** The phone no longer has the key that it was written with. */
  hasNoKey?: boolean;
}

const entries = new Map<string | undefined, Entry>();
const prompts: (string | undefined)[] = [];
const nextFailures = new Map<Operation, { code: string; message: string; service?: string }>();
/** The library holds one lock for all entries, so a prompt that never ends blocks every one. */
let isBlocked = false;

function failNext(
  operation: Operation,
  service?: string,
  failure: { code: string; message?: string } = { code: 'E_STORAGE_ACCESS_ERROR' },
) {
  nextFailures.set(operation, { message: failure.code, ...failure, service });
}

function failIfAsked(operation: Operation, service: string | undefined) {
  const failure = nextFailures.get(operation);
  if (!failure || (failure.service && failure.service !== service)) return;
  nextFailures.delete(operation);
  throw Object.assign(new Error(failure.message), { code: failure.code });
}

/** Android drops a prompt that is asked for while the app is behind: neither an answer nor an error comes. */
async function prompt(isProtected: boolean, title: string | undefined) {
  if (isProtected && !isInFront()) isBlocked = true;
  if (isBlocked) await new Promise(() => {});
  if (isProtected) prompts.push(title);
}

export const fakeSecureStore = {
  controls: {
    /** By service name. */
    entries,
    /** The titles of the prompts that protected entries have shown. */
    prompts,
    /** On any entry, or on that of `service` only. */
    failNext,
    /** As on a new phone that was set up from an old one: the files come along, their keys do not. */
    loseKeys: () => entries.forEach((entry) => (entry.hasNoKey = true)),
    cancelNextRead: () => failNext('read', undefined, { code: 'E_AUTH_CANCELED' }),
  },

  reset() {
    entries.clear();
    prompts.length = 0;
    nextFailures.clear();
    isBlocked = false;
  },

  modules: {
    'react-native-keychain': {
      ACCESS_CONTROL: { BIOMETRY_ANY_OR_DEVICE_PASSCODE: 'BiometryAnyOrDevicePasscode' },
      SECURITY_LEVEL: { SECURE_HARDWARE: 'SECURE_HARDWARE' },
      STORAGE_TYPE: { AES_GCM: 'KeystoreAESGCM', AES_GCM_NO_AUTH: 'KeystoreAESGCM_NoAuth' },
      ERROR_CODE: { AUTH_CANCELED: 'E_AUTH_CANCELED', AUTH_INVALIDATED: 'E_AUTH_INVALIDATED' },
      async getGenericPassword({ service, authenticationPrompt }: GetOptions) {
        const entry = entries.get(service);
        await prompt(Boolean(entry?.accessControl), authenticationPrompt?.title);
        failIfAsked('read', service);
        if (entry?.hasNoKey)
          throw Object.assign(new Error('Authentication tag verification failed'), {
            code: 'E_INTERNAL_ERROR',
          });
        return entry ?? false;
      },
      async setGenericPassword(username: string, password: string, options: SetOptions) {
        const { service, accessControl, authenticationPrompt } = options;
        await prompt(Boolean(accessControl), authenticationPrompt?.title);
        failIfAsked('write', service);
        entries.set(service, { username, password, accessControl });
        return { service };
      },
      async resetGenericPassword({ service }: GetOptions) {
        failIfAsked('remove', service);
        return entries.delete(service);
      },
      hasGenericPassword: async ({ service }: GetOptions) => entries.has(service),
    },
  },
};
