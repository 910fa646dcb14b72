/*
 * Runs the whole app as Ava's phone through random sequences of calls, answers, pushes, app
 * switches and lost lines, and compares it with the sandbox's server. openPhone boots the app and
 * offers the steps, act runs one and checks what must hold at any moment, and settle checks what
 * must hold once things have calmed down. The steps share callCount, isBehind and hasLine, and do
 * nothing where they make no sense, so any order is valid. Time is faked and moves only when a
 * step passes it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import fc from 'fast-check';

import '@/app/startUp/prepareProcess';
import { App } from '@/app/App';
import { hasBooted } from '@/app/boot/bootState';
import { PAST_FIRST_RUN } from '@/app/sandbox/preparePhone';
import { testHandle } from '@/app/sandbox/testHandle';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { storage } from '@/platform/storage';
import { createPass } from '@/testing/createPass';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

// Calls alone are under test: every other route shows the same plain screen.
jest.mock('@/app/routes/featureRoutes', () => ({
  topicOf: () => undefined,
  featureRoutes: {
    ...require('@/testing/plainRoutes').plainRoutes,
    ...require('@/calls/call/routes').routes,
  },
}));

const sandbox = setUpSandbox();
const AVA = 1;
const MAYA = 4;
/** The chat of Ava and Liam. */
const ROOM = 501;

const pass = createPass(sandbox);

async function passSeconds(count: number) {
  // Goes second by second, so that the server's clock and the phone's timers stay in step.
  for (let second = 0; second < count; second += 1) {
    await sandbox.passTime(1000);
    await pass(1000);
  }
}

/** Ava's phone, and what she, Liam, Maya and her other phone do with their calls. */
async function openPhone() {
  for (const [key, value] of Object.entries(PAST_FIRST_RUN)) await storage.setItem(key, value);
  await signInAs(sandbox, 'ava');
  hasBooted.set(false);
  const view = await render(<App />);
  // Both are needed: a call made before the socket is connected would not reach the phone that
  // way.
  while (!hasBooted.get() || !SocketUtil.isConnected()) await pass(100);

  let callCount = 0;
  let isBehind = false;
  let hasLine = true;

  /** Nothing happens where the call is not in a state for it. The path differs from the phone's, and so has no faults. */
  const ask = <Answer,>(username: string, method: string, what = '', body = {}) =>
    sandbox
      .actAs<{ data: Answer }>(username, method, `/api/call/0${callCount}${what}`, body)
      .then(({ data }) => data)
      .catch(() => undefined);
  const statusFor = async (username: string) => (await ask<{ status: string }>(username, 'GET'))?.status;

  /** Whether the newest call rings for Ava, or has her in it. */
  async function hasAva() {
    // An open call is not enough, as Liam and Maya may go on talking after Ava has left, so the
    // list of people must name her as invited. Before the first call the requests fail, and the
    // result is false.
    const people = await ask<{ id: number; invited: boolean }[]>('liam', 'GET', '/add-candidates?q=ava');
    const isOpen = ['ringing', 'active'].includes((await statusFor('ava')) ?? '');
    return isOpen && people?.some(({ id, invited }) => id === AVA && invited) === true;
  }

  async function tap(...labels: string[]) {
    for (const label of labels) {
      // Nothing can be pressed while another app is in front, and a label that is not on the
      // screen is skipped. So hanging up can simply try 'Decline' and then 'End'.
      const button = isBehind ? null : screen.queryByLabelText(label);
      if (button) await fireEvent.press(button);
    }
  }

  async function setBehind(isOn: boolean) {
    isBehind = isOn;
    await act(async () => device.app.setState(isOn ? 'background' : 'active'));
  }

  const isRinging = () => device.notifications.shown.some(({ id }) => id === `call-${callCount}`);
  const isOnCallScreen = () => testHandle.currentRoute() === 'ChatCall';

  const steps = {
    async 'Liam calls'() {
      if (await hasAva()) return;
      // Starting a call raises callCount, which must match the number the server gives it, since
      // the other steps address the newest call by it.
      await sandbox.actAs('liam', 'POST', '/api/call/start', { conversationId: ROOM, video: false });
      callCount += 1;
    },
    async 'Ava calls'() {
      if (isBehind || isOnCallScreen() || !hasLine) return;
      const call = { mode: 'outgoing', conversationId: `${ROOM}`, video: false, isGroup: false };
      await act(async () => testHandle.open('ChatCall', { ...call, peer: { name: '@liam' } }));
      callCount += 1;
    },
    'Liam answers': () => ask('liam', 'POST', '/accept'),
    'Liam declines': () => ask('liam', 'POST', '/decline'),
    'Liam hangs up': () => ask('liam', 'POST', '/end'),
    async 'Maya joins them'() {
      await ask('liam', 'POST', '/add', { userIds: [MAYA] });
      await ask('maya', 'POST', '/accept');
    },
    async 'Liam adds Ava'() {
      await ask('liam', 'POST', '/add', { userIds: [AVA] });
      // The call screen is expected only where the news can arrive and be shown, and where the
      // server did add her.
      if (!hasLine || isBehind || !(await hasAva())) return;
      for (let second = 0; second < 5 && !isOnCallScreen(); second += 1) await passSeconds(1);
      expect(isOnCallScreen()).toBe(true);
    },
    'the other phone declines': () => ask('ava', 'POST', '/decline'),
    'Ava answers': () => tap('Answer'),
    'Ava hangs up': () => tap('Decline', 'End'),
    async 'Ava answers from another app'() {
      if (!isBehind || !isRinging()) return;
      await device.notifications.pressInBackground('accept');
      await setBehind(false);
    },
    async 'a late push'() {
      const data = { type: 'CALL', callId: `${callCount}`, video: '0', forUserId: `${AVA}` };
      if (callCount > 0) await sandbox.push({ data });
    },
    'another app': () => setBehind(true),
    'back in the app': () => setBehind(false),
    async 'a tunnel'() {
      hasLine = false;
      // The first answer is lost, and nothing gets through after that.
      await sandbox.lose(`POST call/${callCount}/accept`);
      // These hold for the newest call only and last until restore(). Starting a call is not
      // blocked here, which is why 'Ava calls' checks hasLine itself.
      for (const request of [
        'GET call/:id',
        'POST call/:id/accept',
        'POST call/:id/decline',
        'POST call/:id/end',
      ])
        await sandbox.drop(request.replace(':id', `${callCount}`), { times: Infinity });
      await sandbox.dropSocket();
    },
    async 'the end of the tunnel'() {
      await sandbox.restore();
      // Gives the phone time to reconnect and catch up before hasLine makes act compare it with
      // the server again.
      await passSeconds(2);
      hasLine = true;
    },
    'some time': () => passSeconds(4),
  };

  return {
    async act(step: keyof typeof steps) {
      const hasRung = isRinging();
      await steps[step]();
      await pass();
      // Checked only when a notification newly appears: with a line, a phone must not begin to
      // ring for a call that no longer rings for Ava.
      if (isRinging() && !hasRung && hasLine) expect(await statusFor('ava')).toBe('ringing');
      if (!isOnCallScreen()) expect(device.room.devices).toEqual([]);
    },
    /** Longer than any call rings. */
    async settle() {
      await steps['the end of the tunnel']();
      // Enough for the 30 seconds of silence after which a ringing call closes, with some seconds
      // to spare.
      await passSeconds(33);
      expect([isRinging(), device.room.isVibrating]).toEqual([false, false]);
      // Holds in both directions: no screen without a call, and no call that has Ava in it without
      // a screen.
      expect(isOnCallScreen()).toBe(await hasAva());
      // The buttons work only with the app in front, so this has to come before hanging up.
      await setBehind(false);
      await steps['Ava hangs up']();
      await passSeconds(2);
      expect([isOnCallScreen(), await hasAva()]).toEqual([false, false]);
      expect(device.room).toMatchObject({ devices: [], connections: 0, awake: [], hasCallAudio: false });
    },
    async close() {
      await act(() => view.unmount());
      SocketUtil.disconnect();
    },
  };
}

