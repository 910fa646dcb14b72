/*
 * Checks that a draft ends up with one store when an answer gets lost between the attempts. Each
 * case starts a fresh app against the same sandbox, lets one attempt fail, and tries again with
 * other words. Stores are counted before and after, so the cases do not depend on how many the
 * seller has.
 */
import type { AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';

const sandbox = setUpSandbox();
const DRAFT = '7001';

/**
 * Clearing the module registry before the requires gives new module instances, so nothing kept in
 * their variables survives. Signing in goes through the same new instances.
 */
async function restartApp() {
  jest.resetModules();
  const app = {
    ...(require('./createStoreFrom') as typeof import('./createStoreFrom')),
    ...(require('./myStores') as typeof import('./myStores')),
    ...(require('./storeRules') as typeof import('./storeRules')),
    ...(require('@/ai/shop/client/ZibboAi') as typeof import('@/ai/shop/client/ZibboAi')),
    ...(require('@/testing/signInAs') as typeof import('@/testing/signInAs')),
  };
  await app.signInAs(sandbox, 'sofia');
  const { result } = await app.ZibboAi.draft(DRAFT);
  return { ...app, store: result! };
}

/**
 * Changes both name and description, so neither leads back to the first store. It must be found by
 * what was noted at the first attempt.
 */
const reword = (store: AiStoreResult) => ({
  ...store,
  name: 'Terra',
  description: 'Other words, long enough.',
});

it('takes up the store of a lost answer after a restart, whatever it is called by then', async () => {
  const before = await restartApp();
  const count = (await before.fetchMyStores()).length;
  let first: Promise<unknown> = Promise.resolve();
  await loseForGood(sandbox, 'POST stores', 'GET stores', async () => {
    // The expectation is attached at once, so the rejection is handled even though it is awaited
    // later.
    first = expect(before.createStoreFrom(DRAFT, before.store)).rejects.toThrow();
  });
  await first;
  const app = await restartApp();
  await app.createStoreFrom(DRAFT, reword(app.store));
  expect(await app.fetchMyStores()).toHaveLength(count + 1);
});

it('makes one store although the draft did not hear of it', async () => {
  const app = await restartApp();
  const count = (await app.fetchMyStores()).length;
  // The store is made by then, and its id is recalled before the draft is told. The second attempt
  // therefore edits that store, which is why it ends up as "Terra".
  await sandbox.drop('POST ai-store/drafts/:id/published');
  await expect(app.createStoreFrom(DRAFT, app.store)).rejects.toThrow();
  const id = await app.createStoreFrom(DRAFT, reword(app.store));
  const stores = await app.fetchMyStores();
  expect(stores).toHaveLength(count + 1);
  expect(stores.find((store) => store.id === id)?.name).toBe('Terra');
  expect(await app.ZibboAi.draft(DRAFT)).toMatchObject({ storeId: String(id) });
});

it('leaves a store alone that the seller had before, although the draft did not hear of it', async () => {
  const app = await restartApp();
  const [own] = await app.fetchMyStores();
  await sandbox.drop('POST ai-store/drafts/:id/published');
  // A store with this name exists, so create answers it with wasThere and its id is not recalled
  // for the draft.
  await expect(app.createStoreFrom(DRAFT, { ...app.store, name: own!.name })).rejects.toThrow();
  expect(await app.createStoreFrom(DRAFT, reword(app.store))).not.toBe(own!.id);
  // Compares the whole store, so a changed name or description would show.
  expect(await app.fetchMyStores()).toContainEqual(own);
});
