/*
 * Takes posts through their whole life: picked from the gallery, written, published, edited, kept
 * as drafts or scheduled. Most tests reach the editor through a shared helper or a direct route,
 * act on the page, and then check both what the member sees and the body the sandbox received.
 * Several make a request or a storage write fail, or hold an answer back, to see that text and
 * photos survive. Drafts are looked up on the profile, which a second helper opens.
 */
import type { Page } from '@playwright/test';

import type { Post } from '@/social/post/Post';

import { answerAlert, button, field, tap, toast } from '../support/controls.ts';
import type { App } from '../support/driveApp.ts';
import { expect, test } from '../support/fixture.ts';

const textField = (page: Page) => page.getByRole('textbox', { name: 'Post text' });

/**
 * Leaves the editor open with two photos, the first one showing. The number in "Next (2)" proves
 * that both picks were counted before going on.
 */
async function composeWithTwoPhotos(app: App, page: Page, member = 'ava') {
  await app.start({ member });
  await app.open('CreatePostGallery');
  await button(page, 'Select').click();
  for (const place of [0, 1])
    await button(page, /^Photo \d/)
      .nth(place)
      .click();
  await button(page, 'Next (2)').click();
  await expect(page.getByText('1/2')).toBeVisible();
}

async function openDrafts(app: App, page: Page) {
  await app.open('ProfileHubView', { userId: '1' });
  await page.getByRole('tab', { name: 'Drafts' }).first().click();
}

test('photos from the gallery become a post in the feed, which its author edits', async ({
  app,
  page,
  sandbox,
}) => {
  await composeWithTwoPhotos(app, page, 'sofia');
  const sheet = page.getByRole('dialog');
  // Typing key by key brings up the suggestions and adds to the text already there. The mention
  // picked next ends in a space, which is why the tag follows it cleanly.
  await textField(page).pressSequentially('Market day with @li');
  await button(page, /@liam/).click();
  await textField(page).pressSequentially('#trav');
  await button(page, '#travel').click();

  await button(page, 'Location').click();
  await sheet.getByPlaceholder('Search a place, city or address').fill('canal');
  await sheet.getByText('Canal street market').click();
  await button(page, 'Products').click();
  await sheet.getByText('Stoneware mug').click();
  await button(sheet, 'Done (1)').click();
  await button(page, 'Public').click();
  await sheet.getByRole('radio', { name: /^Friend/ }).click();
  await button(sheet, 'Done').click();
  await button(page, 'Preview').click();
  await expect(page.getByText('Now · Friend · Canal street market')).toBeVisible();
  await button(page, 'Post').click();

  await app.expectRoute('Fennik');
  const card = page.getByTestId('post-1001');
  await expect(card).toContainText('Market day with @liam #travel');
  await expect(card).toContainText('Stoneware mug');
  // Only the fields named are compared, but array lengths count: one request, one tagged member
  // and two files. Member 2 is liam, taken from the mention in the text.
  await expect
    .poll(() => sandbox.requests('POST post'))
    .toMatchObject([
      {
        body: {
          postType: 'friend',
          tagUserIds: [2],
          placeId: 'market',
          productIds: [expect.any(Number)],
          files: [{}, {}],
        },
      },
    ]);

  await button(card, 'Post options').click();
  await button(sheet, /^Edit/).click();
  await textField(page).fill('Sold out by noon');
  await app.back();
  await answerAlert(page, 'Stay');
  // Takes off the first of the two photos, so the save further down must carry a single file.
  await button(page, 'Remove').first().click();
  await button(page, 'Remove Canal street market').click();
  await button(page, 'Filters').click();
  await button(page, 'B&W').click();
  await button(page, 'Mono').click();
  await button(page, 'Done').click();
  await app.expectRoute('Editpost');
  // Only the next save is refused. The editor has to stay open with its changes, because the
  // second Save sends them without anything being entered again.
  await sandbox.fail('PUT post/:id');
  await button(page, 'Save').click();
  await expect(toast(page, 'Something went wrong. Try again.')).toBeVisible();
  await button(page, 'Save').click();
  await expect(card).toContainText('Sold out by noon');
  // The last request is the one that went through. A removed place is sent as an explicit null,
  // and the filtered photo under a new name starting with "edited-".
  expect((await sandbox.requests('PUT post/:id')).at(-1)).toMatchObject({
    body: { placeId: null, files: [{ filename: expect.stringMatching(/^edited-/) }] },
  });
});

