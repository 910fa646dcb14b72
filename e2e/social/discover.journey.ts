/*
 * Covers finding people and posts, and getting rid of unwanted ones. One half reports and blocks
 * members, the other searches posts and browses trends. Failures are armed in the sandbox just
 * before the action they should hit and spend themselves on one request, so the repeat succeeds.
 * Checks that something is gone follow a check that it, or its screen, was there, since an empty
 * page would satisfy them as well.
 */
import { answerAlert, button } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { sampleParams } from '../support/routeSamples.ts';

test('a member is reported and blocked, and a failed post report keeps its choice', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('ProfileHubView', { userId: 7 });
  const sheet = page.getByRole('dialog');
  await button(page, 'More').click();
  await button(sheet, 'Report').click();
  await sheet.getByRole('radio', { name: 'Spam' }).click();
  await button(sheet, 'Send report').click();
  // The sheet stays open after the report and offers the block; the plain Block that follows
  // confirms it.
  await button(sheet, 'Block @kenji').click();
  await button(sheet, 'Block').click();
  await expect(page.getByText('You blocked this account')).toBeVisible();

  await app.open('ReportPage', { postId: 101 });
  await page.getByRole('radio', { name: 'Spam' }).click();
  await sandbox.fail('POST report/post/:id');
  await button(page, 'Report').click();
  await expect(page.getByText('No answer came, so this may have gone through.')).toBeVisible();
  await button(page, 'OK').click();
  // Spam is not chosen again: the page must have kept the choice through the failure, or there
  // would be nothing to send.
  await button(page, 'Report').click();
  // Nobody knows whether the first one has arrived.
  await answerAlert(page, 'Send again');
  await app.expectRoute('ReportSuccessPage');
  const body = { category: 'SPAM', reason: 'Spam' };
  // The failed request is recorded too, so two equal bodies are expected. The poll allows for the
  // second still being on its way.
  await expect.poll(() => sandbox.requests('POST report/post/:id')).toMatchObject([{ body }, { body }]);
  // The button returns to the screen the report was opened from, which is the profile here.
  await button(page, 'Back to Fennik').click();
  await app.expectRoute('ProfileHubView');
});

test('a failed post search drops the old results, and tiles open their posts', async ({
  app,
  page,
  sandbox,
}) => {
  // Created before the app starts, so that the search has a post whose wording is known.
  await sandbox.run('posts', { author: 'liam', content: 'Kayaks at seven?' });
  await app.start();
  await app.open('Fennik');
  const search = page.getByRole('dialog');
  await button(page, 'Search').click();
  await search.getByRole('tab', { name: 'Posts' }).click();
  await search.getByRole('searchbox').fill('at');
  await expect(button(search, 'Kayaks at seven?')).toBeVisible();

  await sandbox.fail('GET post/search');
  // Both "at" and "kayaks" occur in the post. When it vanishes, the failed search has cleared the
  // list; the new word alone would have kept it.
  await search.getByRole('searchbox').fill('kayaks');
  await expect(button(search, 'Search failed. Tap to retry.')).toBeVisible();
  await expect(button(search, 'Kayaks at seven?')).toBeHidden();
  await button(search, 'Search failed. Tap to retry.').click();
  await button(search, 'Kayaks at seven?').click();
  await app.expectRoute('PostDetail');

  await app.back();
  await button(page, 'Search').click();
  await button(search, 'Open video').first().scrollIntoViewIfNeeded();
  await button(search, 'Open video').first().click();
  await app.expectRoute('PostDetail');
});

test('trends lead to a tag and to the search, and a minor gets no news', async ({ app, page }) => {
  await app.start();
  await app.open('Trends');
  await expect(page.getByRole('tab', { name: 'News' })).toBeVisible();
  // Matches a tag with its number of posts, such as "#travel · 12". The names vary with the data,
  // so the first one is taken.
  await button(page, /^#.+ · \d+$/)
    .first()
    .click();
  await expect(page.getByText(/^\d+ posts?$/)).toBeVisible();
  await app.back();
  await button(page, 'Search').click();
  await page.getByRole('searchbox').fill('a');
  await expect(button(page, /Terra Ceramics/)).toBeVisible();

  // Starts over as another member. Trending is awaited before News is found missing, so the tabs
  // are known to be drawn.
  await app.start({ member: 'zoe' });
  await app.open('Trends');
  await expect(page.getByRole('tab', { name: 'Trending' })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'News' })).toBeHidden();
});

test('a block made on a profile takes that member out of the loaded feed', async ({ app, page, sandbox }) => {
  const { id } = await sandbox.run<{ id: number }>('posts', { author: 'maya', content: 'Hello' });
  await app.start();
  await app.open('Fennik');
  const post = page.getByTestId(`post-${id}`);
  // The post must be in the loaded feed before the block; otherwise its absence at the end would
  // prove nothing.
  await expect(post).toBeVisible();

  // The sample parameters have to lead to maya's profile, because the post that should vanish is
  // hers.
  await app.open('ProfileHubView', sampleParams('ProfileHubView'));
  const sheet = page.getByRole('dialog');
  await button(page, 'More').click();
  await button(sheet, /^Block/).click();
  await button(sheet, 'Block').click();
  await expect(page.getByText('You blocked this account')).toBeVisible();
  // Goes back to the feed already loaded, without a restart that would fetch it afresh.
  await app.back();
  await app.expectRoute('Fennik');
  await expect(post).toBeHidden();
});
