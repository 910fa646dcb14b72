/*
 * Walks through shopping by category, by search and by the shop directory. Each test makes one
 * request fail on the way and checks that the screen stays usable: old results remain, the other
 * sections still show, or a retry loads the list. Filters are followed through the chips or counts
 * that they leave behind.
 */
import { button } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a buyer narrows a category, uses the cards, and leaves by the last chip', async ({
  app,
  page,
  sandbox,
}) => {
  const card = (name: string) => page.getByRole('group', { name });
  await app.start();
  await app.open('AllCategory');
  await button(page, 'Kitchen').click();

  const cartButton = card('Stoneware mug').getByRole('button', { name: 'Add to cart' });
  await cartButton.click();
  await expect(cartButton).toHaveAttribute('aria-pressed', 'true');
  await expect(button(page, 'Cart')).toContainText('1');
  await card('Glazed teapot').getByRole('button', { name: 'Add to cart' }).click();
  await expect(page.getByText('Out of stock')).toBeVisible();
  // Two cards were tapped, but only the mug may reach the server. The teapot is refused as out of
  // stock without a request.
  await expect.poll(() => sandbox.requests('POST cart')).toHaveLength(1);

  await button(page, 'Filter').click();
  await page.getByRole('checkbox', { name: 'Used' }).click();
  // Without `exact`, "New" would match "Renewed" as well. Choosing it also replaces "Used", which
  // is missing from the chips below.
  await page.getByRole('checkbox', { name: 'New', exact: true }).click();
  await button(page, 'From 20$ to 50$').click();
  await button(page, 'Price low to high').click();
  await button(page, 'Country').click();
  await button(page, 'Italy').click();
  await button(page, 'Apply').click();
  // With a list, the assertion needs exactly these five chips in this order. The sorting and the
  // category count as chips too.
  await expect(page.getByRole('button', { name: /^Remove / })).toContainText([
    'Price Low to High',
    'Kitchen',
    'New',
    'From 20$ to 50$',
    'Italy',
  ]);
  await expect(card('Speckled breakfast mug')).toBeVisible();
  await expect(card('Glazed teapot')).toHaveCount(0);

  // Removing the chip triggers the request that fails, and the earlier results have to stay on
  // screen.
  await sandbox.fail('GET products');
  await button(page, 'Remove From 20$ to 50$').click();
  await expect(page.getByText('Error applying filters. Please try again.')).toBeVisible();
  await expect(card('Speckled breakfast mug')).toBeVisible();

  await button(page, 'Filter').click();
  await expect(page.getByRole('checkbox', { name: 'New', exact: true })).toBeChecked();
  // Reset drops the category as well, which is why a smartphone can appear. "Renewed" is then the
  // last chip, and removing it leads back to the categories.
  await button(page, 'Reset').click();
  await page.getByRole('checkbox', { name: 'Renewed' }).click();
  await button(page, 'Apply').click();
  await expect(card('Smartphone, 128 GB')).toBeVisible();
  await button(page, 'Remove Renewed').click();
  await app.expectRoute('AllCategory');
});

test('the search finds products, stores and deals, and survives a failing side', async ({
  app,
  page,
  sandbox,
}) => {
  const field = page.getByPlaceholder('Search products and stores');
  const heading = (name: string) => page.getByRole('heading', { name, exact: true });
  await app.start();
  await app.open('ZibboSearchScreen');
  await expect(heading('Top sellers')).toBeVisible();

  await field.fill('camera');
  for (const name of ['Products', 'Stores', 'From partner shops']) await expect(heading(name)).toBeVisible();
  await expect(page.getByText('€210.00')).toBeVisible();

  // Only the stores' part of the search fails: products still appear, and the stores' heading is
  // left out.
  await sandbox.fail('GET stores/search');
  await field.fill('lamp');
  await expect(page.getByText('Brass desk lamp, 1950s')).toBeVisible();
  await expect(heading('Stores')).toHaveCount(0);

  await field.fill('zzz');
  await expect(page.getByText('Nothing matches “zzz”.')).toBeVisible();
  await page.getByRole('button', { name: 'Clear' }).click();
  await page.getByRole('button', { name: /Terra Ceramics/ }).click();
  await app.expectRoute('ClassicHair');
});

test('the shop directory recovers, pages, narrows and clears', async ({ app, page, sandbox }) => {
  const named = (name: string | RegExp) => page.getByRole('button', { name });
  await app.start();
  // The requests of the start have to be over before the failure is set, so that the directory is
  // what meets it.
  await app.idle();
  await sandbox.fail('GET stores/directory');
  await app.open('AllShopsDirectory');
  await named('Retry').click();

  await named(/Terra Ceramics/).hover();
  // One turn of the wheel may not reach the shop, so scrolling is repeated until further pages
  // have brought it.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(named(/Quiet Pines/)).toBeVisible({ timeout: 500 });
  }).toPass();

  await named('All countries').click();
  await named(/France \(3\)/).click();
  // The total has to agree with the 3 in the country's own label.
  await expect(page.getByText('Shops: 3')).toBeVisible();
  await page.getByPlaceholder('Search shops by name').fill('terra');
  // Clears the country and the typed name together, which brings the total back to 24.
  await named('Clear filters').click();
  await expect(page.getByText('Shops: 24')).toBeVisible();
});
