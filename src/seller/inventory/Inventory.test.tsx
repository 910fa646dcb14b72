/*
 * Drives the inventory screen against a sandbox server, mostly to prove that an adjustment reaches
 * the stock exactly as often as the seller means it. Most tests sign in as the seller, open the
 * list, set a fault on one route and then adjust through the sheet, checking toasts, rows and
 * recorded requests. The numbers rest on the seed data: the teapot (514) starts with 0 left and
 * the mug (501) with 3. Faults must be set after the first load has settled, or the list's own
 * reads would use them up.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { Inventory2 } from '@/core/api/Inventory';
import { Product } from '@/core/api/Product';
import * as navigation from '@/navigation/navigate';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { pull } from '@/testing/pull';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { Inventory } from './Inventory';
import { narrowInventory } from './inventoryRules';

const sandbox = setUpSandbox();

async function open() {
  await signInAs(sandbox, 'sofia');
  await render(<Inventory />, { wrapper: withStore });
  await screen.findByText('Stoneware mug');
  // Each row reads its product too, and would meet the faults that are meant for an adjustment.
  await settle(sandbox);
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Opens the sheet and fills in the amount without sending it, so that a test can change something
 * on the server before it presses Submit.
 */
async function type(by: string, name = 'Glazed teapot') {
  await press(`Update: ${name}`);
  await fireEvent.changeText(screen.getByPlaceholderText('Adjustment amount'), by);
}
/**
 * The defaults add 5 to the teapot, which is why so many tests expect '5 available', and '10
 * available' after a second round.
 */
async function adjust(by = '5', name?: string) {
  await type(by, name);
  await press('Submit');
}
const LIST = 'GET products/seller/inventory';
/**
 * What the list has asked for so far, oldest first, to tell a new load from a mere change on the
 * screen.
 */
const queries = async () => (await sandbox.requests(LIST)).map(({ query }) => query);
/** The list asks again by itself, and would show what came of an adjustment before it is tried again. */
const cutList = () => sandbox.fail(LIST, { times: Infinity });

// The second Submit reads the product again, finds the total as it was before the first try, and
// so sends the full 5 once more. Two requests are right here, as the first added nothing: 0 + 5
// gives 5.
it('keeps a refused adjustment in its sheet, and adds to the stock once', async () => {
  await open();
  await press('Update: Glazed teapot');
  await fireEvent.changeText(screen.getByPlaceholderText('Adjustment amount'), '5');
  await sandbox.fail('PUT products/seller/:id', { status: 500 });
  await press('Submit');
  await waitFor(() => expect(device.toasts).toEqual(['Please try again later']));
  expect(screen.getByPlaceholderText('Adjustment amount')).toHaveDisplayValue('5');

  await press('Submit');
  await screen.findByText('5 available');
  // `total` carries the amount to add, as the text that was typed, and not the new stock. The
  // reason is null until one is picked.
  expect(await sandbox.requests('PUT products/seller/:id')).toMatchObject([
    { body: { total: '5', reason: null } },
    { body: { total: '5', reason: null } },
  ]);
});

// The row was drawn with 3 mugs. The buyer takes 2 after that, so the sheet has to read the
// product anew to say 1.
it('counts from what buyers have left by the time the sheet opens', async () => {
  await open();
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 2 });
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC', addressId: 1 });
  await press('Update: Stoneware mug');
  await screen.findByText('Stoneware mug • 1 available');
});

// The server has added the 5, but its answer is gone. The sheet then compares the product's total
// with the one from before, sees that it grew by 5 and reports success instead of an error. The
// Arabic digit must have become a Latin one by then, or the sum could not be checked.
it('says how many are available where only the answer got lost, whichever digits the keyboard has', async () => {
  await open();
  await sandbox.lose('PUT products/seller/:id');
  await adjust('٥');
  await waitFor(() => expect(device.toasts).toEqual(['5 available']));
  await waitFor(() => expect(screen.queryByPlaceholderText('Adjustment amount')).toBeNull());
});

