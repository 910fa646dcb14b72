/*
 * Runs the variant screens against the sandbox server, from choosing sizes to prices, stock,
 * photos and the way back to the opener. Most cases create variants through `Product.postVariant`,
 * render one screen with route params, and make the server refuse, delay or lose an answer. They
 * then compare what the seller was told, in `device.toasts`, with what the server holds, read anew
 * through `fetchVariantList`. The last cases render the whole app, since they depend on the
 * screens beneath.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { range } from 'es-toolkit';

import { Product } from '@/core/api/Product';
import { losesWork } from '@/lib/useTyped';
import { BlackFridayApi } from '@/market/home/sale/BlackFridayApi';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';
import { navigationRef } from '@/navigation/navigationRef';
import { fetchSellerProducts } from '@/seller/products/SellerProduct';
import { useProductOfRow } from '@/seller/products/useProductOfRow';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { AddVariant } from './AddVariant';
import { fetchVariantList } from './Combination';
import { StockBottomSheet } from './StockBottomSheet';
import { VariantImageUpload } from './VariantImageUpload';
import { VariantList } from './VariantList';

const sandbox = setUpSandbox();
const productId = '501';

/**
 * Waits for the button to appear, so a step may follow at once on one that still loads or opens a
 * screen.
 */
const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }));

beforeEach(() => signInAs(sandbox, 'sofia'));

it('sends the sizes in the order they were tapped, once, and keeps them when that fails', async () => {
  await render(<AddVariant />, { wrapper: onScreenWith({ productId, scr: 2 }) });
  await press('L');
  await press('S');
  // After this refusal nothing is tapped again before Next, so the second request can hold L and S
  // only if the screen kept them.
  await sandbox.fail('POST products/variant', { status: 400, body: { message: 'Too many' } });
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Too many']));
  await sandbox.lose('POST products/variant');
  await press('Next');
  await settle(sandbox);
  // Only the refusal was told. The lost answer adds no toast, because the sizes did arrive.
  expect(device.toasts).toHaveLength(1);
  const sent = await sandbox.requests('POST products/variant');
  // One was refused and one lost its answer. A third would mean that sizes which the server
  // already had were sent again.
  expect(sent).toHaveLength(2);
  expect(sent[1]?.body).toMatchObject({
    variants: [
      { type: 'color', values: [] },
      { type: 'size', values: ['L', 'S'] },
    ],
  });
  // No colour was chosen, so each size makes a combination by itself, and the server lists them in
  // the order of the taps.
  expect((await fetchVariantList(productId)).combinations).toMatchObject([
    { colorValue: undefined, sizeValue: 'L', status: 'ACTIVE' },
    { sizeValue: 'S' },
  ]);
});

it('offers buyers only what is switched on', async () => {
  await Product.postVariant({ productId, variants: [{ type: 'size', values: ['S', 'M'] }] });
  await render(<VariantList />, { wrapper: onScreenWith({ productId, screen: 2 }) });
  // What buyers pay for a price in euros.
  expect(await screen.findAllByText('2592.00 vCVQ')).toHaveLength(2);
  // Told to try again, the seller would switch it back on.
  await sandbox.lose('PUT products/updateStatus');
  // The name of the button starts with the size and its status, so the same row is found again
  // below by its new status.
  await press(/^M: ACTIVE/);
  await screen.findByRole('button', { name: /^M: INACTIVE/ });
  expect(device.toasts).toEqual(['Status updated successfully']);
  // Reads the product as its buyers get it: M is gone from the combinations and S remains.
  const { details } = await fetchProductPage(productId);
  expect(details.productVariantCombination.map(({ sizeValue }) => sizeValue)).toEqual(['S']);

  // A tap on the text of a row must not remove it. Only the button named Remove S may send the
  // DELETE, so the list of requests has to be empty after this.
  for (const name of screen.getAllByText('S')) await fireEvent.press(name);
  await settle(sandbox);
  expect(await sandbox.requests('DELETE products/variant')).toEqual([]);
  await sandbox.drop('DELETE products/variant');
  // The removal fails and the look at the variants answers with no list at all. That must not pass
  // for proof that S is gone, so the seller gets a second toast, after the one for the status.
  await sandbox.answer('GET products/variants/:id', {});
  await press('Remove S');
  await waitFor(() => expect(device.toasts).toHaveLength(2));
  // This time the removal does take place and just its answer is lost. S leaves the list, and the
  // count of toasts stays at two.
  await sandbox.lose('DELETE products/variant');
  await press('Remove S');
  await waitFor(() => expect(screen.queryByText('S')).toBeNull());
  expect(device.toasts).toHaveLength(2);
});

