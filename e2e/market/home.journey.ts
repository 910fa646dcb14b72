/*
 * Checks the shop's home page: its product cards, the rows of partners and sales, the menu, the
 * empty state and dragging with a mouse. Each test starts the app and opens the home page, after
 * which the sandbox delays or replaces answers where timing or an empty shop matters. Routes
 * replaced for a test are restored during it, so that the page can be seen recovering.
 */
import { button } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a double tap likes a product and puts it in the cart once', async ({ app, page, sandbox }) => {
  await app.start();
  await app.open('ZibboHome');
  const card = page
    .getByRole('region', { name: 'New arrivals' })
    .getByRole('group', { name: 'Stoneware mug' })
    .first();
  const heart = card.getByRole('button', { name: 'Save to wishlist' });
  const cart = card.getByRole('button', { name: 'Add to cart' });

  // The button of this loop hides the imported helper of the same name. The constant assertion
  // keeps each pair as a locator and its route.
  for (const [button, route] of [
    [heart, 'POST wishlist/:id'],
    [cart, 'POST cart'],
  ] as const) {
    // With the answer held back, the second click lands while the first request is still under
    // way. One request in the end proves that it was ignored.
    await sandbox.hold(route);
    await button.dblclick();
    await sandbox.restore(route);
    await expect(button).toHaveAttribute('aria-pressed', 'true');
    await expect.poll(() => sandbox.requests(route)).toHaveLength(1);
  }
  // The product is in the cart by now, so a further click takes it out again.
  await cart.click();
  await expect(page.getByText('Item removed from cart.')).toBeVisible();
});

test('the rows lead to partners, the sale chip to the sale, and the menu to the wallet', async ({
  app,
  page,
  sandbox,
}) => {
  // The prefix and twenty repetitions of two digits give an address of 42 characters. It is set
  // before the start so that the app loads the member with it.
  await sandbox.updateMember('ava', { smartAccountAddress: `0x${'a1'.repeat(20)}` });
  await app.start();
  await app.open('ZibboHome');
  await page.getByRole('tab', { name: 'Modavia' }).click();
  await page.getByRole('link', { name: /Canvas tote/ }).click();
  // The partner's link leads out of the app, so the test looks for it in the recorded calls
  // instead of on the page.
  await expect.poll(async () => JSON.stringify(await sandbox.calls())).toContain('modavia.example/item/tote');

  await expect(page.getByRole('tab', { name: 'Empty Shelf' })).toHaveCount(0);
  await page.getByRole('tab', { name: 'Norda Living' }).click();
  await button(page, 'See all, Partner deals').click();
  await app.expectRoute('AffiliateStore');
  await app.back();

  await button(page, 'Black Friday').first().click();
  await expect(page.getByText(/^Ends in/)).toBeInViewport();
  await button(page, 'Cyber Monday').click();
  await expect(page.getByText('No offers here yet. Try another category.')).toBeVisible();

  await button(page, 'Shop menu').click();
  await page.getByRole('button', { name: /^My home/ }).click();
  // Amounts start out masked, as a dollar sign followed by asterisks, and no masked one may remain
  // once they are shown.
  await expect(page.getByText(/^\$\*+/)).toBeVisible();
  await button(page, 'Show amounts').click();
  await expect(page.getByText(/^\$\*+/)).toHaveCount(0);
  await button(page, 'Copy username').click();
  await expect(page.getByText('Copied to Clipboard')).toBeVisible();
  await button(page, 'Switch to seller mode').click();
  await app.expectRoute('sellerHomepage');
});

test('a home without listings invites sellers, and fills once there are some', async ({
  app,
  page,
  sandbox,
}) => {
  const routes = [
    'GET products',
    'GET products/home-sections',
    'GET store-sponsor/active',
    'GET stores/directory',
  ];
  await app.start();
  // The empty lists are given however often they are asked for, so a repeated request can't fill
  // the page early.
  for (const route of routes) await sandbox.answer(route, [], { times: Infinity });
  await app.open('ZibboHome');
  await expect(page.getByRole('heading', { name: 'BE THE FIRST.' })).toBeVisible();
  await expect(button(page, 'Explore Shopify')).toBeVisible();

  await button(page, 'Wishlist').click();
  await app.expectRoute('Whishlist');
  // The real answers return while the wishlist covers the home page. Going back must then load
  // them without a restart.
  for (const route of routes) await sandbox.restore(route);
  await app.back();
  await expect(page.getByText('Featured stores')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'BE THE FIRST.' })).toHaveCount(0);
});

test('a mouse drags the row of categories, and presses none', async ({ app, page }) => {
  await app.start();
  await app.open('ZibboHome');
  await app.idle();
  const category = page.getByRole('button', { name: 'Fashion', exact: true }).first();
  const placeOf = async () => (await category.boundingBox())?.x ?? 0;

  await category.hover();
  const before = await placeOf();
  await page.mouse.down();
  await page.mouse.move(before - 60, 140, { steps: 4 });
  await page.mouse.up();
  // The pointer starts inside the button and ends 60 pixels left of its old edge. From an edge at
  // 200 it goes to 140, and the button must end up left of 160.
  await expect.poll(placeOf).toBeLessThan(before - 40);
  await app.expectRoute('ZibboHome');
});