// Here the check after the lost answer fails too, so the sheet can only say to try later. It
// remembers the total from before and the change of 5. On the next Submit the total has grown by
// just that, so nothing is left to send.
it('adds to the stock once though nobody knows what came of the first try, and it is typed anew', async () => {
  await open();
  await cutList();
  await loseForGood(sandbox, 'PUT products/seller/:id', 'GET products/:id', adjust);
  await waitFor(() => expect(device.toasts).toEqual(['Please try again later']));
  await settle(sandbox);
  // Clearing the field and typing the same amount must not make it a new adjustment, since the
  // remembered try is kept apart from the text.
  for (const typed of ['', '5'])
    await fireEvent.changeText(screen.getByPlaceholderText('Adjustment amount'), typed);
  await sandbox.restore(LIST);
  await press('Submit');
  expect(await screen.findByText('5 available')).toBeOnTheScreen();
  await settle(sandbox);
  // A second request would have made it 10.
  expect(await sandbox.requests('PUT products/seller/:id')).toHaveLength(1);
});

// The list is not cut this time. Its reload shows 5 where the seller saw 0, which equals the
// remembered change, so the sheet reports it and closes by itself.
it('ends an adjustment that nobody had heard of once the list shows it, so that the next one adds', async () => {
  await open();
  await loseForGood(sandbox, 'PUT products/seller/:id', 'GET products/:id', adjust);
  await waitFor(() => expect(device.toasts).toEqual(['Please try again later', '5 available']));
  await waitFor(() => expect(screen.queryByPlaceholderText('Adjustment amount')).toBeNull());
  // The earlier try has to be forgotten by now. If it still counted, the 4 would be measured
  // against the 5 that had arrived.
  await adjust('4');
  expect(await screen.findByText('9 available')).toBeOnTheScreen();
  await settle(sandbox);
});

// Closing the sheet hides it but keeps it mounted, and with it the remembered try. As the cut list
// still shows 0, the seller cannot know that the 5 arrived, so typing 5 again counts as the same
// adjustment.
it('adds to the stock once though the seller closes the sheet on a dead line, and adds again once that shows', async () => {
  await open();
  await cutList();
  await loseForGood(sandbox, 'PUT products/seller/:id', 'GET products/:id', adjust);
  await waitFor(() => expect(device.toasts).toEqual(['Please try again later']));
  await settle(sandbox);
  await press('Close');
  await waitFor(() => expect(screen.queryByPlaceholderText('Adjustment amount')).toBeNull());
  await type('5');
  await sandbox.restore(LIST);
  await press('Submit');
  expect(await screen.findByText('5 available')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByPlaceholderText('Adjustment amount')).toBeNull());
  await settle(sandbox);
  // After the sheet has ended the first adjustment, the same amount means a new one: 5 + 5 gives
  // 10.
  await adjust();
  expect(await screen.findByText('10 available')).toBeOnTheScreen();
  await settle(sandbox);
});

// The total has grown by 5 + 3 = 8, which matches neither the old total nor the old total plus 5.
// Nothing can be concluded from it, so the seller is asked.
it('asks before it adds again where a colleague has adjusted the stock since the lost answer', async () => {
  await open();
  await cutList();
  await loseForGood(sandbox, 'PUT products/seller/:id', 'GET products/:id', adjust);
  await waitFor(() => expect(device.toasts).toEqual(['Please try again later']));
  await settle(sandbox);
  await Inventory2.putinventory('514', { total: '3', reason: null });
  await sandbox.restore(LIST);
  await press('Submit');
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ message: '8 available' }]));
  await act(async () => device.alerts.press('Cancel'));
  // Cancelling sends nothing and leaves the sheet open, now with the fresh count in its text.
  expect(await screen.findByText('Glazed teapot • 8 available')).toBeOnTheScreen();
  // The lost one and the colleague's; none came from the second Submit.
  expect(await sandbox.requests('PUT products/seller/:id')).toHaveLength(2);
  await settle(sandbox);
});

