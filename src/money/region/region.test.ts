/*
 * Tests region and rates together against a sandbox server, mostly by counting the requests that
 * reach it. The stores and the time of the last publishing live as long as the module, so tests
 * build on what earlier ones left and the order counts. Where age matters, `Date.now` is mocked
 * and then restored.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { formatFiat } from '@/core/format/money/fiat';
import { DAY_MS } from '@/lib/durations';
import { storage } from '@/platform/storage';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';

import { payAmounts, toUserFiat } from './fiat';
import { getRates } from './getRates';
import { refreshRegion, refreshStaleRegion } from './refreshRegion';
import { regionStore } from './regionStore';
import { useRates } from './useRates';

const sandbox = setUpSandbox();

// First, because the stored record is read once in a process.
it('trusts a stored position for twelve hours, unless forced', async () => {
  const stored = {
    region: 'EU',
    currency: 'EUR',
    country: 'IT',
    source: 'location',
    updatedAt: Date.now() - 60_000,
  };
  await storage.setItem('region:v1', JSON.stringify(stored));

  // A minute-old position is still fresh, so even `prompt` sends nothing.
  expect(await refreshRegion({ prompt: true })).toEqual(stored);
  expect(await sandbox.requests('geo/region')).toHaveLength(0);

  // Both calls are forced, but they overlap and so share one request.
  await Promise.all([refreshRegion({ force: true }), refreshRegion({ force: true })]);
  expect(await sandbox.requests('geo/region')).toHaveLength(1);

  // It was taken while the clock was a month ahead.
  regionStore.update((now) => ({ ...now, source: 'location', updatedAt: Date.now() + 30 * DAY_MS }));
  // A time in the future doesn't count as recent; otherwise this record would hold for a month.
  await refreshRegion();
  expect(await sandbox.requests('geo/region')).toHaveLength(2);
});

// The country comes from the locale: "en-GB" gives GB, which sees euro, "tr-TR" gives TR, which is
// not in the European list, and plain "en" gives none and so dollars.
it.each([
  ['it-IT', 'IT', 'EUR'],
  ['en-GB', 'GB', 'EUR'],
  ['tr-TR', 'TR', 'USD'],
  ['en', null, 'USD'],
])('with the server down, decides from the locale %s and stores that', async (locale, country, currency) => {
  device.phone.locale = locale;
  await sandbox.fail('geo/region');

  const region = await refreshRegion({ force: true });
  expect(region).toMatchObject({ country, currency, source: 'device' });
  expect(await storage.getItem('region:v1')).toBe(JSON.stringify(region));
});

it('does not ask again for each price that scrolls into view, until a clock that was ahead is put right', async () => {
  await refreshRegion({ force: true });
  await refreshStaleRegion(false);
  expect(await sandbox.requests('geo/region')).toHaveLength(1);

  // Seen from a clock set back 30 days, the last answer lies in the future and must not pass for
  // fresh.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - 30 * DAY_MS);
  await refreshStaleRegion(false);
  clock.mockRestore();
  expect(await sandbox.requests('geo/region')).toHaveLength(2);
});

it('asks again after failed rates, shares one request, and fills each missing rate by itself', async () => {
  await sandbox.fail('blockchain-price/tokens');
  // The failure leaves `fetchedAt` at 0, which is why the next call asks again.
  expect(await getRates()).toEqual({ EUR: 1.08, USDC: 1, VCVQ: 0.01 });

  // The three units take three ways: EUR has a useless 0 and gets 1.08, USDC is absent and gets 1,
  // and VCVQ is text that reads as 0.02.
  await sandbox.answer('blockchain-price/tokens', { data: { EUR: { usd: 0 }, VCVQ: { usd: '0.02' } } });
  await Promise.all([getRates(), getRates()]);
  expect(await getRates()).toEqual({ EUR: 1.08, USDC: 1, VCVQ: 0.02 });
  // One request failed and one was shared by the pair; the last call was answered from the store.
  expect(await sandbox.requests('blockchain-price/tokens')).toHaveLength(2);
});

it('reads rates that grew old while the phone was in a pocket', async () => {
  const countOfReads = async () => (await sandbox.requests('blockchain-price/tokens')).length;
  const { unmount } = await renderHook(useRates);
  await act(() => getRates());
  const before = await countOfReads();
  const now = Date.now();
  // A day ahead puts the rates far beyond their five minutes.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + DAY_MS);
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await waitFor(async () => expect(await countOfReads()).toBe(before + 1));
  // Joins a request still under way, so that it ends before the real clock returns.
  await act(() => getRates());
  clock.mockRestore();
  await unmount();
});

// With null rates the defaults apply: 10 euro × 1.08 is $10.80, and an amount that is missing
// shows as zero.
it.each([
  [12_345.5, 'EURO', 'EUR', '€12.345,50'],
  [10, 'eur', 'USD', '$10.80'],
  [10.8, 'USDC', 'EUR', '€10,00'],
  [undefined, 'USD', 'USD', '$0.00'],
])('shows %s %s to a member who sees %s as %s', (amount, from, currency, text) => {
  expect(formatFiat(toUserFiat(amount, from, { currency }, null), currency)).toBe(text);
});

it('prices a dollar at the default rates until there are others', () => {
  expect(payAmounts(1, null)).toEqual({ usdc: 1, vcvq: 100 });
});
