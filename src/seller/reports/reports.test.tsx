/*
 * Checks the seller's reports from the stored or loaded month down to the counting of days and
 * labels. The tests that render a screen sign in first and have a sandbox answer the requests, and
 * the last two call plain functions with fixed numbers. Within a test the order matters, since
 * answers are set before the page asks for them and the store is filled before the page opens.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { setAnalytics, setPrices } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { DAY_MS } from '@/lib/durations';
import { isoDay } from '@/lib/isoDay';
import { tickMinuteClock } from '@/lib/minuteClock';
import { Analytics } from '@/seller/home/Analytics';
import { monthOf } from '@/seller/home/fetchSellerInfo';
import { readSellerAnalytics } from '@/seller/home/SellerInfo';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { thinOut } from './charts/thinOut';
import { ReportHomePage } from './home/ReportHomePage';
import { pointsOf, readStoreReport } from './store/AnalyticsSeries';
import { dayCountOf, sameTimeOn } from './store/reportPeriod';
import { ReportsStore } from './store/ReportsStore';

const sandbox = setUpSandbox();

it('shows this month as the seller home stored it, and loads it before that', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.fail('GET analytics', { status: 500 });
  // On the first of a month, nothing may have been sold yet.
  await sandbox.answer('GET analytics', { analytics: { totalSales: { current: 88 } } }, { times: 2 });
  // The first load meets the failure, which brings up the button. Pressing it uses one of the two
  // answers, and the page opened on an old month uses the other.
  const { unmount } = await render(<ReportHomePage />, { wrapper: withStore });
  await fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  expect(await screen.findByText('$88')).toBeOnTheScreen();
  await unmount();

  const order = { date: '3 March', customer: 'liam', total: 12.5, fulfillmentStatus: 'ON_HOLD' };
  // The null among the orders has to be dropped here, as the card takes each order apart without a
  // check.
  const figures = readSellerAnalytics({
    analytics: { totalSales: { current: 1234.5 } },
    orderData: [null, order],
  });
  // Figures of another month count as not stored, so the page loads again and shows 88 rather than
  // 1234.5.
  store.dispatch(setAnalytics({ ...figures, month: '2024-02' }));
  const old = await render(<ReportHomePage />, { wrapper: withStore });
  expect(await screen.findByText('$88')).toBeOnTheScreen();
  expect(screen.queryByText('$1234.5')).toBeNull();
  await old.unmount();

  store.dispatch(setAnalytics({ ...figures, month: monthOf(new Date()) }));
  // Without a rate, the orders show no converted amount.
  store.dispatch(setPrices({ usd: 0 }));
  await render(<ReportHomePage />, { wrapper: withStore });
  // Found at once, without waiting, because stored figures need no load.
  expect(screen.getByText('$1234.5')).toBeOnTheScreen();
  expect(screen.getByText('ON_HOLD')).toBeOnTheScreen();
});

it('calls a buyer without a name anonymous', async () => {
  await signInAs(sandbox, 'sofia');
  // A missing name arrives as the word 'null'. Both parts missing gives an anonymous buyer, one
  // missing leaves the other, and a name that merely contains the word stays whole.
  const orderData = ['null null', 'Ava null', 'dev.null'].map((customer) => ({ customer, total: 12 }));
  await sandbox.answer('GET analytics', { orderData }, { times: Infinity });
  // Leaves no month in the store, so the page has to load the orders above.
  store.dispatch(setAnalytics({}));
  await render(<ReportHomePage />, { wrapper: withStore });
  expect(await screen.findByText('Anonymous')).toBeOnTheScreen();
  expect(screen.getByText('Ava')).toBeOnTheScreen();
  expect(screen.getByText('dev.null')).toBeOnTheScreen();
});

it('adds up to the orders of the same days', async () => {
  await signInAs(sandbox, 'sofia');
  const { salesAnalytics, orderAnalytics } = readStoreReport(
    await Analytics.getAnalytics1('7', isoDay(new Date(Date.now() - 10 * 86_400_000)), isoDay(new Date())),
  );
  const points = salesAnalytics ? pointsOf(salesAnalytics) : [];
  // Ten days back up to today, with both ends counted, makes 11 points.
  expect(points).toHaveLength(11);
  // Compared to within half a cent, since adding up fractions may leave a tiny remainder.
  expect(points.reduce((sum, { value }) => sum + value, 0)).toBeCloseTo(salesAnalytics?.amount ?? 0);
  expect(orderAnalytics?.amount).toBeGreaterThan(2);
});

it('reports up to today also after a night in the pocket', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<ReportsStore />, { wrapper: onScreen });
  await screen.findByText('Last 30 days');
  await settle(sandbox);
  // From here `Date.now` stands still one day ahead. The tick then lets the open screen notice the
  // new day.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY_MS);
  await act(async () => tickMinuteClock());
  // `new Date()` alone would not go through the mocked `Date.now` and would still give today.
  const tomorrow = isoDay(new Date(Date.now()));
  await waitFor(async () =>
    expect((await sandbox.requests('GET analytics')).at(-1)?.query).toMatchObject({ to: tomorrow }),
  );
  // The period keeps its name while its last day moves on.
  expect(screen.getByText('Last 30 days')).toBeOnTheScreen();
});

it('counts begun days, and names the days of the seller', () => {
  const start = new Date(2025, 2, 1, 23, 30);
  const after = (ms: number) => ({ start, end: new Date(start.getTime() + ms) });
  const tenDays = 10 * 86_400_000;
  // One millisecond past ten days begins an eleventh, and an end just before the start still
  // counts as 1.
  expect([0, tenDays, tenDays + 1, -1].map((ms) => dayCountOf(after(ms)))).toEqual([0, 10, 11, 1]);
  // Half past eleven at night may already be the next day in UTC, but the seller's own day is
  // wanted.
  expect(isoDay(start)).toBe('2025-03-01');
  // The picked day takes over the end's time of day. At 23:30:00 exactly, it would lie ten days
  // and 59,999 ms before the end and count as 11.
  const picked = sameTimeOn(new Date(2025, 1, 19, 23, 30, 0), new Date(start.getTime() + 59_999));
  expect(dayCountOf({ start: picked, end: new Date(start.getTime() + 59_999) })).toBe(10);
});

it('leaves out the labels that have no room', () => {
  // Seven labels of 72 need 504, which is 1.68 times the width, so every second one stays.
  expect(thinOut([1, 2, 3, 4, 5, 6, 7], 300, 72)).toEqual([1, 3, 5, 7]);
  // The first label stays even where it doesn't fit: the step is 8, and place 0 always passes.
  expect(thinOut([1], 10, 72)).toEqual([1]);
});
