/*
 * Runs the whole product page against a sandbox server and checks what the user sees and which
 * requests went out. About half of the cases are auctions: bids, purchases, payment and news from
 * other bidders. The others cover prices, sizes and the cart on the same page. A case usually
 * signs in, renders the page, changes the server's side through another member or a prepared
 * answer, and then acts on a page that is out of date. Product 510 is a running auction, 532 one
 * that is already won, and 502 a shirt with sizes.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { ProductDetailsScreen } from '@/market/product/details/ProductDetailsScreen';
import { openProduct } from '@/market/product/openProduct';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProduct } from '@/market/product/readProduct';
import * as navigation from '@/navigation/navigate';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

/**
 * Reads the product as ava, so flags such as viewerIsWinner are hers. The cases spread this record
 * into their prepared answers and change just the field they are about.
 */
async function fetchProduct(id: number) {
  const { productDetails } = await sandbox.actAs<{
    productDetails: { productVariantCombination: object[]; auction?: object };
  }>('ava', 'GET', `/market/products/${id}`);
  return productDetails;
}

/**
 * Sends the app to the background and back. Each state has its own act, so that the page has dealt
 * with leaving before it returns; settle then waits for what the return sets off.
 */
async function comeBackLater() {
  for (const status of ['background', 'active'] as const) await act(async () => device.app.setState(status));
  await settle(sandbox);
}

// The first bid reaches the server although its answer is lost, so the second try meets a changed
// auction. With 0 nobody else bids, and the buyer is already leading. With 200 kenji has gone past
// them, and the least bid is 205.
it.each([
  ['leads already', 0, "You're already the highest bidder."],
  ['was outbid', 200, 'Your bid is too low. Minimum €205,00.'],
])('says of a bid whose answer was lost that it %s', async (_what, higherBid, said) => {
  await signInAs(sandbox);
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 510 } }) });
  await settle(sandbox);
  await press('Place bid');
  // Has to come before the first confirmation, as that is the request whose answer gets lost.
  await sandbox.lose('POST products/:id/auction/bid');
  await press('Confirm bid');
  await settle(sandbox);
  await act(async () => device.alerts.press('OK'));
  if (higherBid) {
    await sandbox.actAs('kenji', 'POST', '/market/products/510/auction/bid', { amount: higherBid });
  }
  await press('Confirm bid');
  await settle(sandbox);
  // Exactly one toast: the lost try speaks through the alert alone, and claims neither success nor
  // failure.
  expect(device.toasts).toEqual([said]);
});

// "200,000" may be 200 or 200000, and either would be above the minimum. The field explains the
// problem, and confirming sends no request.
it('takes no bid that can mean two amounts', async () => {
  await signInAs(sandbox);
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 510 } }) });
  await settle(sandbox);
  await press('Place bid');
  await fireEvent.changeText(screen.getByLabelText('Your bid'), '200,000');
  await screen.findByText(/^This price can mean two amounts/);
  await press('Confirm bid');
  await settle(sandbox);
  expect(await sandbox.requests('POST products/:id/auction/bid')).toEqual([]);
});

// The form is confirmed untouched, so the second body is the prefilled minimum. The first is
// liam's own bid, as the sandbox lists the requests of every member. The amounts must match
// exactly, so a stray fraction of a cent in 512.07 would fail here.
it('offers the least bid in whole cents', async () => {
  await signInAs(sandbox);
  await sandbox.actAs('liam', 'POST', '/market/products/510/auction/bid', { amount: 507.07 });
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 510 } }) });
  await settle(sandbox);
  await press('Place bid');
  await press('Confirm bid');
  await settle(sandbox);
  expect(await sandbox.requests('POST products/:id/auction/bid')).toMatchObject([
    { body: { amount: 507.07 } },
    { body: { amount: 512.07 } },
  ]);
});

// The name must be missing first, which proves that the failure was hit. It then has to appear
// without any press.
it('tells soon who sells a product after one failed look', async () => {
  await signInAs(sandbox);
  await sandbox.fail('GET stores/:id');
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 501 } }) });
  await settle(sandbox);
  expect(screen.queryByText('Terra Ceramics')).toBeNull();
  await screen.findByText('Terra Ceramics', {}, { timeout: 10_000 });
});

// The new price is prepared only after the page has loaded, so 45 can come from nothing but the
// reread on return.
it('shows what a product costs by now to whoever comes back to it hours later', async () => {
  await signInAs(sandbox, 'ava');
  const mug = await fetchProduct(501);
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 501 } }) });
  await settle(sandbox);
  await sandbox.answer('GET products/:id', { productDetails: { ...mug, defaultPrice: 45 } });
  await comeBackLater();
  expect(screen.getByText('€45,00')).toBeOnTheScreen();
});