type Step = Parameters<Awaited<ReturnType<typeof openPhone>>['act']>[0];

/**
 * A step listed twice is drawn twice as often. Calls and answers are favoured, because most other
 * steps do nothing without them.
 */
const STEPS: Step[] = [
  'Liam calls',
  'Liam calls',
  'Ava calls',
  'Liam answers',
  'Liam declines',
  'Liam hangs up',
  'Maya joins them',
  'Liam adds Ava',
  'the other phone declines',
  'Ava answers',
  'Ava answers',
  'Ava hangs up',
  'Ava answers from another app',
  'a late push',
  'another app',
  'back in the app',
  'a tunnel',
  'the end of the tunnel',
  'some time',
];

/** Runs after which a phone once rang for nothing, stayed silent, or left somebody waiting. */
const PAST_FAULTS: Step[][] = [
  ['Liam calls', 'Ava answers', 'another app', 'a late push'],
  ['Liam calls', 'Ava answers', 'Maya joins them', 'Ava hangs up', 'some time', 'Liam adds Ava'],
  ['Liam calls', 'a tunnel', 'Ava answers'],
];

async function run(steps: Step[]) {
  // The server's numbering must begin anew, because openPhone starts callCount at 0.
  await sandbox.reset();
  const phone = await openPhone();
  try {
    for (const step of steps) await phone.act(step);
    await phone.settle();
  } finally {
    // Also after a failed step, because fast-check then runs shorter sequences, which must not
    // meet an app that is still mounted.
    await phone.close();
  }
}

beforeEach(() =>
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask'] }),
);
afterEach(() => void jest.useRealTimers());

test('whatever happens to a call, a phone rings for as long as it does, and nobody is left in it alone', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  // The examples come first and count towards the runs, so the default of 5 means the three past
  // sequences and two random ones. The fixed seed repeats the same two until CALL_SEED changes it.
  await fc.assert(
    fc.asyncProperty(fc.array(fc.constantFrom(...STEPS), { minLength: 4, maxLength: 12 }), run),
    {
      numRuns: Number(process.env.CALL_RUNS ?? 5),
      seed: Number(process.env.CALL_SEED ?? 1),
      examples: PAST_FAULTS.map((steps) => [steps]),
    },
  );
});
