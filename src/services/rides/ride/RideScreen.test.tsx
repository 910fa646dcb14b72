/*
 * Drives the ride screens against a sandboxed service and checks what a passenger is told when
 * answers get lost, pushes are missed or the ride changes meanwhile. Tests sign in as ava, bring a
 * ride into the state they need, and then look at the screen, the device's toasts and alerts, or
 * the requests that the sandbox has recorded. Where a push is emitted, the ride is moved on first,
 * because the screens answer a push by loading again.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { momentText } from '@/i18n/momentText';
import { DAY_MS, MINUTE_MS } from '@/lib/durations';
import { FailedLoads } from '@/lib/failedLoads';
import { tickMinuteClock } from '@/lib/minuteClock';
import { deviceLocation } from '@/platform/location';
import type { Position } from '@/platform/toPosition';
import { CorvXApi } from '@/services/rides/CorvXApi';
import { CorvXHomeBody } from '@/services/rides/home/CorvXHomeBody';
import { device } from '@/testing/device';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { pull } from '@/testing/pull';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { MyRidesScreen } from './MyRidesScreen';
import { RideBill } from './RideBill';
import { RideScreen } from './RideScreen';

const sandbox = setUpSandbox();

it('thanks for no second answer about the meter while the first one holds', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.run('services/ride', { id: '7', meterEur: 40 });
  await render(<RideScreen />, { wrapper: onScreenWith({ id: '7' }) });
  // The yes reaches the service and only its answer gets lost. The no that follows must therefore
  // be met with word of the first try, not with thanks for a second answer.
  await sandbox.lose('POST corvx/rides/:id/confirm-meter');
  await userEvent.press(await screen.findByRole('button', { name: "Yes, it's right" }));
  await waitFor(() => expect(device.alerts.open.at(-1)?.title).toBe('No answer yet'));
  device.alerts.press('OK');
  await settle(sandbox);
  await userEvent.press(screen.getByRole('button', { name: "No, it isn't" }));
  await waitFor(() => expect(device.toasts.at(-1)).toMatch(/^Your first try went through after all/));
  await settle(sandbox);
});

// Two refusals with different codes must end in the same words.
it.each([
  ['the balance', 'INSUFFICIENT_BALANCE'],
  ['unlocked vCVQ', 'VCVQ_VESTING_LOCKED'],
])('says that %s does not cover what the meter shows', async (_, code) => {
  await signInAs(sandbox, 'ava');
  await sandbox.run('services/ride', { id: '7', meterEur: 40 });
  await sandbox.fail('POST corvx/rides/:id/confirm-meter', { status: 400, code });
  await render(<RideScreen />, { wrapper: onScreenWith({ id: '7' }) });
  await userEvent.press(await screen.findByRole('button', { name: "Yes, it's right" }));
  // Comparing the whole list also proves that no other toast was shown.
  await waitFor(() => expect(device.toasts).toEqual(['Not enough balance.']));
  await settle(sandbox);
});

// No push is emitted here, so both lists must show the question from what they load themselves.
it('leads a passenger who missed the push to the question about the meter', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.run('services/ride', { id: '7', meterEur: 40 });
  for (const list of [<CorvXHomeBody key="home" />, <MyRidesScreen key="rides" />]) {
    const { unmount } = await render(list, { wrapper: onScreen });
    await screen.findByText('Taxi · The meter shows €40.00');
    await settle(sandbox);
    // Taken down each round, so that the text found for the second list cannot come from the
    // first.
    await unmount();
  }
});

it.each([
  ['free of charge', 0, '€0.00'],
  ['for a fee', 4, '€4.00'],
])('names nothing but the fee for a ride that was cancelled %s', async (_, cancelFeeEur, paid) => {
  await signInAs(sandbox, 'ava');
  // Ride 4 is a cancelled one. Only its fee is replaced, so the rest of the bill stays as the
  // service gives it.
  const { ride } = await CorvXApi.ride('4');
  await render(<RideBill ride={{ ...ride, cancelFeeEur }} />, { wrapper: onScreen });
  // A quoted price beside the fee would make two amounts. A fee of 0 must still be named, as
  // €0.00.
  expect(screen.getAllByText(/€/)).toHaveLength(1);
  screen.getByText(paid);
});

/**
 * Books straight through the API, without the form. The quote comes first because the request
 * needs its quoteId, and the member must be signed in by then.
 */
