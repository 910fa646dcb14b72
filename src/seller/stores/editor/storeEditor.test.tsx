/*
 * Drives the store editor against a sandbox server, in some tests through the hook alone and in
 * others through the rendered page. Each test signs in first, since the stores are read for the
 * signed-in seller, and most then change something and save. Lost, dropped or refused answers are
 * arranged before the save they are meant for. The outcome is judged by the last toast, by the
 * requests that the sandbox recorded, or by the store list read anew.
 */
import {
  act,
  fireEvent,
  render,
  renderHook,
  screen,
  userEvent,
  waitFor,
} from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { Stores } from '@/core/api/Stores';
import { losesWork } from '@/lib/useTyped';
import { currencySupport } from '@/market/catalogue/storeTokens';
import { readStores } from '@/market/store/StoreRecord';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import type { StoreForm } from './StoreForm';
import { useStoreEditor } from './useStoreEditor';
import { ZibbosSellerAddStorePage } from './ZibbosSellerAddStorePage';

const sandbox = setUpSandbox();

/**
 * Waits until the newest toast matches, so an older one that matched earlier does not count once
 * another has followed. A plain string matches anywhere in the toast; the patterns with `^` pin
 * its beginning.
 */
const lastToast = (text: string | RegExp) =>
  waitFor(() => expect(device.toasts.at(-1)).toEqual(expect.stringMatching(text)));

const save = () => userEvent.press(screen.getByRole('button', { name: 'Save' }));

it('makes one store of two saves when the first answer got lost', async () => {
  await signInAs(sandbox, 'sofia');
  // Read before anything is saved, so that the end of the test can tell the new store from those
  // that were there already.
  const before = readStores(await Stores.list());
  const { result } = await renderHook(() => useStoreEditor(undefined), { wrapper: onScreenWith() });
  // `result.current` is read at each call, which gives the functions of the latest render.
  // Changing and submitting sit in separate `act` calls, so the form has rendered with the change
  // before it is sent.
  const fill = (changes: Partial<StoreForm>) => act(async () => result.current.change(changes));
  const submit = () => act(async () => result.current.callAddNewStore());

  // The sandbox device must know its answer before the picker is opened, because the hook takes
  // over whatever the picker returns.
  device.pickers.choose('globe.jpg');
  await act(async () => result.current.openImagePicker());
  await fill({
    name: 'Lost Atlas',
    description: 'Maps',
    categoryId: '3',
    acceptedToken: [currencySupport[0]],
  });
  await loseForGood(sandbox, 'POST stores', 'GET stores', submit);
  await lastToast(/^We couldn’t save your store/);
  await fill({ name: 'Found Atlas', description: 'Maps, and a globe' });
  await submit();
  await lastToast('Your store was successfully added.');
  // An array in `toMatchObject` must have the same length, so a leftover 'Lost Atlas' beside
  // 'Found Atlas' would fail here. The second save has to end in one new store, with the later
  // name and description, ahead of the earlier ones.
  expect(readStores(await Stores.list())).toMatchObject([
    { name: 'Found Atlas', description: 'Maps, and a globe' },
    ...before.map(({ id }) => ({ id })),
  ]);
});

it('tells at each field what a new store lacks, until it is there', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<ZibbosSellerAddStorePage />, { wrapper: onScreenWith() });
  // A lone space does not count as a name: the name's problem is still expected below, along with
  // those of the untouched fields.
  await userEvent.type(await screen.findByLabelText('Store name'), ' ');
  await save();
  for (const problem of [
    'Please select a store image',
    'Please enter a valid store name',
    'Please enter a valid store description',
    'Please select a category',
    'Please select the currency option',
  ])
    expect(screen.getByText(problem)).toBeOnTheScreen();

  // The problem goes away while typing, without another save. The failed check before it must not
  // have sent a request either.
  await userEvent.type(screen.getByLabelText('Store name'), 'Terra');
  expect(screen.queryByText('Please enter a valid store name')).toBeNull();
  expect(await sandbox.requests('POST stores')).toEqual([]);
});

