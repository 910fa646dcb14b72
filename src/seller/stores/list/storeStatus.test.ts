/*
 * Tests `useStoreStatus` together with the list that it reloads, mostly for lost answers, failed
 * requests and stores that a colleague has changed meanwhile. `open` signs in, mounts both hooks
 * and waits for the two stores. Each case then makes its changes within `act` and looks at the
 * list, the toasts or the requests sent. Checks that something did not happen come after `settle`,
 * as they could pass too early otherwise.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';

import { useSellerStores } from '@/market/store/useSellerStores';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { useStoreStatus } from './useStoreStatus';

const sandbox = setUpSandbox();

const TERRA = '1';
const CASA_LUCE = '7';

async function open() {
  await signInAs(sandbox, 'sofia');
  const { result } = await renderHook(
    () => {
      const stores = useSellerStores();
      // Both hooks share one render, so the `reload` handed over belongs to the very list that is
      // checked.
      return { stores, change: useStoreStatus(stores.reload) };
    },
    { wrapper: withStore },
  );
  // Goes through `result.current` at each call, and so reads the latest render and not the first.
  const shown = () => result.current.stores.data?.map(({ id, status }) => `${id} ${status}`);
  await waitFor(() => expect(shown()).toEqual(['1 Active', '7 Active']));
  return { result, shown };
}

it('tells of no failure where only the answer got lost', async () => {
  const { result, shown } = await open();
  // With `lose` the server still does the work. Store 1 therefore has to end up closed and store 7
  // gone, with nothing to report.
  await sandbox.lose('PUT stores/:id/close');
  await sandbox.lose('DELETE stores/:id');
  await act(async () => {
    result.current.change.closeStore(TERRA);
    result.current.change.deleteStore(CASA_LUCE);
  });
  await waitFor(() => expect(shown()).toEqual(['1 Close']));
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
});

it('counts a store that a colleague has deleted as gone, whoever closes or deletes it', async () => {
  const { result, shown } = await open();
  // Deleted past the hooks, whose list still shows both stores as active when the changes are
  // made.
  for (const id of [TERRA, CASA_LUCE]) await sandbox.actAs('sofia', 'DELETE', `/market/stores/${id}`);
  await act(async () => {
    result.current.change.closeStore(TERRA);
    result.current.change.deleteStore(CASA_LUCE);
  });
  await waitFor(() => expect(shown()).toEqual([]));
  await settle(sandbox);
  // Two changes met a missing store, yet a single toast is expected, and the list has to be empty.
  expect(device.toasts).toEqual(['No longer available']);
});

it('does not take a store for deleted that it only failed to look for', async () => {
  const { result, shown } = await open();
  await sandbox.drop('DELETE stores/:id');
  // The deletion fails, and the list is then answered with an object that holds no stores. Their
  // absence from it must not pass for a deletion.
  await sandbox.answer('GET stores', {});
  await act(async () => result.current.change.deleteStore(CASA_LUCE));
  await settle(sandbox);
  expect(device.toasts).toHaveLength(1);
  expect(shown()).toEqual(['1 Active', '7 Active']);
});

it('says when a store could not be hidden from a later day on, and sends it again after a lost answer', async () => {
  const { result } = await open();
  const tomorrow = dayjs().add(1, 'day').toDate();
  const hide = () => act(async () => result.current.change.hideStore(TERRA, tomorrow, tomorrow));
  await sandbox.lose('PUT stores/:id/invisible');
  await hide();
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
  // Two drops, so that a second try fails as well and the seller has to be told.
  await sandbox.drop('PUT stores/:id/invisible', { times: 2 });
  await hide();
  await waitFor(() => expect(device.toasts).toHaveLength(1));
});

it('loses no tap while the list reloads, and keeps what was agreed when that fails', async () => {
  const { result, shown } = await open();
  // Each reload hangs from here on, so the states awaited below can only come from the changes
  // themselves and not from a new read.
  const loseReloads = await sandbox.stall('GET stores', { times: Infinity });
  // Taken once and used for both rounds, so the later calls go through functions of an earlier
  // render.
  const { change } = result.current;
  await act(async () => {
    change.draftStore(TERRA);
    change.closeStore(CASA_LUCE);
  });
  await waitFor(() => expect(shown()).toEqual(['1 Draft', '7 Close']));
  await act(async () => {
    change.activeStore(TERRA);
    // Follows an activation of the same store in the same go, so the order counts: the last change
    // has to win. Both days are today, and the store shows as invisible at once.
    change.hideStore(TERRA, new Date(), new Date());
    change.deleteStore(CASA_LUCE);
  });
  await waitFor(() => expect(shown()).toEqual(['1 Invisible']));
  // Ends the stalled reloads as failures, after which the list must still show what the server had
  // agreed to.
  await act(async () => loseReloads());
  await settle(sandbox);
  expect(shown()).toEqual(['1 Invisible']);
});

it('takes back a change that is still on its way', async () => {
  const { result, shown } = await open();
  // The list still says 'Active' when the second call comes. It must not be skipped as needless,
  // because the draft is already on its way; the one request awaited below proves that it was
  // sent.
  await act(async () => {
    result.current.change.draftStore(TERRA);
    result.current.change.activeStore(TERRA);
  });
  await waitFor(async () => expect(await sandbox.requests('PUT stores/:id/active')).toHaveLength(1));
  await settle(sandbox);
  expect(shown()).toEqual(['1 Active', '7 Active']);
  expect(device.toasts).toEqual([]);
});

it('does not open a store that a colleague has closed since the list was read', async () => {
  const { result, shown } = await open();
  // The server has the store as closed now, while the list in the hook still shows it as active.
  await sandbox.actAs('sofia', 'PUT', `/market/stores/${TERRA}/close`);
  await act(async () => result.current.change.activeStore(TERRA));
  await waitFor(() => expect(shown()).toEqual(['1 Close', '7 Active']));
  await settle(sandbox);
  // The hook has to learn of the closing before it sends anything, so no activation may have gone
  // out.
  expect(await sandbox.requests('PUT stores/:id/active')).toEqual([]);
  // The same call again, but now the list shows the store as closed, so it counts as a wish to
  // reopen and goes through.
  await act(async () => result.current.change.activeStore(TERRA));
  await waitFor(() => expect(shown()).toEqual(['1 Active', '7 Active']));
});
