/*
 * Plays a seller's visits to the origin address sheet against a sandbox server whose answers can
 * be held back, lost or made to fail. The tests follow the typed text through a change of store, a
 * country picker laid over the form, a sheet that is gone before its save fails, and a colleague's
 * change in between. Each signs in first and then reads the outcome from the fields, the toasts,
 * the Redux state or the server itself.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { Stores } from '@/core/api/Stores';
import { setStoresList } from '@/core/store/slices/storeSlice';
import { store } from '@/core/store/store';
import { readStores } from '@/market/store/StoreRecord';
import { appLock } from '@/navigation/appLock';
import { clearTheWay } from '@/navigation/clearTheWay';
import { ShippingApi } from '@/seller/shipping/ShippingApi';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { OriginAddressSheet } from './OriginAddressSheet';

/**
 * Shared by the tests below, which set up held, lost and failing requests on it before the step
 * that sends them.
 */
const sandbox = setUpSandbox();

/**
 * Store 1 has an address on the server, in Market Street 3 in Italy, while store 7 starts without
 * one. The tests need that difference to tell whose address is shown.
 */
const TERRA = 1;
const CASA_LUCE = 7;

/**
 * Looked up and awaited at every use, because the form makes way while an address loads and a
 * field found earlier may be gone.
 */
const street = () => screen.findByLabelText('Street and number');

it('fills in the address of the store it is open for, and saves it whole', async () => {
  await signInAs(sandbox, 'sofia');
  // The stores have to be in the Redux state before the save, so that the last check can find
  // store 7 there with its new address.
  store.dispatch(setStoresList(readStores(await Stores.list())));
  const onSaved = jest.fn();
  const sheet = (storeId: number) => (
    <OriginAddressSheet visible storeId={storeId} onClose={jest.fn()} onSaved={onSaved} />
  );
  // The address of store 1 is held back until the sheet already shows store 7. Arriving late, it
  // must not fill in the fields of store 7.
  const answer = await sandbox.hold('GET shipment/origin/:id');
  const { rerender } = await render(sheet(TERRA), { wrapper: withStore });
  await rerender(sheet(CASA_LUCE));
  await act(async () => answer());
  expect(await street()).toHaveDisplayValue('');

  await rerender(sheet(TERRA));
  expect(await street()).toHaveDisplayValue('Market Street 3');
  expect(screen.getByRole('button', { name: 'Country, Italy' })).toBeOnTheScreen();
  await rerender(sheet(CASA_LUCE));
  expect(await street()).toHaveDisplayValue('');

  const user = userEvent.setup();
  // The spaces around the street are there to be trimmed: the save is expected to hand over "Via
  // Roma 1".
  await user.type(await street(), ' Via Roma 1 ');
  await user.type(screen.getByLabelText('Postal code'), '20121');
  await user.type(screen.getByLabelText('City'), '  ');
  await user.press(screen.getByRole('button', { name: 'Country, Select a country' }));
  await user.type(screen.getByPlaceholderText('Search a country'), ' FRAN ');
  await user.press(await screen.findByText('France'));
  // A city of two spaces trims to nothing, so the button stays disabled although street, postal
  // code and country are given.
  expect(screen.getByRole('button', { name: 'Save address' })).toBeDisabled();

  await user.type(screen.getByLabelText('City'), 'Lyon');
  // The save reaches the server but its answer does not come back. The form has to read the
  // address again and take the matching one as saved.
  await sandbox.lose('PUT shipment/origin/:id');
  await user.press(screen.getByRole('button', { name: 'Save address' }));
  await waitFor(() =>
    expect(onSaved).toHaveBeenCalledWith(
      expect.objectContaining({
        address: 'Via Roma 1',
        city: 'Lyon',
        PostalCode: '20121',
        country: 'France',
      }),
    ),
  );
  expect(store.getState().storeReducer.allStores).toContainEqual(
    expect.objectContaining({ id: '7', StoreAddress: expect.objectContaining({ city: 'Lyon' }) }),
  );
});

