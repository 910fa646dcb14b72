/*
 * Keeps buyers' requests to return an item and takes each one from question to payout. How a
 * request stands is held in `refundStatus` on the order line, which the request shares with its
 * order, so a change is seen from both sides. `requestRefund` opens a request; the seller accepts
 * or rejects it, or it is withdrawn, while it is still REQUESTED. `closeRefund` needs an accepted
 * one and is the step that hands the money to `refundLine`. Amounts are stored in dollars and
 * turned into the order's token by `refundFor`.
 */
import { found, refuse } from '../../kit/refuse.ts';
import { createIds, createState } from '../../kit/state.ts';
import { ago, now } from '../../kit/time.ts';
import { RATES } from '../ledger.ts';
import { getMember, idOf } from '../members.ts';
import { notify } from '../notifications.ts';
import { toCents } from '../purchases.ts';
import { isKept, orders, refundLine } from './orders.ts';
import { soldListing } from './products.ts';
import type { OrderLine, StoredOrder } from './StoredOrder.ts';
import { getStore } from './stores.ts';

interface Parcel {
  shippingCompany: string;
  shipmentTrackingNumber: string;
  trackingUrl: string;
}

/** A request belongs to one line of an order, whose `refundStatus` tells how it stands. */
export interface StoredRefund {
  id: number;
  order: StoredOrder;
  /**
   * The same object as in `order.lines`, not a copy; its status is the one that counts.
   */
  line: OrderLine;
  reason: string;
  createdAt: string;
  /** The seller's word on it. */
  message?: string;
  /** In dollars, once accepted. */
  granted?: number;
  /**
   * Set by the seeding alone. A request made through `requestRefund` has none, and `refundFor`
   * then gives null.
   */
  parcel?: Parcel;
}

/**
 * Shared by the seeded list and new requests, so the list has to be built before a new request
 * draws its id.
 */
const nextRefundId = createIds(701);

/**
 * Seeded requests take these in turn by the position of their order: position 4 gives 4 % 3 = 1,
 * the second reason.
 */
const REASONS = ['The product is damaged', 'I received the wrong product', 'The shipping never arrived'];

/** Ava has yet to send hers back. */
const parcelOf = ({ buyerId, orderNumber, lines }: StoredOrder): Parcel | undefined =>
  buyerId === idOf('ava') && lines.some(isKept)
    ? undefined
    : {
        shippingCompany: 'BRT',
        shipmentTrackingNumber: `RT${orderNumber}9900IT`,
        trackingUrl: `https://track.example/RT${orderNumber}9900IT`,
      };

/** Newest first. The seeded orders say which of their lines were asked about. */
export const refunds = createState((): StoredRefund[] =>
  orders().flatMap((order, index) =>
    order.lines
      .filter(({ refundStatus }) => refundStatus !== 'NOTREQUESTED')
      .map((line) => ({
        id: nextRefundId(),
        order,
        line,
        reason: REASONS[index % REASONS.length] ?? '',
        createdAt: order.deliveredAt ?? ago({ days: 1 }),
        granted: line.refundStatus === 'ACCEPTED' ? line.price : undefined,
        parcel: ['ACCEPTED', 'COMPLETED'].includes(line.refundStatus) ? parcelOf(order) : undefined,
      })),
  ),
);

/**
 * `Number` lets an id from a path match too. Text that is no number becomes NaN, which equals no
 * id, so `found` gets undefined.
 */
export const getRefund = (id: string | number) => found(refunds().find((refund) => refund.id === Number(id)));

export function requestRefund(buyerId: number, lineId: number, reason: string): StoredRefund {
  // The buyer has to match as well as the line, so nobody can ask for a refund of another member's
  // item.
  const order = orders().find(
    (item) => item.buyerId === buyerId && item.lines.some(({ id }) => id === lineId),
  );
  const line = found(order?.lines.find(({ id }) => id === lineId));
  if (!order || order.stage !== 'DELIVERED' || !isKept(line))
    refuse(409, 'ORDER_NOT_REFUNDABLE', { message: 'This item cannot be returned.' });
  // A withdrawn request puts the line back to NOTREQUESTED and may be made again; a rejected one
  // may not.
  if (line.refundStatus !== 'NOTREQUESTED')
    refuse(409, 'REFUND_ALREADY_REQUESTED', { message: 'You have already asked for a refund of this item.' });

  // Before the line says so: when first read, the list takes up whatever was asked for already.
  const all = refunds();
  line.refundStatus = 'REQUESTED';
  const refund = { id: nextRefundId(), order, line, reason, createdAt: now() };
  // In front, to keep the list newest first.
  all.unshift(refund);
  notify(getStore(order.storeId).userId, null, 'REFUND_NEW', { orderId: order.id });
  return refund;
}

