/*
 * Plays deliveries through the courier's home screen against a sandbox server, from the offer to
 * the finished job. Each test signs in and prepares the server first, then renders the screen and
 * presses what a courier would press. Requests are lost, held or answered differently on the way,
 * to see that the screen still ends in the right state. The customer's side is read through the
 * same sandbox, since the delivery code comes from there.
 */
import { act, render, screen, userEvent, waitFor, within } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { DriverApi } from '@/services/driver/courier/DriverApi';
import { DriverJobsApi } from '@/services/driver/DriverJobsApi';
import { DriverHomeScreen } from '@/services/driver/home/DriverHomeScreen';
import { CorvEatApi } from '@/services/food/CorvEatApi';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

/** Casa Luce sells it, and has couriers bring it. */
const LAMP = 504;

/**
 * What the customer sees of a parcel order. The job and the code are optional, so the tests read
 * them with a fallback.
 */
interface Tracking {
  data: { delivery: { status: string }; job?: { driver: { firstName: string } }; deliveryCode?: string };
}

/** A button stands still while the last step is under way. */
const press = async (name: string | RegExp) => {
  // Waiting for the button to be enabled lets the tests press one step after another without a
  // pause between them.
  await waitFor(() => expect(screen.getByRole('button', { name })).toBeEnabled());
  await userEvent.press(screen.getByRole('button', { name }));
};
/**
 * Looks at the last toast only, so earlier ones do not disturb it.
 */
const toast = (text: string) => waitFor(() => expect(device.toasts.at(-1)).toBe(text));

const COURIER_CODE = "Enter the customer's 4-digit code";

/** Kenji is at work, and Ava's pizza is ready in the kitchen. */
async function orderPizza() {
  await sandbox.run('services/hold');
  await signInAs(sandbox, 'kenji');
  // He goes online before the order is placed, so there is a courier to offer it to.
  await DriverApi.setOnline(true);
  await signInAs(sandbox, 'ava');
  const id = await CorvEatApi.placeOrder({
    restaurantId: 11,
    items: [{ productId: 1101, qty: 2 }],
    address: { line: 'Via Solferino 12', city: 'Milano', lat: 45.47506, lng: 9.18722 },
    payWith: 'USDC',
    requestId: 'food-1',
  });
  // Each round moves the order one stage further, three in all until the kitchen has it ready.
  for (let step = 0; step < 3; step++) await sandbox.settle('ava', 'Take the order on');
  // Ava is still signed in here, so the order is read as hers, with her delivery code. The tests
  // must sign Kenji in again before they render.
  return CorvEatApi.order(id);
}

it('leads a courier from the offer to the door', async () => {
  const { deliveryCode = '' } = await orderPizza();
  await signInAs(sandbox, 'kenji');
  await loadAppConfig();
  await render(<DriverHomeScreen />, { wrapper: onScreen });

  await screen.findByRole('button', { name: 'Show the new request' });
  await press('Accept');
  await press("I've arrived");
  // The pointer to a new request has to go once the offer is taken.
  expect(screen.queryByRole('button', { name: 'Show the new request' })).toBeNull();
  await press('Order picked up');
  const code = await screen.findByLabelText(COURIER_CODE);
  // The wrong code must differ from the right one, whatever that is: 1111 stands in only when the
  // real code is 0000.
  await userEvent.type(code, deliveryCode === '0000' ? '1111' : '0000');
  await press('Confirm delivery');
  await toast('Wrong code: ask the customer again.');
  await userEvent.clear(screen.getByLabelText(COURIER_CODE));
  // The spaces around the code check that a code typed untidily is still accepted.
  await userEvent.type(screen.getByLabelText(COURIER_CODE), ` ${deliveryCode} `);
  // The server's answer to the last step gets lost, yet the courier must read that the delivery is
  // completed, not that it failed.
  await sandbox.lose('POST driver/jobs/:id/delivered');
  await press('Confirm delivery');
  await toast('Delivery completed!');
  await screen.findByText('Pizza Isola');
  await settle(sandbox);
  expect(screen.queryByText('Delivery in progress')).toBeNull();
});

it('takes a step for done that another phone has taken first', async () => {
  await orderPizza();
  await signInAs(sandbox, 'kenji');
  await loadAppConfig();
  await render(<DriverHomeScreen />, { wrapper: onScreen });
  await press('Accept');
  await screen.findByText('Delivery in progress');
  const { id = '' } = (await DriverJobsApi.active()) ?? {};
  // The screen's own request is held back, so that the direct call below can take the same step
  // first.
  const release = await sandbox.hold('POST driver/jobs/:id/arrived');
  await press("I've arrived");
  // The request must be on its way before the other phone acts, or the two would not cross.
  await waitFor(async () => expect(await sandbox.requests('POST driver/jobs/:id/arrived')).toHaveLength(1));
  await DriverJobsApi.arrived(id);
  await release();
  // This button belongs to the step after the arrival, so finding it proves that the card moved
  // on. The empty list of toasts then proves that no error was shown.
  await press('Order picked up');
  expect(device.toasts).toEqual([]);
  await settle(sandbox);
});

