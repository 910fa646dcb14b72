/*
 * Exercises `getCoinsPrice` against a sandboxed price service and real calls to the price storage.
 * The first test covers the retry without a key and the stored answer; the second covers the
 * fallback on old prices.
 */
import { getCoinsPrices, setCoinsPrices } from '@/core/storage/storedCoinPrices';
import { setUpSandbox } from '@/testing/sandbox';

import { getCoinsPrice } from './coinPriceApi';

const PRICES = '*/simple/price';
const COINS = ['bitcoin', 'corvanta-coin'];
const prices = { bitcoin: { usd: 60_000 } };

const sandbox = setUpSandbox();

test('asks again without the key when it is refused, and keeps the answer', async () => {
  await sandbox.fail(PRICES, { status: 429 });
  await sandbox.answer(PRICES, prices);

  // The calls run one after the other: the first makes both requests, and the second is served
  // from storage, which is why two requests are expected and not three.
  expect([await getCoinsPrice(COINS), await getCoinsPrice(COINS)]).toEqual([prices, prices]);
  const requests = await sandbox.requests(PRICES);
  expect(requests.map(({ headers }) => 'x-cg-demo-api-key' in headers)).toEqual([true, false]);
  expect(requests[0]?.query).toEqual({ vs_currencies: 'usd', ids: 'bitcoin,corvanta-coin' });
});

// An outage has to fail twice, with the key and without it. A text answer counts as a successful
// request, so it is not retried. The 2099 expiry lies further ahead than five minutes allow, so
// those prices are not taken as fresh either.
test.each([
  ['is down', () => sandbox.fail(PRICES, { times: 2 }), 2, '2020-01-01'],
  ['answers with something else', () => sandbox.answer(PRICES, 'Be right back'), 1, '2099-01-01'],
])('falls back on old prices while the service %s', async (_name, breakService, requests, expiredAt) => {
  const old = { data: prices, expiredAt };
  await setCoinsPrices(old);
  await breakService();

  expect(await getCoinsPrice(COINS)).toEqual(prices);
  expect(await sandbox.requests(PRICES)).toHaveLength(requests);
  // A failed refresh must leave the stored prices and their expiry as they were.
  expect(await getCoinsPrices()).toEqual(old);
});
