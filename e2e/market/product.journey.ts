/*
 * Drives the market screens as a shopper would and checks two sides of each step: what the page
 * shows, and which requests reached the sandbox. Product, auction and store screens are opened
 * directly through the app fixture, so a test depends on seeded ids rather than on a path through
 * menus. Failures and lost answers are armed on the sandbox just before the press that should meet
 * them. Requests are polled, because a press returns before its request has been recorded.
 */
import { answerAlert, button, tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a chosen variant survives a like, and the wishlist keeps what is sold out', async ({
  app,
  page,
  sandbox,
}) => {
  const entry = (name: string | RegExp) => page.getByRole('group', { name });
  await app.start();
  await app.open('ProductDetails', { data: { id: 502 } });
  await button(page, 'Navy').click();
  // Liking between the choice of variant and the cart is the point of the test: if the like redrew
  // the product with its default choice, the cart body below would carry another combination id.
  await button(page, 'Save to wishlist').first().click();
  await expect(button(page, 'Save to wishlist').first()).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Increase quantity').click();
  await button(page, 'Add to cart').last().click();
  await expect(page.getByText('Item added to cart.')).toBeVisible();
  // Quantity 2 is the starting 1 plus one press of Increase quantity. The array also fixes the
  // number of requests, so a second POST would fail the match.
  await expect
    .poll(() => sandbox.requests('POST cart'))
    .toMatchObject([{ body: { productVariantCombinationId: '50204', total_qty: 2 } }]);

  await button(page, 'Wishlist').click();
  await expect(page.getByText('Color: Navy · Size: M')).toBeVisible();
  await entry(/T-shirt/)
    .getByRole('button', { name: /T-shirt/ })
    .click();
  await expect(button(page, 'Navy').last()).toHaveAttribute('aria-pressed', 'true');
  await app.back();
  // The refused entry has to stay in the list. Two Remove buttons are expected after the lamp has
  // been added, with the teapot still among the entries.
  await entry('Glazed teapot').getByRole('button', { name: 'Add to cart' }).click();
  await expect(page.getByText('Supply amount not available')).toBeVisible();
  await entry(/lamp/).getByRole('button', { name: 'Add to cart' }).click();
  await expect(button(page, 'Remove')).toHaveCount(2);
  await expect(entry('Glazed teapot')).toBeVisible();
});

test('a bidder bids, buys now, and has the item in the cart once', async ({ app, page, sandbox }) => {
  const history = page.getByRole('list', { name: 'Bids' });
  await app.start();
  await app.open('ProductDetails', { data: { id: 510 } });
  // The failure must be armed before the list is first opened. The later presses then show that an
  // error doesn't stop the bids from being loaded.
  await sandbox.fail('GET products/:id/auction/bids');
  await button(page, '3 bids').click();
  await expect(page.getByText('Something went wrong. Try again.')).toBeVisible();
  await button(page, '3 bids').click();
  await button(page, '3 bids').click();
  await expect(history.getByRole('listitem')).toHaveCount(3);

  await button(page, 'Place bid').click();
  await page.getByLabel('Your bid').fill('1');
  await button(page, 'Confirm bid').click();
  await expect(page.getByText(/Your bid is too low/)).toBeVisible();
  // A decimal comma is typed and the number 250.5 has to arrive. As the expected array has one
  // element, the bid of 1 must have been turned down without a request.
  await page.getByLabel('Your bid').fill('250,5');
  await button(page, 'Confirm bid').click();
  await expect(history.getByText('You')).toBeVisible();
  await expect
    .poll(() => sandbox.requests('POST products/:id/auction/bid'))
    .toMatchObject([{ body: { amount: 250.5 } }]);

  await page.getByRole('button', { name: /^Buy it now/ }).click();
  await app.expectRoute('Yourcart');
  await app.back();
  // Buying has already put the item in the cart, so Pay now only leads there. One POST cart in
  // total proves that the second way in adds nothing.
  await button(page, 'Pay now').click();
  await app.expectRoute('Yourcart');
  await expect.poll(() => sandbox.requests('POST cart')).toHaveLength(1);
});

