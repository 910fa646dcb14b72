import { inflate } from '../inflate.ts';
import type { Lab } from '../lab.ts';
import type { Row } from '../Row.ts';

const SWIPES = 50;

export function measureVideoPlayers(lab: Lab): Promise<Row[]> {
  return lab.onPhone(async ({ app, page }) => {
    await inflate(page, /^\/api\/post\/?$/, 500);
    await app.start();
    const pager = page.getByTestId('video-pager');
    await page.locator('video').first().waitFor({ state: 'attached' });

    for (let swipe = 0; swipe < SWIPES; swipe += 1) {
      await pager.evaluate((element) => element.scrollBy(0, element.clientHeight));
      await app.idle();
    }
    await app.idle();

    const swiped = await pager.evaluate((element) => Math.round(element.scrollTop / element.clientHeight));
    const paused = await page
      .locator('video')
      .evaluateAll((videos: HTMLVideoElement[]) => videos.map((video) => video.paused));
    const playing = paused.filter((isPaused) => !isPaused).length;
    return [
      {
        measure: `Video feed after ${swiped} swipes`,
        result: `${paused.length} mounted, ${playing} playing`,
        target: '≤ 3 mounted, 1 playing',
        reached: swiped >= SWIPES && paused.length <= 3 && playing === 1,
      },
    ];
  });
}
