/*
 * Tests the coin title and the two hooks behind the market screen, with a sandbox that can hold or
 * fail chosen requests. The hook tests concern answers that come late or not at all, which must
 * not disturb what is already shown.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { coinTitle } from './CoinInfo';
import { useCoinActivity } from './useCoinActivity';
import { useCoinMarket } from './useCoinMarket';

const sandbox = setUpSandbox();
const CHART = 'GET /ext/prices/api/v3/coins/:id/market_chart';

it.each([
  [{ id: 'zured', name: 'ZURED', symbol: 'zured' }, 'ZURED (USDT)'],
  [{ symbol: 'btc' }, 'BTC'],
  [{}, ''],
])('titles %j', (coin, title) => {
  expect(coinTitle(coin)).toBe(title);
});

// The request for one day is held while seven days are chosen, which gives eight points here. The
// held answer is then let go and must not replace them.
it('drops a late chart of an earlier range', async () => {
  const release = await sandbox.hold(CHART, { times: 1 });
  const { result } = await renderHook(() => useCoinMarket('bitcoin', []));
  // Makes sure the held request is the one for the first range, before the range changes.
  await waitFor(async () => expect(await sandbox.requests(CHART)).toHaveLength(1));
  await act(() => result.current.chooseDays(7));
  await waitFor(() => expect(result.current.series).toHaveLength(8));

  await act(async () => {
    await release();
    // A further round trip gives the late answer time to arrive before the check.
    await result.current.reloadInfo();
  });
  expect(result.current.series).toHaveLength(8);
});

it('keeps the movements over a failed page, and can ask for it again', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(() => useCoinActivity('ravud'), { wrapper: onScreen });
  await waitFor(() => expect(result.current.movements).not.toHaveLength(0));
  const firstPage = result.current.movements;

  await sandbox.fail('GET user/balances/pay-all-histories');
  await act(() => result.current.source.loadMore());
  expect(result.current).toMatchObject({ movements: firstPage, source: { loadingMore: false } });
  // The failure hit one request only, so the same call now adds a page.
  await act(() => result.current.source.loadMore());
  expect(result.current.movements.length).toBeGreaterThan(firstPage.length);
});
