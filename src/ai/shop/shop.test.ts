/*
 * Tests the way from starting a draft to products on sale against a sandbox service, mostly where
 * answers get lost, come late or cross with edits from elsewhere. The tests share one pattern:
 * sign in, disturb a call, repeat the work, then compare the number of requests, stores or
 * products with the number from before. Most of them work on the draft `READY`, through an editor
 * from `openDraftEditor`. Since editors are kept and reused, several tests announce an account
 * change to see what survives without them.
 */
import { waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { Product } from '@/core/api/Product';
import { notifyAccountChange } from '@/lib/accountChange';
import { readProductItems } from '@/market/product/readProduct';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import type { AiStoreResult } from './client/AiStoreDraft';
import { type AiStoreRequest, ZibboAi } from './client/ZibboAi';
import { openDraftEditor } from './editor/createDraftEditor';
import { chargeDraft } from './publish/chargeDraft';
import { createStoreFrom } from './store/createStoreFrom';
import { fetchMyStores } from './store/myStores';
import { isPublished } from './store/storeRules';
import { startDraft } from './wizard/startDraft';

const sandbox = setUpSandbox();
const START = 'POST ai-store/draft';
const PRODUCTS = 'POST /market/products';
/**
 * This draft must already have a result, or `readyStore` throws.
 */
const READY = '7001';

const request: AiStoreRequest = {
  mode: 'interview',
  lang: 'en',
  answers: { what: 'Mugs' },
  photoUrls: [],
  payWith: 'rAVUD',
};

/**
 * Reads a single page of 50, so the counts in the tests hold for stores of up to 50 products.
 */
const fetchProducts = async (storeId: number) =>
  readProductItems(await Product.sellerProducts({ page: 1, limit: 50, storeId }));

async function readyStore(): Promise<AiStoreResult> {
  const { result } = await ZibboAi.draft(READY);
  if (!result) throw new Error('The draft is not ready');
  return result;
}

/**
 * Reads the ledger of one fixed member, whoever is signed in at the time.
 */
const balance = async () =>
  (await sandbox.read<{ rAVUD: number }>('ledger/balances', { username: 'ava' })).rAVUD;

it('pays once for a start or a charge whose answer is lost, and opens what was made', async () => {
  await signInAs(sandbox, 'ava');
  await startDraft(request);
  // Read after a first complete start, so that what is missing later was taken by the disturbed
  // calls alone.
  const before = await balance();

  // An unreadable answer makes the start fail. The start after it loses its answer too, but finds
  // the draft and returns it as the newest in the list.
  await sandbox.garble(START);
  await expect(startDraft(request)).rejects.toThrow();
  await sandbox.lose(START);
  const { id } = await startDraft(request);
  expect((await ZibboAi.drafts())[0]?.id).toBe(id);
  // What the garbled and the lost start took together counts as one price. The charge below must
  // add exactly one more, which makes `2 * price`; a second payment anywhere would break that sum.
  const price = before - (await balance());
  expect(price).toBeGreaterThan(0);

  await sandbox.lose('POST ai-store/charge');
  await chargeDraft(READY, 'rAVUD');
  expect(before - (await balance())).toBeCloseTo(2 * price);
  // A clear refusal has to reach the caller with its code, unlike a lost answer, after which the
  // draft is looked up.
  await sandbox.run('ledger/balance', { username: 'ava', token: 'rAVUD', amount: 1 });
  await expect(startDraft(request)).rejects.toMatchObject({ code: 'AIS_BALANCE_LOW' });
});

it('starts no second generation while nobody can tell of the first', async () => {
  await signInAs(sandbox, 'ava');
  const before = (await sandbox.requests(START)).length;
  // Both the start and the look for its draft fail here, so nobody knows whether a draft was made.
  expect(await lostForGood(START, 'GET ai-store/drafts', () => startDraft(request))).toBe('failed');
  // An answer without a list does not settle that either, so the next start must throw instead of
  // sending a second request.
  await sandbox.answer('GET ai-store/drafts', { data: {} });
  await expect(startDraft(request)).rejects.toThrow();
  const { id } = await startDraft(request);
  expect((await ZibboAi.drafts())[0]?.id).toBe(id);
  // Three calls of `startDraft`, but a single request: the last call found the draft of the first.
  expect(await sandbox.requests(START)).toHaveLength(before + 1);
});

it('starts the first one after a lost request, where the service leaves out an empty list', async () => {
  await signInAs(sandbox, 'ava');
  // Here every look gives an answer without a list. If that were taken for unknown each time, no
  // draft could ever be started; so the first call may fail, but the second must begin one.
  await sandbox.answer('GET ai-store/drafts', { data: {} }, { times: Infinity });
  await sandbox.drop(START);
  await expect(startDraft(request)).rejects.toThrow();
  expect(await startDraft(request)).toHaveProperty('id');
});

it('makes one store and publishes each product once, whatever gets lost', async () => {
  await signInAs(sandbox, 'sofia');
  const opened = await readyStore();
  const editor = openDraftEditor(READY, opened);
  const storeId = await createStoreFrom(READY, editor.work.get());
  // The name differs in case and outer spaces, yet the store made a moment ago is returned instead
  // of a name conflict.
  expect(await createStoreFrom(READY, { ...editor.work.get(), name: ' luna & CLAY ' })).toBe(storeId);
  await expect(
    createStoreFrom(READY, { ...editor.work.get(), name: 'Nightowl Audio' }),
  ).rejects.toMatchObject({
    code: 'STORE_NAME_EXISTS',
  });

  // A refusal is returned and not thrown. The pending store is reported first, and the missing
  // address shows once the store is approved.
  expect(await editor.publish(storeId)).toEqual({ published: 0, failure: { kind: 'storePending' } });
  await sandbox.settle('sofia', 'Approve the store');
  expect(await editor.publish(storeId)).toMatchObject({ failure: { kind: 'address' } });
  const address = { address: 'Via Roma 1', city: 'Florence', postalCode: '50100', countryId: 1 };
  await sandbox.actAs('sofia', 'PUT', `/market/shipment/origin/${storeId}`, address);

  const sentBefore = (await sandbox.requests(PRODUCTS)).length;
  // One product's answer is lost and the look for it fails as well, so the first run can vouch for
  // three of the four.
  await sandbox.lose(PRODUCTS);
  await sandbox.fail('GET /market/products/seller/filter');
  const first = editor.publish(storeId);
  // Opened while the first run is still going, to show that a second run is turned away with
  // `undefined`.
  const reopened = openDraftEditor(READY, editor.work.get());
  expect(await reopened.publish(storeId)).toBeUndefined();
  expect(await first).toMatchObject({ published: 3, failure: { kind: 'other' } });
  // The next run finds the uncertain product on sale and counts it without sending it again. That
  // is why four requests suffice for four products, although there were several runs.
  expect(await editor.publish(storeId)).toEqual({ published: 1 });
  // Another phone writes the store as it was before.
  await sandbox.actAs('sofia', 'PUT', `/api/ai-store/drafts/${READY}`, { result: opened });
  // The draft was just overwritten with products that are not marked as published, and still
  // nothing is sold twice; the check below shows that the marks are back.
  expect(await editor.publish(storeId)).toMatchObject({ published: 0 });
  expect(await sandbox.requests(PRODUCTS)).toHaveLength(sentBefore + 4);
  expect((await readyStore()).products.every(isPublished)).toBe(true);
});

/**
 * Runs `work` while the answer to `call` is lost and `look` cannot clear it up. A rejection
 * becomes the string `failed`, so tests can compare it; work that reports its failure in its
 * result, as `publish` does, comes through unchanged.
 */
const lostForGood = async (call: string, look: string, work: () => Promise<unknown>) => {
  let outcome: Promise<unknown> | undefined;
  await loseForGood(sandbox, call, look, async () => {
    // The promise is kept but not awaited here, so `loseForGood` gets control back while the work
    // is still under way. The wait comes with the return.
    outcome = work().catch(() => 'failed');
  });
  return outcome;
};

it('finds a store and a product that were changed after a lost answer, and sells each as it is by now', async () => {
  await signInAs(sandbox, 'sofia');
  const editor = openDraftEditor(READY, await readyStore());
  const before = (await fetchMyStores()).length;
  const make = () => createStoreFrom(READY, editor.work.get());
  expect(await lostForGood('POST /market/stores', 'GET /market/stores', make)).toBe('failed');
  // The name changes between the lost attempt and the repeat, so the store cannot be found by the
  // new name; the repeat has to recognise it and rename it.
  editor.edit((result) => ({ ...result, name: 'Luna Studio' }));
  const storeId = await make();
  const stores = await fetchMyStores();
  expect(stores).toHaveLength(before + 1);
  expect(stores.find(({ id }) => id === storeId)?.name).toBe('Luna Studio');

  await sandbox.settle('sofia', 'Approve the store');
  const address = { address: 'Via Roma 1', city: 'Florence', postalCode: '50100', countryId: 1 };
  await sandbox.actAs('sofia', 'PUT', `/market/shipment/origin/${storeId}`, address);
  const [first, second, third] = editor.work.get().products;
  // Holds the first product's request so that the edits below fall in the middle of the run.
  const release = await sandbox.hold(PRODUCTS);
  const run = editor.publish(storeId);
  await waitFor(async () => expect(await sandbox.requests(PRODUCTS)).toHaveLength(1));
  editor.editProduct(second?.id ?? '', { price: 99 });
  editor.editProduct(third?.id ?? '', { removed: true });
  await release();
  // Four products less the one removed during the run. The second is sold at 99, so a product is
  // taken as it is when its turn comes, not as it was when the run began.
  expect(await run).toEqual({ published: 3 });
  const onSale = await fetchProducts(storeId);
  expect(onSale.map(({ name }) => name)).not.toContain(third?.name);
  expect(onSale.find(({ name }) => name === first?.name)?.defaultPrice).toBe(first?.price);
  expect(onSale.find(({ name }) => name === second?.name)?.defaultPrice).toBe(99);

  editor.editProduct(third?.id ?? '', { removed: false });
  const publish = () => editor.publish(storeId);
  // The third product is back and reaches the shop, but its answer is lost for good.
  expect(await lostForGood(PRODUCTS, 'GET /market/products/seller/filter', publish)).toMatchObject({
    failure: { kind: 'other' },
  });
  // As with the store, the product now has another name and price than the one that was sent. The
  // repeat must change that one to `Renamed` at 12, leaving four on sale and not five.
  editor.editProduct(third?.id ?? '', { name: 'Renamed', price: 12 });
  expect(await publish()).toEqual({ published: 1 });
  expect(await fetchProducts(storeId)).toHaveLength(4);
  expect((await fetchProducts(storeId)).find(({ name }) => name === 'Renamed')?.defaultPrice).toBe(12);
});

it('finds a store of several lines that is renamed once the seller has changed the account', async () => {
  await signInAs(sandbox, 'sofia');
  const store = await readyStore();
  await lostForGood('POST /market/stores', 'GET /market/stores', () => createStoreFrom(READY, store));
  // Counted after the lost attempt, so the list already holds the store that was made. The same
  // length at the end means that it was found again and not made twice.
  const made = await fetchMyStores();
  notifyAccountChange();
  await createStoreFrom(READY, { ...store, name: 'Luna Studio' });
  expect(await fetchMyStores()).toHaveLength(made.length);
});

it('puts a product on sale once for a seller who changes the account meanwhile, and comes back', async () => {
  await signInAs(sandbox, 'sofia');
  const storeId = (await fetchMyStores())[0]?.id ?? 0;
  const before = (await fetchProducts(storeId)).length;
  // Opens the editor from a newly read draft each time, as a seller who comes back would.
  const publish = async () => openDraftEditor(READY, await readyStore()).publish(storeId);
  const release = await sandbox.hold(PRODUCTS);
  // Not awaited, since its request is held and it could not finish before the account changes.
  void publish();
  await waitFor(async () => expect(await sandbox.requests(PRODUCTS)).toHaveLength(1));
  // One entry is awake while the run waits for the held request.
  expect(device.room.awake).toHaveLength(1);
  await signInAs(sandbox, 'ava');
  await signInAs(sandbox, 'sofia');
  const again = publish();
  // Gives the second run time to get going while the first request is still held, so that the two
  // really overlap.
  await delay(200);
  await release();
  // The second run reports all four as published, and the store has just four more, although the
  // held request belonged to the first run.
  expect(await again).toEqual({ published: 4 });
  expect(await fetchProducts(storeId)).toHaveLength(before + 4);
});

it('sells at the price that the seller went back to while an older one was still being saved', async () => {
  await signInAs(sandbox, 'sofia');
  const [SAVE, READ] = ['PUT ai-store/drafts/:id', 'GET ai-store/drafts/:id'];
  const storeId = (await fetchMyStores())[0]?.id ?? 0;
  const editor = openDraftEditor(READY, await readyStore());
  const [mug] = editor.work.get().products;
  // Keeps back the answer and not the request, so the save of 99 can be done while the editor
  // still waits to hear of it.
  const answerSave = await sandbox.holdAnswer(SAVE);
  editor.editProduct('mug', { price: 99 });
  const saving = editor.saveChanges();
  await waitFor(async () => expect(await sandbox.requests(SAVE)).toHaveLength(1));

  // Goes back to the opening price while the save of 99 is open. From here on, 99 is the outdated
  // value.
  editor.editProduct('mug', { price: mug?.price ?? 0 });
  // Counted first because opening the draft has already read it; one more read shows that the run
  // has reached its own.
  const reads = (await sandbox.requests(READ)).length;
  const answerRead = await sandbox.holdAnswer(READ);
  const run = editor.publish(storeId);
  await waitFor(async () => expect(await sandbox.requests(READ)).toHaveLength(reads + 1));
  // The order is the point: the save's answer arrives while the run's read is still open, and the
  // read comes last. Neither may bring 99 back.
  await answerSave();
  await saving;
  await answerRead();
  await run;
  const onSale = await fetchProducts(storeId);
  expect(onSale.find(({ name }) => name === mug?.name)?.defaultPrice).toBe(mug?.price);
});

it('saves an edit over what another phone has written meanwhile, also after a lost answer', async () => {
  await signInAs(sandbox, 'ava');
  const opened = await readyStore();
  const [mug] = opened.products;
  const editor = openDraftEditor(READY, opened);
  await sandbox.lose('PUT ai-store/drafts/:id');
  editor.editProduct('mug', { price: 99 });
  await editor.saveChanges();
  const { products, ...texts } = await readyStore();
  expect(products[0]?.price).toBe(99);
  // What the other phone writes: a new tagline and a stock of 77 for each product, with the price
  // of 99 left as it was saved.
  const result = {
    ...texts,
    tagline: 'Warm clay',
    products: products.map((product) => ({ ...product, stock: 77 })),
  };
  await sandbox.actAs('ava', 'PUT', `/api/ai-store/drafts/${READY}`, { result });
  // The price returns to the value with which the editor was opened. Compared with that, nothing
  // has changed, yet it must be saved over the 99.
  editor.editProduct('mug', { price: mug?.price ?? 0 });
  await editor.saveChanges();
  // The edit replaces the price alone, while the other phone's tagline and stock stay. The empty
  // objects accept any product but fix the number at four.
  expect(await readyStore()).toMatchObject({
    tagline: 'Warm clay',
    products: [{ ...mug, stock: 77 }, {}, {}, {}],
  });
});

it('shows a product at the price at which another phone has put it on sale', async () => {
  await signInAs(sandbox, 'ava');
  const opened = await readyStore();
  const editor = openDraftEditor(READY, opened);
  const [mug, ...others] = opened.products;
  // On sale at 9 through another phone, which this editor does not know yet when it sets 99.
  const onSale = { ...mug, price: 9, publishedProductId: 501 };
  const result = { ...opened, products: [onSale, ...others] };
  await sandbox.actAs('ava', 'PUT', `/api/ai-store/drafts/${READY}`, { result });
  editor.editProduct('mug', { price: 99 });
  await editor.saveChanges();
  // For a product on sale, the price it is sold at wins over the edit, both in the editor and in
  // the saved draft.
  expect(editor.work.get().products[0]).toMatchObject({ price: 9, publishedProductId: 501 });
  expect((await readyStore()).products[0]?.price).toBe(9);
});

it('sells nothing again after a restart, although the draft could not be saved before it', async () => {
  await signInAs(sandbox, 'sofia');
  const storeId = (await fetchMyStores())[0]?.id ?? 0;
  const publish = async () => openDraftEditor(READY, await readyStore()).publish(storeId);
  // No save gets through, so the draft cannot record that its four products are on sale.
  await sandbox.fail('PUT ai-store/drafts/:id', { times: Infinity });
  expect(await publish()).toMatchObject({ published: 4 });
  // Plays the part of the restart. The next run has to learn from elsewhere that all four are
  // sold, and then writes it into the draft.
  notifyAccountChange();
  await sandbox.restore();
  expect(await publish()).toMatchObject({ published: 0 });
  expect((await readyStore()).products.every(isPublished)).toBe(true);
});

it('sends an edit that cannot be saved once, and not again and again', async () => {
  await signInAs(sandbox, 'ava');
  const draft = await ZibboAi.draft(READY);
  const editor = openDraftEditor(READY, await readyStore());
  // Both calls are answered by mocks, so nothing waits for the sandbox while the timers are faked.
  jest.spyOn(ZibboAi, 'draft').mockResolvedValue(draft);
  const save = jest.spyOn(ZibboAi, 'save').mockRejectedValue(new Error('Offline'));
  jest.useFakeTimers();
  editor.editProduct('mug', { price: 30 });
  // A full minute would show a save that repeats itself: it is tried once, and the edit stays
  // marked as unsaved.
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  expect(save).toHaveBeenCalledTimes(1);
  expect(editor.state.get().hasUnsaved).toBe(true);
  jest.restoreAllMocks();
});

it('saves edits by itself, keeps them when that fails, and never writes them for another member', async () => {
  await signInAs(sandbox, 'ava');
  const SAVE = `PUT ai-store/drafts/${READY}`;
  const editor = openDraftEditor(READY, await readyStore());
  await sandbox.fail(SAVE, { status: 500 });
  editor.editProduct('mug', { price: 30 });
  await waitFor(() => expect(editor.state.get().hasUnsaved).toBe(true));
  // While edits are unsaved, opening the draft again must give the same editor, or they would be
  // lost.
  expect(openDraftEditor(READY, await readyStore())).toBe(editor);
  await editor.saveChanges();
  expect(editor.state.get().hasUnsaved).toBe(false);
  expect((await readyStore()).products[0]).toMatchObject({ id: 'mug', price: 30 });

  // What a slow line brings late would undo what another editor has done since.
  const release = await sandbox.hold(SAVE);
  const saving = editor.save();
  expect(openDraftEditor(READY, editor.work.get())).toBe(editor);
  await release();
  await saving;

  device.pickers.choose('own.jpg');
  await editor.uploadProduct('guide');
  // A refused drawing ends up in the editor's state instead of being thrown, and it leaves the
  // logo as it was, as the last check of this block shows.
  await editor.drawArt('logo', 'a forbidden thing');
  expect(editor.state.get().error).toMatchObject({ code: 'AIS_IMAGE_BLOCKED' });
  await editor.drawProduct('mug', 'enhance');
  const { products, logo } = editor.work.get();
  expect(products[0]).toMatchObject({ photoEnhanced: true, photoUrl: expect.stringContaining('enhance') });
  expect(products[3]).toMatchObject({ illustrationUrl: null, photoUrl: products[3]?.sourcePhotoUrl });
  expect(logo?.aiGenerated).toBe(true);

  // The edit is made before the account changes and saved after it. The unchanged count shows that
  // it is not written under the next member.
  const count = (await sandbox.requests(SAVE)).length;
  editor.edit((result) => ({ ...result, name: 'Not mine' }));
  notifyAccountChange();
  await editor.saveChanges();
  expect(await sandbox.requests(SAVE)).toHaveLength(count);
});
