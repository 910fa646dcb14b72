/*
 * Plays the ride form through as a member would, against a sandbox server and a simulated device.
 * The helpers build on each other: one denies the position, the next picks a pickup point, and
 * `askForPrice` adds the destination. From there the tests lose, hold or refuse requests, move the
 * phone or the clock, and count what reached the server. Much of it guards two rules: one wish
 * must not become two rides, and what is ordered must be what the form shows.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { loadAppConfig } from '@/config/loadAppConfig';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { HOUR_MS, MINUTE_MS } from '@/lib/durations';
import { tickMinuteClock } from '@/lib/minuteClock';
import { losesWork } from '@/lib/useTyped';
import { ServiceTabs } from '@/services/embed/ServiceTabs';
import { CorvXApi, type RideQuoteBody } from '@/services/rides/CorvXApi';
import { MyRidesScreen } from '@/services/rides/ride/MyRidesScreen';
import { schedulable } from '@/services/rides/ridePrices';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { View } from '@/ui/primitives';

import { CorvXHomeBody } from './CorvXHomeBody';
import { CorvXTab } from './CorvXTab';
import { RIDE_FORM } from './RIDE_FORM';

/**
 * Shared by the tests below, which sign in and set up their own failures on it.
 */
const sandbox = setUpSandbox();

/**
 * The placeholder of the address search. Finding it means that a sheet is open, and its absence
 * that the sheet has closed.
 */
const SEARCH = /^Search street/;

/**
 * Waits for the button to appear, and fails if several match. For `/^Request a ride · €/` this
 * also waits for the price, since the label has “…” in its place until a quote is there.
 */
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));

/**
 * Starts the form for a member whose phone gives no position. Both permissions are refused for
 * good, so the form has to ask for the pickup point, and the wait for that button proves it.
 */
async function startWithoutPosition(home = <CorvXHomeBody />) {
  for (const name of ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'])
    device.permissions.set(name, 'never_ask_again');
  const view = await render(home, { wrapper: onScreen });
  await screen.findByRole('button', { name: 'Choose the pickup point' });
  return view;
}

/**
 * Goes on from there by picking the home address by hand. It waits until the sheet is gone,
 * because the next sheet has the same placeholder and a search could otherwise find the old field.
 */
async function startFromHome(home?: ReactElement) {
  const view = await startWithoutPosition(home);
  await press('Choose the pickup point');
  await press(/Via Solferino 12/);
  await waitFor(() => expect(screen.queryByPlaceholderText(SEARCH)).toBeNull());
  return view;
}

/** From Ava's home to the station. */
async function askForPrice(home?: ReactElement) {
  // Returns the view for tests that unmount it. It does not wait for the quote; the press on the
  // request button does that.
  const view = await startFromHome(home);
  await press(/Drop-off/);
  await userEvent.type(await screen.findByPlaceholderText(SEARCH), 'Stazione Nord');
  await press(/Stazione Nord/);
  await waitFor(() => expect(screen.queryByPlaceholderText(SEARCH)).toBeNull());
  return view;
}

/** Ava wants to go to the market instead. */
async function chooseMarket() {
  // Works with or without an earlier destination, since the row keeps its “Drop-off” caption
  // either way.
  await press(/Drop-off/);
  await userEvent.type(await screen.findByPlaceholderText(SEARCH), 'canal street');
  await press(/Canal street market/);
  await waitFor(() => expect(screen.queryByPlaceholderText(SEARCH)).toBeNull());
}

/**
 * Presses the button and lets the sandbox come to rest. Tests that hold the answer back press it
 * themselves instead.
 */
const request = async () => {
  await press(/^Request a ride · €/);
  await settle(sandbox);
};

// The first request is dropped before it arrives, so the second one, to the market, must not be
// taken for a repeat of it.
it('orders the ride that the form shows when the request for another one never arrived', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.run('services/hold');
  // Counted first, so that rides already in the sandbox do not matter to the sum at the end.
  const before = (await CorvXApi.myRides()).length;
  await askForPrice();
  await sandbox.drop('POST corvx/rides');
  await request();
  expect(device.alerts.open.at(-1)?.title).toBe('No answer yet');
  device.alerts.press('OK');
  await settle(sandbox);
  await chooseMarket();
  // This time the answer is what gets lost: the ride to the market exists, although the app was
  // not told so directly.
  await sandbox.lose('POST corvx/rides');
  await request();
  // No toast may claim that the earlier try went through, and the one ride added goes to the
  // market.
  expect(device.toasts).toEqual([]);
  const rides = await CorvXApi.myRides();
  expect(rides).toHaveLength(before + 1);
  expect(rides[0]?.dropoff.address).toMatch(/^Canal street/);
});

