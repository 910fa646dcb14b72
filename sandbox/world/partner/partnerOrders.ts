/*
 * Keeps each member's orders at outside shops, from a quote through payment and delivery steps to
 * a possible refund. Orders sit in one list per member, newest first, and are changed in place.
 * `quote` adds an order; `pay`, `outsidePurchase` and `cancel` first look it up through
 * `getPartnerOrder`, which also lets old quotes lapse. The dollar total is fixed when the quote is
 * made, and what is charged or paid back is worked out from it by `dueIn`.
 */
import type { PartnerOrder } from '@/market/partner/client/PartnerOrder';

import { refuse } from '../../kit/refuse.ts';
import { createIds, createMemberState } from '../../kit/state.ts';
import { ago, now } from '../../kit/time.ts';
import { refundToGiftCards, spendGiftCards, totalOf } from '../giftCards.ts';
import { balanceOf, credit, debit, freeVcvq, RATES } from '../ledger.ts';
import { addressOf, homeOf } from '../market/addresses.ts';
import { COUNTRIES } from '../market/countries.ts';
import { orderIdOf, seededPartnerOrderId } from '../market/orderIds.ts';
import { productPhoto } from '../media.ts';
import { getMember, idOf } from '../members.ts';
import { inEuro, type Purchase, toCents, topUpBalance } from '../purchases.ts';
import { getPartnerItem, inDollars, type PartnerItem } from './partnerProducts.ts';

export type PayToken = 'QVR' | 'USDC' | 'GIFT';

type StoredPartnerOrder = Omit<Partial<PartnerOrder>, 'id' | 'status' | 'payToken'> & {
  id: string;
  status: 'QUOTED' | 'EXPIRED' | 'PAID' | 'PURCHASED' | 'SHIPPED' | 'DELIVERED' | 'REFUNDED';
  payToken?: PayToken;
  totalUsd: number;
};

const SHIPPING = 6.9;
const FEE = 0.15;
const QUOTE_MS = 30 * 60_000;
const DOLLARS_PER_TOKEN = { QVR: RATES.VCVQ, USDC: 1, GIFT: 1 };

const nextOrderNumber = createIds(9001);

const SEEDED: [productId: string, status: StoredPartnerOrder['status'], daysAgo: number, PayToken][] = [
  ['trend-candle', 'PAID', 0.5, 'USDC'],
  ['sp-1-mug', 'PURCHASED', 2, 'QVR'],
  ['sp-2-headphones', 'SHIPPED', 6, 'USDC'],
  ['sp-1-book', 'DELIVERED', 22, 'GIFT'],
  ['sp-3-tote', 'REFUNDED', 40, 'USDC'],
];

export const partnerOrders = createMemberState((memberId): StoredPartnerOrder[] =>
  memberId === idOf('ava')
    ? SEEDED.map(([productId, status, days, payToken], place) => {
        const order = priced(memberId, getPartnerItem(productId), 1, homeOf(getMember(memberId)));
        // The order of the spreads matters: the times replace the `createdAt` that `priced` sets
        // to this moment, and the id and status come last so that they win over those of a fresh
        // quote.
        return {
          ...order,
          ...chargedIn(order.totalUsd, payToken),
          ...timesOf(status, days),
          id: seededPartnerOrderId(place),
          status,
        };
      })
    : [],
);

const STEPS = ['PAID', 'PURCHASED', 'SHIPPED', 'DELIVERED'] as const;
/**
 * Runs parallel to `STEPS`: the same index must name a status and its time, because `timesOf` and
 * `advance` look both up by position.
 */
const STEP_TIMES = ['paidAt', 'purchasedAt', 'shippedAt', 'deliveredAt'] as const;

const parcelOf = (id: string) => ({
  carrier: 'DHL',
  trackingNumber: `JD${id.slice(0, 8).toUpperCase()}`,
  trackingUrl: `https://track.example/${id.slice(0, 8)}`,
});

function timesOf(status: StoredPartnerOrder['status'], days: number) {
  const reached = status === 'REFUNDED' ? 0 : STEPS.findIndex((step) => step === status);
  // Each step lies a fifth of the order's age after the one before. For a delivered order of 22
  // days that is paid 22, purchased 17.6, shipped 13.2 and delivered 8.8 days ago.
  const times = STEP_TIMES.slice(0, reached + 1).map((name, step) => [
    name,
    ago({ days: days * (1 - step / 5) }),
  ]);
  return {
    ...Object.fromEntries(times),
    createdAt: ago({ days, minutes: 2 }),
    ...(status === 'REFUNDED' && { refundedAt: ago({ days: days - 1 }) }),
    ...(reached >= 2 && parcelOf(status)),
  };
}

function priced(
  memberId: number,
  item: PartnerItem,
  quantity: number,
  address = addressOf(memberId, undefined),
): StoredPartnerOrder {
  const subtotal = toCents(item.price * quantity);
  const total = toCents(subtotal + SHIPPING);
  return {
    id: '',
    status: 'QUOTED',
    title: item.title,
    image: productPhoto(item.picture).url,
    shopName: item.shopName,
    quantity,
    currency: item.currency,
    subtotal,
    shipping: SHIPPING,
    tax: 0,
    total,
    totalUsd: inDollars(total, item.currency),
    address: address && {
      firstName: address.firstName,
      lastName: address.lastName,
      address: address.address,
      postalCode: address.PostalCode,
      city: address.city,
      province: '',
      country: COUNTRIES.find(({ code }) => code === address.countryCode)?.name ?? '',
    },
    createdAt: now(),
  };
}

function chargedIn(totalUsd: number, payToken: PayToken) {
  const inToken = (dollars: number) => toCents(dollars / DOLLARS_PER_TOKEN[payToken]);
  return { payToken, tokenAmount: inToken(totalUsd), feeTokenAmount: inToken(totalUsd * FEE) };
}

