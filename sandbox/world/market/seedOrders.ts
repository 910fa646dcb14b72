/*
 * Turns a table of short rows into full orders, walking each through the stages up to the state
 * its row names. `orderFrom` makes the paid order; `seedOrder` then adds the handler, the shipment
 * and the delivery, and returns as soon as the state is reached. The position of a row decides its
 * number, payment, courier, handler and discount. Putting a row in the middle therefore changes
 * those of the rows after it.
 */
import { cycle } from '../../kit/seeding.ts';
import { ago } from '../../kit/time.ts';
import { getMember, idOf } from '../members.ts';
import type { Username } from '../people.ts';
import { homeOf } from './addresses.ts';
import { DHL_PRODUCTS, FLAT_RATE_USD, shippingKindOf } from './delivery.ts';
import { unitsOf } from './orderLines.ts';
import { getListing } from './products.ts';
import { orderFrom, type OrderLine, type OrderState, type StoredOrder } from './StoredOrder.ts';
import { getStore } from './stores.ts';
import { storeTeams } from './storeTeams.ts';

type Row = [
  buyer: Username,
  productIds: number[],
  daysAgo: number,
  state: OrderState,
  /** How the request to return the first item stands. */
  refund?: OrderLine['refundStatus'],
];

/**
 * The first row gets this number and each later one is one lower, so the fifth is 4831.
 */
const NEWEST_NUMBER = 4835;
/**
 * Rows that are DELIVERED or RETURNED have to be older than this, or their delivery would lie in
 * the future.
 */
const DAYS_TO_DELIVER = 4;
const PAID_WITH = ['USDC', 'QVR', 'USDC', 'GIFT', 'OUTSIDE'] as const;
const COURIERS = ['Poste Italiane', 'GLS', 'BRT'];

/** Newest first; `orderIds.ts` names some by their number. Mostly sofia's two stores, and a few of one that ships by DHL. */
const ROWS: Row[] = [
  ['ava', [504], 0.1, 'SHIPPED'],
  ['marco', [504, 558], 0.3, 'PAID'],
  ['hana', [501], 0.8, 'PAID'],
  ['diego', [558], 1.6, 'SHIPPED'],
  ['elena', [515], 2.1, 'PAID'],
  ['ava', [501, 501, 542], 2.9, 'SHIPPED'],
  ['zoe', [509], 3.7, 'SHIPPED'],
  ['jonas', [503], 4.4, 'SHIPPED'],
  ['priya', [560], 5.8, 'DELIVERED', 'REQUESTED'],
  ['ava', [509, 560], 6.6, 'DELIVERED'],
  ['chloe', [513], 8.2, 'DELIVERED', 'ACCEPTED'],
  ['marco', [501, 501], 9.1, 'CANCELLED'],
  ['liam', [514], 12, 'DELIVERED'],
  ['ava', [522], 15, 'CANCELLED'],
  ['ava', [514], 17, 'DELIVERED', 'REQUESTED'],
  ['amara', [504], 19, 'DELIVERED'],
  ['ava', [523], 21, 'DELIVERED'],
  ['hana', [542, 501], 24, 'DELIVERED'],
  ['ava', [542], 27, 'DELIVERED', 'ACCEPTED'],
  ['ava', [558], 31, 'RETURNED'],
  ['ava', [509], 34, 'DELIVERED', 'REJECTED'],
  ['omar', [509], 38, 'DELIVERED'],
  ['diego', [521], 45, 'DELIVERED'],
  ['marco', [560], 57, 'RETURNED'],
  ['maya', [501], 66, 'DELIVERED'],
  ['priya', [504, 504], 78, 'DELIVERED'],
  ['zoe', [514], 91, 'CANCELLED'],
  ['jonas', [513], 104, 'DELIVERED'],
  ['hana', [509], 126, 'DELIVERED'],
  ['kenji', [542], 149, 'DELIVERED'],
  ['chloe', [558], 171, 'DELIVERED'],
  ['elena', [503], 188, 'DELIVERED'],
  ['amara', [501, 560], 214, 'DELIVERED'],
  ['marco', [513], 239, 'DELIVERED'],
  ['liam', [504], 262, 'DELIVERED'],
  ['diego', [514], 288, 'RETURNED'],
  ['omar', [542], 307, 'DELIVERED'],
  ['maya', [509], 331, 'DELIVERED'],
  ['priya', [501], 354, 'DELIVERED'],
];

/**
 * The first row, number 4835, gives CQ48350010IT. Adding 10 keeps the index at two digits for up
 * to 90 rows.
 */
function shipmentOf(index: number, number: number): StoredOrder['shipment'] {
  const trackingNumber = `CQ${number}00${index + 10}IT`;
  return {
    trackingNumber,
    shippingCompany: cycle(COURIERS, index),
    trackingUrl: `https://track.example/${trackingNumber}`,
  };
}

/**
 * The owner comes first, then the team, so there is somebody to pick even for a store without a
 * team.
 */
const staffOf = (storeId: number) => [
  getStore(storeId).userId,
  ...storeTeams()
    .filter((seat) => seat.storeId === storeId)
    .map(({ memberId }) => memberId),
];

/**
 * Without a shipping method there is nothing to pay. DHL costs what its first product does, and
 * any other method the flat rate.
 */
function shippingOf(method: StoredOrder['shippingMethod']) {
  if (!method) return 0;
  return method === 'Dhl' ? (DHL_PRODUCTS[0]?.totalPrice.price ?? 0) : FLAT_RATE_USD;
}

function seedOrder([buyer, productIds, days, state, refund]: Row, index: number): StoredOrder {
  const number = NEWEST_NUMBER - index;
  const buyerId = idOf(buyer);
  // The first product settles the store and the shipping for the whole order, so the products of a
  // row should share a store.
  const listing = getListing(productIds[0] ?? 0);
  const shippingMethod = shippingKindOf(listing);
  // A product named twice, as in [501, 501, 542], is passed to `unitsOf` twice, one unit each. The
  // rows at index 3, 10, 17 and so on get 5 dollars off.
  const paid = {
    buyerId,
    storeId: listing.storeId,
    lines: productIds.flatMap((productId) => unitsOf({ productId, total_qty: 1 })),
    shippingUsd: shippingOf(shippingMethod),
    discountUsd: index % 7 === 3 ? 5 : 0,
    payWith: cycle(PAID_WITH, index),
    address: homeOf(getMember(buyerId)),
    shippingMethod,
  };
  const order = orderFrom(paid, number, ago({ days }));
  if (state === 'PAID') return order;

  order.handledBy = cycle(staffOf(order.storeId), index);
  if (state === 'CANCELLED') {
    // Cancelling is written on the lines; the order's stage stays as `orderFrom` set it, and there
    // is no shipment.
    for (const line of order.lines) line.state = 'cancelled';
    return order;
  }
  order.shipment = shipmentOf(index, number);
  order.stage = 'SHIPPED';
  if (state === 'SHIPPED') return order;

  order.stage = 'DELIVERED';
  // A row of 5.8 days was delivered 1.8 days ago.
  order.deliveredAt = ago({ days: days - DAYS_TO_DELIVER });
  const [asked] = order.lines;
  // Only the first line takes the row's refund status.
  if (asked && refund) asked.refundStatus = refund;
  // Comes after the line above, so COMPLETED wins on every line of a returned order.
  if (state === 'RETURNED')
    for (const line of order.lines) Object.assign(line, { state: 'returned', refundStatus: 'COMPLETED' });
  return order;
}

export const seedOrders = () => ROWS.map(seedOrder);