// The first size is the one shown, and it starts with one left. After the return it has either
// none left or is gone from the list. The page must not slip to the next size by itself: the first
// press sends nothing, and only choosing M makes the second one count.
it.each([
  ['sold out', [{ remained: 0 }]],
  ['taken away', []],
])('puts no other size into the cart once the one shown was %s meanwhile', async (_what, left) => {
  await signInAs(sandbox, 'ava');
  const shirt = await fetchProduct(502);
  const [first, ...others] = shirt.productVariantCombination;
  // Each entry of changes yields one copy of the first size with that change applied. An empty
  // list therefore drops the size, while the others stay as they are.
  const withFirst = (changes: object[]) => ({
    productDetails: {
      ...shirt,
      productVariantCombination: [...changes.map((change) => ({ ...first, ...change })), ...others],
    },
  });
  await sandbox.answer('GET products/:id', withFirst([{ remained: 1 }]));
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 502 } }) });
  await settle(sandbox);
  await sandbox.answer('GET products/:id', withFirst(left));
  await comeBackLater();
  await press('Add to cart');
  await settle(sandbox);
  expect(await sandbox.requests('POST /market/cart')).toEqual([]);

  await press('M');
  await press('Add to cart');
  await settle(sandbox);
  expect(await sandbox.requests('POST /market/cart')).toHaveLength(1);
});

// The card is opened from an older record in which the first size was still in stock. The spy
// stops the real navigation and catches its parameters, which are then given to the screen. As the
// buyer never picked a size, the page may choose the next one, 50202.
it('opens a card with a size in stock, where the one that the card shows was sold since its list was read', async () => {
  await signInAs(sandbox, 'ava');
  const shirt = await fetchProduct(502);
  const [first, ...others] = shirt.productVariantCombination;
  const opened = jest.spyOn(navigation, 'push').mockReturnValue(undefined);
  openProduct(readProduct(shirt) as ProductRecord);
  const now = { ...shirt, productVariantCombination: [{ ...first, remained: 0 }, ...others] };
  await sandbox.answer('GET products/:id', { productDetails: now });
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith(opened.mock.lastCall?.[1]) });
  await settle(sandbox);
  await press('Add to cart');
  await settle(sandbox);
  expect(await sandbox.requests('POST /market/cart')).toMatchObject([
    { body: { productVariantCombinationId: '50202' } },
  ]);
});

// Here the size was chosen by the buyer earlier, and no Navy XL is in the product. Unlike the card
// above, a saved choice is not replaced: nothing is sent until L is pressed.
it('puts no other size into the cart than the one that was saved, which its seller has taken away since', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.answer('GET products/:id', { productDetails: await fetchProduct(502) });
  const variant = { colorValue: 'Navy', sizeValue: 'XL' };
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 502 }, variant }) });
  await settle(sandbox);
  await press('Add to cart');
  await settle(sandbox);
  expect(await sandbox.requests('POST /market/cart')).toEqual([]);
  await press('L');
  await press('Add to cart');
  await settle(sandbox);
  expect(await sandbox.requests('POST /market/cart')).toMatchObject([
    { body: { productVariantCombinationId: '50205' } },
  ]);
});

// With no sizes left there is nothing to choose, so the same press that is held back in the cases
// above has to go through.
it('sells a product as it is once the seller has taken all its sizes away meanwhile', async () => {
  await signInAs(sandbox, 'ava');
  const shirt = await fetchProduct(502);
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 502 } }) });
  await settle(sandbox);
  await sandbox.answer('GET products/:id', { productDetails: { ...shirt, productVariantCombination: [] } });
  await comeBackLater();
  await press('Add to cart');
  await settle(sandbox);
  expect(await sandbox.requests('POST /market/cart')).toHaveLength(1);
});

// The signed-in member is ava, so her bid of 200 makes her the leader until kenji bids 300. The
// intervals keep their normal pace here, so that the push, and not the regular look, must bring
// the change.
it('calls nobody the highest bidder any more who has been told that they are outbid', async () => {
  await signInAs(sandbox);
  await sandbox.actAs('ava', 'POST', '/market/products/510/auction/bid', { amount: 200 });
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 510 } }) });
  await screen.findByText("You're the highest bidder");
  await sandbox.actAs('kenji', 'POST', '/market/products/510/auction/bid', { amount: 300 });
  await act(async () => emitForegroundPush({ type: 'ZIBBO', kind: 'auction_outbid' }));
  // Sooner than the page looks by itself.
  await waitFor(() => expect(screen.queryByText("You're the highest bidder")).toBeNull(), { timeout: 5000 });
});

