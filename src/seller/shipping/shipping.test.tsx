/*
 * Runs the shipping screen against a sandboxed service and checks what the seller sees, what is
 * sent, and what survives failure, delay or leaving. Each test that renders signs in first, then
 * makes the service fail, wait or lose an answer just before the step in question. Toasts and
 * alerts are read from the fake device, and a second render stands for opening the screen again.
 * One test calls the reading functions directly and needs no screen.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { Shipping } from '@/core/api/Shipping';
import { appLock } from '@/navigation/appLock';
import { clearTheWay } from '@/navigation/clearTheWay';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { readSampledRoutes } from '@/testing/routeSamples';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { ShippingRates } from './ShippingRates';
import { countriesOf, money, readRateTable, readZones } from './ShippingZone';

const sandbox = setUpSandbox();
/**
 * The sample with Casa Luce, store 7. A test that renders without these parameters gets a new,
 * empty profile instead.
 */
const storeParams = readSampledRoutes(require).find(({ name }) => name === 'ShippingRates')?.params;

/**
 * Waits for the newest toast and ignores earlier ones; tests that care about the number check the
 * length as well.
 */
const lastToast = (text: string) => waitFor(() => expect(device.toasts.at(-1)).toBe(text));

// An unexplained failure gives the general text, and a 403 with this code gives the one about the
// seller's role.
it.each([
  ["Couldn't save. Please try again.", {}],
  ["Your role in this store doesn't allow this.", { status: 403, code: 'NOT_ALLOWED' }],
])('sends a name that was typed just before leaving, and says once: %s', async (text, refusal) => {
  await signInAs(sandbox, 'sofia');
  const view = await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  const name = await screen.findByDisplayValue('Standard');
  // Fails without end, so that no repeated attempt can succeed and hide the toast.
  await sandbox.fail('PUT shipment/zones/:id', { ...refusal, times: Infinity });
  await userEvent.clear(name);
  await userEvent.type(name, 'Europe');
  // Leaving follows the last letter directly, so the name must still go out although its field is
  // gone.
  await view.unmount();
  await lastToast(text);
  // Earlier requests may hold part of the name, so only the last body counts. However many were
  // refused, the seller is told once.
  expect((await sandbox.requests('PUT shipment/zones/:id')).at(-1)?.body).toEqual({ name: 'Europe' });
  expect(device.toasts).toHaveLength(1);
});

it('keeps the saved name when the field is emptied', async () => {
  await signInAs(sandbox, 'sofia');
  const view = await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  const sent = async () => (await sandbox.requests('PUT shipment/zones/:id')).map(({ body }) => body);
  const name = await screen.findByDisplayValue('Standard');
  // Keeps the answer to "Europe" back, so that it arrives after the field was emptied.
  const release = await sandbox.hold('PUT shipment/zones/:id');
  await userEvent.clear(name);
  await userEvent.type(name, 'Europe');
  // Without this wait the field could be emptied before anything was sent, and no answer would be
  // under way to disturb it.
  await waitFor(async () => expect(await sent()).toEqual([{ name: 'Europe' }]));
  await userEvent.clear(name);
  await act(release);
  await settle(sandbox);
  // Another one may be typed there.
  expect(name).toHaveDisplayValue('');
  await view.unmount();
  await settle(sandbox);
  // Still one request after leaving: the empty name was never sent.
  expect(await sent()).toEqual([{ name: 'Europe' }]);
});

it('does not bring the name before the saved one back into an emptied field when a country goes', async () => {
  await signInAs(sandbox, 'sofia');
  const view = await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  const name = await screen.findByDisplayValue('Standard');
  await userEvent.clear(name);
  await userEvent.type(name, 'Europe');
  await waitFor(async () => expect(await sandbox.requests('PUT shipment/zones/:id')).toHaveLength(1));
  await settle(sandbox);
  await userEvent.clear(name);
  // The reload after the removal fails, so the zones last read may still say "Standard" while the
  // service has "Europe". Neither may return to the field.
  await sandbox.fail('GET shipment/zones');
  await userEvent.press(screen.getByRole('button', { name: 'Remove Italy' }));
  await act(async () => device.alerts.press('Remove'));
  await lastToast("Couldn't load the shipping areas");
  expect(name).toHaveDisplayValue('');
  await view.unmount();
  await settle(sandbox);
});

it('leaves the name that a colleague has given it since one was typed', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  const sent = async () => (await sandbox.requests('PUT shipment/zones/:id')).map(({ body }) => body);
  await userEvent.type(await screen.findByDisplayValue('Standard'), ' post');
  await waitFor(async () => expect(await sent()).toContainEqual({ name: 'Standard post' }));
  await settle(sandbox);
  // The fallback only satisfies the destructuring type when the list is empty.
  const [{ id } = { id: '' }] = readZones(await Shipping.fetchAllLocationByStore('7'));
  // Goes around the screen, as a change from another device would, so the screen still holds
  // "Standard post".
  await Shipping.updateNameShippinng(id, { name: 'Europe' });
  // The saved one is not sent once more.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));

  // Removing a country makes the screen read the zones again, which is how it learns of the
  // colleague's name.
  await userEvent.press(screen.getByRole('button', { name: 'Remove Italy' }));
  await act(async () => device.alerts.press('Remove'));
  await screen.findByDisplayValue('Europe');
  await settle(sandbox);
  // The direct call above is recorded among the requests too. That it is the last one shows that
  // the screen sent nothing over it.
  expect((await sent()).at(-1)).toEqual({ name: 'Europe' });
});

