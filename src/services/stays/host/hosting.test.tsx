/*
 * Drives the host's side of stays (application, property form, bookings) through its screens,
 * hooks and API, and reads the outcome from the toasts or from StaysApi. Each test signs in first,
 * then works against one shared sandbox, whose requests it can hold, drop, stall or rob of their
 * answer. A second phone is played by calling StaysApi directly while a form or screen still shows
 * what it read earlier. Order matters throughout: a fault is set before the tap that should meet
 * it, and the picker gets its files before the code that opens it runs.
 */
import { act, render, renderHook, screen, userEvent, waitFor } from '@testing-library/react-native';

import type { FormFile } from '@/platform/transfer';
import { pickPhotos } from '@/services/kit/pickPhotos';
import type { HostApplication } from '@/services/stays/HostApplication';
import { StaysApi } from '@/services/stays/StaysApi';
import { device } from '@/testing/device';
import { isUnderKeyboard } from '@/testing/isUnderKeyboard';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { propertyFields, startPropertyForm } from './propertyForm';
import { StaysHostApplyScreen } from './StaysHostApplyScreen';
import { StaysHostScreen } from './StaysHostScreen';
import { StaysPropertyFormScreen } from './StaysPropertyFormScreen';
import { usePropertyForm } from './usePropertyForm';

const sandbox = setUpSandbox();

/**
 * Waits for the button to appear and fails when several match, so tests with a list of bookings
 * take the first of `findAllByRole` instead.
 */
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
/**
 * Typing appends to what the field already holds. The application test relies on this: writing '
 * 2' into the city has to give the old city followed by ' 2'.
 */
const write = async (label: string, text: string) =>
  userEvent.type(await screen.findByLabelText(label), text);
const tick = async (name: string) => userEvent.press(await screen.findByRole('checkbox', { name }));

/**
 * Goes through the same `pickPhotos` as the form, so the API gets files of the same kind. A count
 * of 3 queues 0.jpg, 1.jpg and 2.jpg and names them photo-0 to photo-2.
 */
async function photos(count: number): Promise<FormFile[]> {
  device.pickers.choose(...Array.from({ length: count }, (_, index) => `${index}.jpg`));
  return pickPhotos((index) => `photo-${index}`, { limit: count, quality: 0.75 });
}

// Sends twice: the first try lacks the document and is told so, the second is complete but loses
// its answer and must still end as sent.
it('takes a private person as a host', async () => {
  await signInAs(sandbox, 'ava');
  await render(<StaysHostApplyScreen />, { wrapper: onScreen });
  await press('A private person');
  const texts = {
    'Full name or business name': 'Ava Moretti',
    'Country code (2 letters: IT, FR, US…)': 'IT',
    "Contact's full name": 'Ava Moretti',
    Phone: '+39 333 1',
    Email: 'ava@corvanta.example',
    Address: 'Via Solferino 12',
    City: 'Milano',
  };
  for (const [label, text] of Object.entries(texts)) await write(label, text);
  await tick('I am of legal age');
  await tick('The data is true and I have the right to rent these properties');
  await press('Send for review');
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Some required documents are missing.'));
  device.pickers.choose('id.png');
  await press(/^Choose file/);
  await screen.findByText('Selected');
  // Set only after the incomplete try, so that it is the complete application whose answer goes
  // missing.
  await sandbox.lose('POST stays/host/apply');
  await press('Send for review');
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Sent for review'));
  await settle(sandbox);
  expect((await StaysApi.application()).host).toMatchObject({
    hostType: 'INDIVIDUAL',
    status: 'PENDING',
    documents: ['ID_DOCUMENT'],
  });
});