// The lost ride goes to the station and the next wish to the market. If the first still stands,
// the member is told so and gets no second one; if it was cancelled, the new ride is ordered.
it.each([false, true])(
  'shows the ride that a lost answer had ordered, and orders another only if that was cancelled: %s',
  async (isCancelled) => {
    await signInAs(sandbox, 'ava');
    await sandbox.run('services/hold');
    const before = (await CorvXApi.myRides()).length;
    const view = await askForPrice();
    // The list of rides is named beside the order, so that the app is left without an answer and
    // shows its alert.
    await loseForGood(sandbox, 'POST corvx/rides', 'GET corvx/rides', () => press(/^Request a ride · €/));
    await waitFor(() => expect(device.alerts.open.at(-1)?.title).toBe('No answer yet'));
    device.alerts.press('OK');
    await settle(sandbox);
    // The form goes away here and a new one is rendered below, so the memory of the unanswered try
    // must outlive the component.
    await view.unmount();
    // Read directly from the API: the newest ride comes first, and here that is the one the app
    // knows nothing about.
    const [lost] = await CorvXApi.myRides();
    if (isCancelled) await CorvXApi.cancel(lost?.id ?? '');

    await render(<CorvXHomeBody />, { wrapper: onScreen });
    await chooseMarket();
    await request();
    if (!isCancelled) expect(device.toasts.at(-1)).toMatch(/^Your first try went through after all/);
    // A cancelled ride stays in the list, so with the new one there are two more than before.
    // Otherwise the lost ride is the one that was added.
    expect(await CorvXApi.myRides()).toHaveLength(before + (isCancelled ? 2 : 1));
  },
);

// A ride with the same content is not proof that the first try arrived. The other phone's ride
// dates from two hours later, so the form has to send its own again.
it('orders a ride that never arrived, though another phone has ordered the same hours later', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.run('services/hold');
  await askForPrice();
  await sandbox.drop('POST corvx/rides');
  await request();
  device.alerts.press('OK');
  // The body of the form's own quote is sent again, which makes the other phone's ride equal in
  // places and type.
  const [quote] = await sandbox.requests('POST corvx/quote');
  const { quoteId } = await CorvXApi.quote(quote?.body as RideQuoteBody);
  const other = await CorvXApi.request({ quoteId, payWith: 'USDC', requestId: 'other' });
  // Taken before the spy replaces it; the mock calls this reference, and through `CorvXApi` it
  // would call itself without end.
  const { myRides } = CorvXApi;
  const createdAt = new Date(Date.now() + 2 * HOUR_MS).toISOString();
  // Changes the creation time of the other ride and passes the rest through untouched.
  jest
    .spyOn(CorvXApi, 'myRides')
    .mockImplementation(async (...options) =>
      (await myRides(...options)).map((ride) => (ride.id === other.id ? { ...ride, createdAt } : ride)),
    );
  await request();
  // Three posts: the dropped one, the other phone's and the second try. Had the form taken the
  // other ride for its own, the third would be missing.
  expect(await sandbox.requests('POST corvx/rides')).toHaveLength(3);
});