async function requestRide(scheduledAt?: string) {
  await sandbox.run('services/hold');
  const pickup = { lat: 45.47506, lng: 9.18722, address: 'Via Solferino 12' };
  const dropoff = { lat: 45.486102, lng: 9.204903, address: 'Stazione Nord' };
  const { quoteId } = await CorvXApi.quote({ type: 'TAXI', pickup, dropoff, scheduledAt });
  return CorvXApi.request({ quoteId, payWith: 'USDC', requestId: 'first' });
}

/**
 * Returns the rendered view, so that a test can take the screen down while something is still on
 * its way.
 */
async function openRequestedRide(scheduledAt?: string) {
  const { id } = await requestRide(scheduledAt);
  return render(<RideScreen />, { wrapper: onScreenWith({ id }) });
}

describe('a call for help', () => {
  // Reads the recorded requests anew at each call, which lets waitFor watch them grow.
  const told = () => sandbox.requests('POST corvx/rides/:id/sos');

  // The SOS button exists only while a ride is active, so the ride is moved on and a push makes
  // the screen load it again. A test sets its faults before calling this, because the first
  // request goes out at the end.
  async function callForHelp() {
    await signInAs(sandbox, 'ava');
    await openRequestedRide();
    await sandbox.settle('ava', 'Take the ride on');
    emitForegroundPush({ type: 'CORVX_RIDE' });
    await userEvent.press(await screen.findByRole('button', { name: 'SOS' }));
    device.alerts.press('Call 112');
  }

  it('reaches the service also when the line breaks, and tells where the car is by then', async () => {
    await sandbox.drop('POST corvx/rides/:id/sos');
    await callForHelp();
    await waitFor(async () => expect(await told()).toHaveLength(1));
    // The car moves only after the first try was recorded. The second one must carry 45.6 and 9.4,
    // which proves that the position is read again for each try.
    device.location.moveTo({ latitude: 45.6, longitude: 9.4 });
    // A second try has to come first, so this waits longer than waitFor does by default. The empty
    // object matches whatever the first request was and only holds its place.
    await waitFor(
      async () => expect(await told()).toMatchObject([{}, { status: 200, body: { lat: 45.6, lng: 9.4 } }]),
      { timeout: 5000 },
    );
    await settle(sandbox);
  });

  it('waits for no position, also after a dropped line, and tells it once it is found', async () => {
    // The test holds the position back itself, so the phone goes on looking until resolve is
    // called.
    const { promise, resolve } = Promise.withResolvers<Position>();
    const locating = jest.spyOn(deviceLocation, 'current').mockReturnValue(promise);
    await sandbox.drop('POST corvx/rides/:id/sos');
    await callForHelp();
    // The position is still open here, and yet two requests have gone out: the dropped one and its
    // repeat.
    await waitFor(async () => expect(await told()).toMatchObject([{}, { status: 200, body: {} }]), {
      timeout: 5000,
    });
    resolve({
      latitude: 45.6,
      longitude: 9.4,
      accuracy: 5,
      heading: null,
      speed: null,
      timestamp: Date.now(),
    });
    // Once the position is known, a third request brings it to a service that has already been
    // called.
    await waitFor(async () =>
      expect(await told()).toMatchObject([{}, {}, { body: { lat: 45.6, lng: 9.4 } }]),
    );
    locating.mockRestore();
    await settle(sandbox);
  });
});