// The request itself is dropped, so nothing was added. The colleague's 20 makes the total unclear,
// and once the seller agrees, the full 5 is sent: 20 + 5 gives 25.
it("leaves a colleague's adjustment alone that comes before the second try", async () => {
  await open();
  await sandbox.drop('PUT products/seller/:id');
  await adjust();
  await waitFor(() => expect(device.toasts).toEqual(['Please try again later']));
  await Inventory2.putinventory('514', { total: '20', reason: null });
  await press('Submit');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Send again'));
  expect(await screen.findByText('25 available')).toBeOnTheScreen();
});

// Unmounting throws away the state of the sheet, the remembered try included. What stops a second
// request is that the sending goes by the product's id, so the new sheet meets the one still under
// way.
it('adds to the stock once though the seller leaves the slow adjustment and comes back', async () => {
  await open();
  const release = await sandbox.hold('PUT products/seller/:id');
  await adjust();
  // Leaving any earlier would test less, as the request might not have been sent yet.
  await waitFor(async () => expect(await sandbox.requests('PUT products/seller/:id')).toHaveLength(1));
  await screen.unmount();
  await render(<Inventory />, { wrapper: withStore });
  await screen.findByText('Stoneware mug');
  await adjust();
  await release();
  await settle(sandbox);
  expect(screen.getByText('5 available')).toBeOnTheScreen();
  expect(await sandbox.requests('PUT products/seller/:id')).toHaveLength(1);
});

// The adjustment goes on behind the closed sheet and must clear its remembered try when it
// succeeds. Otherwise the next 5 would be taken for a repeat and not be sent.
it('adds a second adjustment too after a slow one whose sheet was closed', async () => {
  await open();
  const release = await sandbox.hold('GET products/:id');
  await adjust();
  await press('Close');
  await waitFor(() => expect(screen.queryByPlaceholderText('Adjustment amount')).toBeNull());
  await release();
  await screen.findByText('5 available');
  await settle(sandbox);
  await adjust();
  expect(await screen.findByText('10 available')).toBeOnTheScreen();
  await settle(sandbox);
});

// Each product has its own sheet and its own sending, so the held teapot does not block the mug,
// which goes from 3 to 3 + 4 = 7.
it('adjusts one product while another is on its way', async () => {
  await open();
  const release = await sandbox.hold('PUT products/seller/:id');
  await adjust();
  await press('Close');
  await waitFor(() => expect(screen.queryByPlaceholderText('Adjustment amount')).toBeNull());
  await adjust('4', 'Stoneware mug');
  await screen.findByText('7 available');
  await release();
  await screen.findByText('5 available');
  await settle(sandbox);
  expect(await sandbox.requests('PUT products/seller/:id')).toHaveLength(2);
});

// Seven sizes with 3 each make 21. Such a product is sold by its variants, so the sheet offers the
// way to them instead of an amount.
it('sums up the sizes of a product, and leads to them, where a stock of its own would reach no buyer', async () => {
  const opened = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
  await signInAs(sandbox, 'sofia');
  const values = ['XS', 'S', 'M', 'L', 'XL', 'XXL', 'XXXL'];
  await Product.postVariant({ productId: '501', variants: [{ type: 'size', values }] });
  await render(<Inventory />, { wrapper: withStore });
  await screen.findByText('21 available');

  const restock = (remained: number) =>
    sandbox.actAs('sofia', 'POST', '/market/products/variant/combination', {
      productId: 501,
      productVariantCombinationId: 50101,
      price: 18,
      remained,
    });
  // Six sizes keep their 3 and one now has 83: 18 + 83 = 101. The row learns of it only when the
  // list is pulled.
  await restock(83);
  await pull(sandbox);
  await screen.findByText('101 available');
  // Now 18 + 2 = 20, and no pull follows: opening the sheet has to be enough to refresh the count.
  await restock(2);
  await press('Update: Stoneware mug');
  await screen.findByText('Stoneware mug • 20 available');
  // The text must match in full, so this is the row and not the sheet, whose text begins with the
  // name.
  await screen.findByText('20 available');
  expect(screen.queryByPlaceholderText('Adjustment amount')).toBeNull();
  await press('Prices and stock of the variants');
  expect(opened).toHaveBeenLastCalledWith('VariantList', { productId: '501', screen: 2 });
});

