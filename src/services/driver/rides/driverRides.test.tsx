/*
 * Drives the driver's side of a ride against a sandboxed server, from the offer through the code
 * and the meter to the end, and above all through answers that get lost on the way. Ava asks for
 * rides through the API, and Marco works them in the panel or on the home screen. Both share one
 * sandbox and one sign-in, so Marco has to sign in after Ava's request before he can use a screen.
 * Faults are set up just ahead of the press that is to meet them. An unmount followed by a new
 * render stands for a restart: what the screen still knows then comes from the server or from
 * takenRides.
 */
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { momentText } from '@/i18n/momentText';
import { DAY_MS, HOUR_MS } from '@/lib/durations';
import { DOUBLE_TAP_MS } from '@/lib/lastTap';
import { defineLiveReports } from '@/maps/liveLocation/liveService';
import { DriverJobsApi } from '@/services/driver/DriverJobsApi';
import { DriverRidesApi } from '@/services/driver/DriverRidesApi';
import { DriverHomeScreen } from '@/services/driver/home/DriverHomeScreen';
import { CorvXApi } from '@/services/rides/CorvXApi';
import { RideBill } from '@/services/rides/ride/RideBill';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { DriverRidesPanel } from './DriverRidesPanel';

const sandbox = setUpSandbox();

/** A button stands still while the last step is under way. */
const press = async (name: string | RegExp) => {
  // Waiting by role and name also waits for the step before, since the next button appears only
  // once the ride has moved on. Without it a press could land on a button that is still disabled
  // and do nothing.
  await waitFor(() => expect(screen.getByRole('button', { name })).toBeEnabled());
  await userEvent.press(screen.getByRole('button', { name }));
};
const type = async (label: string, text: string) => userEvent.type(await screen.findByLabelText(label), text);
/**
 * Looks at the latest toast alone. Tests that must rule out a second message check the length of
 * the list instead.
 */
const toast = (text: string) => waitFor(() => expect(device.toasts.at(-1)).toBe(text));
const balance = async (username: string) =>
  (await sandbox.read<{ rAVUD: number }>('ledger/balances', { username })).rAVUD;

/** Ava asks for a taxi from Brera to the station, which costs €6.84 to €8.55. */
async function requestTaxi(scheduledAt?: string, requestId = 'r-1') {
  await sandbox.run('services/hold');
  // Leaves Ava signed in, so whoever calls this for Marco has to sign him in afterwards. A test
  // that asks for two rides gives the second a requestId of its own, such as 'r-2'.
  await signInAs(sandbox, 'ava');
  const { quoteId } = await CorvXApi.quote({
    type: 'TAXI',
    pickup: { lat: 45.47506, lng: 9.18722, address: 'Via Solferino 12' },
    dropoff: { lat: 45.486102, lng: 9.204903, address: 'Stazione Nord' },
    scheduledAt,
  });
  const { id } = await CorvXApi.request({ quoteId, payWith: 'USDC', requestId });
  const { pin = '' } = await CorvXApi.ride(id);
  return { id, pin };
}

/** The server has Marco at work, wherever he has said so. */
beforeEach(() => sandbox.actAs('marco', 'POST', '/market/driver/online', { online: true }));

