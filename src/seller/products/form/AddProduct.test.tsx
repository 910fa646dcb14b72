/*
 * Drives the AddProduct form as a seller would and checks what reaches the server and what the
 * seller is told. A test signs a user in, renders the form for an existing product or a new one,
 * types and presses by label, then looks at toasts, alerts, recorded requests and the products
 * fetched back. The module shares one sandbox, which answers requests and can refuse, hold or lose
 * them, while `device` supplies pickers, toasts and alerts. Order matters: sign in before fetching
 * or rendering, and arm a failure before the press that is to meet it.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { Product } from '@/core/api/Product';
import { setStoresList } from '@/core/store/slices/storeSlice';
import { store } from '@/core/store/store';
import { losesWork } from '@/lib/useTyped';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';
import { DigitalFiles } from '@/market/product/digital/DigitalFiles';
import { refreshRegion } from '@/money/region/refreshRegion';
import { fromCountry } from '@/money/region/RegionRecord';
import { regionStore } from '@/money/region/regionStore';
import * as navigation from '@/navigation/navigate';
import { productChanges } from '@/seller/products/productChanges';
import { fetchSellerProducts, type SellerProduct } from '@/seller/products/SellerProduct';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { AddProduct } from './AddProduct';
import { productFormOf } from './useProductEditor';

/**
 * One object serves the whole module. Tests rename product 501 and later ones look it up under its
 * first name, so they count on the data starting afresh for each test.
 */
const sandbox = setUpSandbox();

/**
 * Waits for the button, so a press may directly follow the step that brings it up. A string must
 * equal the whole accessible name; labels with a changing tail need a regular expression.
 */
const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
/**
 * Does not wait, unlike `press`: the field must already be on screen, or `getByLabelText` throws
 * at once.
 */
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * Polls the newest toast alone. `stringMatching` turns a string into a pattern, so part of the
 * message is enough. A matching toast that is already last satisfies it immediately, so expecting
 * the same text twice in a row proves nothing about the second.
 */
const lastToast = (text: string | RegExp) =>
  waitFor(() => expect(device.toasts.at(-1)).toEqual(expect.stringMatching(text)));

/**
 * Without `data` the wrapper gets undefined and the form opens for a new product.
 */
async function open(data?: SellerProduct) {
  await render(<AddProduct />, { wrapper: onScreenWith(data && { data }) });
  await settle(sandbox);
}

/**
 * Returns the mug as it was before the test touched it, which is what later expectations compare
 * with. The lookup may yield undefined as far as the types know, hence the `mug?.` in the tests.
 */
async function openMug() {
  await signInAs(sandbox, 'sofia');
  const mug = (await fetchSellerProducts({ limit: 20 })).find(({ name }) => name === 'Stoneware mug');
  await open(mug);
  return mug;
}

it('keeps what was typed when an edit fails, and never puts sold goods back on sale', async () => {
  const mug = await openMug();
  await type('Product name', 'Stoneware mug, blue');
  // Meets one request: the second Save below goes through with nothing else arranged.
  await sandbox.fail('PUT products/:id', { status: 500 });
  await press('Save');
  await lastToast(/^We couldn’t save your product changes/);
  expect(screen.getByLabelText('Product name')).toHaveDisplayValue('Stoneware mug, blue');

  await press('Save');
  await lastToast('Product edit successfully');
  // Looked up by id, because the name has just changed.
  const saved = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === mug?.id);
  // Only the name was edited, so both stock counters and the pictures must come back exactly as
  // first fetched.
  expect(saved).toMatchObject({
    name: 'Stoneware mug, blue',
    remained: mug?.remained,
    sold: mug?.sold,
    gallery: mug?.gallery,
  });
});

it('sells nothing above the full price that a colleague has lowered meanwhile, and shows it', async () => {
  const mug = await openMug();
  // Stands for the colleague's edit. The picture ids go as one comma-joined string, and `units:
  // undefined` overrides the spread value so that JSON leaves the key out.
  const body = {
    ...mug,
    defaultPrice: 20,
    imageIds: mug?.gallery.map(({ id }) => id).join(),
    units: undefined,
  };
  // Sent past the open form, which therefore still holds the old full price.
  await sandbox.actAs('sofia', 'PUT', '/market/products/501', body);
  // 22 is below the 24 that the form was opened with but above the 20 that now holds, so a check
  // against the form's own copy would let it pass.
  await type('Sale price, if any', '22');
  await press('Save');
  await lastToast('The sale price must not be above the full price.');
  // The seller never touched this field; the refusal has to bring the new price along, or the
  // message would make no sense to them.
  expect(screen.getByLabelText('Full price')).toHaveDisplayValue('20');

  await type('Sale price, if any', '18');
  await press('Save');
  await lastToast('Product edit successfully');
  const saved = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === '501');
  expect(saved).toMatchObject({ defaultPrice: 20, price: 18 });
});

