/*
 * Drives the feed as a signed-in member would, against a sandbox that seeds posts, acts as other
 * members, makes chosen requests fail and lists the requests it received. Posts are created before
 * the app opens, so the feed already holds them; their cards are then found by the returned ids or
 * by their text. Results are read from the screen or from the request log, which is polled because
 * the screen may change before a request has arrived.
 */
import type { Locator } from '@playwright/test';

import { button, toast } from '../support/controls.ts';
import type { App } from '../support/driveApp.ts';
import { middleOf, slideFingers } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';

async function openFeed(app: App) {
  await app.start();
  await app.open('Fennik');
}

test('a member likes, quotes and shares a post', async ({ app, page, sandbox }) => {
  const { id } = await sandbox.run<{ id: number }>('posts', { author: 'liam', content: 'Lake at seven?' });
  await openFeed(app);
  const card = page.getByTestId(`post-${id}`);
  // Locators are looked up again at each use, so this one serves the repost sheet, the quote form
  // and the share sheet in turn.
  const sheet = page.getByRole('dialog');

  await button(card, 'Like').click();
  await button(card, 'Repost').click();
  await button(sheet, 'Quote').click();
  await sheet.getByRole('textbox').fill('I am in');
  await button(sheet, 'Quote').click();
  await expect(toast(page, 'Reposted to your Fennik')).toBeVisible();
  await expect(button(card, 'Undo repost')).toHaveText(/1/);
  await expect.poll(() => sandbox.requests('POST post/:id/react')).toHaveLength(1);

  await button(card, 'Share').click();
  await button(sheet, '@liam').click();
  await button(sheet, '@maya').click();
  await sheet.getByRole('searchbox').fill('jonas');
  await button(sheet, '@jonas').click();
  // One of the three messages is refused, so the toast and the reported count must both say 2 (3
  // chosen less 1 failed), not the 3 on the button.
  await sandbox.fail('POST conversation/:id/message');
  await button(sheet, 'Send (3)').click();
  await expect(toast(page, 'Sent to 2')).toBeVisible();
  await expect
    .poll(() => sandbox.requests('POST post/:id/forwarded'))
    .toMatchObject([{ body: { count: 2 } }]);
});

test('unjoining, blocking and deleting each act on their own post', async ({ app, page, sandbox }) => {
  // Leaves out copies of a card that are in the page but not shown, which would otherwise make the
  // locator match more than once.
  const publish = async (author: string) => {
    const { id } = await sandbox.run<{ id: number }>('posts', { author, content: `Hello from ${author}` });
    return page.getByTestId(`post-${id}`).filter({ visible: true });
  };
  const [mine, liams, mayas] = [await publish('ava'), await publish('liam'), await publish('maya')];
  await openFeed(app);
  const sheet = page.getByRole('dialog');
  const choose = async (card: Locator, option: string) => {
    await button(card, 'Post options').click();
    await button(sheet, option).click();
  };

  await choose(liams, 'Hide post');
  await expect(liams).toContainText('Post hidden');
  await choose(mayas, 'Cancel');
  await liams.getByRole('button', { name: /^Unjoin/ }).click();
  // Liam is user 2. The path shows that the button acted on the author of his card, although
  // Maya's options were the last ones opened.
  await expect.poll(() => sandbox.requests('DELETE user/follow/2')).toHaveLength(1);

  await choose(mayas, 'Block');
  await button(page.getByRole('alertdialog'), 'Block').click();
  await expect(mayas).toBeHidden();

  await sandbox.fail('DELETE post/:id');
  await choose(mine, 'Delete post');
  await expect(page.getByText('Do you want to delete your post?')).toBeVisible();
  await button(sheet, 'Delete post').click();
  await expect(toast(page, "The post couldn't be deleted")).toBeVisible();
  // The refused attempt leaves the sheet open, so the retry needs no new trip through the card's
  // options.
  await button(sheet, 'Delete post').click();
  await expect(mine).toBeHidden();
});

test('deleting the newest post leaves the reader at the one below', async ({ app, page, sandbox }) => {
  const ids: number[] = [];
  // Awaiting each post keeps the order, and unshift puts the newest first: ids[0] is Ava's own
  // post, ids[1] the last of Liam's 13.
  for (const author of [...Array<string>(13).fill('liam'), 'ava'])
    ids.unshift((await sandbox.run<{ id: number }>('posts', { author, content: 'Short' })).id);
  await openFeed(app);
  const [mine, next] = ids.map((id) => page.getByTestId(`post-${id}`).filter({ visible: true }));
  const sheet = page.getByRole('dialog');
  await button(mine!, 'Post options').click();
  await button(sheet, 'Delete post').click();
  await button(sheet, 'Delete post').click();
  await expect(sheet).toBeHidden();
  await expect(mine!).toBeHidden();
  // The viewport check passes as soon as it holds once, so the feed has to settle first.
  await app.idle();
  await expect(next!).toBeInViewport();
});

