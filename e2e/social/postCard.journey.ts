/*
 * Works a single post card on a member's page, and the gestures of the detail view. The first
 * three tests act on post 301 on the page of user 13 and differ in which requests are refused and
 * who is signed in. Options are opened on the card, but their entries are looked up on the whole
 * page, because the sheet lies outside the card.
 */
import { button } from '../support/controls.ts';
import { slideFingers } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';

test('a member likes, reacts to and translates a post, and is told when a block fails', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('SnapingPost', { user_id: '13' });
  const card = page.getByTestId('post-301');

  await button(card, 'Like').click();
  await expect.poll(() => sandbox.requests('POST post/:id/react')).toHaveLength(1);

  // Holding the button for 900 ms opens the choice of emoji instead of toggling the like.
  await button(card, 'Like').click({ delay: 900 });
  await button(page, '🔥').click();
  await expect.poll(() => sandbox.requests('PUT post/:id/emoji')).toMatchObject([{ body: { emoji: '🔥' } }]);

  await button(card, 'Translate post').click();
  await expect(card).toContainText('On Sunday we cook together!');

  await sandbox.fail('POST user/block/:id');
  await button(card, 'Post options').click();
  await button(page, 'Block').click();
  await button(page.getByRole('alertdialog'), 'Block').click();
  await expect(page.getByRole('status').filter({ hasText: 'Could not save' })).toBeVisible();
});

test('a post hidden on a member’s page offers only to undo that', async ({ app, page, sandbox }) => {
  await app.start();
  await app.open('SnapingPost', { user_id: '13' });
  const card = page.getByTestId('post-301');

  await button(card, 'Post options').click();
  await button(page, 'Hide post').click();
  await expect(card).toContainText('Post hidden');
  await button(card, 'Undo').click();
  await expect(button(card, 'Like')).toBeVisible();
  // Hiding and undoing go to the same path, hence two requests.
  await expect.poll(() => sandbox.requests('POST post/:id/hide')).toHaveLength(2);
});

test('a refused delete keeps the post, and the next one removes it', async ({ app, page, sandbox }) => {
  await app.start({ member: 'marco' });
  await app.open('SnapingPost', { user_id: '13' });
  const card = page.getByTestId('post-301');
  await sandbox.fail('DELETE post/:id');

  await button(card, 'Post options').click();
  await button(page, 'Delete post').click();
  await expect(page.getByText('Do you want to delete your post?')).toBeVisible();
  // The first press picked the entry in the options; this one confirms.
  await button(page, 'Delete post').click();
  await expect(page.getByText("The post couldn't be deleted. Please try again.")).toBeVisible();
  await expect(card).toBeAttached();

  await button(page, 'Delete post').click();
  // Counting to zero asks for the card to leave the page altogether, not merely to be out of
  // sight.
  await expect(card).toHaveCount(0);
});

test('two fingers leave a post open, and a swipe closes it', async ({ app, page }) => {
  await app.start();
  await app.open('Fennik');
  await app.open('PostDetail', { postId: '102' });
  await expect(page.getByText('Eighteen kilometres').last()).toBeVisible();
  // A fixed height keeps the strokes level, so only their length and the number of fingers differ:
  // for one finger 10 pixels are too short to close the post, 230 are enough.
  const at = (x: number) => ({ x, y: 320 });
  // In a pinch one finger often rests.
  await slideFingers(page, [at(100), at(100)], [at(140), at(330)]);
  await slideFingers(page, [at(100), at(110)]);
  expect(await app.route()).toBe('PostDetail');
  await slideFingers(page, [at(100), at(330)]);
  await app.expectRoute('Fennik');
});