it('asks nobody to try again later whose product a colleague has deleted meanwhile', async () => {
  const mug = await openMug();
  await type('Product name', 'Stoneware mug, blue');
  // Deletes through the API and not through the form, so the form goes on showing a product that
  // is gone.
  await Product.deleteProduct({ productIds: [mug?.id ?? ''] });
  await press('Save');
  // The general "couldn’t save" message would invite another try, which cannot succeed here.
  await lastToast('This product no longer exists, so it can’t be saved.');
  expect(screen.getByLabelText('Product name')).toHaveDisplayValue('Stoneware mug, blue');
});

it('keeps a price that came from an outside shop, with all its digits', async () => {
  await signInAs(sandbox, 'sofia');
  // Searches by id, since the test renames the product before the last lookup.
  const find = async () => (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === '501');
  // Writes a price with more digits than a price field normally shows, the way an import would.
  const sync = async (defaultPrice: number) => {
    const mug = await find();
    const imageIds = mug?.gallery.map(({ id }) => id).join();
    const body = { ...mug, defaultPrice, price: 0, imageIds, units: undefined };
    await sandbox.actAs('sofia', 'PUT', '/market/products/501', body);
  };
  await sync(24.590164);
  await open(await find());
  // The form was opened with 24.590164 and the import moves on to 24.612903. Saving a new name
  // must leave that later value whole; sending the form's own price, or a rounded one, would
  // overwrite it.
  await sync(24.612903);
  await type('Product name', 'Stoneware mug, blue');
  await press('Save');
  await lastToast('Product edit successfully');
  expect(await find()).toMatchObject({ name: 'Stoneware mug, blue', defaultPrice: 24.612903 });
});

it('keeps the currency in which a price was typed, although the region cannot be read again', async () => {
  await signInAs(sandbox, 'sofia');
  // The phone says US and the region set below says Italy, so the two sources give different
  // currencies and the test can tell which one is in use.
  device.phone.locale = 'en-US';
  await open();
  await act(async () => regionStore.set(fromCountry('IT', 'location')));
  // 100 typed under the Italian region shows as 108 USDC, a rate of 1.08. The same 100 taken as
  // dollars would not give this figure, so the text tells which currency the price has.
  await type('Full price', '100');
  expect(screen.getByText('108 USDC')).toBeOnTheScreen();
  await sandbox.fail('geo/region');
  // The forced refresh fails, and the region falls back to one with dollars, as the placeholder at
  // the end shows. The amount already typed must keep its meaning.
  await act(() => refreshRegion({ force: true }));
  expect(screen.getByText('108 USDC')).toBeOnTheScreen();
  // Once the field is empty there is no amount left to protect, so it takes up the current
  // region's currency.
  await type('Full price', '');
  expect(screen.getByPlaceholderText('Full price (USD $)')).toBeOnTheScreen();
});

it('sends what the older editor has changed, and nothing where nothing was', async () => {
  const mug = await openMug();
  await type('Full price', '25');
  // Puts the first price back, so that by value nothing has changed although the field was typed
  // in twice.
  await type('Full price', String(mug?.defaultPrice));
  await press('Save');
  await lastToast('Product edit successfully');
  // The seller is told of success, yet no request went out: an edit without a difference needs
  // none.
  expect(await sandbox.requests('PUT products/:id')).toEqual([]);
  await screen.unmount();

  // `edited` travels beside the untouched `data`, and the form has to save the difference between
  // the two, although nobody types anything here.
  const edited = mug && { ...mug, name: 'Green mug' };
  await render(<AddProduct />, { wrapper: onScreenWith({ data: mug, edited }) });
  await settle(sandbox);
  await press('Save');
  await settle(sandbox);
  expect((await fetchSellerProducts({ limit: 20 })).map(({ name }) => name)).toContain('Green mug');
});

it('leaves what was sold and what a colleague changed meanwhile, and is opened with the new values next time', async () => {
  const mug = await openMug();
  const { sold = 0, remained = 0 } = mug ?? {};
  // The sale and the new price happen behind the open form. With 10 in stock at first, the server
  // now has 9.
  const sale = { sold: sold + 1, remained: remained - 1, defaultPrice: 50 };
  const body = { ...mug, ...sale, imageIds: mug?.gallery.map(({ id }) => id).join(), units: undefined };
  await sandbox.actAs('sofia', 'PUT', '/market/products/501', body);
  await type('Product name', 'Blue mug');
  // The seller raises the number they see by 5, from 10 to 15 in the same example. What counts is
  // the difference: 9 + 5 gives 14, which is the `remained + 4` expected below, whereas writing 15
  // would put the sold piece back on sale.
  await type('Inventory', String(remained + 5));
  // The save reads the product before it writes, so a failed read has to end it: going on without
  // the current stock would mean guessing.
  await sandbox.fail('GET products/:id', { status: 500 });
  await press('Save');
  await lastToast(/^We couldn’t save your product changes/);
  await settle(sandbox);
  // The one PUT on record is the colleague's; the failed save added none.
  expect(await sandbox.requests('PUT products/:id')).toHaveLength(1);
  // The edit reaches the server, but its answer does not come back. The next Save must not add the
  // 5 again, which would make 19 of the 14.
  await sandbox.lose('PUT products/:id');
  await press('Save');
  await settle(sandbox);
  await press('Save');
  await lastToast('Product edit successfully');
  const saved = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === mug?.id);
  expect(saved).toMatchObject({
    name: 'Blue mug',
    defaultPrice: 50,
    sold: sold + 1,
    remained: remained + 4,
  });
  // Asked with the old `mug`, the record of changes hands out the new name, so a screen that still
  // holds the old product can open the form with current values.
  expect(mug && productChanges.latest(mug).name).toBe('Blue mug');
});