// The answer comes when the form is no longer mounted. Whoever opens the form afterwards must
// still find the ride, whether or not they have given a pickup point.
it('shows the ride that is on its way to whoever had left before the answer', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.run('services/hold');
  const view = await askForPrice();
  // Gives back a function that lets the answer through, which fixes the order: press, leave,
  // answer.
  const release = await sandbox.holdAnswer('POST corvx/rides');
  await press(/^Request a ride · €/);
  await view.unmount();
  await act(release);
  await settle(sandbox);
  // Unmounted after each round, so that the second start is a fresh one and not a leftover of the
  // first.
  for (const start of [startWithoutPosition, startFromHome]) {
    const { unmount } = await start();
    await press(/Taxi · Looking for a driver/);
    await settle(sandbox);
    await unmount();
  }
});

// A push reloads the list of rides, and the lost ride may then be in it before the second press.
// That must not make it look like an old ride that has nothing to do with the try.
it('orders no second car because a push has renewed the list of rides behind the form', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.run('services/hold');
  const before = (await CorvXApi.myRides()).length;
  // The list screen stays mounted under the form, so there is something for the push to renew.
  const { cover } = await renderCoverable(MyRidesScreen);
  await cover();
  await askForPrice();
  await loseForGood(sandbox, 'POST corvx/rides', 'GET corvx/rides', () => press(/^Request a ride · €/));
  await waitFor(() => expect(device.alerts.open.at(-1)?.title).toBe('No answer yet'));
  device.alerts.press('OK');
  emitForegroundPush({ type: 'CORVX_RIDE' });
  await settle(sandbox);
  await request();
  // Two presses, one ride more: the second press finds the ride that the first had ordered.
  expect(await CorvXApi.myRides()).toHaveLength(before + 1);
});

// A destination changed now would differ from the one already being ordered, so a press on the row
// must open no sheet.
it('lets nobody choose another place while the request is on its way', async () => {
  await signInAs(sandbox, 'ava');
  await askForPrice();
  const release = await sandbox.hold('POST corvx/rides');
  await press(/^Request a ride · €/);
  await press(/Drop-off/);
  expect(screen.queryByPlaceholderText(SEARCH)).toBeNull();
  // Let go and settled at the end, so that no request runs on into the next test.
  await release();
  await settle(sandbox);
});

// The refusal fetches a new quote without a further press, but the order waits until the member
// has seen the new price and presses again.
it('shows a new price when the server says that the old one has expired', async () => {
  await signInAs(sandbox, 'ava');
  await askForPrice();
  await sandbox.fail('POST corvx/rides', { status: 400, code: 'QUOTE_EXPIRED' });
  await press(/^Request a ride · €/);
  await waitFor(() => expect(device.toasts.at(-1)).toBe('The price has expired. Here is the new one.'));
  await settle(sandbox);
  await press(/^Request a ride · €/);
  await waitFor(async () => expect(await sandbox.requests('POST corvx/rides')).toHaveLength(2));
  await settle(sandbox);
  // Index 0 is the refused order and index 1 the repeated one. The two quotes are the form's first
  // and the one after the refusal.
  expect((await sandbox.requests('POST corvx/rides'))[1]).toHaveProperty('status', 200);
  expect(await sandbox.requests('corvx/quote')).toHaveLength(2);
});

// The shortage belongs to the chosen balance, not to the failed press. It goes when another
// balance is chosen or when this one is topped up, and no general error may take its place.
it('says beside the button that the chosen balance is short, for as long as it is', async () => {
  const shortage = 'This balance does not cover the order.';
  await signInAs(sandbox, 'ava');
  // One unit is too little for the ride; further down 100 is enough.
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 1 });
  await askForPrice();
  await press(/^Request a ride · €/);
  // The text stands in two places, and both have to follow the choice.
  await waitFor(() => expect(screen.getAllByText(shortage)).toHaveLength(2));
  await settle(sandbox);
  await userEvent.press(screen.getByRole('radio', { name: /vCVQ/ }));
  expect(screen.queryByText(shortage)).toBeNull();
  expect(screen.queryByText("Couldn't request the ride.")).toBeNull();

  await userEvent.press(screen.getByRole('radio', { name: /rAVUD/ }));
  await press(/^Request a ride · €/);
  await waitFor(() => expect(screen.getAllByText(shortage)).toHaveLength(2));
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 100 });
  // A return from the background is what makes the app notice the new balance; nothing is pressed
  // here.
  await comeBackTo({ type: 'TAXI' });
  await waitFor(() => expect(screen.queryByText(shortage)).toBeNull());
  expect(screen.queryByText("Couldn't request the ride.")).toBeNull();
  await settle(sandbox);
});

