import type { CDPSession } from '@playwright/test';
import { medianBy } from 'es-toolkit';

import type { RouteName } from '@/navigation/RouteParams';

import { sampleParams } from '../../e2e/support/routeSamples.ts';
import { openLab, type Phone } from '../lab.ts';
import { ratioRow, type Row } from '../Row.ts';

/** Each tab besides Home, to which every visit returns, then the main screens. */
const ROUTES: RouteName[] = [
  'Fennik',
  'ZibboHome',
  'Nfts',
  'CorvNewsTab',
  'ProfileHub',
  'ChatMessages',
  'PostDetail',
  'Comments',
  'CreatePost',
  'FriendStory',
  'fennikSearch',
  'ProfileHubView',
  'ProductDetails',
  'Yourcart',
  'MyWallet',
  'CorvantaPayHome',
  'WalletOnboardingWelcome',
  'notificationScreens',
  'Settings',
];
const ROUNDS = 20;
const HEAP_LIMIT = 1.1;
/** Interprets, as Hermes does. V8's compilers add some 7 MB of machine code to the heap as the app warms up. */
const WITHOUT_COMPILERS = '--js-flags=--no-sparkplug --no-maglev --no-turbofan';

declare global {
  var liveTimers: Set<unknown>;
}

/** Runs in the page before the app. */
function countTimers() {
  const live = (globalThis.liveTimers = new Set());
  const { setTimeout, setInterval, clearTimeout } = window;
  const forget = (id?: number) => {
    live.delete(id);
    clearTimeout(id);
  };
  const counted =
    (start: typeof window.setInterval, repeats: boolean) =>
    (handler: (...args: unknown[]) => void, delayMs?: number, ...args: unknown[]) => {
      const id: number = start(() => {
        if (!repeats) live.delete(id);
        handler(...args);
      }, delayMs);
      live.add(id);
      return id;
    };
  Object.assign(window, {
    setTimeout: counted(setTimeout, false),
    setInterval: counted(setInterval, true),
    clearTimeout: forget,
    clearInterval: forget,
  });
}

/** Sums `count` over every object of a kind that is still alive. */
async function countInHeap(
  devTools: CDPSession,
  kind: string,
  count: (object: never) => number,
): Promise<number> {
  const objectGroup = 'bench';
  const { result } = await devTools.send('Runtime.evaluate', {
    expression: `${kind}.prototype`,
    objectGroup,
  });
  const { objects } = await devTools.send('Runtime.queryObjects', {
    prototypeObjectId: result.objectId ?? '',
    objectGroup,
  });
  const sum = await devTools.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: `function () { return this.reduce((sum, object) => { try { return sum + (${count.toString()})(object); } catch { return sum; } }, 0); }`,
  });
  await devTools.send('Runtime.releaseObjectGroup', { objectGroup });
  return Number(sum.result.value);
}

// Our stores keep their listeners in a Set, and Redux in a Map, by number. A memoised function is none.
const countListeners = (holder: Set<unknown>) =>
  [...holder].filter((member) => typeof member === 'function').length;
const countNumberedListeners = (holder: Map<unknown, unknown>) =>
  [...holder].filter(
    ([key, member]) => typeof key === 'number' && typeof member === 'function' && !('cache' in member),
  ).length;
const countSocketHandlers = (emitter: object) =>
  Object.values(Object.getOwnPropertyDescriptor(emitter, '_callbacks')?.value ?? {}).flat().length;

/** The fewest over six seconds: a timer that was left behind is there all the time, a passing one is not. */
async function countLastingTimers({ page }: Phone): Promise<number> {
  let fewest = Infinity;
  for (let sample = 0; sample < 24; sample += 1) {
    await page.waitForTimeout(250);
    fewest = Math.min(fewest, await page.evaluate(() => liveTimers.size));
  }
  return fewest;
}

/** What Home draws over a playing clip subscribes too and comes and goes, so every count is taken on one frame. */
async function rewindVideos({ page }: Phone) {
  await page.evaluate(() => {
    for (const video of document.querySelectorAll('video')) {
      video.pause();
      video.currentTime = 0;
    }
  });
  await page.waitForTimeout(1000);
}

async function takeStock(phone: Phone) {
  const { devTools } = phone;
  const timers = await countLastingTimers(phone);
  await rewindVideos(phone);
  await devTools.send('HeapProfiler.collectGarbage');
  return {
    timers,
    heapKb: (await devTools.send('Runtime.getHeapUsage')).usedSize / 1024,
    socketHandlers: await countInHeap(devTools, 'Object', countSocketHandlers),
    subscribers:
      (await countInHeap(devTools, 'Set', countListeners)) +
      (await countInHeap(devTools, 'Map', countNumberedListeners)),
  };
}

type Stock = Awaited<ReturnType<typeof takeStock>>;

async function openAndLeaveAll({ app }: Phone) {
  for (const name of ROUTES) {
    await app.open(name, sampleParams(name));
    await app.idle();
    await app.open('Home');
  }
}

async function goRounds(phone: Phone) {
  await phone.page.addInitScript(countTimers);
  await phone.app.start();
  await phone.app.idle();
  const start = await takeStock(phone);
  await openAndLeaveAll(phone);
  const first = await takeStock(phone);
  for (let round = 1; round < ROUNDS; round += 1) await openAndLeaveAll(phone);
  return { start, first, last: await takeStock(phone) };
}

export async function measureLeaks(): Promise<Row[]> {
  await using lab = await openLab([WITHOUT_COMPILERS]);
  const runs = await lab.repeatAtOnce(goRounds);
  const middle = (moment: 'start' | 'first' | 'last', kind: keyof Stock) =>
    medianBy(runs, (run) => run[moment][kind]);
  const after = `after ${ROUNDS} rounds of ${ROUTES.length} screens`;

  const countRow = (title: string, kind: keyof Stock, since: ('start' | 'first')[]): Row => ({
    measure: `${title} ${after}`,
    result: `${middle('last', kind)} (start ${middle('start', kind)}, first round ${middle('first', kind)})`,
    target: `no more than at ${since.join(' and ')}`,
    reached: since.every((moment) => middle('last', kind) <= middle(moment, kind)),
  });

  return [
    countRow('Timers', 'timers', ['start', 'first']),
    countRow('Socket handlers', 'socketHandlers', ['start', 'first']),
    // The feed's tab stays mounted after its first visit, and a module subscribes once, when it loads.
    countRow('Store subscribers', 'subscribers', ['first']),
    ratioRow(`Heap ${after}`, middle('last', 'heapKb'), middle('first', 'heapKb'), HEAP_LIMIT, ' KB'),
  ];
}