/**
 * Lets a request through only while it is REQUESTED. The callers change the line right after it,
 * so they count on `refuse` not returning.
 */
const refuseDecided = ({ line }: StoredRefund) =>
  line.refundStatus !== 'REQUESTED' &&
  refuse(409, 'REFUND_ALREADY_DECIDED', { message: 'This request has already been answered.' });

export function withdrawRefund(refund: StoredRefund) {
  refuseDecided(refund);
  refund.line.refundStatus = 'NOTREQUESTED';
  // The request must be the very object that the list holds, as `indexOf` compares by identity.
  refunds().splice(refunds().indexOf(refund), 1);
}

/** Dollars for one unit of the token that the order was paid with. */
const rateOf = ({ payWith }: StoredOrder) => (payWith === 'QVR' ? RATES.VCVQ : 1);

/** `amount` is in the token that the order was paid with. */
export function acceptRefund(refund: StoredRefund, message: string, amount: number) {
  refuseDecided(refund);
  // With a rate of 0.5, 40 tokens would be stored as 20 dollars; orders paid with anything but QVR
  // keep the number.
  const granted = toCents(amount * rateOf(refund.order));
  // Written as a negation so that NaN is refused along with zero and negative amounts. It comes
  // before the first change, so a refused amount leaves the request open.
  if (!(granted > 0)) refuse(400, 'INVALID_AMOUNT');
  refund.line.refundStatus = 'ACCEPTED';
  // No money moves yet: `closeRefund` reads `granted` later.
  Object.assign(refund, { message, granted });
  const { buyerId, storeId, id: orderId } = refund.order;
  notify(buyerId, getMember(getStore(storeId).userId), 'REFUND_ACCEPTED', { orderId });
}

export function rejectRefund(refund: StoredRefund, message: string) {
  refuseDecided(refund);
  refund.line.refundStatus = 'REJECTED';
  refund.message = message;
  notify(refund.order.buyerId, null, 'REFUND_REJECTED', { orderId: refund.order.id });
}

/** The item is back with the seller, so the buyer gets the money. */
export function closeRefund({ order, line, granted }: StoredRefund) {
  // Completing moves the line out of ACCEPTED, so a second call is refused here rather than paying
  // again.
  if (line.refundStatus !== 'ACCEPTED') refuse(409, 'REFUND_NOT_ACCEPTED');
  refundLine(order, line.id, granted);
  line.refundStatus = 'COMPLETED';
  const seller = getMember(getStore(order.storeId).userId);
  notify(order.buyerId, seller, 'REFUND_ACCEPTED', { orderId: order.id, body: 'has paid you back' });
}

export function refundFor({ id, order, line, reason, createdAt, parcel }: StoredRefund) {
  // One stored status is told as two: COMPLETED becomes ACCEPTED with `receiveStatus` COMPLETED,
  // and the others keep their name with PENDING.
  const isClosed = line.refundStatus === 'COMPLETED';
  // The way back from `acceptRefund`: dollars are divided by the rate, so 20 dollars at 0.5 are 40
  // tokens.
  const inToken = (dollars: number) => toCents(dollars / rateOf(order));
  return {
    id,
    orderId: order.id,
    userId: order.buyerId,
    storeId: order.storeId,
    refundStatus: isClosed ? 'ACCEPTED' : line.refundStatus,
    receiveStatus: isClosed ? 'COMPLETED' : 'PENDING',
    createdAt,
    productImage: line.image,
    productCategory: soldListing(line.productId)?.category?.name,
    productName: line.name,
    usd: line.price,
    price: inToken(line.price),
    defaultPrice: line.fullPrice,
    currency: order.payWith === 'QVR' ? 'QVR' : 'USDC',
    sizeValue: line.sizeValue,
    colorValue: line.colorValue,
    refundReason: reason,
    ShipmentRefund: parcel ?? null,
  };
}
