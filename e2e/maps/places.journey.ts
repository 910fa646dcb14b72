/*
 * Sends a place from one member's chat to another's and opens it on the receiving page, where
 * scrolling has to load every post made there.
 */
import { button, tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

const ROOM = { idRoom: '503' };

test('a place sent in a chat opens with all the posts that were made there', async ({
  app,
  page,
  otherApp,
  sandbox,
}) => {
  const friend = otherApp.page;
  await Promise.all([app.start(), otherApp.start({ member: 'sofia' })]);
  await Promise.all([app.open('ChatMessages', ROOM), otherApp.open('ChatMessages', ROOM)]);
  await tap(page, 'Attach', 'Location');
  await page.getByPlaceholder('Search restaurants, bars, shops, places').fill('castle');
  await button(page, /^Castle Gardens/).click();

  await button(friend, 'Castle Gardens').click();
  const posts = friend.getByRole('link');
  // Puts the mouse over the list, since the wheel scrolls what lies under it.
  await posts.first().hover();
  // Scrolls on until three pages of posts have been requested, and only then takes the last link.
  await expect
    .poll(async () => {
      await friend.mouse.wheel(0, 2000);
      return sandbox.requests('GET geo/places/:id/posts');
    })
    .toHaveLength(3);
  await posts.last().click();
  await otherApp.expectRoute('PostDetail');
});
