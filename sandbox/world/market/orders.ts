import { sumBy } from 'es-toolkit';

import { found, refuse } from '../../kit/refuse.ts';
import { createIds, createState } from '../../kit/state.ts';
import { now } from '../../kit/time.ts';
import { refundToGiftCards } from '../giftCards.ts';
import { balanceOf, credit, debit, RATES } from '../ledger.ts';
import { getMember } from '../members.ts';
import { notify } from '../notifications.ts';
import { earnStep } from '../onboarding.ts';
import { toCents } from '../purchases.ts';
import { listings, variantOf } from './products.ts';
import { seedOrders } from './seedOrders.ts';
import {
  orderFrom,
  type Shipment,
  type OrderLine,
  type OrderState,
  type PaidOrder,
  type StoredOrder,
} from './StoredOrder.ts';
import { getStore } from './stores.ts';

/** Every order of every buyer and store, newest first. */
export const orders = createState(() => seedOrders());

/** What the marketplace keeps of a sale. */
export const FEE_PERCENT = 10;

const nextOrderNumber = createIds(5001);

export const ordersOf = (buyerId: number) => orders().filter((order) => order.buyerId === buyerId);

export const getOrder = (id: string) =>
  found(
    orders().find((order) => order.id === id),
    'ORDER_NOT_FOUND',
  );

export const isKept = ({ state }: OrderLine) => state === 'kept';

export function stateOf({ lines, stage }: StoredOrder): OrderState {
  if (lines.every(({ state }) => state === 'cancelled')) return 'CANCELLED';
  return lines.some(isKept) ? stage : 'RETURNED';
}

const priceOfLines = ({ discountUsd, shippingUsd }: StoredOrder, lines: OrderLine[]) =>
  toCents(Math.max(0, sumBy(lines, ({ price }) => price) - discountUsd) + shippingUsd);

const paidFor = (order: StoredOrder) => priceOfLines(order, order.lines);

/** Without the lines that were cancelled, unless the whole order was. */
export function totalOf(order: StoredOrder): number {
  const bought = order.lines.filter(({ state }) => state !== 'cancelled');
  return priceOfLines(order, bought.length > 0 ? bought : order.lines);
}

/** Hear of every new order. */
export const orderListeners = new Set<(order: StoredOrder) => void>();

export function addOrder(paid: PaidOrder): StoredOrder {
  const order = orderFrom(paid, nextOrderNumber(), now());
  orders().unshift(order);
  if (order.stage === 'DELIVERED') payStore(order);
  notify(getStore(order.storeId).userId, null, 'ORDER_NEW', { orderId: order.id });
  for (const hear of orderListeners) hear(order);
  if (ordersOf(order.buyerId).length === 1) earnStep(order.buyerId, 'first_purchase');
  return order;
}

function payBack(order: StoredOrder, dollars: number) {
  const amount = toCents(Math.min(dollars, paidFor(order) - order.paidBackUsd));
  order.paidBackUsd = toCents(order.paidBackUsd + amount);
  chargeStore(order, amount);
  creditBuyer(order, amount);
}

function creditBuyer(order: StoredOrder, amount: number) {
  if (amount <= 0) return;
  if (order.payWith === 'GIFT') return refundToGiftCards(order.buyerId, amount);
  const isVcvq = order.payWith === 'QVR';
  credit(order.buyerId, {
    ...saleOf(order, true),
    token: isVcvq ? 'vCVQ' : 'rAVUD',
    amount: isVcvq ? toCents(amount / RATES.VCVQ) : amount,
  });
}

const saleOf = ({ orderNumber }: StoredOrder, refund = false) => ({
  kind: 'sale',
  isZibbo: true,
  sale: { kind: 'marketplace', ref: String(orderNumber), refund, status: refund ? 'refunded' : 'completed' },
});

const afterFee = (dollars: number) => toCents(dollars * (1 - FEE_PERCENT / 100));