it('shows a courier as offline who went so on a line that broke, once the line is back', async () => {
  await signInAs(sandbox, 'kenji');
  await DriverApi.setOnline(true);
  await loadAppConfig();
  await render(<DriverHomeScreen />, { wrapper: onScreen });
  await screen.findByRole('button', { name: /^You're online/ });
  // Set before the press, so that it meets the request which the press sends off.
  await sandbox.lose('POST driver/online', { times: 2 });
  await press(/^You're online/);
  await screen.findByRole('button', { name: /^You're offline/ });
});

it('leaves a courier the delivery in hand whose changed details are under review', async () => {
  await orderPizza();
  await signInAs(sandbox, 'kenji');
  await loadAppConfig();
  await render(<DriverHomeScreen />, { wrapper: onScreen });
  await press('Accept');
  await screen.findByText('Delivery in progress');
  const { driver } = await sandbox.actAs<{ driver: object }>('kenji', 'GET', '/market/driver/me');
  // Only the status changes; the rest of the answer is Kenji's real record.
  await sandbox.answer('GET driver/me', { driver: { ...driver, status: 'PENDING' } });
  // Leaving the app and coming back makes the screen ask for the record again, and so it meets the
  // changed status.
  for (const status of ['background', 'active'] as const) await act(() => device.app.setState(status));
  await screen.findByText('Application under review');
  // Both steps must still go through with the review notice on the screen.
  await press("I've arrived");
  await press('Order picked up');
  await settle(sandbox);
});

it('points to the ride when a delivery is offered further up at the same time', async () => {
  await orderPizza();
  const rides = await sandbox.actAs('marco', 'GET', '/market/driver/corvx/application');
  // Kenji gets Marco's ride application as the answer to his own, so the screen treats him as a
  // ride driver too.
  await sandbox.answer('GET driver/corvx/application', rides);
  const expiresAt = new Date(Date.now() + 20_000).toISOString();
  await sandbox.answer('GET driver/rides/offer', { data: { offer: { id: 7, type: 'TAXI', expiresAt } } });
  await signInAs(sandbox, 'kenji');
  await loadAppConfig();
  await render(<DriverHomeScreen />, { wrapper: onScreen });

  await screen.findByText('New delivery');
  await screen.findByText('New ride');
  const pointer = screen.getByRole('button', { name: 'Show the new request' });
  // The ride runs out in 20 seconds. The pattern takes 10 to 20, as the clock goes on while the
  // screen renders.
  expect(within(pointer).getByText(/^(20|1\d) s left$/)).toBeOnTheScreen();
});

it('hands a parcel that a shop has ready to a courier at work, who moves the order', async () => {
  await signInAs(sandbox, 'kenji');
  await DriverApi.setOnline(true);
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: LAMP, total_qty: 1 });
  const { data } = await sandbox.actAs<{ data: { orderIds: string[] } }>('ava', 'POST', '/market/order', {
    addressId: 1,
    payWith: 'USDC',
    shippingMethods: [{ [LAMP]: 'CORVANTA_DRIVE' }],
    driveDropoff: { lat: 45.4749, lng: 9.1872 },
  });
  const order = `/market/zibbo-drive/orders/${data.orderIds[0]}`;
  // The shop reports the parcel ready before Kenji's screen is rendered, so the offer is waiting
  // there.
  await sandbox.actAs('sofia', 'POST', `${order}/ready`);
  // Asks the server anew at each call, so later checks see how far the order has moved.
  const follow = () => sandbox.actAs<Tracking>('ava', 'GET', order);

  const code = (await follow()).data.deliveryCode ?? '';

  await render(<DriverHomeScreen />, { wrapper: onScreen });
  await screen.findByText('Zibbo order');
  await press('Accept');
  // A parcel has its own wording for the arrival, unlike the restaurant's in the tests above.
  await press("I've arrived at the shop");
  await settle(sandbox);
  expect((await follow()).data.job?.driver.firstName).toBe('Kenji');
  await press('Order picked up');
  await userEvent.type(await screen.findByLabelText(COURIER_CODE), code);
  await press('Confirm delivery');
  await toast('Delivery completed!');
  await settle(sandbox);
  // The courier's steps must reach the customer's order as well, not only the job on his screen.
  expect((await follow()).data.delivery.status).toBe('DELIVERED');
});
