import type { CDPSession } from '@playwright/test';

import type { RouteName } from '@/navigation/RouteParams';

import { sampleParams } from '../../e2e/support/routeSamples.ts';
import type { Lab, Phone } from '../lab.ts';
import { ratioRow, type Row } from '../Row.ts';

const ROUTES: RouteName[] = [
  'Fennik',
  'ZibboHome',
  'Nfts',
  'ProfileHub',
  'ChatMessages',
  'PostDetail',
  'ProductDetails',
  'Yourcart',
  'WalletOnboardingWelcome',
  'notificationScreens',
  'Settings',
];
const ROUNDS = 20;
const HEAP_LIMIT = 1.1;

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

// Our stores keep their listeners in a Set, and Redux in a Map.
const countFunctions = (holder: Set<unknown>) =>
  [...holder.values()].filter((member) => typeof member === 'function').length;
const countSocketHandlers = (emitter: object) =>
  Object.values(Object.getOwnPropertyDescriptor(emitter, '_callbacks')?.value ?? {}).flat().length;

async function takeStock({ page, devTools }: Phone) {
  // Short timers run out by themselves; only those that outlive this wait count.
  await page.waitForTimeout(6000);
  await devTools.send('HeapProfiler.collectGarbage');
  return {
    heapKb: (await devTools.send('Runtime.getHeapUsage')).usedSize / 1024,
    Timers: await page.evaluate(() => liveTimers.size),
    'Socket handlers': await countInHeap(devTools, 'Object', countSocketHandlers),
    'Store subscribers':
      (await countInHeap(devTools, 'Set', countFunctions)) +
      (await countInHeap(devTools, 'Map', countFunctions)),
  };
}

async function openAndLeaveAll({ app }: Phone) {
  for (const name of ROUTES) {
    await app.open(name, sampleParams(name));
    await app.idle();
    await app.open('Home');
  }
}

export function measureLeaks(lab: Lab): Promise<Row[]> {
  return lab.onPhone(async (phone) => {
    await phone.page.addInitScript(countTimers);
    await phone.app.start();
    await openAndLeaveAll(phone);
    const first = await takeStock(phone);
    for (let round = 1; round < ROUNDS; round += 1) await openAndLeaveAll(phone);
    const last = await takeStock(phone);

    const after = `after ${ROUNDS} rounds of ${ROUTES.length} screens`;
    return [
      ...(['Timers', 'Socket handlers', 'Store subscribers'] as const).map((kind) => ({
        measure: `${kind} ${after}`,
        result: `${last[kind]} against ${first[kind]}`,
        target: 'no more',
        reached: last[kind] <= first[kind],
      })),
      ratioRow(`Heap ${after}`, last.heapKb, first.heapKb, HEAP_LIMIT, ' KB'),
    ];
  });
}
