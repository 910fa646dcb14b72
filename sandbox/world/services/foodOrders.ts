/*
 * Prices a cart against a restaurant's menu, charges the buyer and carries the order from the
 * kitchen to the door. A placed order joins the shared list, and a chain of timers then moves it
 * through the kitchen steps. Once it is ready it becomes a courier job, and the job's progress
 * comes back through a listener that updates the order. Every status change after placing goes
 * through one function, which also tells the buyer.
 */
import { sumBy } from 'es-toolkit';

import type { FoodOrderStatus } from '@/services/food/orderStatus';

import type { Fields } from '../../kit/fields.ts';
import { sendPush } from '../../kit/push.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { scatter } from '../../kit/seeding.ts';
import { createIds, createState } from '../../kit/state.ts';
import { ago, now } from '../../kit/time.ts';
import { idOf } from '../members.ts';
import { toCents } from '../purchases.ts';
import { helpJobOn, jobFor, jobListeners, offerJob, type StoredJob } from './deliveryJobs.ts';
import { goOnIn } from './pace.ts';
import { type Charge, chargeEur, payWithOf, refundCharge } from './payments.ts';
import { deliveryFeeOf, etaOf, kmBetween, restaurants, type StoredRestaurant } from './restaurants.ts';

/**
 * Taken on the dishes alone, without the delivery fee.
 */
const SERVICE_SHARE = 0.05;
const AVAS_HOME = { line: 'Via Solferino 12', city: 'Milano', lat: 45.47506, lng: 9.18722 };

export interface StoredFoodOrder {
  id: string;
  buyerId: number;
  status: FoodOrderStatus;
  createdAt: string;
  restaurantId: number;
  items: { name: string; qty: number; priceEur: number; note?: string }[];
  address: { line: string; city: string; lat: number; lng: number; notes?: string };
  subtotalEur: number;
  deliveryFeeEur: number;
  serviceFeeEur: number;
  totalEur: number;
  etaMinutes: number;
  isTest: boolean;
  cancelReason?: string;
  /** Missing for a test order. */
  charge?: Charge;
}

/**
 * Both ids are compared as text, so the number stored in an order and the text of a request find
 * the same restaurant.
 */
export const findRestaurant = (id: unknown): StoredRestaurant =>
  found(restaurants().find((restaurant) => String(restaurant.id) === String(id)));

/** Prices a cart for an address, or refuses it. */
export function priceFood(body: Fields) {
  const restaurant = findRestaurant(body.text('restaurantId'));
  const address = body.record('address');
  const point = { lat: address.number('lat'), lng: address.number('lng') };
  const distanceKm = kmBetween(restaurant, point);
  if (!restaurant.open) refuse(400, 'RESTAURANT_CLOSED', { message: 'The restaurant is closed.' });
  // The distance is already rounded to two decimals and the limit itself still passes: 9.00 km is
  // accepted with a radius of 9, 9.01 km is not.
  if (distanceKm > restaurant.radiusKm)
    refuse(400, 'NOT_DELIVERABLE', { message: "This restaurant doesn't deliver to this address." });

  const dishes = restaurant.menu.flatMap(({ items }) => items);
  // A cart line brings just the product id, the quantity and a note. Name and price come from this
  // restaurant's menu, so a price sent along has no effect, and an id from another restaurant's
  // menu matches nothing.
  const items = body.records('items').map((line) => {
    const { name, priceEur } = found(
      dishes.find(({ productId }) => productId === line.number('productId')),
      'DISH_GONE',
    );
    return { name, priceEur, qty: line.number('qty'), note: line.optional.text('note') };
  });
  const subtotalEur = toCents(sumBy(items, ({ priceEur, qty }) => priceEur * qty));
  // Fees do not help to reach the minimum. With a minimum of 12, dishes for 12 pass and dishes for
  // 11.50 are refused, whatever the delivery costs.
  if (subtotalEur < restaurant.minOrderEur)
    refuse(400, 'BELOW_MINIMUM', { message: `The minimum order is €${restaurant.minOrderEur.toFixed(2)}.` });
  const deliveryFeeEur = deliveryFeeOf(distanceKm);
  // Two Margheritas at 7.50 make 15.00, so this is 0.75. At 1 km the delivery adds 2.40, and the
  // total is 18.15.
  const serviceFeeEur = toCents(subtotalEur * SERVICE_SHARE);
  return {
    restaurant,
    items,
    subtotalEur,
    deliveryFeeEur,
    serviceFeeEur,
    totalEur: toCents(subtotalEur + deliveryFeeEur + serviceFeeEur),
    distanceKm,
    etaMinutes: etaOf(restaurant, distanceKm),
  };
}

/**
 * Starts above the seeded ids 1142 and 1098, so a new order does not clash with them.
 */
const nextOrderId = createIds(1201);

/**
 * Both seeded orders are already over, so no timer has to be started for them. Their restaurant
 * ids, 11 and 31, depend on the order of the restaurant seeds. The totals are written out by hand:
 * 15 + 2.4 + 0.9 = 18.3.
 */
export const foodOrders = createState((): StoredFoodOrder[] => {
  const buyerId = idOf('ava');
  const shared = { buyerId, address: AVAS_HOME, etaMinutes: 0, serviceFeeEur: 0.9, deliveryFeeEur: 2.4 };
  return [
    {
      ...shared,
      id: '1142',
      status: 'DELIVERED',
      createdAt: ago({ days: 6, hours: 2 }),
      restaurantId: 11,
      items: [{ name: 'Margherita', qty: 2, priceEur: 7.5 }],
      subtotalEur: 15,
      totalEur: 18.3,
      isTest: false,
    },
    {
      ...shared,
      id: '1098',
      status: 'CANCELLED',
      cancelReason: 'The restaurant ran out of dough.',
      createdAt: ago({ days: 20 }),
      restaurantId: 31,
      items: [{ name: 'Cacio e pepe', qty: 1, priceEur: 11 }],
      subtotalEur: 11,
      totalEur: 14.3,
      isTest: false,
    },
  ];
});

