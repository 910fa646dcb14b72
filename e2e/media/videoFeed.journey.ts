/*
 * Watches the video feed by asking the page's own video elements what is playing, rather than
 * trusting the buttons. The seeded clips are short and the feed advances by itself, so tests that
 * need a fixed video first switch that off. Positions in the feed are reached by scrolling the
 * pager in whole screens. Other tests leave the feed for another screen and check that playback
 * stops there and resumes on return.
 */
import type { Page } from '@playwright/test';

import { button, tapNotification } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { expectPushesReach } from '../support/sees.ts';

/**
 * Lists just the videos that aren't paused, so an empty array means silence and a length of 1
 * means that no two play at once. The address is cut to its last part: a src ending in
 * /stream/sailing.mp4 gives sailing.mp4.
 */
const playing = (page: Page) =>
  page
    .locator('video')
    .evaluateAll((videos: HTMLVideoElement[]) =>
      videos
        .filter(({ paused }) => !paused)
        .map(({ src, muted, playbackRate }) => ({ clip: src.split('/').pop(), muted, playbackRate })),
    );

/**
 * Holding for 900 ms makes the press open the menu instead of pausing the video.
 */
const longPress = (page: Page) => button(page, 'Pause video').click({ delay: 900 });

/** The seeded clips are a few seconds long, and would move on under the test's fingers. */
async function stayOnEachVideo(page: Page) {
  // Needs a video that is playing, as the long press looks for the Pause button. The switch is
  // toggled, not set, so a second call in the same app would turn auto-play on again.
  await longPress(page);
  await page.getByRole('switch', { name: 'Auto-play next video' }).click();
  await button(page, 'Cancel').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  // The feed may have moved on before the switch was reached, so it is put back at the first
  // video.
  await page.getByTestId('video-pager').evaluate((pager) => pager.scroll(0, 0));
}

test('a member watches, likes and hides videos, and their choices outlive a restart', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await stayOnEachVideo(page);
  await expect.poll(() => playing(page)).toEqual([{ clip: 'sailing.mp4', muted: true, playbackRate: 1 }]);

  await button(page, 'Turn sound on').click();
  await button(page, 'Like').click();
  await expect.poll(() => sandbox.requests('POST post/:id/react')).toHaveLength(1);

  // The button is held down between the two steps, because the time is read while the slider is
  // being dragged.
  await page.getByRole('slider', { name: 'Video position' }).hover({ position: { x: 280, y: 12 } });
  await page.mouse.down();
  await expect(page.getByText('0:04 / 0:06')).toBeVisible();
  await page.mouse.up();

  await longPress(page);
  await button(page, 'Speed').click();
  await button(page, '1.5×').click();
  await expect.poll(() => playing(page)).toEqual([{ clip: 'sailing.mp4', muted: false, playbackRate: 1.5 }]);

  await button(page, 'More').click();
  // With blocking refused, the video has to stay, so that the More menu can be opened on it again
  // for Not interested.
  await sandbox.fail('POST user/block/:id');
  await button(page, 'Block').click();
  await expect(page.getByText('Could not block this member. Try again.')).toBeVisible();

  await button(page, 'More').click();
  await button(page, 'Not interested').click();
  await expect.poll(() => playing(page)).toMatchObject([{ clip: 'city-night.mp4' }]);
  await expect.poll(() => sandbox.requests('POST post/:id/hide')).toHaveLength(1);

  // Starts the app again without preparing a new member. Sound stays on and the hidden video stays
  // away, while the speed falls back to 1.
  await app.launch();
  await expect(button(page, 'Turn sound off')).toBeVisible();
  await expect.poll(() => playing(page)).toMatchObject([{ clip: 'city-night.mp4', playbackRate: 1 }]);

  const scrollTo = (place: number) =>
    page.getByTestId('video-pager').evaluate((pager, at) => pager.scroll(0, at * pager.clientHeight), place);
  // The ads are asked for once the first video has had its time.
  await expect.poll(async () => (await sandbox.requests('GET ads/fill')).at(1)?.status).toBe(200);
  // Place 3 scrolls to three screen heights, which is 2,400 on a pager 800 pixels high. An ad is
  // expected there, which is why its delivery had to be awaited first.
  await scrollTo(3);
  await expect(page.getByRole('heading', { name: 'Draw a summer' })).toBeVisible();
  await scrollTo(5);
  // However far the feed has been scrolled, only three video elements may exist at this point, and
  // one of them plays.
  await expect(page.locator('video')).toHaveCount(3);
  await expect.poll(() => playing(page)).toHaveLength(1);

  // Kept to compare after the return: the same clip with the same sound and speed, although its
  // element was removed in between.
  const watched = await playing(page);
  await app.open('MyOrder');
  await expect(page.locator('video')).toHaveCount(0);
  await app.back();
  await expect.poll(() => playing(page)).toEqual(watched);
});