it('leaves what another phone has changed in the application since it was opened', async () => {
  await signInAs(sandbox, 'sofia');
  const { host } = await StaysApi.application();
  await render(<StaysHostApplyScreen />, { wrapper: onScreenWith({ host }) });
  // The form changes only the city, while the other phone below changes only the phone number.
  // Both must be there after the send, which fails if the form sends back its old phone number.
  await write('City', ' 2');
  // Documents and properties are taken out because `apply` gets the plain fields here, with the
  // files as its second argument. The city stays the one from before the form's correction.
  const { documents: _, properties: _properties, ...sent } = { ...host!, phone: '+39 333 999' };
  await StaysApi.apply({ ...sent, isAdult: true, acceptTerms: true }, {});
  await tick('I am of legal age');
  await tick('The data is true and I have the right to rent these properties');
  await press('Send for review');
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Sent for review'));
  const now = (await StaysApi.application()).host;
  expect(now).toMatchObject({ city: `${host!.city} 2`, phone: '+39 333 999' });

  // Now the other phone moves the whole address, including the city that the form has just
  // corrected. An address is not merged field by field, so the send must stop, the server must
  // keep Torino, and the form must show the new street, which the host never typed over.
  const moved = { ...sent, address: 'Via Roma 1', city: 'Torino', postalCode: '10121' };
  await StaysApi.apply({ ...moved, isAdult: true, acceptTerms: true }, {});
  await press('Send for review');
  await waitFor(() => expect(device.toasts.at(-1)).toMatch(/^The address has changed/));
  expect((await StaysApi.application()).host).toMatchObject({ city: 'Torino' });
  expect(screen.getByLabelText('Address')).toHaveDisplayValue('Via Roma 1');
});

// Leaves the hook out and checks `startPropertyForm` and `propertyFields` against the server: what
// they send, and what they make of the answer.
it('saves a property with its photos, prices as typed, and keeps those that stay', async () => {
  await signInAs(sandbox, 'sofia');
  const app: HostApplication = await StaysApi.application();
  const start = startPropertyForm(null, app);
  expect(start).toMatchObject({ countryCode: 'IT', checkInFrom: '15:00', cleaningFeeEur: '0' });
  const form = {
    ...start,
    position: { lat: 45.47, lng: 9.18 },
    name: 'Canal studio',
    description: 'A studio above the canal, with a desk by the window.',
    address: 'Alzaia Naviglio Grande 8',
    city: 'Milano',
    timezone: 'Europe/Rome',
    registrationCode: 'IT015146C2NEW',
    maxGuests: '2',
    bedrooms: '1',
    beds: '1',
    bathrooms: '1',
    pricePerNightEur: '87,50',
  };
  const [proof] = await photos(1);
  // Without an id a new property is made. The photos are picked anew at each call, so the same
  // form can be tried with different counts.
  const save = async (count: number) =>
    StaysApi.saveProperty(undefined, propertyFields(form), { RIGHT_TO_RENT: proof }, await photos(count));
  // Two photos are refused and three accepted. The refused try must leave nothing that gets in the
  // way of the next one.
  await expect(save(2)).rejects.toMatchObject({ code: 'INVALID_PHOTO_COUNT' });
  await save(3);

  // Takes the first property of the list for the new one, here and after the second save, so the
  // test depends on the order in which the server lists them.
  const [saved] = (await StaysApi.application()).host?.properties ?? [];
  expect(saved).toMatchObject({ name: 'Canal studio', pricePerNightEur: 87.5, status: 'PENDING' });
  expect(saved?.photos).toHaveLength(3);
  const edited = startPropertyForm(saved, app);
  // The price was typed as '87,50' but comes back as the number 87.5 and so opens as '87.5'. This
  // is why `holdsForm` compares amounts and not only texts.
  expect(edited.pricePerNightEur).toBe('87.5');
  // Drops the first of three photos and sends one new one, so the count stays at three. The two
  // kept must then come first and in their old order, with the new one behind them.
  const kept = propertyFields({ ...edited, keptPhotos: edited.keptPhotos.slice(1) });
  await StaysApi.saveProperty(saved?.id, kept, {}, await photos(1));
  const [again] = (await StaysApi.application()).host?.properties ?? [];
  expect(again?.photos.slice(0, 2)).toEqual(saved?.photos.slice(1));
});

it('cancels a booking only for a reason, which its guest reads', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<StaysHostScreen />, { wrapper: onScreen });
  await screen.findAllByText('Guest: @ava');
  const [first] = await screen.findAllByRole('button', { name: 'Cancel booking' });
  // `findAllByRole` already fails when there is no such button, so this condition only satisfies
  // the type of a destructured element.
  if (first) await userEvent.press(first);
  await press('Confirm cancellation');
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Write the reason.'));
  // The host has to see the field that the toast asks them to fill in, so the keyboard must not
  // cover it.
  expect(isUnderKeyboard(screen.getByPlaceholderText('Reason for cancelling'))).toBe(false);
  await userEvent.type(screen.getByPlaceholderText('Reason for cancelling'), 'The roof leaks.');
  await press('Confirm cancellation');
  await screen.findByText('Reason: The roof leaks.');
  await settle(sandbox);
});