it('changes one detail of a book and keeps the others, also when they come late or are refused', async () => {
  await signInAs(sandbox, 'sofia');
  const book = { author: 'Ana Reyes', publisher: 'Kiln Press', summary: 'On glazes.' };
  await sandbox.actAs('sofia', 'PUT', '/market/products/501/book-info', book);
  const mug = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === '501');
  // Holds the product's details back, so that the author is typed before the stored book details
  // arrive.
  const release = await sandbox.hold('GET products/:id');
  // Taking `bookInfo` out forces the form to load it, and `Digital` makes the book fields appear.
  const data = mug && { ...mug, shipping: 'Digital', bookInfo: undefined };
  await render(<AddProduct />, { wrapper: onScreenWith({ data }) });
  await type('Author', 'Ana M. Reyes');
  await release();
  // The late answer fills the fields that were not touched and leaves the typed author alone.
  expect(await screen.findByDisplayValue('Kiln Press')).toBeOnTheScreen();

  // The colleague changes the summary after the form has loaded it, so the form's copy of that
  // field is out of date when it saves.
  await sandbox.actAs('sofia', 'PUT', '/market/products/501/book-info', { ...book, summary: 'On kilns.' });
  await sandbox.fail('PUT products/:id/book-info', { status: 500 });
  await settle(sandbox);
  await press('Save');
  // A digital product without a file makes Save ask first, and it asks again at the second try,
  // hence the repeated steps.
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Save anyway'));
  await lastToast(/^Couldn't save the book details/);
  await press('Save');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Save anyway'));
  await lastToast('Product edit successfully');
  const { details } = await fetchProductPage('501');
  // Three sources meet: the author from the form, the publisher from the start and the summary
  // from the colleague.
  expect(details.bookInfo).toMatchObject({
    ...book,
    author: 'Ana M. Reyes',
    summary: 'On kilns.',
  });
});

it('says that an edit is saved although its answer got lost, and not when it never arrived', async () => {
  await openMug();
  await press('Remove item 1');
  device.pickers.choose('new.jpg');
  await press('Add photos or videos');
  await press('Close');
  // The form must recognise its edit in what the server holds, although the pictures were swapped,
  // the text has a line break and a trailing space, and 24.00 is stored as a number. 24.00 also
  // equals the full price, which is allowed.
  await type('Description', 'Stoneware.\nFired twice. ');
  await type('Sale price, if any', '24.00');
  await settle(sandbox);
  // `drop` keeps the request from arriving, so telling of a failure is right. `lose` further down
  // lets it arrive and swallows the answer, and there success is the truth.
  await sandbox.drop('PUT products/:id');
  await press('Save');
  await lastToast(/^We couldn’t save your product changes/);
  await sandbox.lose('PUT products/:id');
  await press('Save');
  await lastToast('Product edit successfully');
  // Two presses, two requests: the good news after the second press cost no further PUT.
  expect(await sandbox.requests('PUT products/:id')).toHaveLength(2);
});

it('takes back a price that was saved unheard, and adds a photo once', async () => {
  const mug = await openMug();
  await type('Full price', '3');
  device.pickers.choose('new.jpg');
  await press('Add photos or videos');
  await press('Close');
  await settle(sandbox);
  // Loses the write's answer and the read that would have cleared it up, so the form cannot know
  // that the price of 3 was stored and reports a failure.
  await loseForGood(sandbox, 'PUT products/:id', 'GET products/:id', () => press('Save'));
  await lastToast(/^We couldn’t save your product changes/);
  // This is the price that the form was opened with, yet it has to be sent. Treating it as
  // unchanged would leave the product at 3.
  await type('Full price', String(mug?.defaultPrice));
  await press('Save');
  await lastToast('Product edit successfully');
  const saved = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === mug?.id);
  expect(saved?.defaultPrice).toBe(mug?.defaultPrice);
  // Both tries carried the new photo, so one more than before shows that the second did not add it
  // again.
  expect(saved?.gallery).toHaveLength(Number(mug?.gallery.length) + 1);
});

it('adds a photo once, although the book details fail after it and are saved again', async () => {
  await signInAs(sandbox, 'sofia');
  const find = async () => (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === '501');
  const mug = await find();
  // Opened as digital, so that the book details are saved in a request of their own.
  await open(mug && { ...mug, shipping: 'Digital' });
  device.pickers.choose('new.jpg');
  await press('Add photos or videos');
  await press('Close');
  await type('Author', 'Ana Reyes');
  await settle(sandbox);
  await sandbox.fail('PUT products/:id/book-info', { status: 500 });
  // The same steps run twice. The first round stores the product with its photo and then fails at
  // the book details; the second has only those left to save.
  for (const told of [/^Couldn't save the book details/, 'Product edit successfully']) {
    await press('Save');
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));
    await act(async () => device.alerts.press('Save anyway'));
    await lastToast(told);
  }
  expect((await find())?.gallery).toHaveLength(Number(mug?.gallery.length) + 1);
});

