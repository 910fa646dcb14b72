/*
 * Checks the map of posts and places: a post made at the current position appears there, follows
 * an edit and survives a failed reload, and a search favours the area shown. The map lives in an
 * iframe, while the cards and the search belong to the page around it.
 */
import { button, field, tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { standAt } from './standAt.ts';

test('a post made here is on the map, which also finds places', async ({ app, page, sandbox, guard }) => {
  guard.allowConsoleError(/500/);
  await standAt(page, 45.4642, 9.19);
  await app.start();
  await app.open('CreatePost');
  await field(page, 'Post text').fill('Right here');
  await tap(page, 'Location', /^Use my current location/);
  await expect(page.getByText('Milan, Italy')).toBeVisible();
  await tap(page, 'Share');
  await app.expectRoute('Fennik');

  await app.open('FennikMap');
  const map = page.frameLocator('iframe');
  // The optional "t" matches both "Right here" and the later "Right there".
  const card = button(page, /@ava Right t?here/);
  await map.getByText('Right here').click();
  // The tap on the map only selects the card. Tapping the card opens the post.
  await expect(card).toHaveAttribute('aria-pressed', 'true');
  await card.click();
  await app.expectRoute('PostDetail');
  const near = '/api/post/nearby?lat=45.4642&lon=9.19&radiusKm=1&days=1';
  const { data } = await sandbox.actAs<{ data: { items: { id: string; content: string }[] } }>(
    'ava',
    'GET',
    near,
  );
  const post = data.items.find(({ content }) => content === 'Right here');
  const edited = { content: 'Right there', files: [], link: '', postType: 'public', tagUserIds: [] };
  // The edit is made behind the app's back while the map is covered, so going back has to bring
  // the new text.
  await sandbox.actAs('ava', 'PUT', `/api/post/${post?.id}`, edited);
  await app.back();
  await expect(map.getByText('Right there')).toBeVisible();
  // Requests still under way have to finish first, or one of them could meet the failure set next.
  await app.idle();

  await sandbox.fail('GET post/nearby');
  await tap(page, 'Search places');
  await page.getByPlaceholder('Search places').fill('gelato');
  await button(page, /^Gelato Luna/).click();
  await expect(page.getByText("Couldn't load posts on the map.")).toBeVisible();
  // The posts already loaded stay when the reload fails.
  await expect(card).toBeAttached();
  await button(page, /^Gelato Luna/).click();
  await app.expectRoute('PlaceDetail');
});

test('a search on the map begins with what is there', async ({ app, page }) => {
  await app.start();
  // The map opens on Rome, so the first hotel has to be one there.
  await app.open('FennikMap', { lat: 41.9028, lng: 12.4964 });
  await tap(page, 'Search places');
  await page.getByPlaceholder('Search places').fill('hotel');
  await expect(button(page, /^Hotel/).first()).toHaveAccessibleName(/Hotel del Colle.*Via Sistina 70, Rome/);
});
