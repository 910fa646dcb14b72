import type { Locator, Page } from '@playwright/test';

export interface Spot {
  x: number;
  y: number;
}

const STEPS = 16;

export async function middleOf(target: Locator): Promise<Spot> {
  const { x, y, width, height } = (await target.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
}

/** Puts real fingers down one after another, moves each along its path, and lifts them together. */
export async function slideFingers(page: Page, ...paths: [from: Spot, to: Spot][]) {
  const browser = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: Spot[]) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: points.map((spot, id) => ({ ...spot, id })),
    });

  const starts = paths.map(([from]) => from);
  for (const place of starts.keys()) await send('touchStart', starts.slice(0, place + 1));
  for (let step = 1; step <= STEPS; step += 1) {
    const along = (from: number, to: number) => from + ((to - from) * step) / STEPS;
    await send(
      'touchMove',
      paths.map(([from, to]) => ({ x: along(from.x, to.x), y: along(from.y, to.y) })),
    );
  }
  await send('touchEnd', []);
  await browser.detach();
}

/** Pulls a list that stands at its top, to load it again. */
export async function pullDown(list: Locator) {
  const { x, y } = await middleOf(list);
  await slideFingers(list.page(), [
    { x, y },
    { x, y: y + 200 },
  ]);
}

const APART_MS = 200;

/** Taps at one spot, as fast as people do, whatever has come up there after the first tap. */
export async function quickTaps(target: Locator, count: number) {
  await target.scrollIntoViewIfNeeded();
  const page = target.page();
  const spot = await middleOf(target);
  const browser = await page.context().newCDPSession(page);
  // The fingers' own times: a busy machine may pass the next tap on much later.
  const start = Date.now();
  for (let tap = 0; tap < count; tap += 1) {
    const timestamp = (start + tap * APART_MS) / 1000;
    await browser.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [spot], timestamp });
    await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp });
    await page.waitForTimeout(APART_MS);
  }
  await browser.detach();
}

export const doubleTap = (target: Locator) => quickTaps(target, 2);