it('edits a product that has a cover and no gallery, and keeps its picture', async () => {
  await signInAs(sandbox, 'sofia');
  const vase = (await fetchSellerProducts({ limit: 20 })).find(({ name }) => name === 'Terracotta vase');
  await open(vase);
  await type('Product name', 'Clay vase');
  await press('Save');
  await lastToast('Product edit successfully');
  const saved = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === vase?.id);
  // `toMatchObject` compares array lengths, so the cover must have become exactly one gallery
  // picture.
  expect(saved).toMatchObject({ name: 'Clay vase', gallery: [{ type: 'IMAGE' }] });
});

it('saves with the photo that was still being prepared', async () => {
  const mug = await openMug();
  // Returns a function that finishes the preparation. Save is pressed before it is called, so the
  // save has to wait for the photo instead of leaving without it.
  const made = device.pickers.chooseLate('handle.jpg');
  await press('Add photos or videos');
  await press('Save');
  await act(async () => made());
  await press('Close');
  await lastToast('Product edit successfully');
  const saved = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === mug?.id);
  expect(saved?.gallery).toHaveLength(Number(mug?.gallery.length) + 1);
});

it('takes the brand that is still being typed', async () => {
  await openMug();
  // The field gets focus and text but neither blur nor submit, so the brand is still unconfirmed
  // when Save is pressed. It is sent all the same, without the spaces around it.
  await fireEvent(screen.getByLabelText('Brand'), 'focus');
  await type('Brand', ' Halden ');
  await press('Save');
  await lastToast('Product edit successfully');
  const [sent] = await sandbox.requests('PUT products/:id');
  expect(sent?.body).toMatchObject({ brand: 'Halden' });
});

it('says which product of a sale cannot cost more, and stays', async () => {
  await openMug();
  await type('Full price', '90');
  // Here the refusal is an object with a code, where other tests use a string or a list, and the
  // form has to find the code in each shape.
  await sandbox.fail('PUT products/:id', { status: 400, body: { message: { code: 'BF_PRICE_LOCKED' } } });
  await press('Save');
  await lastToast(/its price cannot go up until the event ends/);
  expect(screen.getByLabelText('Full price')).toHaveDisplayValue('90');
});

it('takes what is on the shelf by now as what buyers can have', async () => {
  const mug = await openMug();
  expect(screen.getByLabelText('Inventory')).toHaveDisplayValue(String(mug?.remained));
  await type('Inventory', '20');
  await press('Save');
  await lastToast('Product edit successfully');
  const saved = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === mug?.id);
  // The number typed is what can still be sold. With 7 sold already, 20 stays 20 and does not
  // become 13, and the sold counter is left alone.
  expect(saved).toMatchObject({ remained: 20, sold: mug?.sold });
});

it('asks for the stores and the categories again when they did not come', async () => {
  await signInAs(sandbox, 'sofia');
  // Empties the shared store, so that the form cannot fall back on a list from before and has to
  // ask the server.
  store.dispatch(setStoresList([]));
  await sandbox.fail('GET stores');
  await sandbox.fail('GET category');
  await open();
  // This one reloads the stores. The categories offer their own retry after their list is opened,
  // so the order of the presses decides which button is meant.
  await press('Try again');
  await press(/^Store/);
  await fireEvent.press(await screen.findByText('Terra Ceramics'));
  await press(/^Category/);
  await press('Try again');
  await settle(sandbox);
  expect(screen.getByRole('radio', { name: 'Shoes' })).toBeOnTheScreen();
});

/** Everything but the store, which is chosen by opening the form for it. */
async function openFilled(teamStoreId: string) {
  await signInAs(sandbox, 'sofia');
  await render(<AddProduct />, { wrapper: onScreenWith({ teamStoreId }) });
  await settle(sandbox);
  device.pickers.choose('cup.mp4');
  await press('Add photos or videos');
  // Waits until the video is part of the form, so that a test may save straight after this helper.
  await screen.findByRole('button', { name: 'Remove item 1' });
  await type('Product name', 'Cup');
  await type('Description', 'Blue');
  // Entered as people write it: the creation test expects `12,5` to be sent as `12.5`, and `3
  // pieces` as `3`.
  await type('Full price', '12,5');
  await type('Cost per item', '0.50');
  await type('Inventory', '3 pieces');
  // This SKU is already taken. A test that wants its product created must type another one first,
  // as the callers do.
  await type('SKU', 'SKU-501');
  for (const choice of ['New', 'Active', /^S · /, '0–1 kg']) await press(choice);
  await press(/^Category/);
  await fireEvent.press(await screen.findByRole('radio', { name: 'Shoes' }));
}

it('has little to lose in a price, which brings its currency', async () => {
  await signInAs(sandbox, 'sofia');
  await open();
  await type('Full price', '1');
  await type('Full price', '12');
  // A price alone does not count as work worth a warning, even typed in two steps and with the
  // currency it sets beside itself. A name does.
  expect(losesWork(productFormOf('new'))).toBe(false);
  await type('Product name', 'Cup');
  expect(losesWork(productFormOf('new'))).toBe(true);
});

