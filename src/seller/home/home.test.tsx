/*
 * Runs the seller home against a sandbox server with a member signed in. The tests follow the
 * figures through a lost line, a new month and a failed request, count the requests of one visit,
 * and check where the product cards and the add button lead. Several rely on the order of steps:
 * the failure or the clock is set first, then the event that makes the page load again.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';

import { setStoresList } from '@/core/store/slices/storeSlice';
import { store } from '@/core/store/store';
import { line } from '@/lib/line';
import { tickMinuteClock } from '@/lib/minuteClock';
import * as navigation from '@/navigation/navigate';
import { productChanges } from '@/seller/products/productChanges';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { fetchSellerInfo } from './fetchSellerInfo';
import { HomePage } from './HomePage';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'sofia'));

it('tells the figures that a tunnel has kept away once the line is back', async () => {
  const warn = jest.spyOn(console, 'warn').mockReturnValue();
  // With no end to the drops, the dashes can go away only after `restore`.
  await sandbox.drop('*', { times: Infinity });
  await render(<HomePage />, { wrapper: onScreen });
  // The figures are asked for 3 seconds after the page opens, so this waits until that attempt has
  // really been made.
  await waitFor(
    async () => expect(await sandbox.requests('GET users/seller/details')).toHaveLength(1),
    PATIENCE,
  );
  expect(screen.queryAllByText('–')).not.toHaveLength(0);
  await sandbox.restore();
  // Losing the line and then hearing from it again makes up the return that `useHomeLoads` listens
  // for.
  line.noteLost();
  await act(async () => line.noteHeard());
  await waitFor(() => expect(screen.queryByText('–')).toBeNull(), PATIENCE);
  warn.mockRestore();
});

it('loads the stores itself, and asks once for each thing it shows', async () => {
  await render(<HomePage />, { wrapper: onScreen });
  expect(await screen.findAllByText('Terra Ceramics')).not.toHaveLength(0);

  // Lets the delayed load of the figures start; counting earlier would miss its requests and also
  // any that came twice.
  await act(() => new Promise((resolve) => setTimeout(resolve, 3000)));
  await settle(sandbox);
  for (const path of ['stores', 'users/seller/details', 'analytics', 'products/seller/filter'])
    expect({ path, requests: (await sandbox.requests(`GET ${path}`)).length }).toEqual({ path, requests: 1 });
});

it('opens a product as it was just saved, though the home has not reloaded', async () => {
  const opened = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
  await render(<HomePage />, { wrapper: onScreen });
  const card = await screen.findByRole('button', { name: /^Stoneware mug/ });
  await settle(sandbox);
  // Notes the change without a reload, so the card still holds the old name and just the lookup at
  // the press can supply the new one.
  productChanges.note('501', { name: 'Blue mug' });
  await fireEvent.press(card);
  expect(opened).toHaveBeenLastCalledWith('AddProducts', {
    data: expect.objectContaining({ name: 'Blue mug' }),
  });
});

it('tells what was sold in the new month once that begins', async () => {
  await render(<HomePage />, { wrapper: onScreen });
  // Loads the figures at once instead of waiting for the page's timer, so the dashes are gone
  // before the month changes.
  await act(() => store.dispatch(fetchSellerInfo(new Date())));
  expect(screen.queryByText('–')).toBeNull();
  // Moves the clock on by a month; the tick below lets the page notice it.
  jest.spyOn(Date, 'now').mockReturnValue(dayjs().add(1, 'month').valueOf());
  await act(async () => tickMinuteClock());
  await waitFor(() => expect(screen.queryByText('–')).toBeNull());
  const asked = await sandbox.requests('GET analytics');
  // `dayjs()` builds on `new Date()`, which the mocked `Date.now` does not touch, so this starts
  // from the real month and adds one.
  expect(asked.at(-1)?.query.startDate).toBe(dayjs().startOf('month').add(1, 'month').toISOString());
});

it('leads to a new product, and to no new store, when the stores could not be read', async () => {
  // The held list is empty while the request fails, and the page must not take that for a seller
  // without a store.
  store.dispatch(setStoresList([]));
  await sandbox.drop('GET stores');
  const opened = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
  await render(<HomePage />, { wrapper: onScreen });
  await fireEvent.press(await screen.findByRole('button', { name: /Add product/ }));
  expect(opened).toHaveBeenLastCalledWith('AddProducts');
});

it('counts the whole last day of the month, and keeps both answers or neither', async () => {
  const figures = () => store.getState().appReducer;
  // Months count from 0, so this is 10 February, and the end expected below is one millisecond
  // before 1 March.
  await store.dispatch(fetchSellerInfo(new Date(2025, 1, 10)));
  const [request] = await sandbox.requests('GET analytics');
  expect(request?.query).toEqual({
    startDate: new Date(2025, 1, 1).toISOString(),
    endDate: dayjs(new Date(2025, 2, 1))
      .subtract(1, 'ms')
      .toISOString(),
  });
  expect(figures().sellerInfo).toMatchObject({ storeCount: 2 });

  const held = figures().sellerInfo;
  const warn = jest.spyOn(console, 'warn').mockReturnValue();
  // Just the second request fails. The summary before it has an answer by then, which must not be
  // stored alone.
  await sandbox.fail('GET analytics');
  await store.dispatch(fetchSellerInfo(new Date()));
  // `toBe` compares identity, so even an equal summary stored anew would fail here.
  expect(figures().sellerInfo).toBe(held);
  expect(warn).toHaveBeenCalledTimes(1);
});