it('keeps the last of two names although the first is slow', async () => {
  await signInAs(sandbox, 'sofia');
  const view = await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  const name = await screen.findByDisplayValue('Standard');
  // Holds only the first request, so a second one sent at once would overtake it, and the late
  // first name would replace the newer one.
  const release = await sandbox.hold('PUT shipment/zones/:id', { times: 1 });
  await userEvent.type(name, ' post');
  await waitFor(async () => expect(await sandbox.requests('PUT shipment/zones/:id')).not.toEqual([]));
  await userEvent.type(name, ' EU');
  await view.unmount();
  await settle(sandbox);
  await release();
  await settle(sandbox);
  // A new render shows what the service has kept, not what the old field held.
  await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  await screen.findByDisplayValue('Standard post EU');
});

it('keeps a name that was still on its way when the screen was opened again', async () => {
  await signInAs(sandbox, 'sofia');
  const view = await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  const release = await sandbox.hold('PUT shipment/zones/:id', { times: 1 });
  await userEvent.type(await screen.findByDisplayValue('Standard'), ' post');
  await view.unmount();
  // Makes sure that the name has reached the held request before the screen opens again.
  await waitFor(async () => expect(await sandbox.requests('PUT shipment/zones/:id')).not.toEqual([]));

  await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  // Gives the new screen a second in which a hasty read would return the old name, as the new one
  // is still held.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  await release();
  await screen.findByDisplayValue('Standard post');
});

it('keeps the chosen countries when they are there already, and adds others that are chosen with them', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  await screen.findByText('Delivers to · 6 countries');
  await userEvent.press(screen.getByRole('button', { name: '+ Add countries' }));
  // Italy is one of the six countries already there and the only one chosen, so it is sent and
  // refused.
  await userEvent.press(await screen.findByRole('checkbox', { name: 'Italy' }));
  await userEvent.press(screen.getByRole('button', { name: 'Create' }));
  await lastToast('This country is already in your shipping areas');

  // Italy is still ticked from the refused try. The toast must name Japan alone, and the count
  // goes from 6 to 7.
  await userEvent.press(screen.getByRole('checkbox', { name: 'Japan' }));
  // Holding the request leaves time to see that the sheet can't be cancelled while it is sending.
  const release = await sandbox.hold('POST shipment/zones');
  await userEvent.press(screen.getByRole('button', { name: 'Create' }));
  expect(screen.getByRole('button', { name: 'Cancel' })).toBeDisabled();
  await release();
  await lastToast('Added: Japan');
  await screen.findByText('Delivers to · 7 countries');
});

it('keeps a named area open while a country is searched and something from outside waits to open', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  await userEvent.press(await screen.findByRole('button', { name: '+ Add countries' }));
  await userEvent.press(await screen.findByRole('checkbox', { name: 'Japan' }));
  await userEvent.type(screen.getByPlaceholderText('e.g. Europe, Italy…'), 'Asia');
  const open = jest.fn();
  await act(async () => {
    appLock.send({ type: 'unlocked' });
    // Asks to open something from outside. It has to wait while the sheet holds a choice that
    // isn't saved.
    clearTheWay(open);
  });
  expect(open).not.toHaveBeenCalled();
  // Typing in the search field must neither let the waiting callback through nor untick Japan.
  await userEvent.type(screen.getByPlaceholderText('Search a country'), 'ja');
  expect(open).not.toHaveBeenCalled();
  expect(screen.getByRole('checkbox', { name: 'Japan' })).toBeChecked();
});

it('asks before the chosen countries go with their sheet', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  await userEvent.press(await screen.findByRole('button', { name: '+ Add countries' }));
  await userEvent.press(await screen.findByRole('checkbox', { name: 'Japan' }));
  await userEvent.type(screen.getByPlaceholderText('e.g. Europe, Italy…'), 'Asia');
  // Tries both ways out and answers "Stay" each time. That Create then adds Japan shows that the
  // choice came through both.
  for (const wayOut of [screen.getByTestId('backdrop'), screen.getByRole('button', { name: 'Cancel' })]) {
    await userEvent.press(wayOut);
    await act(async () => device.alerts.press('Stay'));
  }
  await userEvent.press(screen.getByRole('button', { name: 'Create' }));
  await lastToast('Added: Japan');
  await settle(sandbox);
});

