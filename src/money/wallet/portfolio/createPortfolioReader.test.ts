/*
 * Checks the portfolio reader without any screen: how it merges overlapping reads, reports
 * failures and falls back on balances it already holds. The sandbox plays the server, and its
 * failures are set just before the read that should meet them.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createPortfolioReader } from './createPortfolioReader';

const sandbox = setUpSandbox();

// The first call starts reading with rate 1. The second is queued and then replaced by the third,
// so there are two requests, not three, and the price ends at 3.
it('turns whatever is asked during a read into one more read, with the latest prices', async () => {
  await signInAs(sandbox, 'ava');
  const { load, state } = createPortfolioReader();
  await Promise.all([1, 2, 3].map((rate) => load({ prices: [{ code: 'USDC', rate }], address: undefined })));

  expect(await sandbox.requests('GET user/balances')).toHaveLength(2);
  expect(state.get().portfolio?.assets.at(-1)).toMatchObject({ id: 'USDC', priceUsd: 3 });
});

it('tells of a balance that could not be read, with the way to read it again', async () => {
  await signInAs(sandbox, 'ava');
  const { load, state, failures } = createPortfolioReader();
  const heard = jest.fn();
  failures.subscribe(heard);
  await sandbox.fail('user/balances');
  await load({ address: undefined });
  const held = () => state.get().portfolio?.assets.find(({ id }) => id === 'rAVUD');
  expect([held()?.available, heard.mock.calls.length]).toEqual([false, 1]);

  // `repeat` loads the last query again. As this read succeeds, the listener's count stays at 1.
  await heard.mock.lastCall[0].repeat();
  expect([held()?.available, heard.mock.calls.length]).toEqual([true, 1]);
});

it('keeps what it has read of a wallet until that can be read again', async () => {
  await signInAs(sandbox, 'ava');
  const { load, state } = createPortfolioReader();
  const prices = [{ code: 'USDC', rate: 1 }];
  const known = () =>
    state.get().portfolio?.assets.map(({ id, balance, available }) => available && `${id} ${balance}`);
  await load({ prices, address: '0x1' });
  const [before, total] = [known(), state.get().portfolio?.totalFiat];
  expect(before).toContain('rAVUD 248.5');
  await sandbox.fail('user/balances');
  await sandbox.fail('wallet/vcvq-claim-status');
  await sandbox.fail('user/me/onchain-balance', { times: 3 });
  await load({ prices, address: '0x1' });
  expect([known(), state.get().portfolio?.totalFiat]).toEqual([before, total]);

  await sandbox.fail('user/balances');
  // Balances held for 0x1 must not fill the gap for another address, so the failed one is missing
  // here.
  await load({ prices, address: '0x2' });
  expect(known()).not.toContain('rAVUD 248.5');
});