const REASON = 'Reason for cancelling';

// Two cancellations overlap: the first is still on its way while the reason for the second is
// being typed. The end of the first must not clear or replace that text.
it('keeps the reason for another booking when a cancellation ends late, and shows one whose answer was lost', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<StaysHostScreen />, { wrapper: onScreen });
  const cancelFirst = async (reason: string) => {
    const [first] = await screen.findAllByRole('button', { name: 'Cancel booking' });
    if (first) await userEvent.press(first);
    // The field may still hold the reason for the booking before, and typing would only append to
    // it.
    await userEvent.clear(screen.getByPlaceholderText(REASON));
    await userEvent.type(screen.getByPlaceholderText(REASON), reason);
  };
  await cancelFirst('The roof leaks.');
  // Held before the tap, so the first cancellation stays open until `release`, after the second
  // reason has been written.
  const release = await sandbox.hold('POST stays/host-bookings/:id/cancel');
  await press('Confirm cancellation');
  await cancelFirst('The cellar is flooded.');
  await release();
  await screen.findByText('Reason: The roof leaks.');
  // By now the first booking shows its own reason, so the late answer has been handled and the
  // field has had its chance to lose the text.
  expect(screen.getByPlaceholderText(REASON)).toHaveProp('value', 'The cellar is flooded.');

  // The second cancellation arrives but its answer does not. The screen must find the result by
  // itself and show it as an ordinary cancellation, which is why no toast at all is expected at
  // the end.
  await sandbox.lose('POST stays/host-bookings/:id/cancel');
  await press('Confirm cancellation');
  await screen.findByText('Reason: The cellar is flooded.');
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
});

it('shows a host who cancels what the guest has cancelled meanwhile', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<StaysHostScreen />, { wrapper: onScreen });
  const [first] = await screen.findAllByRole('button', { name: 'Cancel booking' });
  if (first) await userEvent.press(first);
  await userEvent.type(screen.getByPlaceholderText(REASON), 'The roof leaks.');
  // The first booking of the API is taken to be the one behind the first button, so the test needs
  // both in the same order.
  const [booking] = await StaysApi.hostBookings();
  // The guest's cancellation goes straight to the server, past the open screen, so the host still
  // confirms a booking that is already cancelled. That must end in showing its state, not in an
  // error.
  await sandbox.actAs('ava', 'POST', `/market/stays/bookings/${booking?.id}/cancel`);
  await press('Confirm cancellation');
  expect(await screen.findByText('Cancelled')).toBeVisible();
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
});

// A lost answer takes another path than a plain success, and the reason must be cleared on that
// path too. Otherwise the next guest could be sent the reason meant for the last one.
it('offers the next booking no reason for which one was cancelled without an answer', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<StaysHostScreen />, { wrapper: onScreen });
  const openFirst = async () => {
    const [first] = await screen.findAllByRole('button', { name: 'Cancel booking' });
    if (first) await userEvent.press(first);
  };
  await openFirst();
  await userEvent.type(screen.getByPlaceholderText(REASON), 'The roof leaks.');
  await sandbox.lose('POST stays/host-bookings/:id/cancel');
  await press('Confirm cancellation');
  await screen.findByText('Reason: The roof leaks.');
  await openFirst();
  expect(screen.getByPlaceholderText(REASON)).toHaveDisplayValue('');
  await settle(sandbox);
});

type Filled = { result: { current: ReturnType<typeof usePropertyForm> } };

/**
 * Fills in what a new property needs in order to be sent: texts, a place, three photos and the
 * proof. It reads `result.current` anew in each `act`, so every setter belongs to the latest
 * render.
 */