// No push is sent in this case. The new bid can arrive only by the page's repeated look, which
// hurryIntervals speeds up.
it('shows whoever watches an auction what others bid, of which nobody tells them', async () => {
  hurryIntervals();
  await signInAs(sandbox);
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 510 } }) });
  await screen.findByText('€130,00');
  await sandbox.actAs('maya', 'POST', '/market/products/510/auction/bid', { amount: 300 });
  await screen.findByText('€300,00', {}, { timeout: 15_000 });
});

// The won auction is first served as a live one that ends right now. The failure is set only once
// the countdown is visible, so that it hits a later look and not the first load. After it the page
// has to try again until it gets the real, sold record.
it('tells whoever watches the end of an auction that they have won, although the first look for it fails', async () => {
  hurryIntervals();
  await signInAs(sandbox);
  const { productDetails: won } = await sandbox.actAs<{ productDetails: { auction: object } }>(
    'ava',
    'GET',
    '/market/products/532',
  );
  const auction = { ...won.auction, auctionState: 'live', auctionEndsAt: new Date().toISOString() };
  await sandbox.answer('GET products/:id', { productDetails: { ...won, auction } });
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 532 } }) });
  await screen.findByText(/^Time left/);
  await sandbox.fail('GET products/:id');
  await screen.findByText(/You won!$/, {}, { timeout: 15_000 });
});

// An "unpaid" auction counts as called off, so the whole panel goes, and its button with it. The
// answer is repeated without limit because the page keeps rereading.
it('offers a winner nothing to pay any more once the time for it is over', async () => {
  hurryIntervals();
  await signInAs(sandbox);
  const won = await fetchProduct(532);
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 532 } }) });
  await screen.findByRole('button', { name: 'Pay now' });
  const late = { productDetails: { ...won, auction: { ...won.auction, auctionState: 'unpaid' } } };
  await sandbox.answer('GET products/:id', late, { times: Infinity });
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Pay now' })).toBeNull(), {
    timeout: 5000,
  });
});

// The page still shows the button when it is pressed, so the reread before the purchase must
// notice the archived status. The buyer gets the notice and no purchase is sent. After a return to
// the app the page itself says so and offers no bid.
it('takes no bid and no purchase once the seller has taken the thing off sale', async () => {
  await signInAs(sandbox);
  const listing = await fetchProduct(510);
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 510 } }) });
  await settle(sandbox);
  const archived = { productDetails: { ...listing, status: 'Archived' } };
  await sandbox.answer('GET products/:id', archived, { times: Infinity });
  await press(/^Buy it now/);
  await settle(sandbox);
  expect(device.toasts).toEqual(['This auction is no longer active.']);
  expect(await sandbox.requests('POST products/:id/auction/buy-now')).toEqual([]);

  await comeBackLater();
  expect(screen.getByText(/not on sale/)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Place bid' })).toBeNull();
});

// Archiving takes a listing off sale for others, but a winner still owes the payment. The button
// must stay, and the notice about the sale must not show.
it('asks whoever has won to pay, also once the seller has archived the ended auction', async () => {
  await signInAs(sandbox);
  const won = await fetchProduct(532);
  const archived = { productDetails: { ...won, status: 'Archived' } };
  await sandbox.answer('GET products/:id', archived, { times: Infinity });
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 532 } }) });
  await screen.findByRole('button', { name: 'Pay now' });
  expect(screen.queryByText(/not on sale/)).toBeNull();
});

// The first press was meant for 260, so it may not buy at 300. It does update the button, and the
// second press agrees to the new price and sends the single request.
it('buys nothing outright at a price that was raised while its page was open', async () => {
  await signInAs(sandbox);
  const listing = await fetchProduct(510);
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 510 } }) });
  await settle(sandbox);
  await sandbox.answer(
    'GET products/:id',
    { productDetails: { ...listing, auction: { ...listing.auction, buyNowPrice: 300 } } },
    { times: Infinity },
  );
  await press(/^Buy it now · €260/);
  await settle(sandbox);
  expect(await sandbox.requests('POST products/:id/auction/buy-now')).toEqual([]);
  await press(/^Buy it now · €300/);
  await settle(sandbox);
  expect(await sandbox.requests('POST products/:id/auction/buy-now')).toHaveLength(1);
});

// The signed-in member is ava. After kenji's purchase she is not the winner and hears that the
// auction is over. After her own, made elsewhere, the reread names her as the winner, so she gets
// the success text.
it.each([
  ['that the auction is over, where another member', 'kenji', 'This auction is no longer active.'],
  ['that it is theirs, where their other phone', 'ava', "It's yours! Pay to complete."],
])('tells a buyer %s has bought the item first', async (_what, buyer, said) => {
  await signInAs(sandbox);
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 510 } }) });
  await settle(sandbox);
  await sandbox.actAs(buyer, 'POST', '/market/products/510/auction/buy-now');
  await press(/^Buy it now/);
  await settle(sandbox);
  expect(device.toasts).toEqual([said]);
});
