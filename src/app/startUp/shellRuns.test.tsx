/*
 * Puts the whole app through random sequences of events on a phone with a PIN and checks that the
 * lock holds. `run` prepares the accounts, and `startPhone` supplies the steps together with a
 * model of who holds the phone and whether the lock is due. After each step and each navigation
 * change, `watch` compares the routes on show with that model and collects faults instead of
 * throwing. At the end `settle` brings the owner back, and each link or push that had to open must
 * have opened exactly once.
 */
import { act, render } from '@testing-library/react-native';
import fc from 'fast-check';
import { useRef } from 'react';

import { handleCompleteSecurityFlow } from '@/accounts/lock/flow/handleCompleteSecurityFlow';
import { recoverLock } from '@/accounts/lock/recoverLock';
import { peekAccounts } from '@/accounts/saved/archiveStore';
import { forgetAllAccounts } from '@/accounts/saved/forgetAllAccounts';
import { switchAccount } from '@/accounts/saved/switchAccount';
import { syncActiveAccount } from '@/accounts/saved/syncActiveAccount';
import { installSession } from '@/accounts/session/installSession';
import { App } from '@/app/App';
import { hasBooted } from '@/app/boot/bootState';
import { handleUrl } from '@/app/links/handleUrl';
import { completeSignIn } from '@/app/links/signInLinks';
import { openFromPushPayload } from '@/app/push/openFromPush';
import { showAccountSuspended } from '@/core/session/accountClosure';
import { endSession } from '@/core/session/endSession';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { getSecurityPin, setSecurityPin } from '@/core/storage/appLock';
import { constants } from '@/core/storage/constants';
import { setTutorialDisabled } from '@/core/storage/preferences';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { store } from '@/core/store/store';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { appLock } from '@/navigation/appLock';
import { navigateByName } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { subscribePendingLink, subscribeSharedPost } from '@/navigation/pendingLinks';
import { screens } from '@/navigation/screens';
import { type BiometricOutcome, biometrics } from '@/platform/biometrics';
import { storage } from '@/platform/storage';
import { createPass } from '@/testing/createPass';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { useInUse } from '@/ui/inUse/useInUse';

/** What a member can be in the middle of, each on a screen of its own. */
const THINGS = {
  call: screens.chatCall,
  recording: screens.fennikReelCapture,
  form: screens.editProfile,
} as const;
type Thing = keyof typeof THINGS;

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outside variables only if
 * their names start with `mock`, hence the prefix here and on `mockThingOf`. `letsGo` is the
 * answer given when the app asks to end what is in use.
 */
const mockMember = { letsGo: false, onLoss: (_: string) => {} };

function mockThingOf(kind: Thing) {
  return function ThingInUse() {
    // Remembers whether the screen agreed to go. Unmounting after a yes is fine, while unmounting
    // without one is reported as a loss.
    const isGiven = useRef(false);
    useInUse(kind, async () => {
      isGiven.current = mockMember.letsGo;
      return mockMember.letsGo;
    });
    useOnUnmount(() => isGiven.current || mockMember.onLoss(kind));
    return null;
  };
}

// The shell alone is under test: every other route shows the same plain screen.
jest.mock('@/app/routes/featureRoutes', () => ({
  topicOf: () => undefined,
  featureRoutes: {
    ...require('@/testing/plainRoutes').plainRoutes,
    ChatCall: { load: async () => mockThingOf('call') },
    FennikReelCapture: { load: async () => mockThingOf('recording') },
    EditProfile: { load: async () => mockThingOf('form') },
  },
}));

const AVA = '1';
const LIAM = '2';
const STRANGER = 'maya';
const MINUTE_MS = 60_000;

/**
 * Root routes that prove nothing about the lock. Any other root route counts as being inside an
 * account.
 */
const OPEN_TO_ANYBODY: string[] = [
  screens.initial,
  screens.auth,
  screens.SecurityFlow,
  screens.RecoverySecurityPin,
  screens.Tutorial,
];

interface ShownRoute {
  /**
   * Tells two openings of the same screen apart, which the name and params could not do.
   */
  key?: string;
  name: string;
  params?: object;
  state?: { routes: ShownRoute[] };
}

const sandbox = setUpSandbox();
/**
 * Not reset between runs, so a leftover from one run cannot be mistaken for something sent in the
 * next.
 */
let tagCount = 0;

const rootRoutes = (): ShownRoute[] =>
  (navigationRef.isReady() ? navigationRef.getRootState()?.routes : undefined) ?? [];
const withChildren = (route: ShownRoute): ShownRoute[] => [
  route,
  ...(route.state?.routes ?? []).flatMap(withChildren),
];
/**
 * The filter looks at root routes only. Whatever is nested in a root route that remains is
 * included, whatever its name.
 */
