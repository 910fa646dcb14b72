import type { GetOptions, SetOptions } from 'react-native-keychain';

type Operation = 'read' | 'write' | 'remove';

const entries = new Map<string | undefined, { username: string; password: string; accessControl?: string }>();
const prompts: (string | undefined)[] = [];
const nextErrorCodes = new Map<Operation, string>();

function failIfAsked(operation: Operation) {
  const code = nextErrorCodes.get(operation);
  if (nextErrorCodes.delete(operation)) throw Object.assign(new Error(code), { code });
}

export const fakeSecureStore = {
  controls: {
    /** By service name. */
    entries,
    /** The titles of the prompts that protected entries have shown. */
    prompts,
    failNext: (operation: Operation) => void nextErrorCodes.set(operation, 'E_STORAGE_ACCESS_ERROR'),
    cancelNextRead: () => void nextErrorCodes.set('read', 'E_AUTH_CANCELED'),
  },

  reset() {
    entries.clear();
    prompts.length = 0;
    nextErrorCodes.clear();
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
        failIfAsked('read');
        return entry ?? false;
      },
      async setGenericPassword(username: string, password: string, { service, accessControl }: SetOptions) {
        failIfAsked('write');
        entries.set(service, { username, password, accessControl });
        return { service };
      },
      async resetGenericPassword({ service }: GetOptions) {
        failIfAsked('remove');
        return entries.delete(service);
      },
      hasGenericPassword: async ({ service }: GetOptions) => entries.has(service),
    },
  },
};