it('counts the minutes to a driver who comes, not to one who is there', async () => {
  await signInAs(sandbox, 'ava');
  await openRequestedRide();
  await sandbox.settle('ava', 'Take the ride on');
  emitForegroundPush({ type: 'CORVX_RIDE' });
  await screen.findByText(/^Here in about/);
  // Two steps more take the ride from a driver who was found, over one who is coming, to one who
  // is there.
  for (let step = 0; step < 2; step++) await sandbox.settle('ava', 'Take the ride on');
  emitForegroundPush({ type: 'CORVX_RIDE' });
  // Once as the heading of the status card and once as a step of the timeline.
  await waitFor(() => expect(screen.getAllByText('Your driver is here')).toHaveLength(2));
  expect(screen.queryByText(/^Here in about/)).toBeNull();
  await settle(sandbox);
});

it('calls nobody out to a driver who was found for tomorrow', async () => {
  await signInAs(sandbox, 'ava');
  // A day ahead, so the driver is found long before setting out.
  const tomorrow = new Date(Date.now() + DAY_MS).toISOString();
  await openRequestedRide(tomorrow);
  await sandbox.settle('ava', 'Take the ride on');
  emitForegroundPush({ type: 'CORVX_RIDE' });
  await screen.findByText('Your driver');
  // Once in the status card, in place of the minutes, and once in the bill.
  expect(screen.getAllByText(momentText(tomorrow, 'en'))).toHaveLength(2);
  expect(screen.queryByText(/^Here in about/)).toBeNull();
  // The default only satisfies the types if the list were empty. The ride that was just requested
  // is expected first.
  const [{ id } = { id: '' }] = await CorvXApi.myRides();
  await sandbox.run('services/ride', { id, isLate: true });
  emitForegroundPush({ type: 'CORVX_RIDE' });
  await settle(sandbox);
  await userEvent.press(screen.getByRole('button', { name: 'Cancel ride' }));
  await waitFor(() =>
    expect(device.alerts.open.at(-1)?.message).toBe('A driver has been found, so a fee may apply.'),
  );
  // Back leaves the ride as it is. This test is about the warning, not about the cancellation.
  device.alerts.press('Back');
  await settle(sandbox);
});

// The ride screen and then the list are rendered for the same ride.
it('lists a ride as it is when a push tells of it', async () => {
  await signInAs(sandbox, 'ava');
  await openRequestedRide();
  await render(<MyRidesScreen />, { wrapper: onScreen });
  await screen.findByText('Taxi · Looking for a driver');
  // The row still shows the old state until the push, as the list learns of the change only by
  // loading again.
  await sandbox.settle('ava', 'Take the ride on');
  emitForegroundPush({ type: 'CORVX_RIDE' });
  await screen.findByText('Taxi · Driver found');
  await settle(sandbox);
});

it.each([
  ['in their list', <MyRidesScreen key="rides" />],
  ['where rides are requested', <CorvXHomeBody key="home" />],
])('shows %s that a driver was found while the phone had no line for the push', async (_, rides) => {
  await signInAs(sandbox, 'ava');
  // A real connection to the sandbox is needed here, since the test cuts it later on.
  await SocketUtil.connect();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  await requestRide();
  await render(rides, { wrapper: onScreen });
  await screen.findByText('Taxi · Looking for a driver');
  await settle(sandbox);
  await sandbox.settle('ava', 'Take the ride on');
  // The test emits no push of its own. The list has to find out about the driver after its
  // connection was cut.
  await sandbox.dropSocket();
  await screen.findByText('Taxi · Driver found', {}, PATIENCE);
  await settle(sandbox);
  // Closed again, so that the connection does not reach into the next test.
  SocketUtil.disconnect();
});

/**
 * The button on the screen and the one in the alert share a title: the first asks, the second
 * cancels. No other alert may be open before, because exactly one is awaited.
 */
async function cancelRide() {
  await userEvent.press(await screen.findByRole('button', { name: 'Cancel ride' }));
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  device.alerts.press('Cancel ride');
}

it('calls a ride cancelled when the answer got lost', async () => {
  await signInAs(sandbox, 'ava');
  await openRequestedRide();
  // The service has cancelled the ride, and only its answer is missing. The passenger must hear of
  // the success and of nothing else.
  await sandbox.lose('POST corvx/rides/:id/cancel');
  await cancelRide();
  await waitFor(() => expect(device.toasts).toEqual(['Ride cancelled']));
  await settle(sandbox);
});