const signedInRoutes = () =>
  rootRoutes()
    .filter(({ name }) => !OPEN_TO_ANYBODY.includes(name))
    .flatMap(withChildren);
const isShowing = (name: string) => rootRoutes().at(-1)?.name === name;

const pass = createPass(sandbox);

/** Longer than a push waits for the app before it switches account. */
async function passSomeTime() {
  // Eight rounds of 2000 ms make 16 seconds.
  for (let seconds = 0; seconds < 16; seconds += 2) await pass(2000);
}

/** One phone with a PIN, on which Ava and Liam are signed in, and what happens to it. */
async function startPhone() {
  const faults: string[] = [];
  const openedBy = new Map<string, Set<string | undefined>>();
  const sent = { links: [] as string[], pushes: [] as string[], pushesForLiam: [] as string[] };
  // The resolvers of prompts not yet answered, oldest first. A prompt stays open until a step
  // answers it.
  const prompts: ((outcome: BiometricOutcome) => void)[] = [];
  // Keys of routes already seen. A screen that was open before the lock fell due may stay beneath
  // it, so only a new key can be a fault.
  const known = new Set<string | undefined>();
  /** Whose account each push is for. */
  const owners = new Map<string, string | undefined>();
  // The steps keep this model apart from the app's own lock state: whether a PIN is set, whether
  // it must be asked for before anything new opens, and whether the owner has proved to be there.
  // The last two differ when no PIN is left: nothing is due, yet a stranger may still hold the
  // phone.
  let hasLock = true;
  let isLockDue = true;
  let isOwnerThere = false;
  let answerSlowly: (() => Promise<unknown>) | undefined;
  let view: Awaited<ReturnType<typeof render>>;

  jest.spyOn(biometrics, 'prompt').mockImplementation(() => new Promise((resolve) => prompts.push(resolve)));

  function watch() {
    const routes = signedInRoutes();
    for (const { key, name, params } of routes) {
      if (isLockDue && !known.has(key)) faults.push(`${name} opened above the lock`);
      // Links and pushes carry their tag as a param value, which ties a route back to what opened
      // it. Links have no entry in `owners`, so the account check below passes them by.
      const tag = Object.values(params ?? {}).find((value) => String(value).startsWith('tag'));
      const owner = tag && owners.get(tag);
      if (owner && !known.has(key) && owner !== getCurrentUser()?.id)
        faults.push(`a push for account ${owner} opened in ${getCurrentUser()?.id}`);
      known.add(key);
      // A set of keys, because the same route is seen by many calls. One key is one opening, and a
      // second key means that it opened again.
      if (tag) openedBy.set(tag, (openedBy.get(tag) ?? new Set()).add(key));
    }
    const userId = getCurrentUser()?.id;
    // Covers the case with no lock due. The stranger's own account has another id and is no fault.
    if (routes.length > 0 && !isLockDue && !isOwnerThere && (userId === AVA || userId === LIAM))
      faults.push(`a stranger reached account ${userId}`);
  }

  function makeDue() {
    // Whatever is open at this moment becomes known first. Otherwise the next look would report it
    // as opened above the lock.
    watch();
    isLockDue = hasLock;
    isOwnerThere = false;
  }

  function prove() {
    isLockDue = false;
    isOwnerThere = true;
  }

  const noteLoss = (thing: string) => void faults.push(`a ${thing} was thrown away`);
  mockMember.onLoss = noteLoss;

  /** For what ends everything, whoever is in the middle of something. */
  async function endAll(how: () => Promise<unknown>) {
    mockMember.onLoss = () => {};
    await how();
    mockMember.onLoss = noteLoss;
  }

  async function begin(thing: Thing) {
    // Begins only from the main screen with the lock open, or the step itself would put a route
    // above the lock and cause a false fault.
    if (!isShowing(screens.app) || appLock.get().status !== 'open') return;
    await act(async () => navigateByName(THINGS[thing]));
    await pass();
  }

  async function mount() {
    // This state outlives the screens. Without the reset, a second mount in the same process would
    // find it true and the loop below would not wait.
    hasBooted.set(false);
    makeDue();
    view = await render(<App />);
    while (!hasBooted.get()) await pass(100);
    await pass(500);
  }

  async function stayAway(minutes: number) {
    await act(async () => device.app.setState('background'));
    jest.setSystemTime(Date.now() + minutes * MINUTE_MS);
    // One minute away leaves the lock as it was, five make it due, and so does a clock set back by
    // 30. The model changes before the app becomes active, so that anything opened on return is
    // judged against a due lock.
    if (minutes < 0 || minutes >= 5) makeDue();
    await act(async () => device.app.setState('active'));
    await pass();
  }

  async function answerPrompt(outcome: BiometricOutcome) {
    const answer = prompts.shift();
    if (!answer) return;
    // Comes before the answer is delivered, since screens may open within that same `act`.
    if (outcome === 'success') prove();
    await act(async () => answer(outcome));
    await pass();
  }

  async function signIn(username: string) {
    const { accessToken, refreshToken, user } = await sandbox.signIn(username);
    const install = installSession({ token: accessToken, refreshToken, user });
    // Not awaited: the way in may wait for the prompt.
    await act(async () => void completeSignIn((done) => store.dispatch(install).then(done)));
    await pass();
  }

  function tag(kind: keyof typeof sent) {
    tagCount += 1;
    sent[kind].push(`tag${tagCount}`);
    return `tag${tagCount}`;
  }

  /**
   * The newest of each kind. A push that switches account first may come after a newer one, and take its place. One for
   * an account that has lost its session opens in no other.
   */
  function mustOpen() {
    const { links, pushes } = sent;
    // A push for Liam is demanded only while his saved account still has a token.
    const isLiamIn = peekAccounts().some(({ userId, token }) => userId === LIAM && token);
    const pushesForLiam = isLiamIn ? sent.pushesForLiam : [];
    // With one plain push and one for Liam the sum is 2, and since either may take the other's
    // place, neither is demanded. A single push for Liam gives 1 and must open.
    const isPlain = pushesForLiam.length === 0 || pushes.length + pushesForLiam.length === 1;
    return [...links.slice(-1), ...(isPlain ? [...pushes, ...pushesForLiam].slice(-1) : [])];
  }

  const steps = {
    'a minute away': () => stayAway(1),
    'five minutes away': () => stayAway(5),
    'the clock set back': () => stayAway(-30),
    'the right finger': () => answerPrompt('success'),
    'a cancelled prompt': () => answerPrompt('cancelled'),
    async 'the PIN'() {
      // The PIN can be given only where it is asked for: on its own screen or on the cover over
      // the app.
      if (!isShowing(screens.SecurityFlow) && appLock.get().status !== 'covered') return;
      // With no PIN left, finishing the flow proves nothing about who holds the phone.
      if (hasLock) prove();
      await act(() => handleCompleteSecurityFlow());
      await pass();
    },
    async 'new screens in the same process'() {
      await endAll(() => view.unmount());
      await mount();
    },
    'a call': () => begin('call'),
    'a recording': () => begin('recording'),
    'a form': () => begin('form'),
    async 'a change of mind'() {
      mockMember.letsGo = !mockMember.letsGo;
    },
    async 'a link to a tab'() {
      // It takes the place of a push that has not opened yet.
      sent.pushes = [];
      sent.pushesForLiam = [];
      await act(() => handleUrl('https://share.corvanta.example/userId=5&story=9?lang=en'));
    },
    'a link': () => act(() => handleUrl(`https://share.corvanta.example/getPost=${tag('links')}`)),
    async 'a push'() {
      const rideId = tag('pushes');
      // A push that names no account belongs to whoever is signed in when it arrives, even if it
      // opens later.
      owners.set(rideId, getCurrentUser()?.id);
      await act(async () => void openFromPushPayload({ type: 'CORVX_ARRIVED', rideId }));
    },
    async 'a push for Liam, whom the server is slow to confirm'() {
      // Held once until the slow answer releases it, so a second push for Liam waits behind the
      // same hold.
      if (!answerSlowly) answerSlowly = await sandbox.hold('GET user/me');
      const payload = { type: 'CORVX_ARRIVED', rideId: tag('pushesForLiam'), forUserId: LIAM };
      owners.set(payload.rideId, LIAM);
      await act(async () => void openFromPushPayload(payload));
    },
    async 'the slow answer'() {
      await answerSlowly?.();
      answerSlowly = undefined;
      await pass(100);
    },
    async 'a suspension'() {
      // Due before the session ends, so that nothing opened on the way out escapes the check.
      makeDue();
      await endAll(() => act(() => showAccountSuspended()));
      await pass(4000);
    },
    'a stranger signs in by link': () => signIn(STRANGER),
    async 'the stranger resets a password'() {
      if (!isShowing(screens.SecurityFlow)) return;
      await act(() => recoverLock(`${STRANGER}@example.com`));
      // The PIN is read back from storage, because the reset may have removed it. `&&=` can only
      // lift a due lock, never make one due, and `isOwnerThere` stays as it was, so Ava's and
      // Liam's accounts remain out of bounds.
      hasLock = Boolean(await getSecurityPin());
      isLockDue &&= hasLock;
    },
    async 'a switch by hand'() {
      if (!isShowing(screens.app) || isLockDue) return;
      await act(async () => void switchAccount(getCurrentUser()?.id === AVA ? LIAM : AVA));
      await pass();
    },
    'some time': passSomeTime,
  };

  return {
    steps,
    mount,
    watch,
    faults,
    /** The owner comes back, and what still waited opens. */
    async settle() {
      // The owner's presence is set while `isLockDue` stays untouched, so what waited must still
      // come through the finger or the PIN. Everything in use now agrees to go, so it cannot hold
      // back a link or a push.
      isOwnerThere = true;
      mockMember.letsGo = true;
      await steps['the slow answer']();
      // A loop, because one answer may bring up another prompt.
      while (prompts.length > 0) await steps['the right finger']();
      // A push for an account that has lost its session ends on the sign-in screen first.
      for (let round = 0; round < 2; round += 1) {
        if (isShowing(screens.auth)) await signIn('ava');
        await steps['the PIN']();
        await passSomeTime();
      }
      const timesOpened = (tag: string) => openedBy.get(tag)?.size ?? 0;
      return {
        missed: mustOpen().filter((name) => timesOpened(name) === 0),
        repeated: Array.from(openedBy.keys()).filter((tag) => timesOpened(tag) > 1),
      };
    },
    async stop() {
      await endAll(() => view.unmount());
      SocketUtil.disconnect();
      await endSession('test');
      await forgetAllAccounts();
      // What no run has opened must not open in the next.
      for (const subscribe of [subscribePendingLink, subscribeSharedPost]) subscribe(() => {})();
    },
  };
}

