import type { CDPSession } from '@playwright/test';
import { sumBy } from 'es-toolkit';

import { alert, button } from '../../e2e/support/controls.ts';
import type { Phone } from '../lab.ts';
import type { Row } from '../Row.ts';
import { onEveryTrip, openSample, type Trip } from '../trips.ts';

const ROUNDS = 20;
const HEAP_LIMIT = 1.1;
/** A tab that stays mounted is compared with itself, and draws its rows one after another on the first visit. */
const FIRST_STAY_MS = 2000;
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
const countLiveTrack = (track: MediaStreamTrack) => Number(track.readyState === 'live');
const countOpenPeer = (peer: RTCPeerConnection) => Number(peer.connectionState !== 'closed');

/** The fewest over six seconds: a timer that was left behind is there all the time, a passing one is not. */
async function countLastingTimers({ page }: Phone): Promise<number> {
  let fewest = Infinity;
  for (let sample = 0; sample < 24; sample += 1) {
    await page.waitForTimeout(250);
    fewest = Math.min(fewest, await page.evaluate(() => liveTimers.size));
  }
  return fewest;
}

/**
 * A playing clip has a timer, and the feed plays on to clips with other cards around them. So every count is taken on
 * the first one, held at its start. Home draws its cards only after `open`, and a scrubber once a clip's length is known.
 */
async function holdVideos({ app, page }: Phone) {
  const rest = () => app.idle().catch(() => undefined);
  await rest();
  await page.evaluate(() => document.querySelector('[data-testid="video-pager"]')?.scrollTo(0, 0));
  await rest();
  await page.waitForFunction(() =>
    [...document.querySelectorAll('video')].every(({ readyState }) => readyState > 0),
  );
  await page.evaluate(() => {
    for (const video of document.querySelectorAll('video')) {
      video.pause();
      video.currentTime = 0;
      // The app would start it again.
      video.play = () => Promise.resolve();
    }
  });
  await page.waitForTimeout(1000);
}

const releaseVideos = ({ page }: Phone) =>
  page.evaluate(() => {
    for (const video of document.querySelectorAll('video')) Reflect.deleteProperty(video, 'play');
  });

async function takeStock(phone: Phone) {
  const { devTools, page } = phone;
  await holdVideos(phone);
  const timers = await countLastingTimers(phone);
  await devTools.send('HeapProfiler.collectGarbage');
  const stock = {
    timers,
    heapKb: (await devTools.send('Runtime.getHeapUsage')).usedSize / 1024,
    socketHandlers: await countInHeap(devTools, 'Object', countSocketHandlers),
    subscribers:
      (await countInHeap(devTools, 'Set', countListeners)) +
      (await countInHeap(devTools, 'Map', countNumberedListeners)),
    tracks: await countInHeap(devTools, 'MediaStreamTrack', countLiveTrack),
    peers: await countInHeap(devTools, 'RTCPeerConnection', countOpenPeer),
    webViews: await page.locator('iframe').count(),
  };
  await releaseVideos(phone);
  return stock;
}

type Stock = Awaited<ReturnType<typeof takeStock>>;

/** Every screen is left for the first one, as by the back button. */
async function goRound(phone: Phone, { home, routes }: Trip, stayMs = 0) {
  for (const route of routes) {
    await openSample(phone, route);
    await phone.page.waitForTimeout(stayMs);
    await phone.app.open(home);
    // A call or a meeting goes on unless its member agrees to leave it.
    const leave = button(alert(phone.page), 'Leave');
    if (await leave.isVisible()) await leave.click();
  }
}

async function goRounds(phone: Phone, trip: Trip) {
  await phone.page.addInitScript(countTimers);
  await phone.app.start({ member: trip.member });
  await openSample(phone, trip.home);
  const start = await takeStock(phone);
  await goRound(phone, trip, FIRST_STAY_MS);
  const first = await takeStock(phone);
  for (let round = 1; round < ROUNDS; round += 1) await goRound(phone, trip);
  return { trip, start, first, last: await takeStock(phone) };
}

type Rounds = Awaited<ReturnType<typeof goRounds>>;

export async function measureLeaks(): Promise<Row[]> {
  const phones = await onEveryTrip(goRounds, [WITHOUT_COMPILERS]);
  const after = `after ${ROUNDS} rounds of ${sumBy(phones, ({ trip }) => trip.routes.length)} screens`;

  /** Each phone must keep to the limit; the row shows their sum, and which did not. */
  function countRow(
    title: string,
    kind: keyof Stock,
    target: string,
    isKept: (rounds: Rounds) => boolean,
  ): Row {
    const sum = (moment: 'start' | 'first' | 'last') => sumBy(phones, (rounds) => rounds[moment][kind]);
    const leaking = phones.filter((rounds) => !isKept(rounds));
    return {
      measure: `${title} ${after}`,
      result: [
        `${Math.round(sum('last'))} (start ${Math.round(sum('start'))}, first round ${Math.round(sum('first'))})`,
        ...leaking.map(
          ({ trip, start, first, last }) =>
            `${trip.title}: ${[start, first, last].map((stock) => Math.round(stock[kind])).join(' → ')}`,
        ),
      ].join('; '),
      target,
      reached: leaking.length === 0,
    };
  }
  const noMoreThanFirst =
    (kind: keyof Stock) =>
    ({ first, last }: Rounds) =>
      last[kind] <= first[kind];
  const asFirst = 'no more than after the first';

  return [
    countRow('Timers', 'timers', asFirst, noMoreThanFirst('timers')),
    countRow('Socket handlers', 'socketHandlers', asFirst, noMoreThanFirst('socketHandlers')),
    countRow('Store subscribers', 'subscribers', asFirst, noMoreThanFirst('subscribers')),
    countRow('Live tracks', 'tracks', 'none', ({ last }) => last.tracks === 0),
    countRow('Peer connections', 'peers', 'none', ({ last }) => last.peers === 0),
    countRow('Web views', 'webViews', 'none', ({ last }) => last.webViews === 0),
    countRow(
      'Heap (KB)',
      'heapKb',
      `≤ ${HEAP_LIMIT}×`,
      ({ first, last }) => last.heapKb <= HEAP_LIMIT * first.heapKb,
    ),
  ];
}