test('an author corrects a subtitle, and a viewer reads it', async ({ app, page, otherApp }) => {
  await app.start({ member: 'diego' });
  await stayOnEachVideo(page);
  await button(page, 'More').click();
  await button(page, 'Captions').click();
  await page.getByRole('textbox', { name: 'Line at 0:00' }).fill('Twelve knots by noon');
  await button(page, 'Save').click();
  await expect(page.getByText('Subtitles saved')).toBeVisible();

  // A second app with another member reads the corrected line, so the text must come from the
  // server and not from the author's own screen.
  await otherApp.start();
  await stayOnEachVideo(otherApp.page);
  await expect(otherApp.page.getByText('Twelve knots by noon')).toBeVisible();
  await button(otherApp.page, 'Hide subtitles').click();
  await expect(button(otherApp.page, 'Show subtitles')).toBeVisible();
});

test('the feed looks past a page without videos, and moves on by itself when one ends', async ({
  app,
  page,
  sandbox,
}) => {
  // The first page holds a post without a video and says that there are two pages. The app has to
  // ask for the second without being scrolled, since there is nothing to scroll.
  await sandbox.answer('GET post', {
    data: { list: [{ id: 1, content: 'No video' }], pagination: { lastPage: 2 } },
  });
  await app.start();
  await expect.poll(() => sandbox.requests('GET post')).toHaveLength(2);

  await page.getByRole('tab', { name: 'Following' }).click();
  await expect.poll(() => playing(page)).toHaveLength(1);
  // Auto-play is left on here and the test doesn't scroll, so an offset above 0 can only come from
  // the feed moving on.
  await expect
    .poll(() => page.getByTestId('video-pager').evaluate((pager) => pager.scrollTop))
    .toBeGreaterThan(0);
});

test('a video that was reached in a tunnel plays once the line is back', async ({ app, page }) => {
  const clips = '**/*.mp4';
  await app.start();
  await stayOnEachVideo(page);
  // Blocked only after the start, so that the first videos load and the failures hit those reached
  // by scrolling.
  await page.route(clips, (route) => route.abort());
  for (const place of [5, 6]) {
    await page
      .getByTestId('video-pager')
      .evaluate((pager, at) => pager.scroll(0, at * pager.clientHeight), place);
    // The next one is loaded ahead.
    await expect
      .poll(() =>
        page
          .locator('video')
          .evaluateAll((all: HTMLVideoElement[]) => all.filter((video) => video.error).length),
      )
      .toBeGreaterThan(1);
  }
  await page.unroute(clips);
  // The test does nothing more once the line is back; the longer timeout gives the app time to try
  // again by itself.
  await expect.poll(() => playing(page), { timeout: 20_000 }).toHaveLength(1);
});

test('a long text over a film is read from its start to its end, beneath the subtitles', async ({
  app,
  page,
  sandbox,
}) => {
  const text = Array.from(
    { length: 30 },
    (_, day) => `Day ${day}: the coffee ran out, and nobody turned back.`,
  );
  // The post is read first and sent back whole with new content, so its other fields keep their
  // values. This has to happen before the app loads the feed.
  const { data } = await sandbox.actAs<{ data: { post: object } }>('diego', 'GET', '/api/post/104');
  await sandbox.actAs('diego', 'PUT', '/api/post/104', { ...data.post, content: text.join(' ') });
  // Opens the text and checks where its first sentence stands. A top edge more than 100 pixels
  // down means the beginning is on screen; a long text aligned by its end would have it far above.
  const readOn = async () => {
    await page.getByText('Read more').last().click();
    const top = async () =>
      (
        await page
          .getByText(/^Day 0:/)
          .last()
          .boundingBox()
      )?.y;
    await expect.poll(top).toBeGreaterThan(100);
  };

  await app.start();
  await readOn();
  // The film begins again beneath it, and doesn't take it away.
  const film = page.locator('video').first();
  const time = () => film.evaluate(({ currentTime }: HTMLVideoElement) => currentTime);
  // Jumps to 0.3 seconds before the end. A time below 2 then shows that the film began again, and
  // one above 2 that it plays on, with the opened text still there to be closed.
  await film.evaluate((video: HTMLVideoElement) => (video.currentTime = video.duration - 0.3));
  await expect.poll(time).toBeLessThan(2);
  await expect.poll(time).toBeGreaterThan(2);
  await page.getByText('Show less').click();

  await app.open('PostDetail', { postId: '104' });
  await readOn();
  // The press succeeds only if the long text doesn't cover the subtitle button.
  await button(page, 'Hide subtitles').last().click();
  await expect(button(page, 'Show subtitles').last()).toBeVisible();
});

test('the film of an article waits beneath the chat that a notification opens', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  // A push sent before the app can receive it would be lost, so this comes before anything that
  // relies on one.
  await expectPushesReach(sandbox);
  await app.open('CorvNewsArticle', { id: '33' });
  await page.locator('video').focus();
  await page.keyboard.press('Space');
  await expect.poll(() => playing(page)).toHaveLength(1);

  await sandbox.push({ notification: { title: 'From Sofia' }, data: { type: 'chat', link: 'single/503' } });
  await tapNotification(page, 'From Sofia');
  await app.expectRoute('ChatMessages');
  // The article stays beneath the chat, so its film must be paused and not merely covered. Going
  // back has to resume it without another press.
  await expect.poll(() => playing(page)).toEqual([]);
  await app.back();
  await expect.poll(() => playing(page)).toHaveLength(1);
});
