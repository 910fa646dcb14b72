/*
 * Tests the stays service from its day arithmetic up to whole screens. The first tests call the
 * pure day functions, and the later ones render screens or the booking hook against a sandbox that
 * stands in for the server. There, requests can be dropped, failed, answered by hand or robbed of
 * their answer, and the fake device records toasts, alerts and app state. A fault is set up before
 * the action that meets it, and settle closes most of the sandbox tests.
 */
import { act, render, renderHook, screen, userEvent, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { DAY_MS } from '@/lib/durations';
import { tickMinuteClock } from '@/lib/minuteClock';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { StayCalendar } from './guest/StayCalendar';
import { StaysBookingsScreen } from './guest/StaysBookingsScreen';
import { StaysPropertyScreen } from './guest/StaysPropertyScreen';
import { StaysTab } from './guest/StaysTab';
import { useStayBooking } from './guest/useStayBooking';
import { StaysPropertyFormScreen } from './host/StaysPropertyFormScreen';
import { addDays, monthGrid, nightsBetween, NO_DAYS, pickDay, toDay } from './stayDays';
import { StaysApi, stayBookings } from './StaysApi';

const sandbox = setUpSandbox();

// Months count from 0, so 5 is June. The last two numbers are the empty cells before the 1st and
// the days of the month.
it.each([
  ['begins on a Monday', 2026, 5, 0, 30],
  ['begins on a Sunday', 2026, 1, 6, 28],
  ['has a leap day', 2028, 1, 1, 29],
])('draws a month that %s', (_, year, month, leading, days) => {
  const cells = monthGrid(year, month).flat();
  // The first filled cell's index equals the number of empty cells before it. February 2026 begins
  // on a Sunday, so six cells come first.
  expect(cells.findIndex(Boolean)).toBe(leading);
  expect(cells.filter(Boolean)).toHaveLength(days);
  expect(cells.length % 7).toBe(0);
});

it('counts nights and picks stays around those that are taken', () => {
  // Takes the nights of the 12th and 13th. The 14th is the day of leaving and stays free.
  const taken = [{ checkIn: '2026-03-12', checkOut: '2026-03-14' }];
  const from = (checkIn: string) => ({ checkIn, checkOut: null });
  // The second range crosses the night when European clocks go forward, where local time would
  // give 71 hours. Days in UTC still make three nights.
  expect([addDays('2026-02-28', 1), nightsBetween('2026-03-28', '2026-03-31')]).toEqual(['2026-03-01', 3]);
  // Leaving on the 12th uses the nights of the 10th and 11th, so it may fall on the day the next
  // guest arrives.
  expect(pickDay('2026-03-12', from('2026-03-10'), taken)).toEqual({
    checkIn: '2026-03-10',
    checkOut: '2026-03-12',
  });
  // The nights from the 10th to the 13th include two taken ones, so the tap starts a new stay on
  // the 14th, which is free.
  expect(pickDay('2026-03-14', from('2026-03-10'), taken)).toEqual(from('2026-03-14'));
  // The 13th is itself taken, so it cannot start a new stay either.
  expect(pickDay('2026-03-13', from('2026-03-10'), taken)).toEqual(NO_DAYS);
  // A second tap on the same day is not after the check-in, so it starts again and makes no stay
  // of zero nights.
  expect(pickDay('2026-03-10', from('2026-03-10'), taken)).toEqual(from('2026-03-10'));
});

it('offers no night that has passed while the page stood open, nor books it', async () => {
  const property = { id: '1', name: 'Brera rooftop flat' };
  const { result } = await renderHook(() => useStayBooking({ property, isShowing: () => false }), {
    wrapper: onScreen,
  });
  // The calendar is drawn beside the hook, so one tick of the clock tests both.
  await render(<StayCalendar taken={[]} value={NO_DAYS} onChange={jest.fn()} />, { wrapper: onScreen });
  const checkIn = toDay(Date.now());
  const today = screen.getByRole('button', { name: checkIn });
  expect(today).toBeEnabled();
  await act(() => result.current.setDays({ checkIn, checkOut: null }));
  expect(result.current.days.checkIn).toBe(checkIn);
  // The argument is worked out while the spy still calls the real clock, so the mock returns the
  // present time plus one day.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY_MS);
  // The tick has to come before the mock is restored, or it would still read today.
  await act(async () => tickMinuteClock());
  clock.mockRestore();
  // This is the button found before the tick, so the open page itself must have changed.
  expect(today).toBeDisabled();
  expect(result.current.days).toEqual(NO_DAYS);
});

it('finds places by their city, and draws nothing while the service is off', async () => {
  await signInAs(sandbox, 'ava');
  await loadAppConfig();
  await render(<StaysTab />, { wrapper: onScreen });
  await screen.findByText('Brera rooftop flat');
  expect(screen.queryByText('Room above the harbour')).toBeNull();
  // The spaces and the small letter must not keep the search from finding Barolo.
  await userEvent.type(screen.getByPlaceholderText('City'), ' barolo ', { submitEditing: true });
  await screen.findByText('Vineyard guest house');
  await waitFor(() => expect(screen.queryByText('Brera rooftop flat')).toBeNull());
  await userEvent.press(screen.getByRole('button', { name: 'Clear' }));
  await screen.findByText('Brera rooftop flat');
  await userEvent.type(screen.getByPlaceholderText('City'), 'Barolo', { submitEditing: true });
  await waitFor(() => expect(screen.queryByText('Brera rooftop flat')).toBeNull());

  // Half a city is no search, also after a look at another app.
  await userEvent.type(screen.getByPlaceholderText('City'), 'Mil');
  // Coming back to the app may load the list again, but with Barolo, the last city submitted, and
  // not with the typed "Mil".
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  // getByText throws when nothing matches, so this line is itself the check.
  screen.getByText('Vineyard guest house');
  await sandbox.fail('stays/properties', { status: 403, code: 'STAYS_DISABLED' });
  await userEvent.press(screen.getByRole('button', { name: 'Search' }));
  await waitFor(() => expect(screen.queryByText('Vineyard guest house')).toBeNull());
});

it('refuses nights that are taken, and cancels a booking for its guest', async () => {
  await signInAs(sandbox, 'ava');
  // Counted from today, so that the nights lie ahead whenever the test runs.
  const checkIn = addDays(toDay(Date.now()), 40);
  const wanted = { propertyId: '1', checkIn, checkOut: addDays(checkIn, 2), guests: 1 };
  expect(await StaysApi.quote(wanted)).toMatchObject({ nights: 2, totalEur: 287, available: true });
  const booking = { ...wanted, propertyName: 'Brera rooftop flat' };
  await stayBookings.begin()(booking);
  // A new begin() makes this a second booking and not a repeat of the first, so the nights just
  // taken refuse it.
  await expect(stayBookings.begin()(booking)).rejects.toMatchObject({ code: 'DATES_NOT_AVAILABLE' });

  await render(<StaysBookingsScreen />, { wrapper: onScreen });
  await screen.findByText(/Via Solferino 21, 20121/);
  // The list holds the booking made above and one more. The later getByRole relies on this, as it
  // throws unless exactly one button is left.
  const [first] = screen.getAllByRole('button', { name: 'Cancel booking' });
  if (first) await userEvent.press(first);
  await screen.findByText('Cancelled');
  await settle(sandbox);
  expect(device.toasts).toEqual([]);

  // The answer is lost this time, yet the button must go and no error may appear.
  await sandbox.lose('POST stays/bookings/:id/cancel');
  await userEvent.press(screen.getByRole('button', { name: 'Cancel booking' }));
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Cancel booking' })).toBeNull());
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
});

it('shows a guest who cancels what the host has cancelled meanwhile', async () => {
  await signInAs(sandbox, 'ava');
  await render(<StaysBookingsScreen />, { wrapper: onScreen });
  const cancel = await screen.findByRole('button', { name: 'Cancel booking' });
  const [booking] = await StaysApi.myBookings();
  // The host cancels behind the screen's back, so the button pressed next belongs to an outdated
  // booking.
  await sandbox.actAs('sofia', 'POST', `/market/stays/host-bookings/${booking?.id}/cancel`, {
    reason: 'A leak',
  });
  await userEvent.press(cancel);
  expect(await screen.findByText('Reason: A leak')).toBeVisible();
  await settle(sandbox);
});

it('asks again for a price that did not load, and tells that the nights are booked also when the answer was lost', async () => {
  await signInAs(sandbox, 'ava');
  const checkIn = addDays(toDay(Date.now()), 40);
  const property = { id: '1', name: 'Brera rooftop flat' };
  const { result } = await renderHook(() => useStayBooking({ property, isShowing: () => false }), {
    wrapper: onScreen,
  });
  await sandbox.drop('POST stays/quote');
  await act(() => result.current.setDays({ checkIn, checkOut: addDays(checkIn, 2) }));
  // splice empties the list as it reads it, so the next check sees new toasts only.
  await waitFor(() => expect(device.toasts.splice(0)).toHaveLength(1));
  // If requote were missing, this would do nothing and the wait for a quote below would fail.
  await act(() => result.current.requote?.());
  await waitFor(() => expect(result.current.quote?.available).toBe(true));
  // Asking again makes no more nights of too few.
  await sandbox.fail('POST stays/quote', { status: 400, code: 'BELOW_MIN_NIGHTS' });
  await act(() => result.current.setDays({ checkIn, checkOut: addDays(checkIn, 1) }));
  await waitFor(() => expect(device.toasts.splice(0)).toHaveLength(1));
  // The service has answered with a refusal, so the same question is not offered again, unlike
  // after a dropped request.
  expect(result.current.requote).toBeUndefined();
  await sandbox.fail('POST stays/quote', { status: 404, code: 'NOT_FOUND' });
  await act(() => result.current.setDays({ checkIn, checkOut: addDays(checkIn, 3) }));
  await waitFor(() => expect(device.toasts.splice(0)).toEqual(['No longer available']));
  await act(() => result.current.setDays({ checkIn, checkOut: addDays(checkIn, 2) }));
  await waitFor(() => expect(result.current.quote?.available).toBe(true));

  // The host raises it while the phone is in a pocket.
  await sandbox.answer('POST stays/quote', { data: { nights: 2, totalEur: 420, available: true } });
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(result.current.quote?.totalEur).toBe(420));
  // And once more while the guest looks at it.
  await sandbox.answer('POST stays/quote', { data: { nights: 2, totalEur: 460, available: true } });
  // Paying compares the price again. The guest has seen 420 and the service now says 460, so the
  // new price is shown and has to be confirmed.
  await act(() => result.current.booking.pay());
  await waitFor(() => expect(result.current.quote?.totalEur).toBe(460));
  expect(device.toasts.splice(0)).toEqual(['The price has changed. Check it, then confirm again.']);
  // The first attempt must have ended before the next payment starts.
  await waitFor(() => expect(result.current.booking.busy).toBe(false));
  await sandbox.lose('POST stays/bookings');
  await act(() => result.current.booking.pay());
  await waitFor(() => expect(device.toasts).toEqual(['Booking confirmed']));
  await waitFor(() => expect(result.current.booking.busy).toBe(false));

  // These nights begin two days after the booked stay ends, so the two do not overlap.
  await act(() => result.current.setDays({ checkIn: addDays(checkIn, 4), checkOut: addDays(checkIn, 6) }));
  await waitFor(() => expect(result.current.quote?.available).toBe(true));
  const pay = async () => act(() => result.current.booking.pay());
  // Neither the booking nor the list of bookings gives an answer, so the app cannot find out what
  // happened and has to say so.
  await loseForGood(sandbox, 'POST stays/bookings', 'GET stays/bookings', pay);
  // No money moves, so the balance tells nothing.
  await waitFor(() =>
    expect(device.alerts.open[0]?.message).toBe('No answer came, so this may have gone through.'),
  );
  // The nights are nobody else's, which the guest sees on the way back.
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  // The quote shows that the lost booking did arrive, and isBooked marks the nights as the guest's
  // own.
  await waitFor(() => expect(result.current.quote).toMatchObject({ available: false, isBooked: true }));
  // A single night is accepted here, because the refusal for too few nights was put in by hand
  // earlier.
  await act(() => result.current.setDays({ checkIn: addDays(checkIn, 8), checkOut: addDays(checkIn, 9) }));
  await waitFor(() => expect(result.current.quote?.available).toBe(true));
  await pay();
  // The first toast is left from the earlier payment, so exactly one has been added since.
  await waitFor(() => expect(device.toasts).toEqual(['Booking confirmed', 'Booking confirmed']));
  await settle(sandbox);
});