async function fillProperty({ result }: Filled) {
  const texts = {
    name: 'Canal studio',
    description: 'A studio above the canal, with a desk by the window.',
    address: 'Alzaia Naviglio Grande 8',
    timezone: 'Europe/Rome',
    registrationCode: 'IT015146C2NEW',
    maxGuests: '2',
    bedrooms: '1',
    beds: '1',
    bathrooms: '1',
    pricePerNightEur: '87',
  };
  for (const [name, text] of Object.entries(texts)) await act(() => result.current.setText(name, text));
  // The empty line does not wipe the street typed above, as `setPlace` replaces an address only if
  // it is empty or came from the last place. The city was left out of the texts, so it is filled
  // with Milano.
  await act(() => result.current.setPlace({ lat: 45.47, lng: 9.18, line: '', city: 'Milano' }));
  device.pickers.choose('1.jpg', '2.jpg', '3.jpg');
  await act(() => result.current.addPhotos());
  device.pickers.choose('proof.jpg');
  await act(() => result.current.proof.pick('RIGHT_TO_RENT'));
}

it('corrects the address of a property with its position, but nothing that the host has written', async () => {
  await signInAs(sandbox, 'sofia');
  const app = await StaysApi.application();
  const { result } = await renderHook(() => usePropertyForm(null, app), { wrapper: onScreen });
  const place = async (line: string, city: string) => {
    await act(() => result.current.setPlace({ lat: 45.47, lng: 9.18, line, city }));
    return result.current.form;
  };
  // Fills both empty fields. The next place may replace both, since they still equal what this one
  // filled in.
  await place('Via Sistina 70', 'Roma');
  expect(await place('Via Brera 28', 'Milano')).toMatchObject({ address: 'Via Brera 28', city: 'Milano' });
  await act(() => result.current.setText('address', 'Via Brera 28, scala B'));
  // The address now differs from 'Via Brera 28', the line of the last place, so it stays. The city
  // still equals Milano and follows to Torino.
  expect(await place('Via Po 1', 'Torino')).toMatchObject({
    address: 'Via Brera 28, scala B',
    city: 'Torino',
  });
});

// The first row changes only the price, so name and description, the two fields handed to
// `useMake`, still match the flat already made; that row opens the list in between. The second row
// changes both and skips the list. Either way the second flat must not be taken for a repeat of
// the first.
it.each([
  ['is found in the list', true, { pricePerNightEur: '99' }],
  ['cannot be listed yet', false, { name: 'Canal loft', description: 'Under the roof, with two skylights.' }],
])(
  'leaves a flat of a lost answer alone that %s, when the next one is in the same house',
  async (_, isSeen, next) => {
    await signInAs(sandbox, 'sofia');
    const app = await StaysApi.application();
    const open = () => renderHook(() => usePropertyForm(null, app), { wrapper: onScreen });
    const first = await open();
    await fillProperty(first);
    // The read of the application is named beside the send because the form could learn from it
    // that the flat was made. The first form therefore closes after an error, although its flat
    // exists.
    await loseForGood(sandbox, 'POST stays/host/properties', 'GET stays/host/application', () =>
      act(() => first.result.current.saving.submit()),
    );
    await waitFor(() => expect(device.toasts).toHaveLength(1));
    await first.unmount();
    if (isSeen) {
      const list = await render(<StaysHostScreen />, { wrapper: onScreen });
      await screen.findByText('Canal studio');
      await settle(sandbox);
      await list.unmount();
    }

    const { result } = await open();
    // The address and the position stay the same, as for two flats in one house, while the
    // registration code is new in both rows.
    for (const [name, text] of Object.entries({ ...next, registrationCode: 'IT015146C2LOFT' }))
      await act(() => result.current.setText(name, text));
    // Only the proof is picked again. The other fields and the three photos must still be there
    // from the first form, or the send would be refused.
    device.pickers.choose('proof.jpg');
    await act(() => result.current.proof.pick('RIGHT_TO_RENT'));
    await act(() => result.current.saving.submit());
    await waitFor(() => expect(device.toasts.at(-1)).toBe('Sent for review'));
    await settle(sandbox);
    const { properties = [] } = (await StaysApi.application()).host ?? {};
    // One for the flat whose answer was lost and one for the next. Plus one would mean that the
    // second had been saved over the first or never made.
    expect(properties).toHaveLength((app.host?.properties.length ?? 0) + 2);
  },
);