it('keeps the chosen countries when adding them failed after their seller had left', async () => {
  await signInAs(sandbox, 'sofia');
  const { unmount } = await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  await userEvent.press(await screen.findByRole('button', { name: '+ Add countries' }));
  await userEvent.press(await screen.findByRole('checkbox', { name: 'Japan' }));
  // The request stays open until fail is called, which allows the screen to go before the failure
  // comes.
  const fail = await sandbox.stall('POST shipment/zones');
  await userEvent.press(screen.getByRole('button', { name: 'Create' }));
  await waitFor(async () => expect(await sandbox.requests('POST shipment/zones')).toHaveLength(1));
  await unmount();
  await fail();
  // The toast appears although the screen is gone, so the failure isn't lost with it.
  await waitFor(() => expect(device.toasts).toHaveLength(1));

  await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  await userEvent.press(await screen.findByRole('button', { name: '+ Add countries' }));
  // The tick is found by a new render, so the choice must outlive the component that made it.
  expect(await screen.findByRole('checkbox', { name: 'Japan' })).toBeChecked();
  await settle(sandbox);
});

it('shows which countries were added and removed although no answer came', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  await userEvent.press(await screen.findByRole('button', { name: '+ Add countries' }));
  await userEvent.press(await screen.findByRole('checkbox', { name: 'Japan' }));
  // The service carries out the request but its answer is lost. The screen has to find out by
  // reading the countries again.
  await sandbox.lose('POST shipment/zones');
  await userEvent.press(screen.getByRole('button', { name: 'Create' }));
  await screen.findByText('Delivers to · 7 countries');

  await sandbox.lose('DELETE shipment/zone-countries/:id');
  await userEvent.press(screen.getByRole('button', { name: 'Remove Japan' }));
  await act(async () => device.alerts.press('Remove'));
  await screen.findByText('Delivers to · 6 countries');
  await settle(sandbox);
  // Just the one toast: neither lost answer was reported as a failure.
  expect(device.toasts).toEqual(['Added: Japan']);
});

it('takes a removed country off a list that cannot be read again, and one that is gone already', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  const remove = async (name: string) => {
    await userEvent.press(await screen.findByRole('button', { name }));
    await act(async () => device.alerts.press('Remove'));
    await settle(sandbox);
  };
  // Stalls one read of the list, so the removal itself succeeds but the reload after it does not.
  const loseList = await sandbox.stall('GET shipment/zones', { times: 1 });
  await remove('Remove Italy');
  await act(async () => loseList());
  await settle(sandbox);
  // The count has to fall to 5 without a new list, so the screen takes Italy out of the zones it
  // has.
  await screen.findByText('Delivers to · 5 countries');
  expect(screen.queryByRole('button', { name: 'Remove Italy' })).toBeNull();

  // A 404 means that the country is gone already, which is what the seller wanted, so it isn't
  // shown as a failure.
  await sandbox.fail('DELETE shipment/zone-countries/:id', { status: 404 });
  await remove('Remove France');
  expect(device.toasts).not.toContain("Couldn't remove the country. Try again.");
});

it('tells stores that cannot be read from none', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.fail('GET /market/stores');
  await render(<ShippingRates />, { wrapper: onScreenWith() });
  await userEvent.press(await screen.findByRole('button', { name: '+ Add store' }));
  // An empty list would offer no second try. The failure doesn't last, so this press brings the
  // stores.
  await userEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByRole('checkbox', { name: 'Casa Luce' });
});

it('lists the countries of all zones of a store, and reads rates and prices', () => {
  const zone = (id: number, storeId: number, country: string) => ({
    id,
    Store: { id: storeId },
    shipmentZoneCountryStates: [{ id, country }],
  });
  // Zones 1 and 3 belong to store 7 and zone 2 to store 8, so Spain must be left out. The ids are
  // numbers here but are looked up as text, which readId has to bridge.
  const shippingRateDetails = [zone(1, 7, 'Italy'), zone(2, 8, 'Spain'), zone(3, 7, 'France')];
  const zones = readZones({ data: { shippingRateDetails } });
  expect(countriesOf(zones, '7').map(({ country }) => country)).toEqual(['Italy', 'France']);
  // Only a bare ".00" is cut: 12 becomes "12.00" and then "$12", while 12.5 keeps both decimals.
  expect([12, 12.5, 0].map(money)).toEqual(['$12', '$12.50', '$0']);
  // No zone name is given for "eu", so the row falls back to the key.
  expect(readRateTable({ data: { bands: [1], zones: {}, table: { eu: [7.5] } } })?.rows).toEqual([
    { name: 'eu', prices: [7.5] },
  ]);
  expect(readRateTable({ data: {} })).toBeNull();
});

it('counts no countries before they are known', async () => {
  await signInAs(sandbox, 'sofia');
  // Keeps the zones unknown while the rest of the screen is already drawn.
  const release = await sandbox.hold('GET shipment/zones');
  await render(<ShippingRates />, { wrapper: onScreenWith(storeParams) });
  await screen.findByText('Ships from');
  expect(screen.queryByText(/^Delivers to/)).toBeNull();
  await release();
  // The pattern wants a first digit from 1 to 9, so a passing "0 countries" would not satisfy it.
  await screen.findByText(/^Delivers to · [1-9]/);
  await settle(sandbox);
});