test('a photo keeps its new filter where another phone has taken it off meanwhile', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  const { data } = await sandbox.actAs<{ data: { post: Post } }>('ava', 'GET', '/api/post/118');
  const { post } = data;
  // Plays the other phone: the post is saved without its first photo, while the variable here
  // still holds the full list.
  await sandbox.actAs('ava', 'PUT', '/api/post/118', { ...post, files: post.files.slice(1) });
  // With the answer held, the editor works from the older post passed to it. The fresh one, a
  // photo shorter, arrives only after a filter has been chosen for the photo it lacks.
  const release = await sandbox.holdAnswer('GET post/:id');
  await app.open('Editpost', { post: { ...post, id: '118' } });
  await button(page, 'Filters').first().click();
  await tap(page, 'B&W', 'Mono');
  await release();
  await app.idle();
  await tap(page, 'Done');
  await app.expectRoute('Editpost');
  await app.idle();
  // Two photos are still in the editor, so the late answer has not dropped the one being filtered.
  await expect(page.getByText('1/2')).toBeVisible();
});

test('a draft outlives a restart and a refused publish, and goes once it is out', async ({
  app,
  page,
  sandbox,
}) => {
  await composeWithTwoPhotos(app, page);
  await textField(page).fill('Half written');
  await app.back();
  await expect(toast(page, 'Saved in Drafts')).toBeVisible();
  // A new launch loses what was only in memory, so the draft found below must come from storage.
  await app.launch();

  // The first publish is refused and the draft must still be listed with its two photos; the
  // second goes through and must clear it.
  await sandbox.fail('POST post');
  await openDrafts(app, page);
  await button(page, /Half written.*2 ▣/).click();
  await button(page, 'Share').click();
  await expect(toast(page, "Your post wasn't published: you'll find it in Drafts.")).toBeVisible();

  await openDrafts(app, page);
  await button(page, /Half written.*2 ▣/).click();
  await button(page, 'Share').click();
  await expect(page.getByTestId('post-1001')).toContainText('Half written');
  await openDrafts(app, page);
  await expect(page.getByText('No drafts')).toBeVisible();
});

test('a post that a full phone cannot keep as a draft is written on', async ({ app, page }) => {
  await composeWithTwoPhotos(app, page);
  await page.evaluate(() => {
    const write = Storage.prototype.setItem;
    // Patches storage for this page until it is reloaded. Writes to keys with postDrafts in their
    // name throw until hasRoom exists on the global object; the others pass through. A plain
    // function is needed because an arrow function would lose the storage object in "this".
    Storage.prototype.setItem = function refuse(key, value) {
      if (key.includes('postDrafts') && !('hasRoom' in globalThis)) throw new Error('Storage is full');
      write.call(this, key, value);
    };
  });
  await textField(page).fill('Long thoughts');
  await app.back();
  await answerAlert(page, 'Stay');
  await expect(textField(page)).toHaveValue('Long thoughts');
  await expect(page.getByText('1/2')).toBeVisible();

  // The patch looks for this flag at every write, so the next Back can save without a reload.
  await page.evaluate(() => Object.assign(globalThis, { hasRoom: true }));
  await app.back();
  await expect(toast(page, 'Saved in Drafts')).toBeVisible();
  await openDrafts(app, page);
  // Exactly one draft: the refused attempt must not leave a second copy behind.
  await expect(button(page, /Long thoughts.*2 ▣/)).toHaveCount(1);
});

