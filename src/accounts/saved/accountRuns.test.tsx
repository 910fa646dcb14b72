/*
 * Drives the whole app through random mixes of member actions and line faults, then checks that
 * two members of one phone neither see nor lose each other's texts. Each run opens a fresh phone,
 * plays its events, and settles by restoring the line and visiting both accounts. Every text
 * starts with its writer's name, so its owner can be told from the text alone. `sent` and `drafts`
 * record what must be found at the end.
 */
import { act, render } from '@testing-library/react-native';
import fc from 'fast-check';

import { App } from '@/app/App';
import { hasBooted } from '@/app/boot/bootState';
import { PAST_FIRST_RUN } from '@/app/sandbox/preparePhone';
import { createDraft } from '@/chat/room/composer/createDraft';
import { createRoom } from '@/chat/room/createRoom';
import { outbox } from '@/chat/room/queue/outbox';
import { sendComposed } from '@/chat/room/queue/sendComposed';
import { endSession } from '@/core/session/endSession';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { createTypedStore } from '@/lib/createTypedStore';
import { resetRoot } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import { storage } from '@/platform/storage';
import { createPass } from '@/testing/createPass';
import { fakes } from '@/testing/device/fakes';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { forgetAllAccounts } from './forgetAllAccounts';
import { switchAccount } from './switchAccount';
import { syncActiveAccount } from './syncActiveAccount';

// Jest lifts this call above the imports, so the factory has to require the plain routes itself.
jest.mock('@/app/routes/featureRoutes', () => ({
  topicOf: () => undefined,
  featureRoutes: require('@/testing/plainRoutes').plainRoutes,
}));

const sandbox = setUpSandbox();

const IDS = { ava: '1', liam: '2' };
type Name = keyof typeof IDS;
const NAMES: Name[] = ['ava', 'liam'];

/** The chat that the two have with each other. */
const ROOM = '501';
const REQUESTS = [`POST conversation/${ROOM}/message`, `GET conversation/${ROOM}/message`, 'GET user/me'];
const FAULTS = ['lose', 'drop', 'fail', 'hold', 'holdAnswer'] as const;
type Fault = [kind: (typeof FAULTS)[number], request: string];

/**
 * Stands for any form kept in a typed store. `check` fails if it still holds one member's text
 * when the other is in use.
 */
const form = createTypedStore('the form of a run', '');
const nameNow = () => NAMES.find((name) => IDS[name] === getCurrentUser()?.id);

const pass = createPass(sandbox);

async function passSeconds(count: number) {
  for (let second = 0; second < count; second += 1) await pass(1000);
}

async function signInBoth() {
  for (const name of ['liam', 'ava']) {
    await act(async () => {
      await signInAs(sandbox, name);
      await syncActiveAccount();
    });
  }
}