it('keeps a typed address open while its country is chosen and something from outside waits to open', async () => {
  await signInAs(sandbox, 'sofia');
  // The countries fail to load at first, so the picker offers "Try again". The street can be typed
  // all the same.
  await sandbox.fail('GET country');
  const close = jest.fn();
  await render(<OriginAddressSheet visible storeId={CASA_LUCE} onClose={close} />, { wrapper: withStore });
  await userEvent.type(await street(), 'Via Roma 1');
  await userEvent.press(screen.getByRole('button', { name: 'Country, Select a country' }));
  await userEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await userEvent.press(await screen.findByText('France'));
  await act(async () => {
    appLock.send({ type: 'unlocked' });
    clearTheWay(jest.fn());
  });
  // Waiting for the picker to go comes first. Checked any sooner, `close` would be uncalled merely
  // because nothing had happened yet.
  await waitFor(() => expect(screen.queryByPlaceholderText('Search a country')).toBeNull());
  expect(close).not.toHaveBeenCalled();
});

it('keeps an address that failed after its seller had left', async () => {
  await signInAs(sandbox, 'sofia');
  const sheet = <OriginAddressSheet visible storeId={TERRA} onClose={jest.fn()} />;
  const { unmount } = await render(sheet, { wrapper: withStore });
  await userEvent.clear(await street());
  await userEvent.type(await street(), 'Via Roma 1');
  const fail = await sandbox.stall('PUT shipment/origin/:id');
  await userEvent.press(screen.getByRole('button', { name: 'Save address' }));
  // The sheet may leave only once the request is out, or there would be no save left to fail
  // behind it.
  await waitFor(async () => expect(await sandbox.requests('PUT shipment/origin/:id')).toHaveLength(1));
  await unmount();
  await fail();
  await waitFor(() => expect(device.toasts).toHaveLength(1));

  // A second mount starts without component state, so the street can only come from what was kept
  // for this store.
  await render(sheet, { wrapper: withStore });
  expect(await street()).toHaveDisplayValue('Via Roma 1');
  // The city was never typed and has to be loaded again beneath the kept street.
  expect(screen.getByLabelText('City')).not.toHaveDisplayValue('');
});

it('shows an address that a colleague has changed before it is saved with a correction', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<OriginAddressSheet visible storeId={TERRA} onClose={jest.fn()} />, { wrapper: withStore });
  // One more character turns "Market Street 3" into "Market Street 30" and makes the street the
  // only typed field. The others still follow what is loaded.
  await userEvent.type(await street(), '0');
  const moved = { address: 'Via Roma 1', city: 'Turin', province: 'TO', postalCode: '10121', countryId: 1 };
  // This goes straight to the server, so the sheet still shows the former city when Save is
  // pressed.
  await sandbox.actAs('sofia', 'PUT', `/market/shipment/origin/${TERRA}`, moved);
  const save = () => userEvent.press(screen.getByRole('button', { name: 'Save address' }));
  await save();
  await waitFor(() => expect(device.toasts).toEqual(['The address has changed. Check it, then save again.']));
  // The first save sent no address: the server still has the colleague's street, and the untyped
  // city on the form has turned to Turin.
  expect(await ShippingApi.getOrigin(TERRA)).toMatchObject({ address: 'Via Roma 1', city: 'Turin' });
  expect(screen.getByLabelText('City')).toHaveDisplayValue('Turin');

  await userEvent.clear(await street());
  await userEvent.type(await street(), 'Via Roma 10');
  await save();
  // The earlier notice is still in the list, so only the last toast is compared.
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Shipping origin saved'));
  expect(await ShippingApi.getOrigin(TERRA)).toMatchObject({
    address: 'Via Roma 10',
    city: 'Turin',
    PostalCode: '10121',
  });
});
