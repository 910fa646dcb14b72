import { waitFor } from '@testing-library/react-native';

import { notifyAccountChange } from '@/lib/accountChange';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import type { AiStoreResult } from './client/AiStoreDraft';
import { type AiStoreRequest, ZibboAi } from './client/ZibboAi';
import { openDraftEditor } from './editor/createDraftEditor';
import { chargeDraft } from './publish/chargeDraft';
import { createStoreFrom } from './store/createStoreFrom';
import { isPublished } from './store/storeRules';
import { startDraft } from './wizard/startDraft';

const sandbox = setUpSandbox();
const START = 'POST ai-store/draft';
const PRODUCTS = 'POST /market/products';
const READY = '7001';

const request: AiStoreRequest = {
  mode: 'interview',
  lang: 'en',
  answers: { what: 'Mugs' },
  photoUrls: [],
  payWith: 'rAVUD',
};

async function readyStore(): Promise<AiStoreResult> {
  const { result } = await ZibboAi.draft(READY);
  if (!result) throw new Error('The draft is not ready');
  return result;
}

const balance = async () =>
  (await sandbox.read<{ rAVUD: number }>('ledger/balances', { username: 'ava' })).rAVUD;

it('pays once for a start or a charge whose answer is lost, and opens what was made', async () => {
  await signInAs(sandbox, 'ava');
  await startDraft(request);
  const before = await balance();

  await sandbox.garble(START);
  await expect(startDraft(request)).rejects.toThrow();
  await sandbox.lose(START);
  const { id } = await startDraft(request);
  expect((await ZibboAi.drafts())[0]?.id).toBe(id);
  const price = before - (await balance());
  expect(price).toBeGreaterThan(0);

  await sandbox.lose('POST ai-store/charge');
  await chargeDraft(READY, 'rAVUD');
  expect(before - (await balance())).toBeCloseTo(2 * price);
  await sandbox.run('ledger/balance', { username: 'ava', token: 'rAVUD', amount: 1 });
  await expect(startDraft(request)).rejects.toMatchObject({ code: 'AIS_BALANCE_LOW' });
});

it('makes one store and publishes each product once, whatever gets lost', async () => {
  await signInAs(sandbox, 'sofia');
  const editor = openDraftEditor(READY, await readyStore());
  const storeId = await createStoreFrom(editor.work.get());
  expect(await createStoreFrom({ ...editor.work.get(), name: ' luna & CLAY ' })).toBe(storeId);
  await expect(createStoreFrom({ ...editor.work.get(), name: 'Nightowl Audio' })).rejects.toMatchObject({
    code: 'STORE_NAME_EXISTS',
  });

  expect((await editor.publish(storeId))?.out).toEqual({ published: 0, stop: 'pending', failed: 0 });
  await sandbox.settle('sofia', 'Approve the store');
  expect((await editor.publish(storeId))?.out).toMatchObject({ stop: 'address' });
  const address = { address: 'Via Roma 1', city: 'Florence', postalCode: '50100', countryId: 1 };
  await sandbox.actAs('sofia', 'PUT', `/market/shipment/origin/${storeId}`, address);

  const sentBefore = (await sandbox.requests(PRODUCTS)).length;
  await sandbox.lose(PRODUCTS);
  await sandbox.fail('GET /market/products/seller/filter');
  const first = editor.publish(storeId);
  const reopened = openDraftEditor(READY, editor.work.get());
  expect(await reopened.publish(storeId)).toBeUndefined();
  expect((await first)?.out).toEqual({ published: 3, stop: null, failed: 1 });
  expect((await editor.publish(storeId))?.out).toEqual({ published: 1, stop: null, failed: 0 });
  expect((await editor.publish(storeId))?.out).toMatchObject({ published: 0 });
  expect(await sandbox.requests(PRODUCTS)).toHaveLength(sentBefore + 4);
  expect((await readyStore()).products.every(isPublished)).toBe(true);
});

it('saves edits by itself, keeps them when that fails, and never writes them for another member', async () => {
  await signInAs(sandbox, 'ava');
  const SAVE = `PUT ai-store/drafts/${READY}`;
  const editor = openDraftEditor(READY, await readyStore());
  await sandbox.fail(SAVE, { status: 500 });
  editor.editProduct('mug', { price: 30 });
  await waitFor(() => expect(editor.state.get().hasUnsaved).toBe(true));
  expect(openDraftEditor(READY, await readyStore())).toBe(editor);
  await editor.saveChanges();
  expect(editor.state.get().hasUnsaved).toBe(false);
  expect((await readyStore()).products[0]).toMatchObject({ id: 'mug', price: 30 });

  device.pickers.choose('own.jpg');
  await editor.uploadProduct('guide');
  await editor.drawArt('logo', 'a forbidden thing');
  expect(editor.state.get().error).toMatchObject({ code: 'AIS_IMAGE_BLOCKED' });
  await editor.drawProduct('mug', 'enhance');
  const { products, logo } = editor.work.get();
  expect(products[0]).toMatchObject({ photoEnhanced: true, photoUrl: expect.stringContaining('enhance') });
  expect(products[3]).toMatchObject({ illustrationUrl: null, photoUrl: products[3]?.sourcePhotoUrl });
  expect(logo?.aiGenerated).toBe(true);

  const count = (await sandbox.requests(SAVE)).length;
  editor.edit((result) => ({ ...result, name: 'Not mine' }));
  notifyAccountChange();
  await editor.saveChanges();
  expect(await sandbox.requests(SAVE)).toHaveLength(count);
});
