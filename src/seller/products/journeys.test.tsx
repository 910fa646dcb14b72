/*
 * Walks through whole journeys of a seller in the rendered app, against a sandbox in place of the
 * server. The helpers find controls by their accessible names and wait for them, so a step can
 * follow straight on one that loads or opens something. Within a test each step builds on what the
 * earlier ones left behind, so their order matters. The outcome is read from toasts, from the
 * texts on screen, or from what buyers get.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { testHandle } from '@/app/sandbox/testHandle';
import { placeBid } from '@/market/product/auction/auctionApi';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';
import { device } from '@/testing/device';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

/**
 * Waits for a match and then presses the last one in the tree, since screens and sheets that are
 * open together can hold buttons of the same name.
 */
const press = async (name: string | RegExp) => {
  const found = await screen.findAllByRole('button', { name });
  await fireEvent.press(found.at(-1) ?? screen.getByRole('button', { name }));
};
/**
 * Hands over the complete new text at once, so it replaces what the field held.
 */
const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);
/**
 * Looks at the newest toast only and retries until it fits. `stringMatching` reads a string as a
 * pattern, so part of the toast's text is enough.
 */
const lastToast = (text: string | RegExp) =>
  waitFor(() => expect(device.toasts.at(-1)).toEqual(expect.stringMatching(text)));

/**
 * Insists on exactly one open alert, so a second one fails the test instead of taking the press.
 */
const answerAlert = async (name: string) => {
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press(name));
};

/** As buyers see it. */
const productPage = (id: string) => act(async () => (await fetchProductPage(id)).details);

it("puts a team's shoes on sale in two sizes, each at its own price", async () => {
  await renderApp(sandbox, 'liam');
  await openAndSettle(sandbox, 'AddProducts', { teamStoreId: '7' });
  // The file has to be chosen before the press, because the picker answers with it as soon as it
  // is opened.
  device.pickers.choose('boots.mp4');
  await press('Add photos or videos');
  await type('Product name', 'Fell boots');
  await type('Description', 'Waxed');
  await type('Full price', '90');
  await type('Cost per item', '30');
  await type('Inventory', '6');
  await type('SKU', 'BOOT-1');
  await fireEvent(screen.getByLabelText('Brand'), 'focus');
  await type('Brand', 'ostr');
  await press('Ostrava Shoes');
  for (const choice of ['New', 'Active', /^S · /, '0–1 kg', /^Category/]) await press(choice);
  await fireEvent.press(await screen.findByRole('radio', { name: 'Shoes' }));
  // This save ends in the alert about the missing address; the form keeps its entries and is saved
  // again below.
  await press('Save');
  // No parcel has left this store yet.
  await answerAlert('Add address');
  await type('Street and number', 'Via Roma 1');
  await type('Postal code', '20121');
  await type('City', 'Milan');
  await press(/^Country/);
  await fireEvent.press(await screen.findByText('Italy'));
  await press('Save address');
  // The address form has to be gone before the product is saved a second time.
  await waitFor(() => expect(screen.queryByLabelText('City')).toBeNull());
  await press('Save');
  await press('YES');

  await press('42');
  await press('40');
  await press('Save');
  // Size 42 is switched off here and 40 stays on, which is why the buyers' page below lists 40
  // alone.
  await press(/^42: ACTIVE/);
  await screen.findByRole('button', { name: /^42: INACTIVE/ });
  await press('Edit 40');
  // The decimal comma is deliberate: "84,5" has to arrive as the number 84.5.
  await type('Price', '84,5');
  await type('Stock', '2');
  await press('Save');
  await lastToast('Saved image successfully..');
  // `toMatchObject` ignores further fields but compares an array's length, so a size 42 in the
  // list would fail this.
  expect(await productPage('581')).toMatchObject({
    brand: 'Ostrava Shoes',
    productVariantCombination: [{ sizeValue: '40', price: 84.5, remained: 2 }],
  });
});

it('auctions a thing off, on which another member bids', async () => {
  await sandbox.setFlags({ zibboAuctionsEnabled: true });
  await renderApp(sandbox, 'ava');
  await openAndSettle(sandbox, 'CreateListing');
  device.pickers.choose('table.mp4');
  await press('Add photos');
  await type('What are you selling?', 'Oak table');
  await press('Home');
  await fireEvent.press(screen.getByRole('switch'));
  await type('Starting price (€)', '50');
  // Equal to the starting price on purpose: 50 against 50 is turned down, and 120 passes further
  // on.
  await type('Buy it now price (€, optional)', '50');
  await press('Publish');
  await screen.findByText(/^Buy it now must be higher/);
  // Nothing was sent, so it was the form itself that stopped the listing.
  expect(await sandbox.requests('POST products')).toEqual([]);
  await type('Buy it now price (€, optional)', '120');
  await press('Publish');
  await screen.findByText('Sell it sooner?');

  // The bid goes straight to the API as the other member, without a screen; 55 lies above the
  // starting price of 50.
  await act(async () => {
    await signInAs(sandbox, 'liam');
    expect(await placeBid('581', 55)).toMatchObject({ bidCount: 1, currentBid: 55, buyNowPrice: 120 });
  });
});

it('holds the price of a product that has entered the sale, until it is withdrawn', async () => {
  await renderApp(sandbox, 'sofia');
  await openAndSettle(sandbox, 'ZibboBlackFriday');
  await press('Enter product: Stoneware mug');
  await type('Discount (%)', '20');
  await press('Enter product');
  await screen.findByText('Under review');

  // Goes home first, so each attempt opens the product anew and not with the text of the one
  // before.
  const raise = async (price: string) => {
    await act(async () => testHandle.home());
    await openAndSettle(sandbox, 'Product');
    await press(/^Stoneware mug/);
    await type('Full price', price);
    await press('Save');
  };
  await raise('30');
  await lastToast(/its price cannot go up until the event ends/);
  await openAndSettle(sandbox, 'ZibboBlackFriday');
  await press(/^Withdraw.*Stoneware mug/);
  await answerAlert('Withdraw');
  // The same price as in the refused attempt, so that the withdrawal is the only difference
  // between the two.
  await raise('30');
  await lastToast('Product edit successfully');
});