/** The store gets its money once the buyer has the order: for its products, whatever discount the buyer had. */
function payStore(order: StoredOrder) {
  order.returnedUsd = 0;
  const amount = afterFee(sumBy(order.lines.filter(isKept), ({ price }) => price));
  if (amount > 0) credit(getStore(order.storeId).userId, { ...saleOf(order), token: 'rAVUD', amount });
}

/** Takes a refund out of what the store got for the order, as far as its owner still has it. */
function chargeStore(order: StoredOrder, dollars: number) {
  if (order.returnedUsd === undefined) return;
  order.returnedUsd = toCents(order.returnedUsd + dollars);
  const { userId } = getStore(order.storeId);
  const amount = Math.min(afterFee(dollars), balanceOf(userId, 'rAVUD'));
  if (amount > 0) debit(userId, { ...saleOf(order, true), token: 'rAVUD', amount });
}

/** What an order sold for, in dollars, without what was sent back. */
export const incomeFrom = (order: StoredOrder) => toCents(totalOf(order) - (order.returnedUsd ?? 0));

/** The order travels for nothing from now on. */
export function refundShipping(order: StoredOrder): void {
  const amount = order.shippingUsd;
  order.shippingUsd = 0;
  creditBuyer(order, amount);
}

function restock({ productId, variantId }: OrderLine) {
  const listing = listings().find(({ id }) => id === productId);
  if (!listing) return;
  const stock = variantOf(listing, variantId) ?? listing;
  if (stock.remained !== undefined) stock.remained += 1;
  if (listing.sold) listing.sold -= 1;
}

function refuseShipped(order: StoredOrder) {
  const state = stateOf(order);
  if (state === 'SHIPPED') refuse(409, 'ORDER_ALREADY_SHIPPED');
  if (state !== 'PAID') refuse(409, state === 'CANCELLED' ? 'ORDER_CANCELLED' : 'ORDER_ALREADY_DELIVERED');
}

/** `by` is whoever acts for the store. A courier tells the buyer about each step in its own words. */
export function handToCourier(order: StoredOrder, by: number, shipment: Shipment): void {
  refuseShipped(order);
  order.handledBy ??= by;
  Object.assign(order, { stage: 'SHIPPED', shipment });
}

export function shipOrder(order: StoredOrder, by: number, shipment: Shipment): void {
  handToCourier(order, by, shipment);
  notify(order.buyerId, getMember(by), 'ORDER_SHIPPED', { orderId: order.id });
}

/** While it travels, its store can still correct the tracking. */
export function shipAnew(order: StoredOrder, by: number, shipment: Shipment): void {
  if (stateOf(order) === 'SHIPPED') order.shipment = shipment;
  else shipOrder(order, by, shipment);
}

export function deliverOrder(order: StoredOrder): void {
  if (stateOf(order) !== 'SHIPPED')
    refuse(409, order.stage === 'DELIVERED' ? 'ORDER_ALREADY_DELIVERED' : 'ORDER_NOT_SHIPPED');
  Object.assign(order, { stage: 'DELIVERED', deliveredAt: now() });
  payStore(order);
}

/** Gives the money and the stock of these lines back; all that was paid, with the last of them. */
export function cancelLines(order: StoredOrder, lineIds: number[], by?: number): void {
  refuseShipped(order);
  const lines = order.lines.filter((line) => isKept(line) && lineIds.includes(line.id));
  if (lines.length === 0) refuse(400, 'NOTHING_TO_CANCEL');
  if (by) order.handledBy ??= by;

  const before = totalOf(order);
  for (const line of lines) line.state = 'cancelled';
  lines.forEach(restock);
  payBack(order, stateOf(order) === 'CANCELLED' ? before : before - totalOf(order));
}

/** Takes a delivered line back into stock and pays `dollars` for it, its price unless given. */
export function refundLine(order: StoredOrder, lineId: number, dollars?: number): void {
  const line = found(order.lines.find(({ id }) => id === lineId));
  if (order.stage !== 'DELIVERED' || !isKept(line)) refuse(409, 'ORDER_NOT_REFUNDABLE');
  line.state = 'returned';
  restock(line);
  payBack(order, dollars ?? line.price);
}