// An order and then a quote are refused, with different messages. The notice has to give the
// reason for the state on screen, which after a new destination is the missing price.
it('says why a new destination has no price, not why the last request was refused', async () => {
  await signInAs(sandbox, 'ava');
  await askForPrice();
  await sandbox.fail('POST corvx/rides', { status: 400, body: { message: 'Top up first.' } });
  await press(/^Request a ride · €/);
  await screen.findByText('Top up first.');
  await sandbox.fail('POST corvx/quote', { status: 400, body: { message: 'No rides to there.' } });
  await press(/Drop-off/);
  await userEvent.type(await screen.findByPlaceholderText(SEARCH), 'canal street');
  await press(/Canal street market/);
  await screen.findByText('No rides to there.');
  // The retry shows because there is no quote. The quote fails just once, so this try brings a
  // price, and the refusal of the old order must not come back with it.
  await press('Try again');
  await screen.findByRole('button', { name: /^Request a ride · €/ });
  expect(screen.queryByText('Top up first.')).toBeNull();
  await settle(sandbox);
});

// A permission refused for good can be changed in the settings alone, so the first press leads
// there. Once it is granted, the same button has to use the position and open no further link.
it('opens the settings for the location only until it is allowed there', async () => {
  await signInAs(sandbox, 'ava');
  device.permissions.set('ACCESS_FINE_LOCATION', 'never_ask_again');
  device.permissions.set('ACCESS_COARSE_LOCATION', 'never_ask_again');
  await render(<CorvXHomeBody />, { wrapper: onScreen });
  await press('Use my location');
  await waitFor(() => expect(device.links.opened).toHaveLength(1));
  await settle(sandbox);
  // Forgets both refusals, as if the member had allowed the location in the settings.
  device.permissions.clear();
  await press('Use my location');
  await screen.findByText('Drop-off');
  await settle(sandbox);
  expect(device.links.opened).toHaveLength(1);
});

// The quote depends on both places, so a new pickup needs a new price, but the destination has to
// stay as chosen.
it('keeps the destination when the pickup point changes', async () => {
  await signInAs(sandbox, 'ava');
  await askForPrice();
  await userEvent.press(await screen.findByRole('radio', { name: /Private hire/ }));
  // It is there for an hour, so Back need not ask.
  expect(losesWork(RIDE_FORM)).toBe(false);
  await press(/Pickup/);
  await userEvent.type(await screen.findByPlaceholderText(SEARCH), 'canal street');
  await press(/Canal street market/);
  await screen.findByText(/^Canal street market/);
  await settle(sandbox);
  expect(screen.getByText(/^Stazione Nord/)).toBeTruthy();
});

// Covers the limits of the time and its end: the present moment is turned down, the offered time
// is accepted, and after the order the form is back at now.
it('books a ride for the earliest time that is offered, but not in place of one that has passed, and the next one for now', async () => {
  await signInAs(sandbox, 'ava');
  await askForPrice();
  await userEvent.press(await screen.findByRole('radio', { name: /Private hire/ }));
  // One press takes two answers from the queue, for the day and for the hour.
  const pick = async (time: Date) => {
    device.pickers.dates.push(time, time);
    await press(/When/);
  };
  await pick(new Date());
  await waitFor(() => expect(device.toasts).toEqual(['Choose a time from 30 minutes to 7 days ahead.']));
  // The Now button shows only when a time is set, so its absence proves that the rejected one was
  // not stored.
  expect(screen.queryByRole('button', { name: 'Now' })).toBeNull();
  await pick(schedulable().value);
  await screen.findByRole('button', { name: 'Now' });
  await press(/^Request a ride · €/);
  await waitFor(async () => expect(await sandbox.requests('POST corvx/rides')).toHaveLength(1));
  // The empty destination shows that the order went through and the form started over; the time
  // has to be gone with it.
  await screen.findByRole('button', { name: /Where to\?/ });
  expect(screen.queryByRole('button', { name: 'Now' })).toBeNull();
  await settle(sandbox);
});

