import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { fetchStore } from './fetchStore';
import { openStoreChat, tellChatFailure } from './openStoreChat';
import { getShopifyTrending } from './trending/getShopifyTrending';

const sandbox = setUpSandbox();
const TRENDING = 'GET shopify-catalog/trending';
beforeEach(() => signInAs(sandbox));

it('keeps only the products that are on sale', async () => {
  await sandbox.answer('GET stores/:id', {
    id: 1,
    Product: ['Active', 'active', 'Inactive'].map((status, id) => ({ id, status })),
  });
  expect((await fetchStore('1')).Product).toMatchObject([{ id: '0' }]);
});

it.each([
  ['a buyer', '1', "You can't write to this store"],
  ['a seller', '2', "You can't message this account"],
])('tells %s whom they cannot write to', async (_who, buyerId, text) => {
  await sandbox.fail('POST conversation/zibbo', { status: 403, code: 'STORE_BLOCKED' });
  await openStoreChat({ id: '1', name: 'Terra Ceramics' }, buyerId).catch((error: unknown) =>
    tellChatFailure(error),
  );
  expect(device.toasts).toEqual([text]);
});

it('keeps a trending list for half an hour, but never an empty one', async () => {
  await sandbox.answer(TRENDING, { items: [] });
  expect(await getShopifyTrending('cn')).toEqual([]);
  await getShopifyTrending('cn');
  await getShopifyTrending('cn');
  expect(await sandbox.requests(TRENDING)).toMatchObject([{ query: { lang: 'zh' } }, {}]);

  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 30 * 60_000);
  await getShopifyTrending('cn');
  clock.mockRestore();
  expect(await sandbox.requests(TRENDING)).toHaveLength(3);
});