it('makes a property once when the answer is lost, and then saves what was changed since', async () => {
  await signInAs(sandbox, 'sofia');
  const app = await StaysApi.application();
  const form = await renderHook(() => usePropertyForm(null, app), { wrapper: onScreen });
  await fillProperty(form);
  const { result } = form;
  await sandbox.lose('POST stays/host/properties');
  // These two answers are used up in order: first the list from before the send, then a failure,
  // so the new property cannot be found after the lost answer. Later calls reach the real method
  // again.
  jest.spyOn(StaysApi, 'application').mockResolvedValueOnce(app).mockRejectedValueOnce(new Error('offline'));
  await act(() => result.current.saving.submit());
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // The first try has made the property at 87. The second must find it and save 78 into it, which
  // the count of plus one and the price check together.
  await act(() => result.current.setText('pricePerNightEur', '78'));
  await act(() => result.current.saving.submit());
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Sent for review'));
  await settle(sandbox);
  const { properties = [] } = (await StaysApi.application()).host ?? {};
  expect(properties).toHaveLength((app.host?.properties.length ?? 0) + 1);
  expect(properties.find(({ name }) => name === 'Canal studio')?.pricePerNightEur).toBe(78);
});

it('calls an edited property sent when the answer got lost, and not one that never arrived', async () => {
  await signInAs(sandbox, 'sofia');
  const app = await StaysApi.application();
  // An approved property is needed: a save puts it under review, and that change of status is part
  // of how `holdsForm` recognises that the form has arrived.
  const property = app.host?.properties.find(({ status }) => status === 'APPROVED');
  const { result } = await renderHook(() => usePropertyForm(property, app), { wrapper: onScreen });
  const [cover = ''] = property?.photos ?? [];
  await act(() => result.current.setText('pricePerNightEur', '91,50'));
  // One photo goes and one comes, so their number stays the same and proves nothing. `holdsForm`
  // must find exactly one address that was not there before.
  await act(() => result.current.dropKept(cover));
  device.pickers.choose('1.jpg');
  await act(() => result.current.addPhotos());
  const save = async () => {
    await act(() => result.current.saving.submit());
    await settle(sandbox);
  };
  // The first try never reaches the server, so the property is unchanged and the error must stand.
  // The second arrives and loses only its answer, so it must count as sent, with '91,50' matching
  // the 91.5 that the server holds.
  await sandbox.drop('PUT stays/host/properties/:id');
  await save();
  expect(device.toasts).toEqual([expect.not.stringContaining('Sent for review')]);
  await sandbox.lose('PUT stays/host/properties/:id');
  await save();
  // Skips the error toast of the dropped try.
  expect(device.toasts.slice(1)).toEqual(['Sent for review']);
});

// The form was opened with the old price and changes only the house rules. Neither the lost try
// nor the repeat may send that old price over 199.
it('keeps the price that a second phone has set since the form was opened, also when a lost try comes first', async () => {
  await signInAs(sandbox, 'sofia');
  const app = await StaysApi.application();
  const property = app.host?.properties.find(({ status }) => status === 'APPROVED');
  const { result } = await renderHook(() => usePropertyForm(property, app), { wrapper: onScreen });
  const there = startPropertyForm(property, app);
  const raised = propertyFields({ ...there, pricePerNightEur: '199' });
  await StaysApi.saveProperty(property?.id, raised, {}, []);
  await act(() => result.current.setText('houseRules', 'No parties.'));
  device.pickers.choose('1.jpg');
  await act(() => result.current.addPhotos());
  // This try does reach the server with its photo, but the form cannot find that out. The repeat
  // sends the same form again, and the photo must still be there only once.
  await loseForGood(sandbox, 'PUT stays/host/properties/:id', 'GET stays/host/application', () =>
    act(() => result.current.saving.submit()),
  );
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await act(() => result.current.saving.submit());
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Sent for review'));
  await settle(sandbox);
  const { properties = [] } = (await StaysApi.application()).host ?? {};
  const saved = properties.find(({ id }) => id === property?.id);
  expect(saved).toMatchObject({ houseRules: 'No parties.', pricePerNightEur: 199 });
  expect(saved?.photos).toHaveLength((property?.photos.length ?? 0) + 1);
});