it('leaves the sums in the other lists as they are by now when an earlier answer comes late', async () => {
  await Product.postVariant({ productId, variants: [{ type: 'size', values: ['S', 'M'] }] });
  // Stands for a row in another list of the seller's products, which counts the combinations of
  // the same product.
  const row = await renderHook(() => useProductOfRow(productId, 0)?.productVariantCombination.length);
  await waitFor(() => expect(row.result.current).toBe(2));
  // This answer is held until M has been switched off, so it still tells of two combinations.
  const answer = await sandbox.holdAnswer('GET products/:id');
  await render(<VariantList />, { wrapper: onScreenWith({ productId, screen: 2 }) });
  await press(/^M: ACTIVE/);
  // The switch itself brings the row down to 1 while the older answer is still on its way.
  await waitFor(() => expect(row.result.current).toBe(1));
  await act(answer);
  await settle(sandbox);
  // Had the late answer been written over the newer state, this would be 2 again.
  expect(row.result.current).toBe(1);
});

it('adds a photo without touching the price and the stock', async () => {
  await Product.postVariant({ productId, variants: [{ type: 'size', values: ['S'] }] });
  // A snapshot from before the changes below. The screen gets it as a route param, just as it
  // would from the list.
  const [data] = (await fetchVariantList(productId)).combinations;
  const params = { productId, combinationId: data?.id, data };
  await render(<VariantImageUpload />, { wrapper: onScreenWith(params) });
  device.pickers.choose('blue.png');
  await press('Add photos');
  await screen.findByRole('button', { name: 'Remove 1' });
  // No amount, which must not become a price of 0.
  await fireEvent.changeText(screen.getByLabelText('Price'), '1,234.50');
  // One of them is sold meanwhile, and a colleague sets another price.
  const remained = (data?.remained ?? 0) - 1;
  const change = { productId, productVariantCombinationId: data?.id, price: 31, remained };
  // The server now has a price of 31 and one item fewer than `data` says. A save that sent the
  // opened values along with the photo would undo both.
  await sandbox.actAs('sofia', 'POST', '/market/products/variant/combination', change);
  // The save goes through and its answer does not, so the success told below has to come from a
  // look at what the server holds.
  await sandbox.lose('POST products/variant/combination');
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Saved image successfully..']));
  const [saved] = (await fetchVariantList(productId)).combinations;
  expect(saved).toMatchObject({ price: 31, remained });
  // The photo is the one thing that the seller changed, and so the one thing that may differ from
  // the colleague's update.
  expect(saved?.Image).not.toBe(data?.Image);
});

it('says that a size of a product in the season’s sale cannot cost more, and blames no photo', async () => {
  await Product.postVariant({ productId, variants: [{ type: 'size', values: ['S'] }] });
  // Joining the sale is what makes the server refuse a higher price. Without it the 90 typed below
  // could be saved.
  await BlackFridayApi.enroll(productId, 20, 'event');
  const [data] = (await fetchVariantList(productId)).combinations;
  await render(<VariantImageUpload />, {
    wrapper: onScreenWith({ productId, combinationId: data?.id, data }),
  });
  await fireEvent.changeText(screen.getByLabelText('Price'), '90');
  await press('Save');
  // The whole list is compared, so an added 'Image not uploaded..' would fail this too: the price
  // is at fault, and no photo was chosen.
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/its price cannot go up/)]));
});

// With `look` unset, the screen can still check the variants after the lost answer and tell
// success at once. With `look` set, that check fails too, so each try ends in a failure toast and
// the seller presses Save again.
it.each([
  { what: 'an answer', tries: 1, look: undefined },
  { what: 'all word of a try', tries: 1, look: 'GET products/variants/:id' },
  { what: 'all word of two tries', tries: 2, look: 'GET products/variants/:id' },
])('keeps sold what is sold of a new stock while $what is lost', async ({ tries, look }) => {
  await Product.postVariant({ productId, variants: [{ type: 'size', values: ['S'] }] });
  const [data] = (await fetchVariantList(productId)).combinations;
  await render(<VariantImageUpload />, {
    wrapper: onScreenWith({ productId, combinationId: data?.id, data }),
  });
  const save = 'POST products/variant/combination';
  await fireEvent.changeText(screen.getByLabelText('Stock'), '90');
  // Each round is one try to save, with one more item sold after the server took it. With two
  // tries the stock goes from 90 to 89 and then to 88.
  for (const sold of range(1, tries + 1)) {
    await sandbox.lose(save);
    // Keeps the answer back once the server has handled the save, which leaves a gap for the sale
    // before the screen learns anything.
    const release = await sandbox.holdAnswer(save);
    await press('Save');
    // The sale below goes to the same endpoint and is counted as well, so round one waits for
    // request 1 and round two for request 3. Without the wait the sale could come before the new
    // stock, which would then overwrite it.
    await waitFor(async () => expect(await sandbox.requests(save)).toHaveLength(sold * 2 - 1));
    const sale = {
      productId,
      productVariantCombinationId: data?.id,
      price: data?.price,
      remained: 90 - sold,
    };
    await sandbox.actAs('sofia', 'POST', '/market/products/variant/combination', sale);
    if (look) await sandbox.fail(look);
    await release();
    await waitFor(() => expect(device.toasts).toHaveLength(sold));
  }
  // This last press finds the server reachable. It must tell success without putting the sold
  // items back.
  if (look) await press('Save');
  const failures = look ? range(tries).map(() => 'Image not uploaded..') : [];
  await waitFor(() => expect(device.toasts).toEqual([...failures, 'Saved image successfully..']));
  // The field still says 90, but what was sold during the tries stays sold: 89 after one try, 88
  // after two.
  expect((await fetchVariantList(productId)).combinations).toMatchObject([{ remained: 90 - tries }]);
});