it('shows a driver the ride that is offered after a restart of the app, which makes them online', async () => {
  await requestTaxi();
  await signInAs(sandbox, 'marco');
  await loadAppConfig();
  await render(<DriverHomeScreen />, { wrapper: onScreen });
  await screen.findByText('New ride');
  // The name of the button is the state, not the action: this press takes Marco offline, and the
  // next one, on the button that then says so, brings him back.
  await press(/^You're online/);
  await press(/^You're offline/);
  await settle(sandbox);
});

it('finds a driver still at work who comes back to the screen for an offer', async () => {
  await signInAs(sandbox, 'marco');
  await loadAppConfig();
  const screenBefore = await render(<DriverHomeScreen />, { wrapper: onScreen });
  await userEvent.press(await screen.findByRole('button', { name: /^You're offline/ }));
  await screen.findByRole('button', { name: /^You're online/ });
  await screenBefore.unmount();
  await render(<DriverHomeScreen />, { wrapper: onScreen });
  expect(await screen.findByRole('button', { name: /^You're online/ })).toBeOnTheScreen();
});

it('shows a driver what they have earned once they are back, where it could not be loaded before', async () => {
  await signInAs(sandbox, 'marco');
  await loadAppConfig();
  // Only the first load is meant to fail, so that the return to the app further down finds a
  // history that can be read.
  await sandbox.fail('GET driver/rides/history');
  await render(<DriverHomeScreen />, { wrapper: onScreen });
  await settle(sandbox);
  expect(screen.queryByText('Earnings')).toBeNull();
  // Leaving and coming back is what prompts the new load; the screen stays mounted throughout.
  for (const status of ['background', 'active'] as const) await act(() => device.app.setState(status));
  await screen.findByText('Earnings');
  await settle(sandbox);
});

it('leaves a driver the ride in hand when their papers run out meanwhile, also after a restart', async () => {
  await requestTaxi();
  await signInAs(sandbox, 'marco');
  await loadAppConfig();
  const screenBefore = await render(<DriverHomeScreen />, { wrapper: onScreen });
  await press('Accept');
  const { data } = await sandbox.actAs<{ data: { application: object } }>(
    'marco',
    'GET',
    '/market/driver/corvx/application',
  );
  // Keeps the rest of the real application and changes nothing but its status, so that the expiry
  // alone can make the difference.
  const expired = { application: { ...data.application, status: 'EXPIRED' } };
  await sandbox.answer('GET driver/corvx/application', { data: expired });
  for (const status of ['background', 'active'] as const) await act(() => device.app.setState(status));
  await screen.findByText(/^A document has expired/);
  await press("I'm on my way");
  await settle(sandbox);
  await screenBefore.unmount();
  // The new screen asks for the application again, so the expired answer is set up once more for
  // it.
  await sandbox.answer('GET driver/corvx/application', { data: expired });
  await render(<DriverHomeScreen />, { wrapper: onScreen });
  await screen.findByText(/^A document has expired/);
  await press("I've arrived");
  await settle(sandbox);
});

it('leaves a driver whose papers have run out the ride that is booked, and that the service names later', async () => {
  const { id } = await requestTaxi(new Date(Date.now() + DAY_MS).toISOString());
  await showPanel();
  await press('Accept');
  await screen.findByText('Booked ride');
  await settle(sandbox);
  await screen.unmount();
  await loadAppConfig();
  const expired = { application: { id, status: 'EXPIRED' } };
  await sandbox.answer('GET driver/corvx/application', { data: expired }, { times: Infinity });
  // As the service names no ride at any call, active gives null and the booked ride can only come
  // from takenRides, which has outlived the unmount.
  await sandbox.answer('GET driver/rides/active', { data: { ride: null } }, { times: Infinity });
  await render(<DriverHomeScreen />, { wrapper: onScreen });
  await screen.findByText(/^A document has expired/);
  await screen.findByText('Booked ride');
  await settle(sandbox);
});

it('leads a driver from the offer to a meter that the passenger has to confirm', async () => {
  // Read before the request, so that whatever the request itself sets aside counts as part of what
  // Ava pays.
  const before = await balance('ava');
  const { id, pin } = await requestTaxi();
  const earnedBefore = await balance('marco');
  await signInAs(sandbox, 'marco');
  const onActiveChange = jest.fn();
  await render(
    <DriverRidesPanel online paused={false} onActiveChange={onActiveChange} onOffer={jest.fn()} />,
    {
      wrapper: onScreen,
    },
  );

  await press('Accept');
  await press("I'm on my way");
  expect(onActiveChange).toHaveBeenLastCalledWith(true);
  await press("I've arrived");
  // Picks a code that is certain to be wrong: '0000', unless that happens to be the right one.
  await type("Enter the passenger's code", pin === '0000' ? '1111' : '0000');
  await press('Start the ride');
  await toast('Wrong code: ask the passenger again.');
  // A refused code stays in the field, because the pin is emptied only after a step has succeeded.
  // Typed without clearing, the right digits would be added to the wrong ones.
  await userEvent.clear(screen.getByLabelText("Enter the passenger's code"));
  // As an Arabic keyboard writes them.
  const digits = pin.replace(/\d/g, (digit) => String.fromCharCode(0x660 + Number(digit)));
  // A 4, for example, is typed as the character 0x664. The ride starts only if such digits are
  // understood as the same code.
  await type("Enter the passenger's code", digits);
  await press('Start the ride');

  // Far above the highest estimate of €8.55, so checkMeter reports overCap and nothing is sent
  // until the driver has confirmed the alert.
  await type('What the meter shows, in euros', '20');
  await press('Complete the ride');
  await waitFor(() => expect(device.alerts.open.at(-1)?.title).toBe('Is the amount right?'));
  device.alerts.press('Continue');
  await toast('Ride completed!');
  await settle(sandbox);
  expect(onActiveChange).toHaveBeenLastCalledWith(false);

  await signInAs(sandbox, 'ava');
  expect((await CorvXApi.ride(id)).ride.meterConfirmPending).toBe(true);
  await CorvXApi.confirmMeter(id, true);
  // At 1.08 to the euro, the €20 cost Ava 21.60, and Marco receives 17.28, which is the same rate
  // on €16, or four fifths of the fare.
  expect(before - (await balance('ava'))).toBeCloseTo(20 * 1.08);
  expect((await balance('marco')) - earnedBefore).toBeCloseTo(16 * 1.08);
});

it.each([
  ['completed that was, and is refused a second time', '7.10', 'fail', 'Ride completed!'],
  [
    'not completed at an amount that never arrived',
    '8.10',
    'drop',
    'Corvanta is updating or unreachable. Try again in a minute.',
  ],
] as const)('after a lost answer, calls a ride %s', async (_, amount, fault, told) => {
  const { id, pin } = await requestTaxi();
  await signInAs(sandbox, 'marco');
  // Walks the ride to its meter without the screen, in the order the server demands, so that the
  // panel opens at the last step.
  for (const step of ['accept', 'arriving', 'arrived'] as const) await DriverRidesApi[step](id);
  await DriverRidesApi.start(id, pin);
  await render(<DriverRidesPanel online paused={false} onActiveChange={jest.fn()} onOffer={jest.fn()} />, {
    wrapper: onScreen,
  });
  const meter = 'What the meter shows, in euros';
  await type(meter, '7.10');
  // A lost request is carried out by the server and only its answer goes missing, whereas a
  // dropped one never gets there. The ride is therefore already completed at 7.10 when the driver
  // tries again.
  await sandbox.lose('POST driver/rides/:id/complete');
  // The look for it, and the reload.
  await sandbox.fail('GET driver/rides/active', { times: 2 });
  await press('Complete the ride');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // The meter field keeps its text after a failure, so it is emptied before the second amount goes
  // in.
  await userEvent.clear(screen.getByLabelText(meter));
  await type(meter, amount);
  // In the first row the same 7.10 is refused with 409, and the completed ride explains why. In
  // the second, 8.10 never arrives, and the ride completed at 7.10 must not pass for a success at
  // the other amount.
  await sandbox[fault]('POST driver/rides/:id/complete', { status: 409 });
  await press('Complete the ride');
  await toast(told);
  await settle(sandbox);
});

it('tells the passenger and the driver for when a ride is booked, and shares no position until then', async () => {
  defineLiveReports();
  const scheduledAt = new Date(Date.now() + DAY_MS).toISOString();
  const time = momentText(scheduledAt, 'en');
  const { id } = await requestTaxi(scheduledAt);
  const { ride } = await CorvXApi.ride(id);
  const bill = await render(<RideBill ride={ride} />, { wrapper: onScreen });
  // getByText throws where it finds nothing, so the bare call is already the check.
  screen.getByText(time);
  await bill.unmount();

  await signInAs(sandbox, 'marco');
  await render(<DriverRidesPanel online paused={false} onActiveChange={jest.fn()} onOffer={jest.fn()} />, {
    wrapper: onScreen,
  });
  await press('Accept');
  await screen.findByText('Booked ride');
  screen.getByText(time);
  await settle(sandbox);
  // A booked ride is held but its driver has not set out, and isActive in rideWork is hasSetOut.
  // Sharing a position a day early would tell the passenger where the driver is in their own time.
  expect(device.location.isReporting()).toBe(false);
  await press("I'm on my way");
  await screen.findByText('Ride in progress');
  await waitFor(() => expect(device.location.isReporting()).toBe(true));
  await settle(sandbox);
});

it.each([
  ['names that one', true],
  ['names it later', false],
])('lets a driver work until a booked ride begins, where the service %s', async (_, isNamed) => {
  const later = await requestTaxi(new Date(Date.now() + 6 * DAY_MS).toISOString());
  await signInAs(sandbox, 'marco');
  const onActiveChange = jest.fn();
  const panel = (
    <DriverRidesPanel online paused={false} onActiveChange={onActiveChange} onOffer={jest.fn()} />
  );
  const before = await render(panel, { wrapper: onScreen });
  await press('Accept');
  await screen.findByText('Booked ride');
  await settle(sandbox);
  await before.unmount();

  // A ride for now, asked for while the one in six days is already Marco's. Both have to be kept
  // side by side from here on.
  await requestTaxi(undefined, 'r-2');
  await signInAs(sandbox, 'marco');
  // With a null the booked ride has to come out of takenRides; otherwise the service may name it
  // itself. The steps that follow must look the same either way.
  if (!isNamed) await sandbox.answer('GET driver/rides/active', { data: { ride: null } });
  const after = await render(panel, { wrapper: onScreen });
  await press('Accept');
  await screen.findByText('Ride in progress');
  screen.getByText('Booked ride');
  expect(onActiveChange).toHaveBeenLastCalledWith(true);
  for (const status of ['background', 'active'] as const) await act(() => device.app.setState(status));
  await settle(sandbox);
  screen.getByText('Ride in progress');
  // Both cards carry a button of this name. The first belongs to the ride in hand, as the checks
  // below confirm: that ride goes and the booked one stays.
  await userEvent.press(screen.getAllByRole('button', { name: 'Cancel ride' })[0]!);
  await press("The passenger didn't come");
  await waitFor(() => expect(screen.queryByText('Ride in progress')).toBeNull());
  screen.getByText('Booked ride');
  expect(onActiveChange).toHaveBeenLastCalledWith(false);
  // The driver cancelled this ride themselves, so there is nothing to tell them.
  expect(device.alerts.open).toEqual([]);

  // Ava cancels while Marco's panel still holds the ride as booked. On the next mount the history
  // lists it as ended, forgetEnded finds it still ahead in takenRides, and tellEnd opens an alert
  // that names the pickup.
  await sandbox.actAs('ava', 'POST', `/market/corvx/rides/${later.id}/cancel`, {});
  await after.unmount();
  await render(panel, { wrapper: onScreen });
  await waitFor(() => expect(screen.queryByText('Booked ride')).toBeNull());
  expect(device.alerts.open.at(-1)?.message).toContain('Via Solferino 12');
  await settle(sandbox);
});

it('works a ride through lost answers while the service names the one booked for later', async () => {
  const later = await requestTaxi(new Date(Date.now() + 6 * DAY_MS).toISOString());
  // Accepted behind the panel's back, so that the service has a booked ride to name instead of the
  // one for now.
  await sandbox.actAs('marco', 'POST', `/market/driver/rides/${later.id}/accept`);
  const { pin } = await requestTaxi(undefined, 'r-2');
  await showPanel();
  // The look after the lost acceptance finds the booked ride named. findAccepted then sends
  // arriving for the offer, and its success proves whose ride it is. That is why the next button
  // is already the one for the arrival.
  await sandbox.lose('POST driver/rides/:id/accept');
  await press('Accept');
  await sandbox.lose('POST driver/rides/:id/arrived');
  await press("I've arrived");
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // The first arrival did reach the server, so this one is refused with 409. As the service names
  // another ride, isUntold makes that refusal count as proof, and the ride moves on without a
  // second toast.
  await press("I've arrived");
  await type("Enter the passenger's code", pin);
  await press('Start the ride');
  await screen.findByLabelText('What the meter shows, in euros');
  expect(device.toasts).toHaveLength(1);
  await settle(sandbox);
});

it('takes no more from a step’s answer than it says, so that a taxi stays one', async () => {
  await signInAs(sandbox, 'marco');
  // The answer holds no type. Were one filled in while reading it, spreading the answer over the
  // ride would overwrite the type the ride had. The number 7 also has to come back as the string
  // '7', since ids are compared strictly.
  await sandbox.answer('POST driver/rides/:id/start', { data: { id: 7, status: 'IN_PROGRESS' } });
  expect(await DriverRidesApi.start('7', '4821')).toEqual({ id: '7', status: 'IN_PROGRESS' });
  await sandbox.answer('POST driver/jobs/:id/arrived', { data: { id: 9 } });
  expect(await DriverJobsApi.arrived('9')).toEqual({ id: '9' });
});

it('takes an offer away that somebody else has taken', async () => {
  await requestTaxi();
  await signInAs(sandbox, 'marco');
  await render(<DriverRidesPanel online paused={false} onActiveChange={jest.fn()} onOffer={jest.fn()} />, {
    wrapper: onScreen,
  });
  await screen.findByText('New ride');
  // A refusal, unlike silence, can be followed by a look that finds no such ride of Marco's, so
  // the offer has to go.
  await sandbox.fail('POST driver/rides/:id/accept', { status: 409 });
  await press('Accept');
  await toast('This offer is no longer available.');
  await settle(sandbox);
  expect(screen.queryByText('New ride')).toBeNull();
});

it('finds the ride that was accepted while the line was down', async () => {
  await requestTaxi();
  await signInAs(sandbox, 'marco');
  await render(<DriverRidesPanel online paused={false} onActiveChange={jest.fn()} onOffer={jest.fn()} />, {
    wrapper: onScreen,
  });
  await screen.findByText('New ride');
  await sandbox.lose('POST driver/rides/:id/accept');
  // The look for the lost acceptance goes missing as well, so a single failed look must not leave
  // the driver without the ride.
  await sandbox.drop('GET driver/rides/active');
  await press('Accept');
  await screen.findByText('Ride in progress');
});

/**
 * Called after requestTaxi, because it signs Marco in over Ava. A second call after an unmount
 * plays the restart.
 */
async function showPanel() {
  await signInAs(sandbox, 'marco');
  await render(<DriverRidesPanel online paused={false} onActiveChange={jest.fn()} onOffer={jest.fn()} />, {
    wrapper: onScreen,
  });
}

it.each([
  { whose: 'theirs', fault: 'lose', told: [] },
  { whose: 'another driver’s', fault: 'drop', told: ['This offer is no longer available.'] },
] as const)(
  'keeps a booked ride that was accepted without an answer until its driver sets out: $whose',
  async (row) => {
    const later = await requestTaxi(new Date(Date.now() + 5 * DAY_MS).toISOString());
    // With this ride already Marco's, the service may name it instead of the next one, so its
    // silence about the next one proves nothing.
    await sandbox.actAs('marco', 'POST', `/market/driver/rides/${later.id}/accept`);
    const { id } = await requestTaxi(new Date(Date.now() + DAY_MS).toISOString(), 'r-2');
    await showPanel();
    await screen.findByText('New ride');
    await sandbox[row.fault]('POST driver/rides/:id/accept');
    await press('Accept');
    await waitFor(() => expect(device.toasts).toHaveLength(1));
    // In the dropped case the offer is still free on the server, and Liam takes it. Marco's panel
    // cannot know and goes on listing the ride as doubtful.
    if (row.fault === 'drop') await sandbox.actAs('liam', 'POST', `/market/driver/rides/${id}/accept`);
    await settle(sandbox);
    await screen.unmount();
    await showPanel();
    await screen.findByText(/^No answer came when you accepted this ride/);
    // One is certain and five days off; the other is doubtful and one day off, kept by noteDoubt
    // with isUnsure.
    expect(screen.getAllByText('Booked ride')).toHaveLength(2);

    // ridesAhead sorts by the booked time, so the doubtful ride, due tomorrow, comes before the
    // one in five days and owns the first button.
    await userEvent.press(screen.getAllByRole('button', { name: "I'm on my way" })[0]!);
    await waitFor(() => expect(screen.queryByText(/^No answer came/)).toBeNull());
    await settle(sandbox);
    expect(screen.getAllByText('Booked ride')).toHaveLength(1);
    // Setting out settles the doubt. If the acceptance had arrived, the ride gets under way; if it
    // was Liam's, the server's refusal removes it. One booked ride remains in both cases.
    expect(screen.queryAllByText('Ride in progress')).toHaveLength(row.fault === 'lose' ? 1 : 0);
    // Skips the toast for the unanswered acceptance, which both rows have in common.
    expect(device.toasts.slice(1)).toEqual(row.told);
  },
);

it.each([
  ['its driver declines it', () => press('Decline')],
  ['it is offered again', async () => emitForegroundPush({ type: 'DRIVER_RIDE_OFFER' })],
])('lists no booked ride that was accepted without an answer once %s', async (_, follow) => {
  const { id } = await requestTaxi(new Date(Date.now() + DAY_MS).toISOString());
  await showPanel();
  await screen.findByText('New ride');
  await sandbox.drop('POST driver/rides/:id/accept');
  await press('Accept');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // Either way the doubt must be cleared: decline removes the entry from takenRides, and a new
  // offer of the same ride shows that the earlier acceptance did not take it.
  await follow();
  await settle(sandbox);
  // Once Liam has the ride it is no longer on offer, so a leftover entry in takenRides would show
  // up as a booked ride after the restart.
  await sandbox.actAs('liam', 'POST', `/market/driver/rides/${id}/accept`);
  await screen.unmount();
  await showPanel();
  await settle(sandbox);
  expect(screen.queryByText('Booked ride')).toBeNull();
});

it('lists a booked ride that was accepted at the second try, while a slow answer still offered it', async () => {
  await requestTaxi(new Date(Date.now() + DAY_MS).toISOString());
  await showPanel();
  await screen.findByText('New ride');
  await sandbox.drop('POST driver/rides/:id/accept');
  await press('Accept');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // Holds back the answer of a look that starts before the second acceptance and ends after it,
  // which is the order of events this test is about.
  const release = await sandbox.holdAnswer('GET driver/rides/offer');
  emitForegroundPush({ type: 'DRIVER_RIDE_OFFER' });
  // The request has to be out before the driver accepts. By then offered has remembered the
  // doubtful entry, which it later compares with what takenRides holds.
  await waitFor(async () =>
    expect((await sandbox.requests('GET driver/rides/offer')).length).toBeGreaterThan(1),
  );
  await press('Accept');
  await screen.findByText('Booked ride');
  // The late answer still offers the ride, but the second acceptance has put a new entry in place
  // of the doubtful one. As the two are no longer the same object, offered leaves it alone.
  await act(async () => release());
  await settle(sandbox);
  expect(screen.getByText('Booked ride')).toBeOnTheScreen();
});

it('takes an offer that was accepted on another phone', async () => {
  const { id } = await requestTaxi();
  await showPanel();
  await screen.findByText('New ride');
  // Sent as Marco but past the panel, which goes on showing the offer. The press that follows must
  // end in the ride, not in a complaint that the offer is gone.
  await DriverRidesApi.accept(id);
  await press('Accept');
  await screen.findByText('Ride in progress');
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
});

it('keeps an offer whose acceptance never arrived', async () => {
  await requestTaxi();
  await showPanel();
  await screen.findByText('New ride');
  await sandbox.drop('POST driver/rides/:id/accept');
  await press('Accept');
  // The toast shows that the first try has come to its end. The offer must still be there for the
  // second one.
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await settle(sandbox);
  await press('Accept');
  await screen.findByText('Ride in progress');
  await settle(sandbox);
});

it.each([
  { how: 'in place of another', leaves: false },
  { how: 'right after another has gone', leaves: true },
])('accepts no offer that has come under the finger $how', async ({ leaves }) => {
  await requestTaxi();
  await showPanel();
  await screen.findByText('New ride');
  const { data } = await sandbox.actAs<{ data: { offer: object } }>(
    'marco',
    'GET',
    '/market/driver/rides/offer',
  );
  // A real offer under another id and name, so the panel takes it for a different ride, and the
  // test can tell by Elena when it has replaced the first.
  const next = { ...data.offer, id: 999, customer: { firstName: 'Elena' } };
  await sandbox.answer('GET driver/rides/offer', { data: { offer: next } }, { times: Infinity });
  const now = Date.now();
  // Freezes the clock, so that no time passes between the arrival of the new offer and the first
  // press, however slow the test runs.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  if (leaves) await fireEvent.press(screen.getByRole('button', { name: 'Decline' }));
  await act(async () => emitForegroundPush({ type: 'DRIVER_RIDE_OFFER' }));
  await screen.findByText(/Elena/);
  const accept = () => fireEvent.press(screen.getByRole('button', { name: 'Accept' }));
  await accept();
  await settle(sandbox);
  expect(await sandbox.requests('POST driver/rides/:id/accept')).toEqual([]);
  // Exactly DOUBLE_TAP_MS after the frozen moment, which already counts as a press that was meant
  // for this offer. Only the number of requests matters here, not what the server makes of id 999.
  clock.mockReturnValue(now + DOUBLE_TAP_MS);
  await accept();
  await settle(sandbox);
  expect(await sandbox.requests('POST driver/rides/:id/accept')).toHaveLength(1);
});

it.each([
  ['without an answer', () => sandbox.lose('POST driver/rides/:id/cancel')],
  ['on another phone', (id: string) => DriverRidesApi.cancel(id, 'NO_SHOW')],
])('ends a ride that its driver has cancelled %s, and does not tell them why', async (_, cancel) => {
  const { id } = await requestTaxi();
  await showPanel();
  await press('Accept');
  await press('Cancel ride');
  // The list of reasons is open by now, so the driver's choice below meets a ride that is
  // cancelled already, or a cancellation whose answer gets lost.
  await cancel(id);
  await press("The passenger didn't come");
  await waitFor(() => expect(screen.queryByText('Ride in progress')).toBeNull());
  await settle(sandbox);
  expect([device.toasts, device.alerts.open]).toEqual([[], []]);
});

it('does not explain a cancellation to the driver whose own it is, while its answer is late', async () => {
  await requestTaxi();
  await showPanel();
  await press('Accept');
  await press('Cancel ride');
  const answer = await sandbox.holdAnswer('POST driver/rides/:id/cancel');
  await press("The passenger didn't come");
  // Coming back to the app loads the ride afresh while the cancellation is still waiting. The ride
  // is gone before its own answer arrives, and that loss must not be announced as somebody else's
  // doing.
  await act(() => device.app.setState('background'));
  await act(() => device.app.setState('active'));
  await waitFor(() => expect(screen.queryByText('Ride in progress')).toBeNull());
  await answer();
  await settle(sandbox);
  expect([device.toasts, device.alerts.open]).toEqual([[], []]);
});

it('tells the passenger where the driver is behind other apps too, and the driver of a cancellation', async () => {
  defineLiveReports();
  const { id } = await requestTaxi();
  await showPanel();
  await press('Accept');
  await screen.findByText('Ride in progress');
  await settle(sandbox);
  expect(device.location.isReporting()).toBe(true);

  await act(() => device.app.setState('background'));
  // The second time the phone's clock has been put back.
  for (const [later, lat] of [
    [20_000, 45.48],
    [-HOUR_MS, 45.49],
  ] as const) {
    // The offset counts from the real clock, as the spy still calls through until mockReturnValue
    // has its number. Twenty seconds on, then an hour back: a limit that compares times must not
    // fall silent for an hour when the clock jumps backwards.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + later);
    await device.location.report({ latitude: lat, longitude: 9.2 });
    await waitFor(async () =>
      expect((await sandbox.requests('driver/location')).at(-1)?.body).toEqual({ lat, lng: 9.2 }),
    );
    // Takes the fake time away, so that the second round reckons from the real clock and not from
    // the first round's.
    jest.restoreAllMocks();
  }

  await sandbox.actAs('ava', 'POST', `/market/corvx/rides/${id}/cancel`, {});
  // The cancellation happened while the app was behind others, so the driver hears of it on coming
  // back.
  await act(() => device.app.setState('active'));
  await waitFor(() => expect(device.alerts.open.at(-1)?.title).toBe('The job was cancelled'));
  await settle(sandbox);
  expect(device.location.isReporting()).toBe(false);
});

it('tells the next passenger too where the driver is, whose ride took the place of a cancelled one', async () => {
  defineLiveReports();
  const { id } = await requestTaxi();
  await showPanel();
  await press('Accept');
  await screen.findByText('Ride in progress');
  await settle(sandbox);

  await act(() => device.app.setState('background'));
  await sandbox.actAs('ava', 'POST', `/market/corvx/rides/${id}/cancel`, {});
  // The report 90 seconds on is what lets the app find out, still in the background, that the ride
  // has gone, and the reporting stops.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 90_000);
  await device.location.report({ latitude: 45.48, longitude: 9.2 });
  await waitFor(() => expect(device.location.isReporting()).toBe(false));
  jest.restoreAllMocks();

  const next = await requestTaxi(undefined, 'r-2');
  await signInAs(sandbox, 'marco');
  // Accepted without the panel, which is still mounted and has to discover the new ride on its
  // return to the foreground and start the reports again.
  await DriverRidesApi.accept(next.id);
  await act(() => device.app.setState('active'));
  await waitFor(() => expect(device.location.isReporting()).toBe(true));
  await settle(sandbox);
});