it('shows an address that another phone has moved before it is sent with a correction', async () => {
  await signInAs(sandbox, 'sofia');
  const app = await StaysApi.application();
  const property = app.host?.properties.find(({ status }) => status === 'APPROVED');
  const { result } = await renderHook(() => usePropertyForm(property, app), { wrapper: onScreen });
  // The host corrects only the street, while the other phone moves street, city, postal code and
  // position. Sending the street alone or the old address as a whole would both describe a place
  // that does not exist.
  await act(() => result.current.setText('address', 'Via Roma 10'));
  const there = startPropertyForm(property, app);
  const address = { address: 'Via Roma 1', city: 'Torino', postalCode: '10121' };
  const moved = { ...there, ...address, position: { lat: 45.07, lng: 7.68 } };
  await StaysApi.saveProperty(property?.id, propertyFields(moved), {}, []);
  const held = async () =>
    (await StaysApi.application()).host?.properties.find(({ id }) => id === property?.id);

  // `checkAddress` stops this send before anything is saved and hands the newest address to the
  // form. The host's own street stays on top of it, so the form shows 'Via Roma 10' in Torino.
  await act(() => result.current.saving.submit());
  await waitFor(() =>
    expect(device.toasts).toEqual(['The address has changed. Check it, then send it again.']),
  );
  expect(await held()).toMatchObject({ address: 'Via Roma 1' });
  expect(result.current.form).toMatchObject({ address: 'Via Roma 10', city: 'Torino' });

  // The form now counts as opened with the moved address, so the street is the only difference
  // left and the same tap goes through. Postal code and position come along from the other phone.
  await act(() => result.current.saving.submit());
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Sent for review'));
  expect(await held()).toMatchObject({
    address: 'Via Roma 10',
    city: 'Torino',
    postalCode: '10121',
    lat: 45.07,
  });
  await settle(sandbox);
});

it('joins the photos and amenities of two phones', async () => {
  await signInAs(sandbox, 'sofia');
  const app = await StaysApi.application();
  const property = app.host?.properties.find(({ status }) => status === 'APPROVED');
  const { result } = await renderHook(() => usePropertyForm(property, app), { wrapper: onScreen });
  const there = startPropertyForm(property, app);
  // The other phone adds POOL and one photo, and the form, which knows of neither, adds PARKING
  // and one photo. Both photos must be there at the end, hence plus two.
  const changed = propertyFields({ ...there, amenities: [...there.amenities, 'POOL'] });
  await StaysApi.saveProperty(property?.id, changed, {}, await photos(1));
  // A toggle adds only what is not there yet, so the property must start without PARKING.
  await act(() => result.current.toggleAmenity('PARKING'));
  device.pickers.choose('1.jpg');
  await act(() => result.current.addPhotos());
  await act(() => result.current.saving.submit());
  await waitFor(() => expect(device.toasts).toEqual(['Sent for review']));
  const { properties = [] } = (await StaysApi.application()).host ?? {};
  const saved = properties.find(({ id }) => id === property?.id);
  expect(saved?.amenities).toEqual(expect.arrayContaining(['POOL', 'PARKING']));
  expect(saved?.photos).toHaveLength(there.keptPhotos.length + 2);
});

it('lets nobody change a property as it was before the last save', async () => {
  await signInAs(sandbox, 'sofia');
  const app = await StaysApi.application();
  const both = (
    <>
      <StaysHostScreen />
      <StaysPropertyFormScreen />
    </>
  );
  // List and form are on screen together, so the list can be watched while the form saves.
  await render(both, { wrapper: onScreenWith({ app, property: app.host?.properties[0] }) });
  await screen.findAllByRole('button', { name: 'Edit' });
  const save = 'PUT stays/host/properties/:id';
  const releaseSave = await sandbox.hold(save);
  await press('Send for review');
  await waitFor(async () => expect(await sandbox.requests(save)).toHaveLength(1));
  // Held only once the save is on its way, so it catches the reload after the save and not a read
  // that comes before it.
  const release = await sandbox.hold('GET stays/host/application');
  await releaseSave();
  await waitFor(() => expect(device.toasts).toEqual(['Sent for review']));
  // The save is done but the list still holds the property from before it. Opening the form from
  // that would start from outdated values, so Edit must stay away until the reload has arrived.
  expect(screen.queryByRole('button', { name: 'Edit' })).toBeNull();
  await release();
  await screen.findAllByRole('button', { name: 'Edit' });
  await settle(sandbox);
});