/**
 * The fee comes on top: 100 dollars in USDC cost 100 plus 15, so 115. Both parts are rounded
 * before they are added, so the sum matches the two amounts stored on the order.
 */
const dueIn = (totalUsd: number, payToken: PayToken) => {
  const { tokenAmount, feeTokenAmount } = chargedIn(totalUsd, payToken);
  return toCents(tokenAmount + feeTokenAmount);
};

export function quote(memberId: number, productId: string, quantity: number, addressId: number) {
  const address = addressOf(memberId, addressId) ?? refuse(404, 'ADDRESS_NOT_FOUND');
  const item = getPartnerItem(productId);
  if (item.problem) refuse(422, item.problem.code, { ...item.problem, countryCode: address.countryCode });
  const order = { ...priced(memberId, item, quantity, address), id: orderIdOf(nextOrderNumber()) };
  partnerOrders(memberId).unshift(order);
  // Amounts and balances go out with a copy and are not stored. Each pair shares a unit, so the
  // gift cards' euro total is turned into dollars here.
  return {
    ...order,
    amounts: {
      QVR: dueIn(order.totalUsd, 'QVR'),
      USDC: dueIn(order.totalUsd, 'USDC'),
      GIFT: dueIn(order.totalUsd, 'GIFT'),
    },
    balances: {
      QVR: freeVcvq(memberId),
      USDC: balanceOf(memberId, 'rAVUD'),
      GIFT: toCents(totalOf(memberId) * RATES.EUR),
    },
  };
}

export function getPartnerOrder(memberId: number, id: string): StoredPartnerOrder {
  const order = partnerOrders(memberId).find((known) => known.id === id) ?? refuse(404, 'ORDER_NOT_FOUND');
  // A quote lapses when it is looked up, not by a timer, so the stored list may still say `QUOTED`
  // after its time. Exactly thirty minutes is already too late.
  if (order.status === 'QUOTED' && Date.parse(order.createdAt ?? '') + QUOTE_MS <= Date.now())
    order.status = 'EXPIRED';
  return order;
}

const MOVE = { kind: 'spend', label: 'order', isZibbo: true };

export function pay(memberId: number, id: string, payToken: PayToken): StoredPartnerOrder {
  const order = getPartnerOrder(memberId, id);
  if (order.status === 'EXPIRED') refuse(409, 'QUOTE_EXPIRED');
  if (order.status !== 'QUOTED') refuse(409, 'ORDER_NOT_PAYABLE');
  // The refusals come before any money moves and the order is marked as paid last, so a refused
  // payment leaves the quote as it was.
  const amount = dueIn(order.totalUsd, payToken);
  if (payToken === 'GIFT') {
    if (amount > toCents(totalOf(memberId) * RATES.EUR)) refuse(400, 'GIFT_BALANCE_INSUFFICIENT');
    spendGiftCards(memberId, amount);
  } else {
    const token = payToken === 'QVR' ? 'vCVQ' : 'rAVUD';
    const available = payToken === 'QVR' ? freeVcvq(memberId) : balanceOf(memberId, token);
    if (amount > available) refuse(400, 'BALANCE_NOT_ENOUGH', { message: 'Balance not enough' });
    debit(memberId, { ...MOVE, token, amount });
  }
  return Object.assign(order, chargedIn(order.totalUsd, payToken), { status: 'PAID', paidAt: now() });
}

/** An order paid by transfer or in bitcoin. Nothing is delivered when it was paid in another way meanwhile. */
export function outsidePurchase(memberId: number, id: string): Purchase {
  const order = getPartnerOrder(memberId, id);
  if (order.status === 'EXPIRED') refuse(409, 'QUOTE_EXPIRED');
  const dueUsd = dueIn(order.totalUsd, 'USDC');
  function deliver() {
    // The status is read again on delivery, as it may have changed since the purchase was set up.
    // A quote becomes paid, without a `payToken`; in any other state the dollars top up the
    // member's balance.
    if (order.status === 'QUOTED') return Object.assign(order, { status: 'PAID', paidAt: now() });
    return topUpBalance(memberId, dueUsd);
  }
  return { itemName: order.title, amountEur: inEuro(dueUsd), deliver };
}

export function cancel(memberId: number, id: string) {
  const order = getPartnerOrder(memberId, id);
  if (order.status !== 'PAID')
    refuse(409, 'ORDER_ALREADY_PURCHASED', { message: 'The store has already been paid.' });
  // An order paid through `outsidePurchase` has no `payToken`, so its refund is made as `USDC`.
  const payToken = order.payToken ?? 'USDC';
  // Gives the sum that `pay` took, fee included, because `totalUsd` stays fixed after the quote.
  const amount = dueIn(order.totalUsd, payToken);
  if (payToken === 'GIFT') refundToGiftCards(memberId, amount);
  else credit(memberId, { ...MOVE, token: payToken === 'QVR' ? 'vCVQ' : 'rAVUD', amount });
  const change = { ...chargedIn(order.totalUsd, payToken), status: 'REFUNDED' as const, refundedAt: now() };
  Object.assign(order, change);
  return change;
}

export function advance(order: StoredPartnerOrder) {
  // `PAID` is at 0, so its next step is 1, `PURCHASED`. From `DELIVERED` the index is 4, past the
  // end, and the order stays unchanged.
  const next = STEPS.findIndex((step) => step === order.status) + 1;
  const [status, time] = [STEPS[next], STEP_TIMES[next]];
  if (!status || !time) return;
  Object.assign(order, { status, [time]: now() }, status === 'SHIPPED' && parcelOf(order.id));
}
