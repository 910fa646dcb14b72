/*
 * Runs the seller's Black Friday screen against a sandbox server and follows an entry from the
 * discount typed to the price that buyers get. Most tests sign in, draw the screen, open the form
 * of one mug and then disturb something: an answer is lost, the product is deleted, or the entry
 * changes elsewhere. What the seller learns is read from the screen and from `device.toasts`, and
 * what the server holds from the requests and the product page.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { Product } from '@/core/api/Product';
import { BlackFridayApi } from '@/market/home/sale/BlackFridayApi';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';
import { priceBeforeSale } from '@/market/product/productRules';
import { device } from '@/testing/device';
import { isUnderKeyboard } from '@/testing/isUnderKeyboard';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { BlackFridaySellerScreen } from './BlackFridaySellerScreen';

const sandbox = setUpSandbox();

/**
 * Waits for the button, so a press can directly follow a step that loads or redraws something.
 */
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
/**
 * Reads the requests made so far, which is why a test that expects one has to wait for it.
 */
const sent = () => sandbox.requests('POST black-friday/seller/entries');

it('sends only a discount that is allowed, and buyers see it once it is approved', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<BlackFridaySellerScreen />, { wrapper: onScreenWith() });
  await press('Enter product: Stoneware mug');
  expect(isUnderKeyboard(await screen.findByLabelText('Discount (%)'))).toBe(false);
  // The smallest discount stands there, and what is typed has to take its place.
  expect(screen.getByLabelText('Discount (%)')).toHaveProp('selectTextOnFocus', true);
  // Neither the letter nor so small a discount may reach the server: the form has to answer by
  // itself, and no request is recorded.
  await fireEvent.changeText(screen.getByLabelText('Discount (%)'), '5x');
  await press('Enter product');
  await screen.findByText('The discount is outside the allowed range.');
  expect(await sent()).toEqual([]);

  await fireEvent.changeText(screen.getByLabelText('Discount (%)'), '20');
  await press('Enter product');
  await screen.findByText('Under review');
  await waitFor(async () =>
    expect(await sent()).toMatchObject([{ body: { discountPct: 20, scope: 'event' } }]),
  );

  await press('Update entry: Stoneware mug');
  // Approved while the form is open, so the screen still offers an update that the server now
  // refuses.
  await sandbox.settle('sofia', 'Approve the entry');
  await press('Update entry');
  // Said over the screen, which asks again and takes the form away.
  await waitFor(() => expect(device.toasts).toHaveLength(2));
  // The form going away shows that the screen has taken over the new state and does not just
  // report the refusal.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Cancel' })).toBeNull());
  const { details } = await fetchProductPage('501');
  // 20% off 24 is 19.2.
  expect(details.blackFriday).toMatchObject({ pct: 20, price: 19.2 });

  // The answer to the withdrawal gets lost, and the screen must still arrive at "Withdrawn".
  await sandbox.lose('DELETE black-friday/seller/entries/:id');
  await press('Withdraw: Stoneware mug');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Withdraw'));
  await screen.findByText('Withdrawn');
  const refusal = expect.stringMatching(/^This product is already approved/);
  // The order tells the story: the first entry, the refused update, the withdrawal.
  expect(device.toasts).toEqual(['Entry sent for review', refusal, 'Entry withdrawn']);
  const after = await act(() => fetchProductPage('501'));
  // Withdrawing has to take the sale off the product page as well and leave the regular 24 in
  // place.
  expect(after.details).toMatchObject({ blackFriday: undefined, defaultPrice: 24 });
});

it('goes by the prices of the sizes, where buyers pay no other', async () => {
  await signInAs(sandbox, 'sofia');
  await Product.postVariant({ productId: '501', variants: [{ type: 'size', values: ['S', 'M'] }] });
  const sizes = (await fetchProductPage('501')).details.productVariantCombination;
  // The places 0 and 1 give S a price of 50 and M one of 60.
  for (const [place, { id }] of sizes.entries())
    await sandbox.actAs('sofia', 'POST', '/market/products/variant/combination', {
      productId: 501,
      productVariantCombinationId: Number(id),
      price: 50 + 10 * place,
      remained: 3,
    });
  await render(<BlackFridaySellerScreen />, { wrapper: onScreenWith() });
  await screen.findByText('Current price: 50.00 EURO–60.00 EURO');
  await press('Enter product: Stoneware mug');
  await fireEvent.changeText(await screen.findByLabelText('Discount (%)'), '20');
  // Both ends of the range are reduced: 50 becomes 40 and 60 becomes 48.
  await screen.findByText('Customers see 50.00 EURO–60.00 EURO → 40.00 EURO–48.00 EURO');
  await press('Enter product');
  await screen.findByText('Under review');
  await press('Update entry: Stoneware mug');
  // The range must still start from 50 to 60 once an entry exists, or the discount would be
  // counted twice.
  await screen.findByText('Customers see 50.00 EURO–60.00 EURO → 40.00 EURO–48.00 EURO');
  await sandbox.settle('sofia', 'Approve the entry');
  const { details } = await fetchProductPage('501');
  const prices = details.productVariantCombination.map(({ price = 0 }) => price);
  expect(prices).toEqual([40, 48]);
  // The larger size has never cost 50.
  expect(prices.map((price) => priceBeforeSale(details, price))).toEqual([50, undefined]);
});

