/*
 * Tests the store page's reading, its chat errors and the trending list against the sandbox
 * server. Each test starts signed in, scripts the server's answers, and then checks results,
 * toasts or the number of requests.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';

import { createEmitter } from '@/lib/createEmitter';
import { RecordNews } from '@/lib/recordNews';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { fetchStore } from './fetchStore';
import { openStoreChat, tellChatFailure } from './openStoreChat';
import { getShopifyTrending } from './trending/getShopifyTrending';
import { useStorePage } from './useStorePage';

const sandbox = setUpSandbox();
const TRENDING = 'GET shopify-catalog/trending';
beforeEach(() => signInAs(sandbox));

it('keeps only the products that are on sale', async () => {
  await sandbox.answer('GET stores/:id', {
    id: 1,
    Product: ['Active', 'active', 'Inactive'].map((status, id) => ({ id, status })),
  });
  // The ids are the array indexes, so "0" is the first product. Lowercase "active" is dropped too,
  // as the status is compared exactly.
  expect((await fetchStore('1')).Product).toMatchObject([{ id: '0' }]);
});

it('says once that a store could not be loaded, and nothing while one that shows is read again', async () => {
  const news = createEmitter();
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(RecordNews, { value: news.subscribe }, children);
  // Waits until the failed request is on record, so that a toast it causes has a chance to show
  // before the next step.
  const askAgain = async (again: () => unknown) => {
    await sandbox.fail('GET stores/:id', { status: 503 });
    await act(async () => again());
    await waitFor(async () =>
      expect((await sandbox.requests('GET stores/:id')).at(-1)).toMatchObject({ status: 503 }),
    );
  };
  await sandbox.fail('GET stores/:id', { status: 503 });
  const { result } = await renderHook(() => useStorePage('1'), { wrapper });
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // A second failure while nothing has loaded yet must not repeat the message.
  await askAgain(news.emit);
  await act(() => result.current.source.reload());
  expect(result.current.source.status).toBe('ready');
  // Now the store is on screen, and a failed refresh stays silent. The single toast expected below
  // covers all three failures.
  await askAgain(news.emit);
  expect(device.toasts).toEqual(["Couldn't load this store. Please retry."]);
});

// The server sends the same code in both cases. Buyer "1" is the signed-in member, while "2" makes
// the signed-in member the seller.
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
  // Three calls make two requests: the empty answer is not kept, so the second call asks again,
  // and the third is served from the cache. The app's "cn" goes out as "zh".
  expect(await sandbox.requests(TRENDING)).toMatchObject([{ query: { lang: 'zh' } }, {}]);

  // Freshness needs an age strictly below 30 minutes, so a list of exactly that age is fetched
  // again.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 30 * 60_000);
  await getShopifyTrending('cn');
  clock.mockRestore();
  expect(await sandbox.requests(TRENDING)).toHaveLength(3);
});