it('confirms no other number of guests than the one that was sent, though its answer was lost', async () => {
  await signInAs(sandbox, 'ava');
  await render(<StaysPropertyScreen />, { wrapper: onScreenWith({ id: '1' }) });
  // Day buttons are named by their date, so the patterns pick the 10th and the 12th of the month
  // shown.
  for (const name of ['+', /-10$/, /-12$/])
    await userEvent.press(await screen.findByRole('button', { name }));
  const book = screen.getByRole('button', { name: 'Book (test)' });
  await waitFor(() => expect(book).toBeEnabled());
  await loseForGood(sandbox, 'POST stays/bookings', 'GET stays/bookings', () => userEvent.press(book));
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('OK'));
  // With another number of guests this is no longer the booking that was sent, so finding that one
  // must not confirm this one.
  await userEvent.press(screen.getByRole('button', { name: 'One guest more' }));
  expect(await screen.findByText("You've already booked these dates.")).toBeOnTheScreen();
  expect(screen.queryByText('Booking confirmed')).toBeNull();
  await settle(sandbox);
});

it('says at each field what a refused place to stay needs, and sends no price that can mean two amounts', async () => {
  await signInAs(sandbox, 'sofia');
  const app = await StaysApi.application();
  await render(<StaysPropertyFormScreen />, { wrapper: onScreenWith({ property: null, app }) });
  const send = () => userEvent.press(screen.getByRole('button', { name: 'Send for review' }));
  await userEvent.type(screen.getByLabelText('Property name'), 'Canal studio');
  await send();
  const description = 'Write a description of at least 30 characters.';
  expect(await screen.findByText(description)).toBeOnTheScreen();
  // The toast gives one problem only, while the position's text stands at its own field.
  expect(device.toasts).toEqual([description]);
  expect(screen.getByText("Choose the property's position.")).toBeOnTheScreen();
  // At 38 characters this passes the minimum, and the message goes without another send.
  await userEvent.type(screen.getByLabelText('Description'), 'A studio above the canal, with a desk.');
  expect(screen.queryByText(description)).toBeNull();

  await userEvent.type(screen.getByLabelText('Price per night (€)'), '1.200');
  expect(screen.getByText(/two amounts/)).toBeOnTheScreen();
  await send();
  // Send was pressed twice. The first form reached the service, and the one with the unclear price
  // did not.
  expect(await sandbox.requests('POST stays/host/properties')).toHaveLength(1);
});