it('shows a product as entered although no answer came, with the discount that was sent', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<BlackFridaySellerScreen />, { wrapper: onScreenWith() });
  await press('Enter product: Stoneware mug');
  await sandbox.lose('POST black-friday/seller/entries');
  // Holding the request keeps the form in the middle of sending, and only then can the test type
  // into it.
  const release = await sandbox.hold('POST black-friday/seller/entries');
  await press('Enter product');
  await fireEvent.changeText(screen.getByLabelText('Discount (%)'), '35');
  // What is typed during sending must not show, since the request already carries another
  // discount.
  expect(screen.getByLabelText('Discount (%)')).not.toHaveDisplayValue('35');
  await release();
  await screen.findByText('Under review');
  expect(screen.queryByLabelText('Discount (%)')).toBeNull();

  await press('Update entry: Stoneware mug');
  await fireEvent.changeText(screen.getByLabelText('Discount (%)'), '40');
  await sandbox.lose('POST black-friday/seller/entries');
  await press('Update entry');
  // The same holds for an update: the row shows the 40 that was sent, and the form closes without
  // an answer.
  await screen.findByText(/-40%$/);
  expect(screen.queryByLabelText('Discount (%)')).toBeNull();
  expect(device.toasts).toEqual(['Entry sent for review', 'Entry sent for review']);
});

it('tells a seller over the screen that the product has gone which they wanted to enter', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<BlackFridaySellerScreen />, { wrapper: onScreenWith() });
  await press('Enter product: Stoneware mug');
  // Deleted behind the screen's back, with the form already open, so that the refusal comes from
  // the server.
  await sandbox.actAs('sofia', 'DELETE', '/market/products', { productIds: [501] });
  await press('Enter product');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
});

it('keeps what was typed for a product that is scrolled away', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<BlackFridaySellerScreen />, { wrapper: onScreenWith() });
  await press('Enter product: Stoneware mug');
  await fireEvent.changeText(await screen.findByLabelText('Discount (%)'), '35');
  const list = screen.getByTestId('sale-products');
  // The test gives the list its sizes itself: 5400 of content seen through a window of 900.
  const scrollTo = (y: number) =>
    fireEvent.scroll(list, {
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { width: 400, height: 5400 },
        layoutMeasurement: { width: 400, height: 900 },
      },
    });
  await scrollTo(3000);
  // The row has to be gone from the tree first. Otherwise the last check would prove nothing about
  // keeping the text.
  await waitFor(() => expect(screen.queryByLabelText('Discount (%)')).toBeNull());
  await scrollTo(0);
  expect(await screen.findByLabelText('Discount (%)')).toHaveDisplayValue('35');
});

it('tells a seller who has left that a product was not entered', async () => {
  await signInAs(sandbox, 'sofia');
  const view = await render(<BlackFridaySellerScreen />, { wrapper: onScreenWith() });
  await press('Enter product: Stoneware mug');
  const loseLine = await sandbox.stall('POST black-friday/seller/entries');
  await press('Enter product');
  // The request must be under way before the screen is taken down, or there would be nothing left
  // to fail.
  await waitFor(async () => expect(await sent()).toHaveLength(1));
  await view.unmount();
  await loseLine();
  // The message begins with the product's name, because the seller no longer has the row in front
  // of them.
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^Stoneware mug: /)]));
});

it('says that an entry is withdrawn which another phone has withdrawn already', async () => {
  await signInAs(sandbox, 'sofia');
  const entry = await BlackFridayApi.enroll('501', 20, 'event');
  await render(<BlackFridaySellerScreen />, { wrapper: onScreenWith() });
  await press('Withdraw: Stoneware mug');
  // Withdrawn between the question and its confirmation, so the screen's own request finds no
  // entry to withdraw.
  await sandbox.actAs('sofia', 'DELETE', `/market/black-friday/seller/entries/${entry?.id}`);
  await act(async () => device.alerts.press('Withdraw'));
  await screen.findByText('Withdrawn');
  // The seller's wish is fulfilled either way, so there is one message of success and no error.
  expect(device.toasts).toEqual(['Entry withdrawn']);
});