// The second visit to the picker just confirms what it offers. The quote then carries the time
// from two days ahead, which proves that the picker started from the stored time and not from the
// default.
it('keeps the day of a ride for whoever changes its hour', async () => {
  await signInAs(sandbox, 'ava');
  await askForPrice();
  await userEvent.press(await screen.findByRole('radio', { name: /Private hire/ }));
  const inTwoDays = new Date(Date.now() + 2 * 24 * 60 * 60_000);
  device.pickers.dates.push(inTwoDays, inTwoDays);
  await press(/When/);
  await screen.findByRole('button', { name: 'Now' });
  // Accepts the value that the picker stands on, in place of naming one.
  device.pickers.dates.push('OK', 'OK');
  await press(/When/);
  await settle(sandbox);
  const lastQuote = (await sandbox.requests('POST corvx/quote')).at(-1);
  expect(lastQuote?.body).toMatchObject({ scheduledAt: inTwoDays.toISOString() });
});

// The choices have to survive a change of tab and even the unmounting of the whole screen, while
// the pickup chosen by hand lapses within the hour.
it('keeps the ride that is being put together for whoever glances at another service or tab, but not until tomorrow', async () => {
  await signInAs(sandbox, 'ava');
  await loadAppConfig();
  const open = () => render(<ServiceTabs shop={<View />} />, { wrapper: onScreen });
  const view = await open();
  const choose = async (name: RegExp) => userEvent.press(await screen.findByRole('tab', { name }));
  await choose(/CorvX/);
  await press(/Pickup/);
  await press(/Via Solferino 12/);
  await waitFor(() => expect(screen.queryByPlaceholderText(SEARCH)).toBeNull());
  await chooseMarket();
  await userEvent.press(await screen.findByRole('radio', { name: /vCVQ/ }));
  await choose(/CorvEat/);
  await waitFor(() => expect(screen.queryByText(/Canal street market/)).toBeNull());
  await choose(/CorvX/);
  await screen.findByRole('button', { name: /Canal street market/ });
  // Stronger than a change of tab: now nothing on screen can hold the choices any longer.
  await view.unmount();
  const tab = await open();
  await screen.findByRole('button', { name: /Canal street market/ });
  await screen.findByRole('button', { name: /Via Solferino 12/ });

  const answer = await sandbox.holdAnswer('POST corvx/rides');
  await press(/^Request a ride · €/);
  await waitFor(async () => expect(await sandbox.requests('POST corvx/rides')).toHaveLength(1));
  // The balance with vCVQ on its label is sent as `QVR`, so the choice of balance has survived
  // too.
  expect((await sandbox.requests('POST corvx/rides'))[0]?.body).toMatchObject({ payWith: 'QVR' });
  // Leaves before the answer. The form must start over on the success of an order that it did not
  // stay to see.
  await choose(/CorvEat/);
  await act(answer);
  await settle(sandbox);
  await choose(/CorvX/);
  // The next ride starts where this one leads.
  await screen.findByRole('button', { name: /Via Brera 28/ });
  screen.getByRole('button', { name: /Where to\?/ });

  await press(/Pickup/);
  await press(/Via Solferino 12/);
  await waitFor(() => expect(screen.queryByPlaceholderText(SEARCH)).toBeNull());
  await tab.unmount();
  // The clock jumps an hour for a single tick and is put back at once, because the waits that
  // follow need time that runs.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + HOUR_MS);
  tickMinuteClock();
  clock.mockRestore();
  await open();
  // The pickup chosen by hand, Via Solferino 12, has lapsed, so the form opens with this address
  // again.
  await screen.findByRole('button', { name: /Via Brera 28/ });
  await settle(sandbox);
});

