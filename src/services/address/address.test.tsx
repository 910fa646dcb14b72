/*
 * Tests the address sheet as a member uses it, against the sandbox server and a simulated device.
 * `open` signs in, renders the sheet near Rome and returns the `onPick` mock, on which the tests
 * check what was picked. They cover late answers, failed and empty searches, refused permission
 * and a return from the background.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { AddressSheet } from './AddressSheet';

const sandbox = setUpSandbox();

const ROME = { lat: 41.8967, lng: 12.4822 };
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));

async function open() {
  const onPick = jest.fn();
  await signInAs(sandbox, 'ava');
  await render(<AddressSheet visible near={ROME} onClose={jest.fn()} onPick={onPick} />, {
    wrapper: onScreen,
  });
  return onPick;
}

// The position request is held on the server while a found place is picked, and is answered only
// afterwards.
it('drops a slow position once another place is picked', async () => {
  const onPick = await open();
  const release = await sandbox.hold('geo/address');
  await press('Use my current location');
  await userEvent.type(screen.getByPlaceholderText(/^Search street/), 'canal street');
  await press(/Canal street market/);
  await release();

  // Waits until the held request has really been answered. Otherwise the check below could pass
  // merely because the late position had not come yet.
  await waitFor(async () => expect((await sandbox.requests('geo/address'))[0]).toHaveProperty('status', 200));
  expect(onPick.mock.calls).toEqual([
    [expect.objectContaining({ line: 'Canal street market, Navigli, Milan', city: 'Milan' })],
  ]);
  // The search sends the coordinates rounded to three decimals: 41.8967 becomes 41.897 and 12.4822
  // becomes 12.482.
  expect((await sandbox.requests('geo/places/search')).at(-1)?.query).toEqual({
    q: 'canal street',
    lat: '41.897',
    lon: '12.482',
    lang: 'en',
  });
});

it('keeps the places found while the member types on, and says when a search fails or finds none', async () => {
  await open();
  const field = screen.getByPlaceholderText(/^Search street/);
  await userEvent.type(field, 'canal');
  await screen.findByRole('button', { name: /Canal street market/ });
  // The failure is set up only after the first search has succeeded, so there are places on screen
  // that the next one could wrongly clear.
  await sandbox.fail('geo/places/search');
  await userEvent.type(field, ' st');
  expect(screen.getByRole('button', { name: /Canal street market/ })).toBeTruthy();
  await screen.findByText("Couldn't load places. Try again.");
  await userEvent.type(field, 'xyz');
  await screen.findByText('No places found');
});

it('finds a saved address on the map, and says when the location may not be read', async () => {
  const onPick = await open();
  await press(/Via Solferino 12/);
  await waitFor(() =>
    expect(onPick).toHaveBeenCalledWith(
      expect.objectContaining({ line: 'Via Solferino 12', city: 'Milano', lat: expect.any(Number) }),
    ),
  );

  // Both the fine and the coarse permission are refused, so that neither can still yield a
  // position.
  for (const name of ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'])
    device.permissions.set(name, 'never_ask_again');
  await press('Use my current location');
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Allow location to use your current position.'));
  // The one call is that of the saved address above; the refused position must not add another.
  expect(onPick).toHaveBeenCalledTimes(1);
});

it('offers whoever comes back to the open sheet the addresses of now', async () => {
  await open();
  await screen.findByRole('button', { name: /Via Solferino 12/ });
  // The new address is posted directly to the server while the app is in the background, so the
  // sheet can learn of it only by loading again on return.
  await act(async () => device.app.setState('background'));
  await sandbox.actAs('ava', 'POST', '/market/shipment/my-addresses', {
    firstName: 'Ava',
    lastName: 'Moretti',
    address: 'Harbour Lane 4',
    city: 'Genova',
    PostalCode: '16121',
    phoneCode: '+39',
    phoneNumber: '3330001122',
  });
  await act(async () => device.app.setState('active'));
  await screen.findByRole('button', { name: /Harbour Lane 4/ });
});
