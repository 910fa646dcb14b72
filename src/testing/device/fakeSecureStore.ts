import type { GetOptions, SetOptions } from 'react-native-keychain';

type Operation = 'read' | 'write' | 'remove';

const entries = new Map<string | undefined, { username: string; password: string; accessControl?: string }>();
const prompts: (string | undefined)[] = [];
const nextFailures = new Map<Operation, { code: string; service?: string }>();

function failIfAsked(operation: Operation, service: string | undefined) {
  const failure = nextFailures.get(operation);
  if (!failure || (failure.service && failure.service !== service)) return;
  nextFailures.delete(operation);
  throw Object.assign(new Error(failure.code), { code: failure.code });
}

export const fakeSecureStore = {
  controls: {
    /** By service name. */
    entries,
    /** The titles of the prompts that protected entries have shown. */
    prompts,
    /** On any entry, or on that of `service` only. */
    failNext: (operation: Operation, service?: string) =>
      void nextFailures.set(operation, { code: 'E_STORAGE_ACCESS_ERROR', service }),
    cancelNextRead: () => void nextFailures.set('read', { code: 'E_AUTH_CANCELED' }),
  },

  reset() {
    entries.clear();
    prompts.length = 0;
    nextFailures.clear();
  },

  modules: {
    'react-native-keychain': {
      ACCESS_CONTROL: { BIOMETRY_ANY_OR_DEVICE_PASSCODE: 'BiometryAnyOrDevicePasscode' },
      SECURITY_LEVEL: { SECURE_HARDWARE: 'SECURE_HARDWARE' },
      STORAGE_TYPE: { AES_GCM: 'KeystoreAESGCM', AES_GCM_NO_AUTH: 'KeystoreAESGCM_NoAuth' },
      ERROR_CODE: { AUTH_CANCELED: 'E_AUTH_CANCELED' },
      async getGenericPassword({ service, authenticationPrompt }: GetOptions) {
        const entry = entries.get(service);
        if (entry?.accessControl) prompts.push(authenticationPrompt?.title);
        failIfAsked('read', service);
        return entry ?? false;
      },
      async setGenericPassword(username: string, password: string, { service, accessControl }: SetOptions) {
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
