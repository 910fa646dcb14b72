import { sumBy } from 'es-toolkit';

import type { Fields } from '../../kit/fields.ts';
import { Refusal, refuse } from '../../kit/refuse.ts';
import { createIds, createMemberState } from '../../kit/state.ts';
import { now } from '../../kit/time.ts';
import { RATES } from '../ledger.ts';
import { idOf } from '../members.ts';
import { inEuro, toCents, topUpBalance, type Purchase } from '../purchases.ts';
import { carts, stockOf, type CartLine } from './carts.ts';
import { DHL_PRODUCTS, FLAT_RATE_USD, shippingKindOf } from './delivery.ts';
import { getListing, priceOf, variantOf } from './products.ts';

type PricedOrder = ReturnType<typeof priceOrder>;

type Order = PricedOrder & { id: number; paidWith: string; note?: string; createdAt: string };

/** Newest first. */
export const orders = createMemberState((): Order[] => []);

/** The note for the seller, from the start of a checkout until its order. */
export const checkoutNote = createMemberState((): { text?: string } => ({}));

const nextOrderId = createIds(4901);

const DISCOUNTS = new Map([
  ['FRIDAY10', 0.1],
  ['WELCOME', 0.15],
]);

const usedCodes = createMemberState((memberId) => new Set(memberId === idOf('ava') ? ['WELCOME'] : []));

function lineUsd({ productId, productVariantCombinationId, total_qty }: CartLine) {
  const listing = getListing(productId);
  const price = variantOf(listing, productVariantCombinationId)?.price || priceOf(listing);
  return price * total_qty * (listing.currency.startsWith('EUR') ? RATES.EUR : 1);
}

function shippingUsdOf(lines: CartLine[], input: Fields) {
  const methods = input.optional.records('shippingMethods')?.[0];
  const kindOf = ({ productId }: CartLine) => shippingKindOf(getListing(productId));
  if (lines.some(kindOf) && !input.optional.text('addressId'))
    refuse(400, 'ADDRESS_REQUIRED', { message: 'Add a delivery address first.' });

  const byDhl = sumBy(lines, ({ productId }) => {
    const code = methods?.optional.text(String(productId));
    return DHL_PRODUCTS.find(({ productCode }) => productCode === code)?.totalPrice.price ?? 0;
  });
  return byDhl + (lines.some((line) => kindOf(line) === 'Personal') ? FLAT_RATE_USD : 0);
}

function promoOf(memberId: number, code: string, subtotalUsd: number) {
  const share = DISCOUNTS.get(code);
  if (!share) return { code, applied: false, reason: 'PROMO_CODE_INVALID', savedUsd: 0 };
  if (usedCodes(memberId).has(code))
    return { code, applied: false, reason: 'PROMO_CODE_ALREADY_USED', savedUsd: 0 };
  return { code, applied: true, savedUsd: toCents(subtotalUsd * share) };
}

/** Prices the member's cart. `input` is the order body; its `payWith` plays no part. */
export function priceOrder(memberId: number, input: Fields) {
  const lines = structuredClone(carts(memberId));
  if (lines.length === 0) refuse(400, 'CART_EMPTY', { message: 'Please add to cart first' });
  const subtotalUsd = toCents(sumBy(lines, lineUsd));
  const shippingUsd = shippingUsdOf(lines, input);
  const code = input.optional.text('promoCode');
  const promo = code ? promoOf(memberId, code, subtotalUsd) : undefined;
  const totalUsd = toCents(subtotalUsd + shippingUsd - (promo?.savedUsd ?? 0));
  return { lines, addressId: input.optional.number('addressId'), subtotalUsd, shippingUsd, promo, totalUsd };
}

/** `priceOrder`, refusing whatever would stop the booking. Call it before taking any money. */
export function checkOrder(memberId: number, input: Fields): PricedOrder {
  const order = priceOrder(memberId, input);
  if (order.promo?.reason) refuse(400, order.promo.reason);
  if (
    order.lines.some(
      (line) => line.total_qty > stockOf(getListing(line.productId), line.productVariantCombinationId),
    )
  )
    refuse(400, 'NOT_ENOUGH_STOCK', { message: 'Not enough stock, please reduce the quentity' });
  return order;
}

/** Records a paid order, lowers the stock and empties the cart. */
export function bookOrder(memberId: number, priced: PricedOrder, paidWith: string): Order {
  for (const { productId, productVariantCombinationId, total_qty } of priced.lines) {
    const listing = getListing(productId);
    const stock = variantOf(listing, productVariantCombinationId) ?? listing;
    if (stock.remained !== undefined) stock.remained -= total_qty;
    if (listing.auction) listing.auction.paid = true;
  }
  if (priced.promo) usedCodes(memberId).add(priced.promo.code);
  carts(memberId).length = 0;
  const order = {
    ...priced,
    id: nextOrderId(),
    paidWith,
    note: checkoutNote(memberId).text,
    createdAt: now(),
  };
  orders(memberId).unshift(order);
  return order;
}

/** An order paid from outside the balance. When it can no longer be booked, the money goes to the balance and nothing is delivered. */
export function orderPurchase(memberId: number, input: Fields): Purchase {
  const { lines, totalUsd } = checkOrder(memberId, input);
  function deliver() {
    try {
      return bookOrder(memberId, checkOrder(memberId, input), 'OUTSIDE');
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      topUpBalance(memberId, totalUsd);
      return undefined;
    }
  }
  const itemName = lines.map(({ productId }) => getListing(productId).name).join(', ');
  return { itemName, amountEur: inEuro(totalUsd), deliver };
}