it('sends nobody to their balance over a free cancellation that nobody can tell of', async () => {
  await signInAs(sandbox, 'ava');
  await openRequestedRide();
  // Here the request itself is dropped, so the outcome stays unknown. As the cancellation was
  // free, the message must not point to a balance.
  await sandbox.drop('POST corvx/rides/:id/cancel');
  await cancelRide();
  await waitFor(() => expect(device.alerts.open.at(-1)?.title).toBe('No answer yet'));
  expect(device.alerts.open.at(-1)?.message).not.toMatch(/balance/);
  device.alerts.press('OK');
  await settle(sandbox);
});

it('charges nobody for a cancellation that was called free before a driver was found', async () => {
  await signInAs(sandbox, 'ava');
  await openRequestedRide();
  // Waits until the screen has loaded the ride without a driver. The changes that follow come
  // without a push, so the screen still takes the cancellation for free.
  await screen.findByRole('button', { name: 'Cancel ride' });
  await sandbox.settle('ava', 'Take the ride on');
  const [{ id } = { id: '' }] = await CorvXApi.myRides();
  await sandbox.run('services/ride', { id, isLate: true });
  await cancelRide();
  await waitFor(() => expect(device.alerts.open.at(-1)?.message).toMatch(/a fee may apply/));
  device.alerts.press('Back');
  await settle(sandbox);
  // Agreeing to a free cancellation is no agreement to a fee, so after Back no request may have
  // gone out.
  expect(await sandbox.requests('POST corvx/rides/:id/cancel')).toEqual([]);
});

it('cancels for whoever accepts a fee, where nobody could tell whether it is still free', async () => {
  await signInAs(sandbox, 'ava');
  await openRequestedRide();
  await screen.findByRole('button', { name: 'Cancel ride' });
  // From here on each attempt to load the ride fails, so the app cannot check whether a driver was
  // found in the meantime.
  await sandbox.fail('GET corvx/rides/:id', { times: Infinity });
  await cancelRide();
  await waitFor(() =>
    expect(device.alerts.open.at(-1)?.message).toMatch(/^We couldn't check .* a fee may apply/),
  );
  device.alerts.press('Cancel ride');
  // Exactly one request, sent only after the possible fee was accepted in the second alert.
  await waitFor(async () => expect(await sandbox.requests('POST corvx/rides/:id/cancel')).toHaveLength(1));
  await settle(sandbox);
});

it('speaks of no payment to who has left when the ride is cancelled', async () => {
  await signInAs(sandbox, 'ava');
  const view = await openRequestedRide();
  // Holds the answer back until release is called, so the screen is gone before the cancellation
  // is through.
  const release = await sandbox.hold('POST corvx/rides/:id/cancel');
  await cancelRide();
  await view.unmount();
  await release();
  // The success is still told, but as the only toast.
  await waitFor(() => expect(device.toasts).toEqual(['Ride cancelled']));
  await settle(sandbox);
});

it('counts down the minutes that a driver has named, and names none once they have passed on a dead line', async () => {
  await signInAs(sandbox, 'ava');
  const ride = { id: 7, status: 'DRIVER_ARRIVING' };
  await sandbox.answer('GET corvx/rides/:id', { data: { ride, etaMin: 6 } });
  // Takes the real function out before it is replaced. Otherwise the mock would call itself
  // without end.
  const { now } = Date;
  let passed = 0;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + passed);
  await render(<RideScreen />, { wrapper: onScreenWith({ id: '7' }) });
  await screen.findByText('Here in about 6 min');
  // Of 6 minutes, 2 are left after the first 4. After 8 the estimate has run out, and the line
  // must be gone, not show 0 or less.
  for (const left of ['2 min', undefined]) {
    passed += 4 * MINUTE_MS;
    // Moving the time alone redraws nothing. The screen counts anew when the minute clock ticks.
    await act(async () => tickMinuteClock());
    expect(screen.queryByText(/^Here in about/)?.props.children).toBe(left && `Here in about ${left}`);
  }
  await settle(sandbox);
});