test('whoever blocks a member far down the feed reads on at the same post', async ({
  app,
  page,
  sandbox,
}) => {
  const ids: number[] = [];
  for (let count = 0; count < 28; count++) {
    // Even counts are Maya's, odd ones Liam's. With the newest first, ids[19] comes from count 27
    // - 19 = 8 and is Maya's, ids[20] from count 7 and is Liam's. Blocking Maya also takes out her
    // nine posts above, at the odd indexes 1 to 17, so the feed shrinks over the reader's head.
    const author = count % 2 ? 'liam' : 'maya';
    ids.unshift((await sandbox.run<{ id: number }>('posts', { author, content: 'Short' })).id);
  }
  await openFeed(app);
  const [mayas, liams] = ids.slice(19).map((id) => page.getByTestId(`post-${id}`).filter({ visible: true }));
  // Wheel events go to whatever lies under the pointer, so it has to rest on the feed.
  await page.getByTestId(`post-${ids[0]}`).hover();
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    await expect(mayas!).toBeInViewport({ ratio: 1, timeout: 200 });
  }).toPass({ intervals: [50] });
  await button(mayas!, 'Post options').click();
  await button(page.getByRole('dialog'), 'Block').click();
  await button(page.getByRole('alertdialog'), 'Block').click();
  await expect(mayas!).toBeHidden();
  await app.idle();
  await expect(liams!).toBeInViewport();
});

test('a search is remembered, and a private story leads to its author', async ({ app, page, sandbox }) => {
  await openFeed(app);
  await button(page, 'Search').click();
  await page.getByRole('searchbox').fill('kenj');
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /@kenji/ })
    .first()
    .click();
  await app.expectRoute('ProfileHubView');
  await app.back();
  await button(page, 'Search').click();
  await expect(button(page, 'kenj')).toBeVisible();
  await app.back();

  const { data } = await sandbox.actAs<{ data: { list: { id: number }[] } }>('elena', 'GET', '/api/story/me');
  await app.open('Fennik', { storyId: data.list[0]?.id, useId: '6', time: 1 });
  await page.getByRole('link', { name: /Follow this account/ }).click();
  await app.expectRoute('ProfileHubView');
});

test('the second video of a post plays when it is tapped, and Back leads to the same place in the feed', async ({
  app,
  page,
  sandbox,
}) => {
  const video = (name: string) => ({ url: `/files/seed/clips/${name}.mp4`, mimetype: 'video/mp4' });
  const files = [video('sailing'), video('campfire')];
  const post = { content: 'Two days', files, link: '', postType: 'public', tagUserIds: [] };
  await sandbox.actAs('liam', 'POST', '/api/post', post);
  // Three newer posts push the video post down, so coming back to it differs from coming back to
  // the top.
  for (const content of ['Tea?', 'Lake?', 'Rain!']) await sandbox.run('posts', { author: 'liam', content });
  await app.start();
  await page.getByRole('tab', { name: 'Fennik' }).click();
  const card = page.getByTestId(/^post-/).filter({ hasText: 'Two days' });
  await card.scrollIntoViewIfNeeded();
  const { x, y } = await middleOf(card);
  await slideFingers(page, [
    { x: x + 120, y },
    { x: x - 120, y },
  ]);
  const second = card.getByTestId('post-video').last();
  await second.scrollIntoViewIfNeeded();
  // Measured only now, because the swipe and the scrolling above can still move the card.
  const place = await card.boundingBox();
  await second.click();
  await app.expectRoute('VideoFeed');
  // Lists the sources of the videos that are not paused. Comparing with a list of one also proves
  // that the first clip, sailing, stands still.
  const playing = () =>
    page
      .locator('video')
      .evaluateAll((all: HTMLVideoElement[]) => all.filter((it) => !it.paused).map((it) => it.src));
  await expect.poll(playing).toEqual([expect.stringContaining('campfire')]);

  await app.back();
  await app.expectRoute('Fennik');
  expect(await card.boundingBox()).toEqual(place);
});
