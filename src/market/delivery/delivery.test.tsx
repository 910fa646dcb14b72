/*
 * Checks the deliveries of couriers and parcel carriers against a sandbox server: the badges in an
 * order list, courier tracking, the carrier choice at checkout, push filtering, and how label
 * errors are read. The tests sign in as a sandbox member where they need the server, then script
 * its answers or failures and look at the screen, a hook's result or a rejected call. The two
 * order ids below are shared among them.
 */
import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { files } from '@/platform/files';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { onZibboDrivePush } from './drivePushes';
import { labelUri, ShippoApi, ShippoError } from './ShippoApi';
import { useCheckoutShippo } from './useCheckoutShippo';
import { useDriveDeliveries } from './useDriveDeliveries';
import { useDriveTracking } from './useDriveTracking';
import { ZibboDriveApi } from './ZibboDriveApi';
import { ZibboDriveBadge } from './ZibboDriveBadge';

const sandbox = setUpSandbox();

const WITH_COURIER = '7532c57d-b95f-b2c2-ab71-df9134d1d36d';
const BY_POST = '28520431-10b5-0115-abce-82653f8f522e';

/**
 * Shows a badge for whatever the hook reports. The third order carries a `__shopify` member, and
 * the first test expects its id to be left out of the request.
 */
function Badges() {
  const { deliveries } = useDriveDeliveries([
    { id: WITH_COURIER },
    { id: BY_POST },
    { id: 'p-1', __shopify: {} },
  ]);
  return Object.entries(deliveries).map(([id, brief]) => (
    <ZibboDriveBadge key={id} brief={brief} showStatus />
  ));
}

it('marks the orders that a courier brings, until the server ends the service', async () => {
  await signInAs(sandbox, 'sofia');
  await loadAppConfig();
  await render(<Badges />, { wrapper: onScreen });
  await screen.findByText('Corvanta Drive · Courier heading to the shop');
  // The whole list must cost a single request, with both ids joined by a comma.
  const [asked, ...others] = await sandbox.requests('GET zibbo-drive/orders');
  expect(others).toEqual([]);
  expect(asked?.query).toEqual({ ids: `${WITH_COURIER},${BY_POST}` });

  // A 403 with this code makes the API switch the service off. The call's own rejection doesn't
  // matter here and is swallowed. What counts is that badges already on screen vanish.
  await sandbox.fail('GET zibbo-drive/orders', { status: 403, code: 'ZIBBO_DRIVE_DISABLED' });
  await act(() => ZibboDriveApi.deliveries([BY_POST]).catch(() => {}));
  expect(screen.queryByText(/Corvanta Drive/)).toBeNull();
});

it('takes no failed look for an answer of the courier', async () => {
  await signInAs(sandbox, 'ava');
  const order = 'GET zibbo-drive/orders/:id';
  // Two answers cover the first load and the first reload. The reload after those is the one that
  // fails.
  await sandbox.answer(order, { data: { delivery: { status: 'ASSIGNED' } } }, { times: 2 });
  const { result } = await renderHook(() => useDriveTracking('1', 'customer'), { wrapper: onScreen });
  await waitFor(() => expect(result.current.tracking).toBeDefined());
  const { heardAt } = result.current;
  // Fixing the clock makes the time exact: a successful reload must move `heardAt` to this value.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(heardAt + 1e6);
  await act(() => result.current.reload());
  expect(result.current.heardAt).toBe(heardAt + 1e6);
  clock.mockReturnValue(heardAt + 2e6);
  // The clock now stands at 2e6 past the start, but the request is dropped, so `heardAt` must stay
  // at the 1e6 of the last real answer.
  await sandbox.drop(order);
  await act(() => result.current.reload());
  expect(result.current.heardAt).toBe(heardAt + 1e6);
});