it('says why a driver has cancelled', async () => {
  await signInAs(sandbox, 'ava');
  // Ride 4 comes with the reason for its cancellation.
  await render(<RideScreen />, { wrapper: onScreenWith({ id: '4' }) });
  await screen.findByText("The driver didn't find you at the pickup point.");
  await settle(sandbox);
});

it('thanks for a rating whose answer got lost', async () => {
  await signInAs(sandbox, 'ava');
  await render(<RideScreen />, { wrapper: onScreenWith({ id: '7' }) });
  // The rating arrives and only the answer is lost, so the passenger is thanked and sees no error.
  await sandbox.lose('POST corvx/rides/:id/rate');
  await userEvent.press(await screen.findByRole('button', { name: '4' }));
  await userEvent.press(screen.getByRole('button', { name: 'Send rating' }));
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^Thank/)]));
  await settle(sandbox);
});

it('calls no comment sent that was changed after the answer to a rating got lost', async () => {
  await signInAs(sandbox, 'ava');
  const rate = (comment: string) => CorvXApi.rate('7', 1, comment);
  await sandbox.lose('POST corvx/rides/:id/rate');
  // Without this the app could read the ride back and find its rating there. With both answers
  // gone, the call has to fail.
  await sandbox.drop('GET corvx/rides/:id');
  await expect(rate('Late')).rejects.toThrow();
  await sandbox.drop('POST corvx/rides/:id/rate');
  // The service may know the first comment by now, but not this longer one. Taking the old rating
  // for the new one would lose the words about the bag.
  await expect(rate('Late, and my bag is still in the car')).rejects.toThrow();
});

// In both cases the passenger leaves while the rating is on its way and comes back before it is
// decided. With stall it fails in the end, with hold it succeeds.
it.each([
  ['keeps a rating that failed after its passenger had left', 'stall'],
  ['shows a rating to its passenger who came back before the answer', 'hold'],
] as const)('%s', async (_, fault) => {
  await signInAs(sandbox, 'ava');
  const view = await render(<RideScreen />, { wrapper: onScreenWith({ id: '7' }) });
  await userEvent.press(await screen.findByRole('button', { name: '4' }));
  await userEvent.type(screen.getByPlaceholderText(/^Add a comment/), 'Smooth');
  const release = await sandbox[fault]('POST corvx/rides/:id/rate');
  await userEvent.press(screen.getByRole('button', { name: 'Send rating' }));
  await view.unmount();
  await render(<RideScreen />, { wrapper: onScreenWith({ id: '7' }) });
  // The new screen must show the draft of the old one while the request is still open.
  expect(await screen.findByPlaceholderText(/^Add a comment/)).toHaveDisplayValue('Smooth');
  await release();
  await settle(sandbox);
  // A success replaces the form with the given stars. After a failure the comment is still there,
  // and the button can send it again.
  if (fault === 'hold') return screen.getByText('You gave 4 of 5 stars');
  expect(screen.getByPlaceholderText(/^Add a comment/)).toHaveDisplayValue('Smooth');
  expect(screen.getByRole('button', { name: 'Send rating' })).toBeEnabled();
});

it('counts a failure as told only where it says so', async () => {
  await signInAs(sandbox, 'ava');
  const hear = jest.fn(() => noop);
  const page = (
    <FailedLoads value={hear}>
      <RideScreen />
    </FailedLoads>
  );
  await render(page, { wrapper: onScreenWith({ id: '7' }) });
  await settle(sandbox);
  // The first load has succeeded, so this failure meets a screen that goes on showing the ride.
  await sandbox.fail('GET corvx/rides/:id');
  await pull(sandbox);
  // The last argument must be false, because the screen with its old ride says nothing about the
  // failure itself.
  expect(hear).toHaveBeenLastCalledWith(expect.anything(), expect.anything(), false);
});