test('a post for one country takes its author from far down the feed to its top', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('Fennik');
  await page.getByTestId('post-101').hover();
  await page.mouse.wheel(0, 4000);
  // Proves that the feed really was scrolled away. Otherwise the new post could be in view at the
  // end without any jump to the top.
  await expect(page.getByTestId('post-101')).not.toBeInViewport();

  await app.open('CreatePost');
  await textField(page).fill('Ciao a tutti');
  await button(page, 'Countries').click();
  await page.getByRole('checkbox', { name: 'Italy' }).click();
  await button(page.getByRole('dialog'), 'Save').click();
  await button(page, 'Share').click();

  await expect(page.getByTestId('post-1001')).toBeInViewport();
  await expect.poll(() => sandbox.requests('POST post')).toMatchObject([{ body: { countries: ['Italy'] } }]);
});

test('a long date leaves room for the button that takes it off, on a narrow phone too', async ({
  app,
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await app.start({ lang: 'ru' });
  // Passing the file in opens the editor with a photo in place, without the gallery.
  await app.open('CreatePost', {
    paramsData: { files: [{ url: '/files/seed/photos/latte.jpg', mimetype: 'image/jpeg' }] },
  });
  await button(page, 'Отложить').first().click();
  await button(page.getByRole('dialog'), 'Отложить').click();
  // A ratio of 0.99 forgives a fraction of a pixel at the edge, but not a button that is really
  // cut off.
  await expect(button(page, 'Убрать расписание')).toBeInViewport({ ratio: 0.99 });
});

test('a video with a cover is scheduled, moved and taken back', async ({ app, page, sandbox }) => {
  await app.start();
  await app.open('CreatePostGallery');
  // Listening starts before the click, since the chooser opens during it.
  const chooser = page.waitForEvent('filechooser');
  await button(page, /^Video \d/)
    .first()
    .click();
  await (await chooser).setFiles('sandbox/media/files/clips/sailing.mp4');
  await button(page, 'Cover').click();
  await button(page, 'Done').click();
  await expect(button(page, '✓ Cover')).toBeVisible();
  await textField(page).fill('Later');

  const sheet = page.getByRole('dialog');
  const begunAt = Date.now();
  await button(page, 'Schedule').click();
  await button(sheet, 'Schedule post').click();
  // The sheet's button and the one on the page share a name. Once the sheet is gone, the next
  // click can only mean the page's button, which sends the post.
  await expect(sheet).toBeHidden();
  await button(page, 'Schedule post').click();
  await expect(toast(page, 'Your post has been scheduled.')).toBeVisible();
  await expect
    .poll(() => sandbox.requests('POST post'))
    .toMatchObject([
      {
        body: {
          scheduledTime: expect.any(String),
          files: [{ coverTimeMs: 0, thumbnailUrl: expect.any(String) }],
        },
      },
    ]);
  // The difference is rounded to whole hours, so the time spent in the test does no harm: 61
  // minutes give 1.02 and count as 1. The single entry also shows that one request was sent.
  const hoursAhead = (await sandbox.requests('POST post')).map(({ body }) => {
    const { scheduledTime } = body as { scheduledTime: string };
    return Math.round((Date.parse(scheduledTime) - begunAt) / 3_600_000);
  });
  expect(hoursAhead).toEqual([1]);

  await openDrafts(app, page);
  await page.getByText('Scheduled · 2').click();
  await button(page, 'Change date/time').first().click();
  await button(sheet, /^Date: /).click();
  // Nine days on, cut to its first ten characters, which gives the form YYYY-MM-DD. The day is
  // reckoned in UTC.
  await field(page, 'Date').fill(new Date(begunAt + 9 * 86_400_000).toISOString().slice(0, 10));
  await button(page, 'OK').click();
  await button(sheet, 'Save').click();
  await expect(toast(page, 'New time saved:')).toBeVisible();
  // A row has no buttons while its change is under way.
  await expect(button(page, 'Cancel scheduling')).toHaveCount(2);
  await button(page, 'Cancel scheduling').first().click();
  await button(page.getByRole('alertdialog'), 'Cancel scheduling').click();
  // Cancelling turns the post back into a draft that keeps its text and its one video.
  await expect(button(page, /Later.*1 ▶/)).toBeVisible();
});