it('sends no store into a new review of which nothing was changed', async () => {
  await signInAs(sandbox, 'sofia');
  const [data] = readStores(await Stores.list());
  await render(<ZibbosSellerAddStorePage />, { wrapper: onScreenWith({ data }) });
  await screen.findByLabelText('Store name');
  await save();
  // The count comes after settling, because a request that is still on its way would make an empty
  // list prove nothing.
  await settle(sandbox);
  expect(await sandbox.requests('PUT stores/:id')).toEqual([]);
});

it('tells whoever edits a store that a colleague has deleted, and not to try again', async () => {
  await signInAs(sandbox, 'sofia');
  const [store] = readStores(await Stores.list());
  const { result } = await renderHook(() => useStoreEditor(store), { wrapper: onScreenWith() });
  await act(async () => result.current.change({ name: 'Terra Due' }));
  // Deleted directly on the server, so the hook still holds its record. The save looks the store
  // up in a fresh list first and stops with `STORE_NOT_FOUND` when it is gone.
  await sandbox.actAs('sofia', 'DELETE', `/market/stores/${store?.id}`);
  await act(async () => result.current.callAddNewStore());
  await lastToast('No longer available');
});

it('takes a name back that was saved without an answer, and sends nothing where it never got out', async () => {
  await signInAs(sandbox, 'sofia');
  const [store] = readStores(await Stores.list());
  const { result } = await renderHook(() => useStoreEditor(store), { wrapper: onScreenWith() });
  const saveAs = async (name = '') => {
    await act(async () => result.current.change({ name }));
    await act(async () => result.current.callAddNewStore());
  };

  // This try never reaches the server, yet it is the one request counted below. Going back to the
  // old name adds none, because the store on the server still has that name.
  await sandbox.drop('PUT stores/:id');
  await saveAs('Terra Due');
  await lastToast(/^We couldn’t save your store changes/);
  await saveAs(store?.name);
  await settle(sandbox);
  expect(await sandbox.requests('PUT stores/:id')).toHaveLength(1);

  // This time the new name did reach the store although the save was reported as failed. Going
  // back to the old name is therefore a real change and has to be sent, even though the form
  // equals the record it started from.
  await loseForGood(sandbox, 'PUT stores/:id', 'GET stores', () => saveAs('Terra Due'));
  // The toast of the dropped try stays the last one until this failure is shown, so the count is
  // awaited instead of the text. Two also means that the save in between, with nothing to send,
  // showed no toast.
  await waitFor(() => expect(device.toasts).toHaveLength(2));
  await saveAs(store?.name);
  await lastToast(/^Store saved/);
  expect(readStores(await Stores.list())).toContainEqual(
    expect.objectContaining({ id: store?.id, name: store?.name }),
  );
});