test('a buyer who won without hearing of it can pay at once', async ({ app, page, sandbox }) => {
  await app.start();
  await app.open('ProductDetails', { data: { id: 510 } });
  // The purchase takes effect but its answer is lost, so the app shows an alert although the buyer
  // has won. Pay now must be offered after that alert without a second purchase.
  await sandbox.lose('POST products/:id/auction/buy-now');
  await page.getByRole('button', { name: /^Buy it now/ }).click();
  await answerAlert(page, 'OK');
  await button(page, 'Pay now').click();
  await app.expectRoute('Yourcart');
});

test('a buyer likes and reports in a store, then searches the other lists', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('ClassicHair', { storeId: 1 });
  const heart = page
    .getByRole('group', { name: 'Stoneware mug' })
    .getByRole('button', { name: 'Save to wishlist' });
  await sandbox.fail('POST wishlist/:id');
  await heart.click();
  // The heart is also unpressed before the click, so checking it straight away would prove
  // nothing. Waiting for the recorded 500 makes the next line test that the like was taken back.
  await expect.poll(() => sandbox.requests('POST wishlist/:id')).toMatchObject([{ status: 500 }]);
  await expect(heart).toHaveAttribute('aria-pressed', 'false');

  await button(page, 'More').click();
  await button(page, 'Report store').click();
  // A report needs a reason before it can be sent. The free text is trimmed and joined to the
  // reason with a dash, as the body below shows.
  await expect(button(page, 'Send report')).toBeDisabled();
  await button(page, 'Counterfeit').click();
  await page.getByRole('textbox').fill(' Not handmade ');
  await button(page, 'Send report').click();
  await expect
    .poll(() => sandbox.requests('POST report/store'))
    .toMatchObject([{ body: { id: 1, reportDescription: 'Counterfeit — Not handmade' } }]);
  await expect(button(page, 'Send report')).toBeHidden();

  await app.open('AffiliateStore', { slug: 'brightbasket' });
  // A scroll cancels a press, and the list scrolls once more when it has measured its last rows.
  await button(page, 'Load more').scrollIntoViewIfNeeded();
  // Waits until the last row is really in view, so that the press falls on a list at rest.
  await expect(page.getByText('Wireless headphones, gift edition')).toBeInViewport();
  await button(page, 'Load more').click();
  await expect(page.getByText('Bookshelf speaker, gift edition')).toBeVisible();
  await expect(button(page, 'Load more')).toHaveCount(0);
  // Armed before the search is typed, so that the search itself fails and has to show an error
  // instead of an empty result.
  await sandbox.fail('GET affiliate/partners/:slug/products');
  await page.getByPlaceholder('Search in Brightbasket').fill('mug');
  await expect(page.getByText('Couldn’t reach this shop')).toBeVisible();

  await app.open('ViewAllProdcuttScreen', {
    bigBuy: true,
    data: [{ id: 538, name: 'Crate', isverifyByAdmin: true }],
  });
  await page.getByPlaceholder('Search products').fill('nothing like this');
  await expect(page.getByText('No results')).toBeVisible();
  await button(page, 'Clear').click();
  await expect(page.getByText('Crate')).toBeVisible();
});

test('who leads when an auction ends is asked to pay, while they look on', async ({ app, page }) => {
  // The clock has to be replaced before the app starts, or timers set at startup would run on real
  // time.
  await page.clock.install();
  await app.start();
  await app.open('ProductDetails', { data: { id: 531 } });
  // No amount is typed, so the bid goes out with what the form already offers.
  await tap(page, 'Place bid', 'Confirm bid');
  await expect(page.getByText("You're the highest bidder")).toBeVisible();
  // Nine hours, 32,400,000 ms, carry the auction past its end. The 15 seconds after that let the
  // open screen's own timers run, since nobody reloads it.
  await app.passTime(9 * 3_600_000);
  await page.clock.runFor(15_000);
  await expect(page.getByText(/^Pay within 1g 23h/)).toBeVisible();
  await expect(button(page, 'Place bid')).toBeHidden();
});
