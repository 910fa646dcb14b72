import { reactNativeModule } from './reactNativeModule';

type Answer = 'granted' | 'denied' | 'never_ask_again';

const answers = new Map<string, Answer>();

const answerFor = (name: string) => answers.get(name.replace('android.permission.', '')) ?? 'granted';

export const fakePermissions = {
  /** Everything is granted until a test says otherwise: `device.permissions.set('CAMERA', 'denied')`. */
  controls: answers,
  reset: () => answers.clear(),
  modules: reactNativeModule('PermissionsAndroid/PermissionsAndroid', {
    check: async (name: string) => answerFor(name) === 'granted',
    requestMultiple: async (names: string[]) =>
      Object.fromEntries(names.map((name) => [name, answerFor(name)])),
  }),
};