it('keeps the photos of a property that was not sent after its host had left', async () => {
  await signInAs(sandbox, 'sofia');
  const app = await StaysApi.application();
  const form = () => renderHook(() => usePropertyForm(app.host?.properties[0], app), { wrapper: onScreen });
  const { result, unmount } = await form();
  device.pickers.choose('1.jpg');
  await act(() => result.current.addPhotos());
  const call = 'PUT stays/host/properties/:id';
  const fail = await sandbox.stall(call);
  await act(() => result.current.saving.submit());
  await waitFor(async () => expect(await sandbox.requests(call)).toHaveLength(1));
  // The host leaves while the request is still open, and only then does it fail, so no form is
  // there to handle the error. The second form starts afresh, and the photo can only come from
  // what was kept for this property.
  await unmount();
  await fail();
  await settle(sandbox);
  expect((await form()).result.current.newPhotos).toHaveLength(1);
});

// Either way the form ends with an error, but in the first row the server has nothing of it and in
// the second it has everything. The host cannot tell these apart, so the same steps afterwards
// must lead to the same property.
it.each([
  ['never arrived', (send: string, tap: () => Promise<void>) => sandbox.drop(send).then(tap)],
  [
    'got no answer',
    (send: string, tap: () => Promise<void>) => loseForGood(sandbox, send, 'GET stays/host/application', tap),
  ],
])(
  'keeps what another phone has done to a property before its host is back at a form that %s',
  async (_, spoil) => {
    await signInAs(sandbox, 'sofia');
    const app = await StaysApi.application();
    const before = app.host?.properties.find(({ status }) => status === 'APPROVED');
    // Reads the property anew at each call, since the form is opened again with what the server
    // holds by then.
    const held = async () => {
      const { host } = await StaysApi.application();
      return host?.properties.find(({ id }) => id === before?.id);
    };
    const open = async () => {
      const property = await held();
      return renderHook(() => usePropertyForm(property, app), { wrapper: onScreen });
    };
    const left = await open();
    await act(() => left.result.current.toggleAmenity('PARKING'));
    device.pickers.choose('1.jpg');
    await act(() => left.result.current.addPhotos());
    await spoil('PUT stays/host/properties/:id', () => act(() => left.result.current.saving.submit()));
    await waitFor(() => expect(device.toasts).toHaveLength(1));
    await left.unmount();

    const there = startPropertyForm(await held(), app);
    // The other phone removes the first amenity and adds POOL. From [A, B] the server then holds
    // [B, POOL] if the try never arrived and [B, PARKING, POOL] if it did. After the next send
    // both must be B, PARKING and POOL, without A coming back.
    const amenities = [...there.amenities.slice(1), 'POOL'];
    await StaysApi.saveProperty(before?.id, propertyFields({ ...there, amenities }), {}, []);
    const { result } = await open();
    // If the lost try did arrive, its photo is already on the server and must not be counted again
    // as a new one.
    expect(result.current.photoCount).toBe(Number(before?.photos.length) + 1);
    await act(() => result.current.saving.submit());
    await waitFor(() => expect(device.toasts.at(-1)).toBe('Sent for review'));
    await settle(sandbox);
    const saved = await held();
    const kept = before?.amenities.slice(1) ?? [];
    // Sorted on both sides because the two rows may add the amenities in a different order.
    expect(saved?.amenities.toSorted()).toEqual([...kept, 'PARKING', 'POOL'].toSorted());
    expect(saved?.photos).toHaveLength(Number(before?.photos.length) + 1);
  },
);

it('puts no photos into the next property that were still being prepared when the last one was given up', async () => {
  await signInAs(sandbox, 'sofia');
  const app = await StaysApi.application();
  const form = () => renderHook(() => usePropertyForm(null, app), { wrapper: onScreen });
  const { result, unmount } = await form();
  const picked = device.pickers.chooseLate('1.jpg');
  // Not awaited, as `addPhotos` cannot finish before `picked` is called further down, and waiting
  // here would hang the test.
  await act(async () => void result.current.addPhotos());
  await unmount();
  // The photo arrives after its form has closed. The next new property has no id either and so
  // shares the same key, which is how a late photo could slip into it.
  await act(async () => picked());
  await settle(sandbox);
  expect((await form()).result.current.newPhotos).toEqual([]);
});
