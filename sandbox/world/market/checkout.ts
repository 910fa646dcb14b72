import { sum, sumBy, uniq } from 'es-toolkit';

import type { Fields } from '../../kit/fields.ts';
import { Refusal, refuse } from '../../kit/refuse.ts';
import { createMemberState } from '../../kit/state.ts';
import { idOf } from '../members.ts';
import { inEuro, toCents, topUpBalance, type Purchase } from '../purchases.ts';
import { addressOf } from './addresses.ts';
import { carts, stockOf, type CartLine } from './carts.ts';
import { DHL_PRODUCTS, FLAT_RATE_USD, shippingKindOf } from './delivery.ts';
import { unitsOf, unitUsd } from './orderLines.ts';
import { addOrder } from './orders.ts';
import { getListing, variantOf } from './products.ts';
import type { StoredOrder } from './StoredOrder.ts';

type PricedOrder = ReturnType<typeof priceOrder>;

/** The note for the seller, from the start of a checkout until its order. */
export const checkoutNote = createMemberState((): { text?: string } => ({}));

const DISCOUNTS = new Map([
  ['FRIDAY10', 0.1],
  ['WELCOME', 0.15],
]);

const usedCodes = createMemberState((memberId) => new Set(memberId === idOf('ava') ? ['WELCOME'] : []));

const lineUsd = (line: CartLine) => unitUsd(line) * line.total_qty;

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

/** Splits an amount by weight, to the cent. */
function shareOut(amount: number, weights: number[]): number[] {
  let [left, weightLeft] = [amount, sum(weights)];
  return weights.map((weight) => {
    const share = weight && toCents((left * weight) / weightLeft);
    left -= share;
    weightLeft -= weight;
    return share;
  });
}

/** Records a paid cart as one order for each store, lowers the stock and empties the cart. */
export function bookOrder(memberId: number, priced: PricedOrder, payWith: StoredOrder['payWith']) {
  const { lines, promo, shippingUsd, addressId } = priced;
  for (const { productId, productVariantCombinationId, total_qty } of lines) {
    const listing = getListing(productId);
    const stock = variantOf(listing, productVariantCombinationId) ?? listing;
    if (stock.remained !== undefined) stock.remained -= total_qty;
    listing.sold = (listing.sold ?? 0) + total_qty;
    if (listing.auction) listing.auction.paid = true;
  }
  if (promo) usedCodes(memberId).add(promo.code);
  carts(memberId).length = 0;

  const storeIdOf = ({ productId }: CartLine) => getListing(productId).storeId;
  const parts = uniq(lines.map(storeIdOf)).map((storeId) => {
    const bought = lines.filter((line) => storeIdOf(line) === storeId);
    const kinds = bought.map(({ productId }) => shippingKindOf(getListing(productId)));
    return { storeId, bought, shippingMethod: kinds.find(Boolean) };
  });
  const shipping = shareOut(
    shippingUsd,
    parts.map(({ shippingMethod }) => (shippingMethod ? 1 : 0)),
  );
  const discounts = shareOut(
    promo?.savedUsd ?? 0,
    parts.map(({ bought }) => sumBy(bought, lineUsd)),
  );
  return parts.map(({ storeId, bought, shippingMethod }, index) =>
    addOrder({
      buyerId: memberId,
      storeId,
      lines: bought.flatMap(unitsOf),
      shippingUsd: shipping[index] ?? 0,
      discountUsd: discounts[index] ?? 0,
      payWith,
      shippingMethod,
      address: structuredClone(addressOf(memberId, addressId)),
      note: checkoutNote(memberId).text,
    }),
  );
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