// A pickup point given by hand holds for the ride being put together. After the order and a
// return, the member may be elsewhere, and without a position the app can only ask.
it.each([
  ['from a ride', false],
  ['from another tab after it', true],
])('asks a member without a position anew where they are, once they come back %s', async (_, isLeft) => {
  await signInAs(sandbox, 'ava');
  await loadAppConfig();
  const tab = await askForPrice(<CorvXTab />);
  await tab.unmount();
  const next = await render(<CorvXTab />, { wrapper: onScreen });
  // The kept pickup point is still there before the order, which shows that it is the ride that
  // ends it.
  await screen.findByRole('button', { name: /Via Solferino 12/ });
  await press(/^Request a ride · €/);
  await screen.findByRole('button', { name: /Where to\?/ });
  await settle(sandbox);
  if (isLeft) {
    await next.unmount();
    // This helper waits for “Choose the pickup point” itself, so the branch needs no check of its
    // own.
    await startWithoutPosition(<CorvXTab />);
  } else {
    for (const status of ['background', 'active'] as const) await act(() => device.app.setState(status));
    await screen.findByRole('button', { name: 'Choose the pickup point' });
  }
  await settle(sandbox);
});

// The member orders one ride, prepares the next and comes back to the app at another place. The
// order must then start from the new place, even if the button is pressed before the address has
// been found.
it('starts the next ride from where the last one has taken the member', async () => {
  await signInAs(sandbox, 'ava');
  await render(<CorvXHomeBody />, { wrapper: onScreen });
  await press(/Pickup/);
  await press(/20121 Milano/);
  await waitFor(() => expect(screen.queryByPlaceholderText(SEARCH)).toBeNull());
  await press(/Drop-off/);
  await userEvent.type(await screen.findByPlaceholderText(SEARCH), 'Stazione Nord');
  await press(/Stazione Nord/);
  await press(/^Request a ride · €/);
  await screen.findByRole('button', { name: /Where to\?/ });
  await settle(sandbox);

  await chooseMarket();
  await screen.findByRole('button', { name: /^Request a ride · €/ });
  await act(() => device.app.setState('background'));
  device.location.moveTo({ latitude: 45.486102, longitude: 9.204903 });
  // Keeps the address lookup open, so that the press below falls between the return and the new
  // pickup point.
  const find = await sandbox.hold('geo/address');
  await act(() => device.app.setState('active'));
  // In haste, before the phone knows where it is.
  await press(/^Request a ride · €/);
  await act(find);
  // The price was for the old pickup point, so the hasty press orders nothing and brings a new
  // price instead.
  await waitFor(() => expect(device.toasts.at(-1)).toBe('The price has expired. Here is the new one.'));
  await request();
  // The newest ride starts at the new position. The empty objects match any ride, but they fix the
  // length at four, so the hasty press has added none.
  expect(await CorvXApi.myRides()).toMatchObject([{ pickup: { lat: 45.486102 } }, {}, {}, {}]);
});

// A system dialog sends the app to the background and back. If each return asked again, closing
// the dialog would open the next one.
it('does not ask for the location service at each return to the app, which its own dialog causes too', async () => {
  await signInAs(sandbox, 'ava');
  await render(<CorvXHomeBody />, { wrapper: onScreen });
  await screen.findByText('Drop-off');
  // With null the phone has no position to give, which is the case in which a dialog could come
  // up.
  device.location.moveTo(null);
  await act(() => device.app.setState('background'));
  await act(() => device.app.setState('active'));
  await settle(sandbox);
  expect(device.location.dialogs()).toBe(0);
});