// The stock was 9 when opened and is 5 when saved, so 4 were sold meanwhile. A typed 12 becomes 12
// - 4 = 8, which differs from what was typed and is therefore told. A typed 5 equals the newest
// count, so `countedStock` takes it as a count made after the sale and leaves it alone.
it.each([
  {
    what: 'takes what was sold meanwhile off a new stock, and says so',
    typed: '12',
    left: 8,
    told: ' 8 available',
  },
  { what: 'keeps the count of a seller who has seen the sale', typed: '5', left: 5, told: '' },
])('$what', async ({ typed, left, told }) => {
  await Product.postVariant({ productId, variants: [{ type: 'size', values: ['S'] }] });
  const [variant] = (await fetchVariantList(productId)).combinations;
  // Only the params say 9. The count on the server is set to 5 by the sale below, before Save is
  // pressed.
  const data = { ...variant, remained: 9 };
  await render(<VariantImageUpload />, {
    wrapper: onScreenWith({ productId, combinationId: variant?.id, data }),
  });
  await fireEvent.changeText(screen.getByLabelText('Stock'), typed);
  const sale = { productId, productVariantCombinationId: variant?.id, price: variant?.price, remained: 5 };
  await sandbox.actAs('sofia', 'POST', '/market/products/variant/combination', sale);
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual([`Saved image successfully..${told}`]));
  expect((await fetchVariantList(productId)).combinations).toMatchObject([{ remained: left }]);
});

// The params leave the stock undefined while the server has 0. An unknown stock has to be asked
// for, because sending it as 0 would sell the variant out.
it('neither sells out a variant whose stock nobody has set, nor minds the digits of a stored price', async () => {
  await Product.postVariant({ productId, variants: [{ type: 'size', values: ['S'] }] });
  const [variant] = (await fetchVariantList(productId)).combinations;
  // It has more decimals than a price is usually typed with. The seller changes only the stock, so
  // exactly this number must come back at the end.
  const price = 21.599999;
  const stored = { productId, productVariantCombinationId: variant?.id, price, remained: 0 };
  await sandbox.actAs('sofia', 'POST', '/market/products/variant/combination', stored);
  const data = { ...variant, price, remained: undefined };
  await render(<VariantImageUpload />, {
    wrapper: onScreenWith({ productId, combinationId: variant?.id, data }),
  });
  // With no stock typed this may only bring up the message at the field. The toast list below
  // holds a single entry, which belongs to the second press.
  await press('Save');
  await screen.findByText('Please fill this in');
  await fireEvent.changeText(screen.getByLabelText('Stock'), '7');
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Saved image successfully..']));
  expect((await fetchVariantList(productId)).combinations).toMatchObject([{ price, remained: 7 }]);
});

it('lists the price that was saved after its seller had gone back', async () => {
  await Product.postVariant({ productId, variants: [{ type: 'size', values: ['S'] }] });
  await renderApp(sandbox, 'sofia');
  await openAndSettle(sandbox, 'VariantList', { productId, screen: 2 });
  await press('Edit S');
  await fireEvent.changeText(await screen.findByLabelText('Price'), '12');
  const release = await sandbox.hold('POST products/variant/combination');
  await press('Save');
  // Going back earlier could leave nothing to save. The request has to be on its way while its
  // answer is held.
  await waitFor(async () =>
    expect(await sandbox.requests('POST products/variant/combination')).toHaveLength(1),
  );
  await press('Back');
  // The list is in front again and still shows the old price, as the save has no answer yet.
  await screen.findByText('2592.00 vCVQ');
  await settle(sandbox);
  await release();
  // 1296 for a price of 12 makes 108 to one, so the 2592 shown before stood for 24. The new sum
  // shows that the late answer reached a list which was already open.
  await screen.findByText('1296.00 vCVQ');
});