it('tells the shop that the courier no longer comes for an order that its buyer has cancelled', async () => {
  await signInAs(sandbox, 'sofia');
  await loadAppConfig();
  await render(<Badges />, { wrapper: onScreen });
  await screen.findByText('Corvanta Drive · Courier heading to the shop');
  // The buyer cancels on the server, outside the rendered list, so the shop's badge has no cause
  // to change until the push below arrives.
  await sandbox.actAs('marco', 'PUT', '/market/order', { orderId: WITH_COURIER });
  // The kind is `order_new` and not one of the courier's own, so this also checks that an order
  // push makes the list look again.
  await act(async () => emitForegroundPush({ type: 'ZIBBO', kind: 'order_new', orderId: WITH_COURIER }));
  await screen.findByText('Corvanta Drive · Cancelled');
});

it('keeps a store’s own shipping when the carrier of another store is refused', async () => {
  await signInAs(sandbox, 'ava');
  // Both stores get the same options a and b, and the quote is served twice, for the first load
  // and for the reload.
  const options = ['a', 'b'].map((key) => ({ key, priceUsd: 5 }));
  const quote = { available: true, stores: [1, 2].map((storeId) => ({ storeId, options })) };
  await sandbox.answer('GET shipment/shippo/quote', quote, { times: 2 });
  const { result } = await renderHook(() => useCheckoutShippo({ addressId: '1', skip: false }), {
    wrapper: onScreen,
  });
  // Each store starts with its first option. Store 1 then takes its own shipping and so leaves the
  // payload, while store 2 changes to b.
  await waitFor(() => expect(result.current.payload()).toEqual({ 1: 'a', 2: 'a' }));
  await act(async () => result.current.choose('1', undefined));
  await act(async () => result.current.choose('2', 'b'));
  expect(result.current.payload()).toEqual({ 2: 'b' });
  // The reload puts store 2 back to its first option, a. Store 1 must stay out of the payload,
  // since its buyer turned the carriers down.
  await act(async () => result.current.reload());
  await waitFor(() => expect(result.current.payload()).toEqual({ 2: 'a' }));
});

it('hands on the pushes of couriers only', () => {
  const heard = jest.fn();
  const stop = onZibboDrivePush(heard);
  // The type counts in lower case too, and the listener gets the kind without its `zibbo_drive_`
  // prefix. The next push has a fitting kind but another type, so it must not be heard.
  emitForegroundPush({ type: 'zibbo', kind: 'zibbo_drive_seller', orderId: '4' });
  emitForegroundPush({ type: 'ORDER', kind: 'zibbo_drive_order', orderId: '5' });
  // Ends the subscription so that pushes from other tests don't reach this listener.
  stop();
  expect(heard.mock.calls).toEqual([['seller', '4']]);
});

// The three rows follow three paths: a 503 keeps the server's own message and code, a 502 becomes
// OFFLINE in both, and a 400 has its message and code nested one level down.
it.each([
  [503, { code: 'LABEL_PROVIDER_UNAVAILABLE', message: 'Later' }, 'Later', 'LABEL_PROVIDER_UNAVAILABLE'],
  [502, { code: 'BAD_GATEWAY' }, 'OFFLINE', 'OFFLINE'],
  [
    400,
    { message: { message: 'No address', code: 'ORIGIN_ADDRESS_MISSING' } },
    'No address',
    'ORIGIN_ADDRESS_MISSING',
  ],
])('reads what the carriers answer with a %i', async (status, body, message, code) => {
  await signInAs(sandbox, 'sofia');
  await sandbox.fail('/market/shipment/shippo/*', { status, body });
  await expect(ShippoApi.createLabel('a/b')).rejects.toMatchObject({ message, code, status });
});

it('leaves no file behind when there is no label', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.fail('/market/shipment/shippo/*', { status: 404 });
  await expect(ShippoApi.downloadLabel(BY_POST)).rejects.toBeInstanceOf(ShippoError);
  // A size of null means that there is no file, so the clean-up after the 404 has to have run
  // before the call rejects.
  expect(await files.sizeOf(labelUri(BY_POST, 'pdf'))).toBeNull();
});