/**
 * Looks at once and does not wait, so the card must already be on screen.
 */
const ride = (name: RegExp) => screen.getByRole('radio', { name });

/**
 * Sets the next market answer and sends the app away and back, on which the form loads the market
 * again. A type given without `available` counts as available.
 */
async function comeBackTo(...types: object[]) {
  await sandbox.answer('corvx/market', { data: { types } });
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
}

// The cards follow the market at each return, but the choice stays the member's: when the chosen
// taxi becomes unavailable, private hire must not be checked in its place.
it('offers a taxi once drivers have come while the app was behind others, and no other ride in place of it once they have gone', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.answer('corvx/market', { data: { types: [{ type: 'TAXI', available: false }] } });
  await startFromHome();
  await screen.findByText('No drivers nearby');
  await comeBackTo({ type: 'TAXI' }, { type: 'NCC' });
  await waitFor(() => expect(ride(/Taxi/)).toBeEnabled());
  await userEvent.press(ride(/Taxi/));
  await comeBackTo({ type: 'TAXI', available: false }, { type: 'NCC' });
  await waitFor(() => expect(ride(/Taxi/)).toBeDisabled());
  expect(ride(/Private hire/)).not.toBeChecked();
  await settle(sandbox);
});

// “My current location” means wherever the member is, not the point where they were when they
// chose it. This has to hold even if no street is found for the position.
it.each([true, false])(
  'follows the member also when they chose “my current location”, with a street: %s',
  async (hasStreet) => {
    await signInAs(sandbox, 'ava');
    // Fails for good, since a lookup that recovered on a later try would give the position a
    // street after all.
    if (!hasStreet) await sandbox.fail('geo/address', { times: Infinity });
    await render(<CorvXHomeBody />, { wrapper: onScreen });
    await press(/Pickup/);
    await press('Use my current location');
    await waitFor(() => expect(screen.queryByPlaceholderText(SEARCH)).toBeNull());
    await act(async () => device.app.setState('background'));
    device.location.moveTo({ latitude: 45.486102, longitude: 9.204903 });
    await act(async () => device.app.setState('active'));
    // The latest market request has to carry the new position. The query holds text with five
    // decimals, so 45.486102 is expected as '45.48610'.
    await waitFor(async () =>
      expect((await sandbox.requests('corvx/market')).at(-1)?.query).toMatchObject({ lat: '45.48610' }),
    );
    await settle(sandbox);
  },
);

// Here the taxi was preselected and not pressed. It already has its price, so it counts as the
// choice and must not give way to another type when it becomes unavailable.
it('replaces no ride that was offered first and has its price by another kind', async () => {
  await signInAs(sandbox, 'ava');
  await askForPrice();
  await screen.findByRole('button', { name: /^Request a ride · €/ });
  expect(ride(/Taxi/)).toBeChecked();
  await comeBackTo({ type: 'TAXI', available: false }, { type: 'NCC' });
  await waitFor(() => expect(ride(/Taxi/)).toBeDisabled());
  expect(ride(/Private hire/)).not.toBeChecked();
  await settle(sandbox);
});

// The member agreed to the amount on screen. When a new rate makes it higher, the press brings a
// notice of the change and no order leaves the phone.
it('takes no more from the balance than was shown once the rate has risen', async () => {
  await signInAs(sandbox, 'ava');
  await askForPrice();
  await screen.findByRole('button', { name: /^Request a ride · €/ });
  await settle(sandbox);
  await sandbox.run('ledger/rates', { EUR: 1.3 });
  // Two minutes pass for the app. The mock returns one fixed time, so the clock stands still until
  // `restoreAllMocks`.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * MINUTE_MS);
  await request();
  jest.restoreAllMocks();
  expect(device.toasts).toEqual([expect.stringMatching(/^The price has changed/)]);
  // An empty list, so the check happens before anything is sent and does not rely on a refusal by
  // the server.
  expect(await sandbox.requests('POST corvx/rides')).toEqual([]);
});