// A stock drops what is no digit, so '1,200' is read as 1200. The row goes in flat, with its count
// as text, and comes back with the count as a number under `sizes`.
it('takes only digits for a stock', async () => {
  const save = jest.fn();
  const row = { color: '', size: 'M', value: '7' };
  const sheet = { visible: true, onClose: jest.fn(), skuData: [row], updatedSkuDataChange: save };
  await render(<StockBottomSheet {...sheet} />, { wrapper: onScreenWith() });
  await fireEvent.changeText(await screen.findByLabelText(/^Quantity/), '1,200');
  await press('Save');
  expect(save).toHaveBeenCalledWith([
    expect.objectContaining({ sizes: [expect.objectContaining({ quantity: 1200 })] }),
  ]);
});

it('has more than a word to lose in a photo and a price', async () => {
  await render(<VariantImageUpload />, { wrapper: onScreenWith({ productId, combinationId: '7' }) });
  device.pickers.choose('blue.png');
  await press('Add photos');
  await screen.findByRole('button', { name: 'Remove 1' });
  // The second part of the key is the `combinationId` from the params. A photo alone does not yet
  // count as work to lose; together with a price it does.
  expect(losesWork(['variant', '7'])).toBe(false);
  await fireEvent.changeText(screen.getByLabelText('Price'), '30');
  expect(losesWork(['variant', '7'])).toBe(true);
});

// Without params there is no product or combination to save to. The seller gets the general
// failure, and no request may go out.
it('saves no combination that it was not told', async () => {
  await render(<VariantImageUpload />, { wrapper: onScreenWith(undefined) });
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Image not uploaded..']));
  expect(await sandbox.requests('POST products/variant/combination')).toEqual([]);
});

it('ends in the form that led there, which still holds what was typed', async () => {
  await renderApp(sandbox, 'sofia');
  const data = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === productId);
  // XL exists only in the params of the form, not on the server, until the form itself is saved.
  const variants = [{ color: '', size: 'XL' }];
  await openAndSettle(sandbox, 'AddProducts', { data, variants });
  await fireEvent.changeText(screen.getByLabelText('Product name'), 'Mug, tall');
  await press('Add colours and sizes');
  await press('L');
  await press('Next');
  await press('OK');
  // The new name was never saved, so only the form that stayed open beneath can show it. One
  // opened afresh would have the stored name.
  expect(await screen.findByLabelText('Product name')).toHaveDisplayValue('Mug, tall');
  await screen.findByRole('button', { name: 'Prices and stock of the variants' });
  await press('Save');
  await waitFor(() => expect(device.toasts).toContain('Product edit successfully'));
  // L came from the sizes screen and XL from the form's own Save. Both being there shows that
  // saving the form did not wipe out the size added on the way.
  expect((await fetchVariantList(productId)).sizes.map(({ text }) => text)).toEqual(['L', 'XL']);
});

it('ends in the inventory that led there, at what the seller had searched for', async () => {
  await renderApp(sandbox, 'sofia');
  await Product.postVariant({ productId, variants: [{ type: 'size', values: ['S', 'M'] }] });
  await openAndSettle(sandbox, 'Inventory');
  await fireEvent.changeText(screen.getByRole('searchbox'), 'SKU-501');
  await press('Update: Stoneware mug');
  await press('Prices and stock of the variants');
  await press('OK');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('Inventory'));
  // The search text lives in the open screen, so it proves a return to that very inventory and not
  // to a new one.
  expect(screen.getByRole('searchbox')).toHaveDisplayValue('SKU-501');
});

// With its one size inactive the product has nothing on offer for buyers, yet the form has to keep
// the button to its variants. Without it the seller could not switch the size on again.
it('leads back to sizes that are all switched off', async () => {
  await renderApp(sandbox, 'sofia');
  await Product.postVariant({ productId, variants: [{ type: 'size', values: ['S'] }] });
  const data = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === productId);
  await openAndSettle(sandbox, 'AddProducts', { data });
  await press('Prices and stock of the variants');
  await press(/^S: ACTIVE/);
  await screen.findByRole('button', { name: /^S: INACTIVE/ });
  await press('OK');
  await screen.findByLabelText('Full price');
  await press('Prices and stock of the variants');
  await screen.findByRole('button', { name: /^S: INACTIVE/ });
});
