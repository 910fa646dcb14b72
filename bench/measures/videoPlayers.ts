/*
 * Swipes through the video feed on several phones at once and reports how many players are left in
 * the page and how many of them play. Each figure is a median of its own, so the three need not
 * come from the same run.
 */
import { medianBy } from 'es-toolkit';

import { inflate } from '../inflate.ts';
import { openLab, type Phone } from '../lab.ts';
import type { Row } from '../Row.ts';

const SWIPES = 50;
const RUNS = 3;

async function swipeThrough({ app, page }: Phone) {
  await inflate(page, /^\/api\/post\/?$/, 500);
  await app.start();
  const pager = page.getByTestId('video-pager');
  await page.locator('video').first().waitFor({ state: 'attached' });

  for (let swipe = 0; swipe < SWIPES; swipe += 1) {
    // One swipe is one height of the pager, and the app settles before the next.
    await pager.evaluate((element) => element.scrollBy(0, element.clientHeight));
    await app.idle();
  }
  await app.idle();

  // Counts the pages really passed: 40,000 px at 800 px each are 50 swipes. A feed that stopped
  // early therefore cannot reach the target with few players.
  const swiped = await pager.evaluate((element) => Math.round(element.scrollTop / element.clientHeight));
  const paused = await page
    .locator('video')
    .evaluateAll((videos: HTMLVideoElement[]) => videos.map((video) => video.paused));
  return { swiped, mounted: paused.length, playing: paused.filter((isPaused) => !isPaused).length };
}

export async function measureVideoPlayers(): Promise<Row[]> {
  await using lab = await openLab();
  const runs = await Promise.all(Array.from({ length: RUNS }, () => lab.onPhone(swipeThrough)));
  const swiped = medianBy(runs, (run) => run.swiped);
  const mounted = medianBy(runs, (run) => run.mounted);
  const playing = medianBy(runs, (run) => run.playing);
  return [
    {
      measure: `Video feed after ${swiped} swipes`,
      result: `${mounted} mounted, ${playing} playing`,
      target: '≤ 3 mounted, 1 playing',
      reached: swiped >= SWIPES && mounted <= 3 && playing === 1,
    },
  ];
}