/**
 * The buyer has to match as well, so somebody else's order is treated like one that does not
 * exist.
 */
export const foodOrderOf = (buyerId: number, id: string) =>
  found(foodOrders().find((order) => order.id === id && order.buyerId === buyerId));

/** Four digits, which may begin with a 0. */
export const codeOf = (orderId: string) => String(scatter(`code ${orderId}`, 0, 9999)).padStart(4, '0');

const NEWS: Partial<Record<FoodOrderStatus, string>> = {
  ACCEPTED: 'The restaurant has accepted your order.',
  PREPARING: 'Your food is being prepared.',
  READY: 'Your order is ready for pickup.',
  DRIVER_ASSIGNED: 'A courier is heading to the restaurant.',
  PICKED_UP: 'Your order is on its way to you.',
  DELIVERED: 'Enjoy your meal!',
  CANCELLED: 'Your order was cancelled.',
};

/**
 * Does not check whether the step is allowed; that is up to the caller.
 */
function moveTo(order: StoredFoodOrder, status: FoodOrderStatus) {
  order.status = status;
  sendPush(order.buyerId, {
    notification: { title: findRestaurant(order.restaurantId).name, body: NEWS[status] },
    data: { type: 'CORVEAT_ORDER', foodOrderId: order.id, status },
  });
  if (status === 'READY') callCourier(order);
}

function callCourier(order: StoredFoodOrder) {
  const { name, address, lat, lng } = findRestaurant(order.restaurantId);
  // What remains in point is lat and lng. Line and city may be empty strings, and the filter below
  // then keeps a stray comma out of the address.
  const { line, city, notes, ...point } = order.address;
  offerJob({
    kind: 'FOOD',
    orderId: order.id,
    customerId: order.buyerId,
    pickup: { name, address, lat, lng },
    dropoff: { name: '', address: [line, city].filter(Boolean).join(', '), ...point },
    notes,
    code: codeOf(order.id),
    isTest: order.isTest,
    deliveryFeeEur: order.deliveryFeeEur,
  });
}

/**
 * The same word differs in meaning here: a job is ACCEPTED by a courier, an order by the
 * restaurant. Job statuses without an entry leave the order as it is.
 */
const ORDER_AFTER: Partial<Record<StoredJob['status'], FoodOrderStatus>> = {
  ACCEPTED: 'DRIVER_ASSIGNED',
  PICKED_UP: 'PICKED_UP',
  DELIVERED: 'DELIVERED',
};

jobListeners.set('FOOD', ({ orderId, status }) => {
  const order = foodOrders().find(({ id }) => id === orderId);
  const next = ORDER_AFTER[status];
  if (order && next) moveTo(order, next);
});

/**
 * The sequence matters, since the next step is found by position.
 */
const KITCHEN: FoodOrderStatus[] = ['PLACED', 'ACCEPTED', 'PREPARING', 'READY'];

/** The next step of the kitchen, or after it the stand-in courier's. */
export function helpOrderOn(order: StoredFoodOrder) {
  // For READY this is undefined. For a status outside the kitchen indexOf gives -1, so this would
  // be PLACED; the includes check below keeps such an order from starting over.
  const next = KITCHEN[KITCHEN.indexOf(order.status) + 1];
  const job = jobFor(order.id);
  if (KITCHEN.includes(order.status) && next) moveTo(order, next);
  else if (job) helpJobOn(job);
}

function cook(order: StoredFoodOrder) {
  // Each run plans the next, so an untouched order is READY after 36 seconds. If the pace is held
  // when a timer fires, the chain ends there and does not resume by itself.
  goOnIn(12, () => {
    // Checked when the timer fires, so a cancelled order stops here. READY is left out because the
    // courier's job takes over from there.
    if (!KITCHEN.slice(0, -1).includes(order.status)) return;
    helpOrderOn(order);
    cook(order);
  });
}

export function placeFoodOrder(buyerId: number, body: Fields) {
  const { restaurant, distanceKm: _, ...priced } = priceFood(body);
  const address = body.record('address');
  const isTest = restaurant.demo;
  // Charging comes before the order is stored, so a refused payment leaves no order behind.
  const charge = isTest ? undefined : chargeEur(buyerId, priced.totalEur, payWithOf(body));
  const order: StoredFoodOrder = {
    ...priced,
    id: String(nextOrderId()),
    buyerId,
    status: 'PLACED',
    createdAt: now(),
    restaurantId: restaurant.id,
    address: {
      line: address.optional.text('line') ?? '',
      city: address.optional.text('city') ?? '',
      lat: address.number('lat'),
      lng: address.number('lng'),
      notes: address.optional.text('notes'),
    },
    isTest,
    charge,
  };
  foodOrders().unshift(order);
  cook(order);
  return order;
}

export function cancelFoodOrder(order: StoredFoodOrder) {
  if (!['PLACED', 'ACCEPTED'].includes(order.status))
    refuse(409, 'TOO_LATE', { message: 'The kitchen has already started.' });
  // Gives back the whole charge. Orders from a demo restaurant have none.
  if (order.charge) refundCharge(order.buyerId, order.charge, { kind: 'corveat', ref: order.id });
  moveTo(order, 'CANCELLED');
}

/** As its buyer reads it. */
export function foodOrderView({ charge: _, buyerId: __, restaurantId, ...order }: StoredFoodOrder) {
  const { id, name, lat, lng, cover } = findRestaurant(restaurantId);
  return { ...order, restaurant: { id, name, lat, lng, cover } };
}