/** A phone that Ava and Liam share. */
async function openPhone() {
  for (const [key, value] of Object.entries(PAST_FIRST_RUN)) await storage.setItem(key, value);
  await signInBoth();
  // Set back because the flag is module state and an earlier run has left it true.
  hasBooted.set(false);
  const view = await render(<App />);
  while (!hasBooted.get()) await pass(100);

  const sent: Record<Name, string[]> = { ava: [], liam: [] };
  const drafts: Record<Name, string> = { ava: '', liam: '' };
  // Makes each text unique, as in 'ava 1' and then 'liam 2', so that a lost or doubled message
  // shows.
  let textCount = 0;

  /** Gives whoever is signed in a text of their own. */
  function write(work: (text: string, name: Name) => void) {
    // Nobody may be signed in once a session has ended. Such a step writes nothing and uses up no
    // number.
    const name = nameNow();
    if (name) work(`${name} ${(textCount += 1)}`, name);
  }

  const steps = {
    'a message': () =>
      write((text, name) => {
        // Only a text that `sendComposed` accepts is owed to the chat at the end.
        if (sendComposed(createRoom(ROOM, IDS[name], false), text, [])) sent[name].push(text);
      }),
    'a draft': () =>
      write((text, name) => {
        drafts[name] = text;
        createDraft(ROOM).text.set(text);
      }),
    'a form': () => write(form.set),
    // Not awaited: it may wait for an answer.
    'a switch': () => void switchAccount(nameNow() === 'ava' ? IDS.liam : IDS.ava),
    'the end of the session': () => sandbox.revokeTokens(nameNow()),
    'a good line': () => sandbox.restore(),
    'a moment': () => pass(),
    'some time': () => passSeconds(5),
  };

  function check() {
    const texts = [
      ...outbox.copiesIn(ROOM).map(({ content }) => content),
      createDraft(ROOM).text.get(),
      form.get(),
    ];
    // With Ava in use, 'liam 3' fails here. With nobody signed in, any text that is left fails.
    for (const text of texts) if (text) expect(text.split(' ')[0]).toBe(nameNow());
  }

  return {
    async act(step: keyof typeof steps) {
      await act(async () => {
        await steps[step]();
      });
      check();
    },
    /** Both come back, and send again what has failed. */
    async settle() {
      await sandbox.restore();
      await passSeconds(20);
      // Either session may have ended during the run, so both sign in anew.
      await signInBoth();
      await act(async () => resetRoot(screens.app));
      for (const name of ['liam', 'ava'] as const) {
        await act(async () => void switchAccount(IDS[name]));
        await passSeconds(8);
        // As a composer does.
        const stop = createDraft(ROOM).text.subscribe(() => undefined);
        await pass(100);
        // Checks that the switch took place and that the member's last draft came back, or '' if
        // none was written.
        expect([nameNow(), createDraft(ROOM).text.get()]).toEqual([name, drafts[name]]);
        check();
        stop();
        // Failed messages wait for a retry, which is made here while their own writer is in use.
        for (const { clientId = '', localStatus } of outbox.copiesIn(ROOM))
          if (localStatus === 'failed') await act(async () => void outbox.retry(clientId));
        await passSeconds(2);
      }
      const { data } = await sandbox.actAs<{
        data: { list: { content: string; sender: { username: string } }[] };
      }>('ava', 'GET', `/api/conversation/${ROOM}/message?page=1&limit=500`);
      // Leaves out messages that do not have the form of a run's own texts.
      const arrived = data.list.filter(({ content }) => /^(ava|liam) \d+$/.test(content));
      // Sorted because messages may arrive in another order. Comparing lists rather than sets also
      // catches a message that was sent twice.
      expect(arrived.map(({ content }) => content).sort()).toEqual([...sent.ava, ...sent.liam].sort());
      // Catches a text that was sent under the other member's session.
      for (const { content, sender } of arrived) expect(content.split(' ')[0]).toBe(sender.username);
    },
    async close() {
      await act(() => view.unmount());
      SocketUtil.disconnect();
      await endSession('test');
      await forgetAllAccounts();
    },
  };
}

type Step = Parameters<Awaited<ReturnType<typeof openPhone>>['act']>[0];

/**
 * The doubled entries are drawn twice as often: a message makes up two steps in ten.
 */
const STEPS: Step[] = [
  'a message',
  'a message',
  'a draft',
  'a form',
  'a switch',
  'a switch',
  'the end of the session',
  'a good line',
  'a moment',
  'some time',
];

async function run(events: (Step | Fault)[]) {
  // fast-check calls this for each case, and again while it shrinks a failing one, so nothing may
  // remain from the call before.
  await sandbox.reset();
  for (const fake of [fakes.storage, fakes.secureStore]) fake.reset();
  const phone = await openPhone();
  try {
    // A string is a step of a member. A pair such as ['hold', 'GET user/me'] becomes
    // `sandbox.hold('GET user/me')`.
    for (const event of events) {
      if (typeof event === 'string') await phone.act(event);
      else await sandbox[event[0]](event[1]);
    }
    await phone.settle();
  } finally {
    // Also closes after a failed expectation, or the next case would start with this one's session
    // and accounts.
    await phone.close();
  }
}

// The clock is faked, but ticks, immediates and microtasks stay real, so that awaited work can go
// on while the clock stands still.
beforeEach(() =>
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask'] }),
);
afterEach(() => void jest.useRealTimers());

test('two members of one phone neither see nor send what is the other’s, and lose nothing of their own', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  const fault = fc.tuple(fc.constantFrom(...FAULTS), fc.constantFrom(...REQUESTS));
  // Four to one: about one event in five is a fault.
  const events = fc.array(fc.oneof({ weight: 4, arbitrary: fc.constantFrom(...STEPS) }, fault), {
    minLength: 4,
    maxLength: 12,
  });
  // The fixed seed repeats the same three cases each time. ACCOUNT_RUNS and ACCOUNT_SEED widen the
  // search or move it.
  await fc.assert(fc.asyncProperty(events, run), {
    numRuns: Number(process.env.ACCOUNT_RUNS ?? 3),
    seed: Number(process.env.ACCOUNT_SEED ?? 1),
  });
});