it('says when a search further has failed', async () => {
  await open();
  await fireEvent.changeText(screen.getByRole('searchbox'), 'mug');
  // A load still under way would otherwise meet the fault that is meant for 'Search further'.
  await settle(sandbox);
  await sandbox.drop('GET products/seller/inventory');
  await press('Search further');
  await screen.findByText('Couldn’t load more');
  await press('Try again');
  await waitFor(() => expect(screen.queryByText('Couldn’t load more')).toBeNull());
  expect(screen.getByText('Stoneware mug')).toBeOnTheScreen();
});

// An answer that cannot be read has to count as a failure in both places. No amount is typed here,
// so the later check of the total has no change to find and cannot report a success.
it("takes a gateway's page neither for an empty stock nor for an adjustment", async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.garble('GET products/seller/inventory');
  await render(<Inventory />, { wrapper: withStore });
  await fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText('Stoneware mug');

  await press('Update: Glazed teapot');
  await sandbox.garble('PUT products/seller/:id');
  await press('Submit');
  await waitFor(() => expect(device.toasts).toEqual(['Please try again later']));
});

it('tells whoever adjusts a product that a colleague has deleted, and not to try again', async () => {
  await open();
  await type('5');
  // The sheet has read the product by now, so it is Submit that first finds it gone. Trying again
  // would be useless, hence the other toast and the closed sheet.
  await settle(sandbox);
  await sandbox.actAs('sofia', 'DELETE', '/market/products', { productIds: [514] });
  await press('Submit');
  await waitFor(() => expect(device.toasts).toEqual(['No longer available']));
  await waitFor(() => expect(screen.queryByPlaceholderText('Adjustment amount')).toBeNull());
  await waitFor(() => expect(screen.queryByText('Glazed teapot')).toBeNull());
});

it('sorts with the next load, and starts over without sorts', async () => {
  await open();
  await press('Filter');
  await press('Most first');
  await press('A to Z');
  const plain = { page: '1', limit: '10' };
  // As many rows as were shown, in the new order.
  const sorted = { ...plain, limit: '20', product: 'increasing', quantity: 'biggestToSmallest' };
  // Picking sorts loads nothing yet; they wait for Save.
  expect(await queries()).not.toContainEqual(sorted);

  await press('Save');
  await waitFor(async () => expect(await queries()).toContainEqual(sorted));
  await press('Filter');
  await press('Reset');
  // Two plain loads: the very first one and the one after Reset. Groups without a choice do not
  // show up in the query at all.
  await waitFor(async () =>
    expect((await queries()).filter(({ limit, product }) => limit === '10' && !product)).toEqual([
      plain,
      plain,
    ]),
  );
});

// A blank search fits everything, 'cup' finds the mug by its number whatever the case, and a match
// in another store does not count.
it('finds a product by its name or number, in the store that is chosen', () => {
  const items = [
    { id: '1', name: 'Mug', sku: 'CUP-7', storeName: 'Terra' },
    { id: '2', name: 'Lamp', sku: '', storeName: 'Luce' },
  ];
  const found = (store: string, search: string) => narrowInventory(items, store, search).map(({ id }) => id);
  expect(found('all_stores', ' ')).toEqual(['1', '2']);
  expect(found('all_stores', 'cup')).toEqual(['1']);
  expect(found('Luce', 'mug')).toEqual([]);
});
