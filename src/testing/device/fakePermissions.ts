import { delay } from 'es-toolkit';

import { besideAnotherApp } from './fakeApp';
import { reactNativeModule } from './reactNativeModule';

/** "dismissed" reads the question and closes it with Back. Only "granted" and "never_ask_again" keep it from coming up. */
type Answer = 'granted' | 'denied' | 'dismissed' | 'never_ask_again';

const READING_MS = 1200;

const answers = new Map<string, Answer>();
const questions: string[] = [];

const answerFor = (name: string) => answers.get(name.replace('android.permission.', '')) ?? 'granted';

let isAsking = false;

async function ask(names: string[]) {
  // A request that comes meanwhile takes the place of the first, and neither is ever answered.
  if (isAsking) return new Promise<never>(() => {});
  isAsking = true;
  await showQuestions(names);
  isAsking = false;
}

async function showQuestions(names: string[]) {
  const open = names.filter((name) => ['denied', 'dismissed'].includes(answerFor(name)));
  questions.push(...open);
  // Android looks for what there is to ask in a screen of its own, which is not seen when that is nothing.
  if (names.some((name) => answerFor(name) !== 'granted')) await besideAnotherApp();
  if (open.some((name) => answerFor(name) === 'dismissed')) await delay(READING_MS);
}

const FINE = 'ACCESS_FINE_LOCATION';
const COARSE = 'ACCESS_COARSE_LOCATION';

export const fakePermissions = {
  /** Everything is granted until a test says otherwise: `device.permissions.set('CAMERA', 'denied')`. */
  controls: Object.assign(answers, {
    /** What the member has been asked for. */
    questions,
  }),
  reset() {
    answers.clear();
    questions.splice(0);
    isAsking = false;
  },
  modules: reactNativeModule('PermissionsAndroid/PermissionsAndroid', {
    check: async (name: string) => answerFor(name) === 'granted',
    async requestMultiple(names: string[]) {
      await ask(names);
      // Android gives no reason to explain after a dismissal either, which the library takes for a refusal for good.
      const told = (name: string) => (answerFor(name) === 'dismissed' ? 'never_ask_again' : answerFor(name));
      return Object.fromEntries(names.map((name) => [name, told(name)]));
    },
  }),
  isGranted: (name: string) => answerFor(name) === 'granted',
  /** Both permissions in one question, as the location library asks. */
  async requestLocation() {
    await ask([FINE, COARSE]);
    const accuracy =
      answerFor(FINE) === 'granted' ? 'fine' : answerFor(COARSE) === 'granted' ? 'coarse' : 'none';
    return { android: { accuracy }, granted: accuracy !== 'none', canAskAgain: answerFor(FINE) === 'denied' };
  },
  holdsLocation: () => [FINE, COARSE].some((name) => answerFor(name) === 'granted'),
};
