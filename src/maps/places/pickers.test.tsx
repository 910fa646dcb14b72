/*
 * Drives the place and store pickers as a member would, by visible text, against a sandboxed
 * service and a fake device. Each picker is rendered inside the store, after signing in, and
 * reports through mocked callbacks. The position tests look mainly at timing: what was read too
 * early or arrives too late must not reach `onSendCurrent`.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { deviceLocation } from '@/platform/location';
import type { Position } from '@/platform/toPosition';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { PlacePicker } from './PlacePicker';
import { StorePicker } from './StorePicker';

const sandbox = setUpSandbox();
const user = userEvent.setup();

/**
 * Waits for the text to appear, so a press can directly follow a step that loads something.
 */
const press = async (text: string) => user.press(await screen.findByText(text));
const searchFor = async (text: string) =>
  user.type(await screen.findByPlaceholderText('Search restaurants, bars, shops, places'), text);

/**
 * Set permissions and location before calling this, since the picker may read them as soon as it
 * renders.
 */
async function openPlaces() {
  await signInAs(sandbox, 'ava');
  const calls = { onClose: jest.fn(), onPick: jest.fn(), onSendCurrent: jest.fn() };
  await render(<PlacePicker visible {...calls} />, { wrapper: withStore });
  return calls;
}

/**
 * Both permissions must be refused: with one left open the device could still give a position.
 */
const forbidLocation = () => {
  for (const name of ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'])
    device.permissions.set(name, 'never_ask_again');
};

it('finds places by name for a member who keeps the position to herself', async () => {
  forbidLocation();
  const { onPick } = await openPlaces();
  expect(await screen.findByText('Show places near me')).toBeOnTheScreen();
  // Opening the picker must not raise an alert by itself; that is left to the press below.
  expect(device.alerts.open).toEqual([]);
  await press('Show places near me');
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Location is off' }]));
  device.alerts.press('Settings');

  // The failure has to be in place before the typing starts the search.
  await sandbox.fail('GET geo/places/search', { status: 429, code: 'RATE_LIMIT' });
  await searchFor('for');
  expect(await screen.findByText('Too many searches: wait a moment and try again.')).toBeOnTheScreen();
  // Typing adds to what the field holds, so "for" and "no" search for "forno".
  await searchFor('no');
  // Which of several towns it is in.
  await screen.findByText(/^Via .*, Milano?$/);
  await press('Forno Solferino');
  await waitFor(() =>
    expect(onPick).toHaveBeenCalledWith(expect.objectContaining({ id: 'forno-solferino' })),
  );
  // The message of the failed search must go once a later one succeeds.
  expect(screen.queryByText(/^Too many/)).toBeNull();
});

it('sends no position that was read before the picker opened', async () => {
  // With null the device has no position to give, so the first press has to fail visibly.
  device.location.moveTo(null);
  const { onSendCurrent } = await openPlaces();
  await press('Send your current location');
  expect(await screen.findByText("Couldn't get your location")).toBeOnTheScreen();
  expect(onSendCurrent).not.toHaveBeenCalled();

  device.location.moveTo({ latitude: 45.5, longitude: 9.2 });
  await press('Send your current location');
  // The accuracy of 5 isn't passed to `moveTo`; it comes from the fake device.
  await waitFor(() => expect(onSendCurrent).toHaveBeenCalledWith({ lat: 45.5, lng: 9.2, accuracyM: 5 }));
});

it('sends no position that is found after the sheet was closed, also when it was opened again', async () => {
  await signInAs(sandbox, 'ava');
  // A promise resolved by hand lets the position arrive at a chosen moment, here after closing and
  // reopening.
  const fix = Promise.withResolvers<Position>();
  jest.spyOn(deviceLocation, 'current').mockReturnValue(fix.promise);
  const calls = { onClose: jest.fn(), onPick: jest.fn(), onSendCurrent: jest.fn() };
  const { rerender } = await render(<PlacePicker visible {...calls} />, { wrapper: withStore });
  await press('Send your current location');
  await rerender(<PlacePicker visible={false} {...calls} />);
  // Waiting until the sheet is gone makes sure that it really closed before it opens again.
  await waitFor(() => expect(screen.queryByText('Send your current location')).toBeNull());
  await rerender(<PlacePicker visible {...calls} />);
  await act(async () =>
    fix.resolve({ latitude: 45.5, longitude: 9.2, accuracy: 5, heading: null, speed: null, timestamp: 0 }),
  );
  // Finding this text first proves that the reopened sheet is showing, so the missing call below
  // isn't just a picker that never came back.
  expect(await screen.findByText('Nearby')).toBeOnTheScreen();
  expect(calls.onSendCurrent).not.toHaveBeenCalled();
});

it('tags five stores and not a sixth', async () => {
  await signInAs(sandbox, 'ava');
  const onDone = jest.fn();
  await render(<StorePicker visible multi initial={[{ id: '1' }]} onClose={jest.fn()} onDone={onDone} />, {
    wrapper: withStore,
  });
  for (const name of ['Nightowl Audio', 'North Thread', 'Leaf & Loam', 'Paper Harbour', 'Summit Supply'])
    await press(name);
  expect(screen.getByText('Up to 5 stores · 5/5')).toBeOnTheScreen();
  await press('Terra Ceramics');
  await press('Summit Supply');
  await press('Done');
  // Comparing the ids as a list pins down their order as well as which stores are handed over.
  expect(onDone.mock.calls[0]?.[0].map(({ id }: { id: string }) => id)).toEqual(['2', '3', '4', '5', '6']);
});
