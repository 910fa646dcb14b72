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

  expect([await getCoinsPrice(COINS), await getCoinsPrice(COINS)]).toEqual([prices, prices]);
  const requests = await sandbox.requests(PRICES);
  expect(requests.map(({ headers }) => 'x-cg-demo-api-key' in headers)).toEqual([true, false]);
  expect(requests[0]?.query).toEqual({ vs_currencies: 'usd', ids: 'bitcoin,corvanta-coin' });
});

test('falls back on expired prices while the service is down', async () => {
  const expired = { data: prices, expiredAt: '2020-01-01T00:00:00.000Z' };
  await setCoinsPrices(expired);
  await sandbox.fail(PRICES, { times: 2 });

  expect(await getCoinsPrice(COINS)).toEqual(prices);
  expect(await sandbox.requests(PRICES)).toHaveLength(2);
  expect(await getCoinsPrices()).toEqual(expired);
});