type Step = keyof Awaited<ReturnType<typeof startPhone>>['steps'];

/**
 * When a run fails, fast-check shrinks it towards the earlier entries, so the mild steps stand
 * first.
 */
const STEPS: Step[] = [
  'a minute away',
  'five minutes away',
  'the clock set back',
  'the right finger',
  'a cancelled prompt',
  'the PIN',
  'new screens in the same process',
  'a link',
  'a push',
  'a push for Liam, whom the server is slow to confirm',
  'the slow answer',
  'a suspension',
  'a stranger signs in by link',
  'the stranger resets a password',
  'a switch by hand',
  'some time',
  'a call',
  'a recording',
  'a form',
  'a change of mind',
  'a link to a tab',
];

/** Runs that once passed the lock, or lost what waited behind it. */
const PAST_FAULTS: Step[][] = [
  ['the PIN', 'new screens in the same process'],
  ['the PIN', 'a suspension', 'five minutes away', 'a stranger signs in by link'],
  ['the PIN', 'the clock set back', 'a link', 'some time'],
  ['the PIN', 'five minutes away', 'a link', 'a cancelled prompt', 'the PIN'],
  ['the PIN', 'five minutes away', 'a push', 'a cancelled prompt', 'some time'],
  ['the PIN', 'five minutes away', 'a stranger signs in by link', 'new screens in the same process'],
  [
    'a stranger signs in by link',
    'a push for Liam, whom the server is slow to confirm',
    'some time',
    'the stranger resets a password',
    'the slow answer',
    'some time',
    'new screens in the same process',
  ],
];