/**
 * Counts refused tries as well as the one that succeeds.
 */
const created = () => sandbox.requests('POST products');

it('keeps the form through each refusal, and creates one product only', async () => {
  await openFilled('1');
  await press('Save');
  await lastToast(/^A product with this SKU already exists/);

  await type('SKU', 'CUP-1');
  // Both refusals come as a message inside the answer's data, once as a list and once as a plain
  // string, and neither may pass for a created product.
  await sandbox.answer('POST products', { data: { message: ['need_admin_to_verify'] } });
  await press('Save');
  await press('Got it');
  await sandbox.answer('POST products', { data: { message: 'STORE_ADDRESS_REQUIRED' } });
  await press('Save');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Cancel'));

  await press('42');
  await press('40');
  // By now the product itself exists. Only its sizes fail, so the form must go on to the next step
  // and not offer to create the product anew.
  await sandbox.fail('POST products/variant', { status: 500 });
  await press('Save');
  // The sizes failed, so they are offered as variants.
  await screen.findByText('Add Variant');
  const requests = await created();
  // One for the taken SKU, one for the review, one for the address and one that went through.
  expect(requests).toHaveLength(4);
  expect(requests.at(-1)?.body).toMatchObject({ defaultPrice: '12.5', total: '3', storeId: '1', sold: '0' });
  expect((await sandbox.requests('POST products/variant'))[0]?.body).toMatchObject({
    variants: [{ type: 'size', values: ['42', '40'] }],
  });

  // A further Save after the creation must not make a second product, so the count stays at four.
  await press('Save');
  expect(await created()).toHaveLength(4);
});

it('offers no address sheet to a seller who has left the form, and says that their product was not saved', async () => {
  await openFilled('1');
  await sandbox.answer('POST products', { data: { message: 'STORE_ADDRESS_REQUIRED' } });
  const release = await sandbox.hold('POST products');
  await press('Save');
  // The request has to be on its way before the form goes, or there would be no refusal to come
  // back to an absent seller.
  await waitFor(async () => expect(await created()).toHaveLength(1));
  await screen.unmount();
  await release();
  // Compares the whole list, so there is one toast and no more. It names the product, because the
  // form that would give it context is no longer there.
  await waitFor(() =>
    expect(device.toasts).toEqual(["Cup: This didn't go through. What you typed is still there."]),
  );
  expect(device.alerts.open).toEqual([]);
});

it('creates one product when the first answer got lost', async () => {
  await openFilled('1');
  await type('SKU', 'CUP-4');
  // The product is created, but neither the answer nor the search for it afterwards gets through,
  // so the form has to report a failure.
  await loseForGood(sandbox, 'POST products', 'GET products/seller/filter', () => press('Save'));
  await lastToast(/^We couldn’t save your product/);
  // A buyer is quicker than the second try.
  const cups = async () => (await fetchSellerProducts({ limit: 20 })).filter(({ name }) => name === 'Cup');
  const [cup] = await cups();
  // One of the three pieces is sold before the seller tries again.
  const sale = { sold: 1, remained: 2, imageIds: cup?.gallery.map(({ id }) => id).join(), units: undefined };
  await sandbox.actAs('sofia', 'PUT', `/market/products/${cup?.id}`, { ...cup, ...sale });
  await type('Full price', '15');
  await press('Save');
  await screen.findByText('Add Variant');
  // A single product, now at the new price of 15. The stock stays at 2, as the second try must not
  // set it back to the 3 in the form.
  expect(await cups()).toMatchObject([{ defaultPrice: 15, sold: 1, remained: 2 }]);
});

it('leaves a product alone whose answer got lost when the next one is typed over it', async () => {
  await openFilled('1');
  await type('SKU', 'CUP-8');
  await loseForGood(sandbox, 'POST products', 'GET products/seller/filter', () => press('Save'));
  await lastToast(/^We couldn’t save your product/);
  await screen.unmount();

  await render(<AddProduct />, { wrapper: onScreenWith({ teamStoreId: '1' }) });
  // The new form already has the video, as the draft outlived the unmount. The test replaces the
  // picture, name and SKU, so nothing of the cup remains in it.
  await press('Remove item 1');
  device.pickers.choose('lamp.mp4');
  await press('Add photos or videos');
  await screen.findByRole('button', { name: 'Remove item 1' });
  await type('Product name', 'Lamp');
  await type('SKU', 'LAMP-8');
  await press('Save');
  await screen.findByText('Add Variant');
  // The newest comes first. The cup keeps its own name, which shows that the lamp was created and
  // not written over the product from the lost answer.
  expect(await fetchSellerProducts({ limit: 2 })).toMatchObject([{ name: 'Lamp' }, { name: 'Cup' }]);
});

it('tells a seller how many are on sale once each size of a new product has a stock of its own', async () => {
  await openFilled('1');
  await type('SKU', 'CUP-8');
  for (const size of ['38', '39', '40']) await press(size);
  await press('Save');
  // Each size gets the stock that was typed: 3 sizes with 3 pieces make 9, where the seller
  // entered 3.
  await lastToast(/^Product created\. .* 9 are available/);
});

