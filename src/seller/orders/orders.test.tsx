/*
 * Tests the seller's order list twice over: as a rendered screen against a sandboxed server, and
 * as the plain functions behind its cards and search. Screen tests sign in and prepare the
 * server's answers before rendering, since the list loads as soon as it mounts. The function tests
 * build their orders through the same reader as the app, so they also rely on what it fills in for
 * absent fields.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { statusStrings } from '@/components/status/statusStrings';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { Orders } from './Orders';
import { itemCount, orderStatus, searchOrders } from './orderStatus';

const sandbox = setUpSandbox();

/**
 * The assertion holds because an id is given; the reader's result may otherwise be undefined.
 */
const anOrder = (fields: object) => readMarketOrder({ id: 'a-1', ...fields })!;

it('narrows one store to the tab and the search, and retries a load that failed', async () => {
  await signInAs(sandbox, 'sofia');
  // Must be set before the render, or the first load would succeed and there would be no button to
  // retry with.
  await sandbox.fail('GET order/seller');
  await render(<Orders />, { wrapper: onScreen });
  await fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findAllByText('@ava');

  await fireEvent.press(screen.getByRole('button', { name: 'All Stores' }));
  await fireEvent.press(await screen.findByText('Casa Luce'));
  await settle(sandbox);
  await fireEvent.press(screen.getByRole('tab', { name: 'Unfulfilled' }));
  // The text is drawn from several children, an "@" and a name, so they are joined before
  // comparing. No wait is needed after the tab press, as one store's orders are narrowed on the
  // device.
  expect(screen.getAllByText(/^@/).map(({ props }) => String(props.children.join('')))).toEqual(['@marco']);
  // Capitals on purpose: the buyer's name is matched whatever its case.
  await fireEvent.changeText(screen.getByRole('searchbox'), 'MAR');
  expect(screen.queryByText('@ava')).toBeNull();
  expect(screen.getByText('@marco')).toBeOnTheScreen();
});

it.each(['', 'null null'])('calls a buyer whose name reads "%s" anonymous', async (customer) => {
  await signInAs(sandbox, 'sofia');
  await sandbox.answer('GET order/seller', { orderData: [{ id: 'a-1', customer }] });
  await render(<Orders />, { wrapper: onScreen });
  await screen.findByText('@Anonymous');
});

// Columns are the order's fields, the pill's label and tone, the parcel's label, and the page
// colour. In the second row any tracking status makes the label "Fulfilled", while the colour
// still follows UNFULFILLED. The last row has a status without a translation or a colour, so it
// shows as it is, in the fallback grey.
it.each([
  [{ isCancelled: true, fulfillmentStatus: 'FULFILLED' }, 'Cancelled', 'red', undefined, '#E90019'],
  [
    { trackingStatus: 'DELIVERING', fulfillmentStatus: 'UNFULFILLED' },
    'Fulfilled',
    'done',
    'Pending',
    '#663C00',
  ],
  [{ trackingStatus: 'DONE', fulfillmentStatus: 'DELIVERED' }, 'Fulfilled', 'done', 'Delivered', '#1E4620'],
  [{ trackingStatus: 'RETURNED', fulfillmentStatus: 'RETURNED' }, 'Returned', 'red', undefined, '#611A15'],
  [{ fulfillmentStatus: 'UNFULFILLED' }, 'Unfulfilled', 'open', undefined, '#663C00'],
  [{ fulfillmentStatus: 'ON_HOLD' }, 'ON_HOLD', 'open', undefined, '#707070'],
])('shows the status of %j', (fields, label, tone, parcel, color) => {
  const status = orderStatus(anOrder(fields), statusStrings.in('en'));
  expect(status).toMatchObject({ fulfilment: { label, tone }, color });
  // Cancelled, returned and untracked rows here have no parcel pill, hence the optional access.
  expect(status.parcel?.label).toBe(parcel);
});

it('counts what is still to be delivered, and finds orders by buyer or tracking number', () => {
  const lines = [{ id: 1, isCancelled: true }, { id: 2 }, { id: 3 }];
  expect(itemCount(anOrder({ items: 3, productOrder: lines }))).toBe(2);
  // A cancelled order reports its stored count of 3, not the 2 lines that remain.
  expect(itemCount(anOrder({ items: 3, productOrder: lines, isCancelled: true }))).toBe(3);

  const marco = anOrder({ customer: 'Marco' });
  const parcel = anOrder({ trackingNumber: 'XAB12Y' });
  expect(searchOrders([marco, parcel], 'mar')).toEqual([marco]);
  expect(searchOrders([marco, parcel], 'AB12')).toEqual([parcel]);
  // Unlike names, tracking numbers are matched with their case.
  expect(searchOrders([marco, parcel], 'ab12')).toEqual([]);
});