it('saves an edit whole over the newest record, with its picture, and says why it was refused', async () => {
  await signInAs(sandbox, 'sofia');
  const [data] = readStores(await Stores.list());
  // Closed after `data` was read, so the page starts from a record that is older than the
  // server's. The status 'Close' expected at the end can then come only from the newest record.
  await Stores.closeStore(data?.id ?? '');
  await render(<ZibbosSellerAddStorePage />, { wrapper: onScreenWith({ data }) });
  const name = await screen.findByLabelText('Store name');

  await userEvent.clear(name);
  await userEvent.type(name, 'Nightowl Audio');
  await save();
  await lastToast('Store name exist');
  // A refusal without a message leaves nothing to quote, so the general text for a failed edit is
  // expected, where the refusal before it was shown in the server's own words.
  await sandbox.fail('PUT stores/:id', { status: 400, body: {} });
  await save();
  await lastToast(/^We couldn’t save your store changes/);
  expect(name).toHaveDisplayValue('Nightowl Audio');

  await userEvent.type(name, ' Due');
  await save();
  await lastToast(/^Store saved\. It's back in review/);
  // Just the name was typed. The description and address must come through unchanged, because a
  // save replaces the whole store, and the admin's verification is gone since the store is back in
  // review.
  expect(readStores(await Stores.list())).toContainEqual(
    expect.objectContaining({
      id: data?.id,
      name: 'Nightowl Audio Due',
      description: data?.description,
      status: 'Close',
      StoreAddress: data?.StoreAddress,
      isverifyByAdmin: false,
    }),
  );
});

it('knows a description of two lines again that was saved without an answer', async () => {
  await signInAs(sandbox, 'sofia');
  const [data] = readStores(await Stores.list());
  await render(<ZibbosSellerAddStorePage />, { wrapper: onScreenWith({ data }) });
  await fireEvent.changeText(await screen.findByLabelText('Description'), 'Stoneware.\nFired twice.');
  // The change is stored but its answer is lost, so success can be told only by finding the typed
  // description, line break included, in the list fetched afterwards.
  await sandbox.lose('PUT stores/:id');
  await save();
  await lastToast(/^Store saved/);
});

describe('a store that was closed on another phone while its form was open', () => {
  async function openAndClose() {
    await signInAs(sandbox, 'sofia');
    const [data] = readStores(await Stores.list());
    await render(<ZibbosSellerAddStorePage />, { wrapper: onScreenWith({ data }) });
    await userEvent.type(await screen.findByLabelText('Store name'), ' 2');
    // Settling first keeps the closing later than whatever the page set off on opening. The
    // returned record is the one from before the closing.
    await settle(sandbox);
    await Stores.closeStore(data?.id ?? '');
    return data;
  }

  it('stays closed when it is saved, also when the answer is lost', async () => {
    const data = await openAndClose();
    await sandbox.lose('PUT stores/:id');
    await save();
    await lastToast(/^Store saved/);
    expect(readStores(await Stores.list())).toContainEqual(
      expect.objectContaining({ id: data?.id, name: `${data?.name} 2`, status: 'Close' }),
    );
  });

  it.each([{}, [{ id: 1, avatar: '/files/logo.jpg', name: 'Terra Ceramics' }]])(
    'is not saved over the garbled answer %j',
    async (answer) => {
      await openAndClose();
      // Set once the form is open, so it is the save's own look at the newest record that meets
      // the bad answer: one that is no list, and one whose record lacks most fields. Neither may
      // lead to a PUT, which would overwrite the store from data that could not be read.
      await sandbox.answer('GET stores', answer);
      await save();
      await lastToast(/^We couldn’t save your store changes/);
      expect(await sandbox.requests('PUT stores/:id')).toEqual([]);
    },
  );
});

it('saves the store although its courier service has ended meanwhile', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.setFlags({ zibboDrive: true });
  await loadAppConfig();
  const [data] = readStores(await Stores.list());
  await render(<ZibbosSellerAddStorePage />, { wrapper: onScreenWith({ data }) });
  await userEvent.press(await screen.findByRole('button', { name: 'More' }));
  await userEvent.type(screen.getByLabelText('Store name'), ' 2');
  // Only the courier settings are refused here; the store's own request goes through, and its
  // success must still be what the seller is told.
  await sandbox.fail('PUT zibbo-drive/stores/:id/settings', { status: 403, code: 'ZIBBO_DRIVE_DISABLED' });
  await save();
  await lastToast(/^Store saved/);
});

it('has courier settings to lose that were changed and not saved', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.setFlags({ zibboDrive: true });
  await loadAppConfig();
  const [data] = readStores(await Stores.list());
  await render(<ZibbosSellerAddStorePage />, { wrapper: onScreenWith({ data }) });
  await userEvent.press(await screen.findByRole('button', { name: 'More' }));
  // The settings keep their unsaved work under a key of their own, apart from the store form's.
  // Opening the section is no change yet; flipping the switch is.
  expect(losesWork(['drive settings', data!.id])).toBe(false);
  await userEvent.press(screen.getByRole('switch', { name: 'Offer Corvanta Drive' }));
  expect(losesWork(['drive settings', data!.id])).toBe(true);
});