it('offers variants of the new product also to a seller who opened the form again meanwhile', async () => {
  // The replacement stops the real navigation, so the test can read the target without leaving the
  // form.
  const opened = jest.spyOn(navigation, 'replace').mockReturnValue(undefined);
  await openFilled('1');
  await type('SKU', 'CUP-6');
  // The server creates the product, but the answer waits until `answer` is called, by which time
  // another instance of the form is on screen.
  const answer = await sandbox.holdAnswer('POST products');
  await press('Save');
  await screen.unmount();
  await render(<AddProduct />, { wrapper: onScreenWith({ teamStoreId: '1' }) });
  await act(answer);
  await press('YES');
  const cup = (await fetchSellerProducts({ limit: 20 })).find(({ name }) => name === 'Cup');
  expect(opened).toHaveBeenLastCalledWith('AddVariant', { productId: cup?.id, scr: 1 });
});

it('says at each field what is missing, until it is there', async () => {
  await openFilled('1');
  await type('SKU', '');
  await press('Save');
  // Only the SKU was emptied, so one message is right; a second would blame a filled field.
  expect(await screen.findAllByRole('alert')).toHaveLength(1);
  // 99 is above the full price of 12.5. After the refused Save the messages follow the typing, so
  // this one joins the first without another press.
  await type('Sale price, if any', '99');
  expect(screen.getAllByText(/^Please fill this in|^The sale price must/)).toHaveLength(2);
  await type('SKU', 'CUP-5');
  await type('Sale price, if any', '9');
  expect(screen.queryByRole('alert')).toBeNull();
  expect(await created()).toHaveLength(0);
});

it('asks before a digital product goes on sale without its file', async () => {
  await openFilled('1');
  await type('SKU', 'CUP-2');
  await fireEvent.press(screen.getByRole('switch'));
  await press('Save');
  await waitFor(() => expect(device.alerts.open.at(-1)?.title).toBe('The file is missing'));
  await act(async () => device.alerts.press('Cancel'));
  // Cancel must stop before anything is sent, since a request would already put the product on
  // sale.
  expect(await created()).toHaveLength(0);

  await press('Save');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Save anyway'));
  await screen.findByText('Add Variant');
  const [sent] = await created();
  expect(sent?.body).toMatchObject({ shipping: 'Digital' });
  // The helper filled the form before the switch was turned, so choices that apply to shipped
  // goods are still in it and must be left out.
  expect(sent?.body).not.toHaveProperty('packageSize');
});

it('sells the file that was chosen last, although it is still being copied', async () => {
  await openFilled('1');
  await type('SKU', 'CUP-9');
  await fireEvent.press(screen.getByRole('switch'));
  device.pickers.choose('draft.pdf');
  await press('Upload file');
  await screen.findByText('draft.pdf');
  // The replacement is chosen but not yet copied when Save is pressed. Taking whatever is ready
  // would sell `draft.pdf`.
  const copied = device.pickers.chooseLate('final.pdf');
  await press('Replace');
  await press('Save');
  await act(async () => copied());
  await screen.findByText('Add Variant');
  const [cup] = await fetchSellerProducts({ limit: 1 });
  expect(await DigitalFiles.get(String(cup?.id))).toMatchObject({ fileName: 'final.pdf' });
});

it('keeps the book details of a new product that could not be saved, for its next edit', async () => {
  await openFilled('1');
  await type('SKU', 'CUP-7');
  await fireEvent.press(screen.getByRole('switch'));
  await type('Author', 'Ana Reyes');
  // The product is created, but its book details never reach the server.
  await sandbox.drop('PUT products/:id/book-info');
  await press('Save');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Save anyway'));
  await screen.findByText('Add Variant');
  await screen.unmount();
  await open((await fetchSellerProducts({ limit: 20 })).find(({ name }) => name === 'Cup'));
  // The server has no author for this product, so the value can only come from what the form kept
  // after the failed request.
  expect(screen.getByLabelText('Author')).toHaveDisplayValue('Ana Reyes');
});

it('shows the file that buyers get after an upload and a removal whose answers got lost', async () => {
  await signInAs(sandbox, 'sofia');
  const mug = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === '501');
  await open(mug && { ...mug, shipping: 'Digital' });
  device.pickers.choose('glazes.pdf');
  // The file arrives and only the answer is missing, so the form must find out what the server
  // holds before it tells the seller. The removal below is the same case.
  await sandbox.lose('POST products/:id/digital-file');
  await press('Upload file');
  await lastToast('File uploaded');
  expect(screen.getByText('glazes.pdf')).toBeOnTheScreen();

  await sandbox.lose('DELETE products/:id/digital-file');
  await press('Remove');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Remove'));
  await lastToast('File removed');
  expect(screen.queryByText('glazes.pdf')).toBeNull();
});

it('tells a seller who has saved the product and gone on that its file never arrived', async () => {
  await openMug();
  await fireEvent.press(screen.getByRole('switch', { name: /^Digital product/ }));
  await settle(sandbox);
  device.pickers.choose('book.pdf');
  // The upload hangs until `breakOff` ends it, which leaves time to save the product and leave the
  // form while it still runs.
  const breakOff = await sandbox.stall('POST products/:id/digital-file');
  await press('Upload file');
  await screen.findByText(/^Uploading/);
  await press('Save');
  await lastToast('Product edit successfully');
  await screen.unmount();
  await breakOff();
  // The toast starts with the product's name, because the seller is elsewhere when it comes.
  await lastToast(/^Stoneware mug: .*upload/i);
});