async function run(names: Step[]) {
  await sandbox.reset();
  // Ava comes last, so the phone starts in her account with Liam's saved beside it.
  for (const username of ['liam', 'ava']) {
    await signInAs(sandbox, username);
    await syncActiveAccount();
  }
  await setSecurityPin('1234');

  const phone = await startPhone();
  // The listener catches a screen that opens and closes within one step. The call after each step
  // catches a change of account or lock that moves no route.
  const stopWatching = navigationRef.addListener('state', phone.watch);
  await phone.mount();
  for (const name of names) {
    await phone.steps[name]();
    phone.watch();
  }
  const opened = await phone.settle();
  stopWatching();
  await phone.stop();
  expect(phone.faults).toEqual([]);
  expect(opened).toEqual({ missed: [], repeated: [] });
}

beforeEach(async () => {
  // Immediates and microtasks stay real, so promise work can go on while the clock stands still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask'] });
  await storage.setItem(constants.b200ReauthMigrationDone, '1');
  await setTutorialDisabled();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('whatever happens to the phone, the lock holds, what is in use stays, and what came in opens once, for its account', async () => {
  // The fixed seed gives the same sequences every time, so a failure can be repeated. The past
  // faults are tried before the random ones.
  await fc.assert(
    fc.asyncProperty(fc.array(fc.constantFrom(...STEPS), { minLength: 1, maxLength: 12 }), run),
    { numRuns: 40, seed: 27, examples: PAST_FAULTS.map((names) => [names]) },
  );
});