it('replaces a file that the seller has sent without an answer', async () => {
  await signInAs(sandbox, 'sofia');
  const mug = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === '501');
  await open(mug && { ...mug, shipping: 'Digital' });
  await settle(sandbox);
  const FILE = 'products/:id/digital-file';
  device.pickers.choose('draft.pdf');
  // The server now has `draft.pdf`, but the form can neither hear nor read that. The next upload
  // must replace it as the seller's own file and not hold back as it would for a colleague's.
  await loseForGood(sandbox, `POST ${FILE}`, `GET ${FILE}`, () => press('Upload file'));
  await settle(sandbox);
  device.pickers.choose('book.pdf');
  await press('Upload file');
  await lastToast('File uploaded');
  // The single toast is the success; the lost upload raised none.
  expect(device.toasts).toHaveLength(1);
  expect(await DigitalFiles.get('501')).toMatchObject({ fileName: 'book.pdf' });
});

it('replaces and removes no file that a colleague has put in place of the one that shows', async () => {
  await signInAs(sandbox, 'sofia');
  const mug = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === '501');
  // Uploads through the API and past the form, as a colleague would. The size of 4 matches the
  // four characters of `%PDF`.
  const upload = (name: string) =>
    DigitalFiles.upload('501', {
      uri: device.files.add(name, '%PDF'),
      name,
      type: 'application/pdf',
      size: 4,
    });
  await upload('draft.pdf');
  await open(mug && { ...mug, shipping: 'Digital' });
  await screen.findByText('draft.pdf');
  await upload('new.pdf');
  device.pickers.choose('draft 2.pdf');
  await press('Replace');
  expect(await screen.findByText('new.pdf')).toBeOnTheScreen();
  // Both requests are the helper's, for `draft.pdf` and `new.pdf`. Replace sent nothing and showed
  // the file that is there now.
  expect(await sandbox.requests('POST products/:id/digital-file')).toHaveLength(2);

  await upload('book.pdf');
  await press('Remove');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Remove'));
  expect(await screen.findByText('book.pdf')).toBeOnTheScreen();
  // The seller confirmed the removal of `new.pdf`, while `book.pdf` had taken its place, so
  // nothing may be deleted.
  expect(await sandbox.requests('DELETE products/:id/digital-file')).toEqual([]);
});

it('leads from a refusal to the stores, and to the account that the seller lacks', async () => {
  const opened = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
  await openFilled('1');
  await type('SKU', 'CUP-3');
  await sandbox.fail('POST products', { status: 400, body: { message: ['need_admin_to_verify'] } });
  await press('Save');
  await press('My stores');
  await waitFor(() => expect(opened).toHaveBeenLastCalledWith('Stores'));

  await sandbox.fail('POST products', { status: 400, body: { message: 'SELLER_PRODUCT_LIMIT' } });
  await press('Save');
  await press('Open business account');
  expect(opened).toHaveBeenLastCalledWith('CorvantaBank', { from: 'seller', open: 'business' });
});

it('offers no price for an auction, where none counts, and saves the rest', async () => {
  await signInAs(sandbox, 'omar');
  const camera = (await fetchSellerProducts({ limit: 50 })).find(({ name }) =>
    name.startsWith('Rangefinder'),
  );
  // The price of 0 must not stop the save: an auction shows its own price as text and has no price
  // field to fill.
  await open(camera && { ...camera, defaultPrice: 0 });
  expect(screen.getByText('€80,00')).toBeOnTheScreen();
  expect(screen.queryByLabelText('Full price')).toBeNull();
  await type('Product name', 'Rangefinder, 1968');
  await press('Save');
  await lastToast('Product edit successfully');
});

it('sums up the prices and the stock of the sizes, and leads to them, where buyers go by no others', async () => {
  const opened = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
  await signInAs(sandbox, 'sofia');
  await Product.postVariant({ productId: '501', variants: [{ type: 'size', values: ['S', 'M'] }] });
  const mug = (await fetchSellerProducts({ limit: 20 })).find(({ id }) => id === '501');
  const [small, medium] = mug?.productVariantCombination ?? [];
  // Ends the test with a clear message if the sizes are missing, and lets TypeScript treat all
  // three values as present below.
  if (!mug || !small || !medium) throw new Error('no sizes');
  // Prices of 50 and 60 give the range €50.00–€60.00, and a stock of 4 and 0 adds up to 4.
  const sizes = [
    { ...small, price: 50, remained: 4 },
    { ...medium, price: 60, remained: 0 },
  ];
  // The product's own price is set to 0, so a label that used it instead of the sizes would be
  // noticed.
  await open({ ...mug, defaultPrice: 0, productVariantCombination: sizes });
  expect(screen.queryByLabelText(/^Sale price/)).toBeNull();
  expect(screen.getByRole('button', { name: 'Full price · €50.00–€60.00' })).toBeOnTheScreen();
  await press('Inventory · 4');
  expect(opened).toHaveBeenLastCalledWith('VariantList', { productId: '501', screen: 2 });
  await type('Product name', 'Mug in sizes');
  await press('Save');
  await lastToast('Product edit successfully');
});

it('shows a seller the prices of sizes that a colleague has added meanwhile, and calls none saved that no buyer pays', async () => {
  await openMug();
  const sizes = { productId: 501, variants: [{ type: 'size', values: ['S', 'M'] }] };
  await sandbox.actAs('sofia', 'POST', '/market/products/variant', sizes);
  // The form still shows a price field, but buyers pay the sizes' €24.00 by now, so storing 30
  // would change nothing for them.
  await type('Full price', '30');
  await type('Product name', 'Mug in sizes');
  await press('Save');
  await screen.findByRole('button', { name: /^Full price · €24.00/ });
  expect(device.toasts).toEqual(['Prices and stock of the variants · €24.00']);
  // The first Save stops before writing and shows the sizes instead. The new name waits for the
  // second Save, once the seller has seen what holds.
  expect(await sandbox.requests('PUT products/:id')).toEqual([]);
  await press('Save');
  await lastToast('Product edit successfully');
  expect((await fetchProductPage('501')).details).toMatchObject({ name: 'Mug in sizes', defaultPrice: 24 });
});

it('saves a product at the next tap whose new sizes were added without an answer', async () => {
  const mug = await openMug();
  await screen.unmount();
  const variants = [{ color: '', size: 'S' }];
  // A price change goes along with the new size. After the lost answer the product already has
  // sizes, and the form must not take its own for a colleague's and stop again.
  const edited = { ...mug, defaultPrice: 30 };
  await render(<AddProduct />, { wrapper: onScreenWith({ data: mug, edited, variants }) });
  await settle(sandbox);
  await sandbox.lose('POST products/variant');
  await press('Save');
  await lastToast(/^We couldn’t save your product changes/);
  await press('Save');
  await lastToast('Product edit successfully');
  // One failure and one success, with no notice about prices in between.
  expect(device.toasts).toHaveLength(2);
});

it('leads a seller without a store to one', async () => {
  const opened = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
  await signInAs(sandbox, 'ava');
  await open();
  await press('Stores');
  expect(opened).toHaveBeenLastCalledWith('Stores');
});

it('keeps the draft of a seller whose store is under review, also after the app has ended and the store is approved', async () => {
  // The store exists but is not yet approved, which the form can read from the list of stores
  // before it sends anything.
  const atlas = { id: 9, name: 'Atlas', status: 'Active', isverifyByAdmin: false };
  await signInAs(sandbox, 'ava');
  await sandbox.answer('GET stores', { items: [atlas] });
  await open();
  await press('Save');
  await screen.findByText(/Your draft stays here/);
  await press('Got it');
  await type('Product name', 'Atlas');
  await fireEvent.press(screen.getByRole('switch'));
  await type('Author', 'Ana Reyes');
  // So Back need not ask.
  expect(losesWork(productFormOf('new'))).toBe(false);
  await screen.unmount();
  // Like the end of the app, this leaves only what the phone has stored.
  await signInAs(sandbox, 'sofia');
  // Another user on the same phone must not see the draft, so it has to be kept per user.
  await open();
  expect(screen.getByLabelText('Product name')).toHaveDisplayValue('');
  await screen.unmount();
  await signInAs(sandbox, 'ava');
  // Only the approval has changed since. The draft must come back with its book details too, not
  // just the product's own fields.
  await sandbox.answer('GET stores', { items: [{ ...atlas, isverifyByAdmin: true }] });
  await open();
  expect(screen.getByLabelText('Product name')).toHaveDisplayValue('Atlas');
  expect(screen.getByLabelText('Author')).toHaveDisplayValue('Ana Reyes');
});

it('promises to keep only the draft of a new product, and keeps it, where the server alone knows of the review', async () => {
  const refusal = { status: 400, body: { message: ['need_admin_to_verify'] } };
  await openMug();
  await type('Product name', 'Stoneware mug, blue');
  // The list of stores gave no hint of the review, so the refusal is the first that the form hears
  // of it.
  await sandbox.fail('PUT products/:id', refusal);
  await press('Save');
  await screen.findByText('Store under review');
  // For an edit of an existing product no such draft is kept, so the promise must not appear.
  expect(screen.queryByText(/Your draft stays here/)).toBeNull();
  await screen.unmount();

  await openFilled('1');
  await type('SKU', 'CUP-4');
  await sandbox.fail('POST products', refusal);
  await press('Save');
  await screen.findByText(/Your draft stays here/);
  await press('Got it');
  await screen.unmount();
  // Like the end of the app, this leaves only what the phone has stored.
  await signInAs(sandbox, 'ava');
  // Signing in as someone else and back clears what was held in memory, so the name found below
  // has come from storage.
  await signInAs(sandbox, 'sofia');
  await render(<AddProduct />, { wrapper: onScreenWith({ teamStoreId: '1' }) });
  await settle(sandbox);
  expect(screen.getByLabelText('Product name')).toHaveDisplayValue('Cup');
});
