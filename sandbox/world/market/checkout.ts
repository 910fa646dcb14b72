/*
 * Prices a member's cart and turns it into orders, one for each store. Pricing checks the supply,
 * works out shipping by store and takes off a promo code, without changing any stock or the cart.
 * Booking consumes that result, so a caller checks the order, takes the money and then books. The
 * way chosen for a store's parcel travels in the shipping map from pricing to booking, where it
 * becomes a courier delivery or a carrier parcel.
 */
import { sum, sumBy, uniq } from 'es-toolkit';

import type { PromoResult } from '@/market/checkout/client/Quote';

import type { Fields } from '../../kit/fields.ts';
import { Refusal, refuse } from '../../kit/refuse.ts';
import { createMemberState, createState } from '../../kit/state.ts';
import { fromNow, hasPassed } from '../../kit/time.ts';
import { idOf } from '../members.ts';
import { inEuro, inRavud, toCents, topUpBalance, type Purchase } from '../purchases.ts';
import { addressOf } from './addresses.ts';
import { addParcel, rateNamed } from './carrierParcels.ts';
import { carts, checkOnSale, stockOf, type CartLine } from './carts.ts';
import { DHL_PRODUCTS, FLAT_RATE_USD, shippingKindOf } from './delivery.ts';
import { addDelivery, driveOfferOf } from './driveDeliveries.ts';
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

/** The last moment of FRIDAY10. */
const friday = createState(() => ({ endsAt: fromNow({ days: 2 }) }));

/**
 * A code works once for each member; bookOrder adds to this set.
 */
const usedCodes = createMemberState((memberId) => new Set(memberId === idOf('ava') ? ['WELCOME'] : []));

const lineUsd = (line: CartLine) => unitUsd(line) * line.total_qty;

const storeIdOf = ({ productId }: CartLine) => getListing(productId).storeId;

const kindOf = ({ productId }: CartLine) => shippingKindOf(getListing(productId));

/** The way that the buyer chose in place of the store's usual shipping. */
type ChosenWay = { usd: number } & (
  | { courierTo: { lat: number; lng: number } }
  | { rate: ReturnType<typeof rateNamed> }
);

/**
 * The courier goes before a carrier's rate, and undefined means the usual shipping.
 */
function chosenWayOf(storeId: number, lines: CartLine[], input: Fields): ChosenWay | undefined {
  const methods = input.optional.records('shippingMethods')?.[0];
  // One line that asks for the courier sends everything shipped from this store with it.
  if (lines.some(({ productId }) => methods?.optional.text(String(productId)) === 'CORVANTA_DRIVE')) {
    const point = input.optional.record('driveDropoff');
    const courierTo = point && { lat: point.number('lat'), lng: point.number('lng') };
    // The fee is worked out here from the units and the drop-off point, not read from the request.
    // A missing point is refused like a store that makes no offer.
    const offer = courierTo && driveOfferOf(storeId, sumBy(lines, unitsIn), courierTo);
    if (!offer) return refuse(400, 'DRIVE_UNAVAILABLE');
    return { usd: inRavud(offer.feeEur), courierTo };
  }
  const key = input.optional.record('shippoChoices')?.optional.text(String(storeId));
  if (!key) return undefined;
  const rate = rateNamed(storeId, key);
  return { usd: rate.priceUsd, rate };
}

const unitsIn = ({ total_qty }: CartLine) => total_qty;

/** What the parcels of the cart cost, by store. */
function shippingOf(lines: CartLine[], input: Fields) {
  // Lines that need no shipping have no kind and drop out, so a cart of only those needs no
  // address.
  const shipped = lines.filter(kindOf);
  if (shipped.length > 0 && !input.optional.text('addressId'))
    refuse(400, 'ADDRESS_REQUIRED', { message: 'Add a delivery address first.' });

  const parcels = uniq(shipped.map(storeIdOf)).map((storeId) => {
    const own = shipped.filter((line) => storeIdOf(line) === storeId);
    return { storeId, lines: own, way: chosenWayOf(storeId, own, input) };
  });
  const usual = parcels.filter(({ way }) => !way);
  // The usual shipping is priced once for all the stores that use it, then split evenly: two
  // stores under one flat rate of 4 get 2 each.
  const shares = shareOut(
    usualShippingUsd(
      usual.flatMap((parcel) => parcel.lines),
      input,
    ),
    usual.map(() => 1),
  );
  return new Map(
    parcels.map((parcel) => {
      // The parcel stays whole until here because indexOf finds its share by identity.
      const { storeId, way } = parcel;
      return [storeId, { way, usd: way?.usd ?? shares[usual.indexOf(parcel)] ?? 0 }];
    }),
  );
}

function usualShippingUsd(lines: CartLine[], input: Fields) {
  const methods = input.optional.records('shippingMethods')?.[0];
  // A line pays its DHL price once, whatever its quantity.
  const byDhl = sumBy(lines, ({ productId }) => {
    const code = methods?.optional.text(String(productId));
    return DHL_PRODUCTS.find(({ productCode }) => productCode === code)?.totalPrice.price ?? 0;
  });
  // The flat rate is added once, however many lines or stores ship that way.
  return byDhl + (lines.some((line) => kindOf(line) === 'Personal') ? FLAT_RATE_USD : 0);
}

/**
 * Answers with a reason instead of throwing, so that a cart can still be priced with a code that
 * doesn't work.
 */
function promoOf(memberId: number, code: string, subtotalUsd: number): PromoResult & { code: string } {
  const refused = (reason: string) => ({ code, applied: false, reason, savedUsd: 0 });
  const share = DISCOUNTS.get(code);
  if (!share) return refused('PROMO_CODE_INVALID');
  if (usedCodes(memberId).has(code)) return refused('PROMO_CODE_ALREADY_USED');
  if (code === 'FRIDAY10' && hasPassed(friday().endsAt)) return refused('PROMO_CODE_NOT_ACTIVE');
  // Only the goods are discounted: WELCOME on goods of 40 with shipping of 4 saves 6, which leaves
  // 38 to pay.
  return { code, applied: true, savedUsd: toCents(subtotalUsd * share) };
}

function checkSupply({ productId, productVariantCombinationId, total_qty }: CartLine) {
  const listing = getListing(productId);
  checkOnSale(listing, productVariantCombinationId);
  if (total_qty > stockOf(listing, productVariantCombinationId))
    refuse(400, 'NOT_ENOUGH_STOCK', { message: 'Not enough stock, please reduce the quentity' });
}

/** Prices the member's cart, unless something in it can't be had any more. `input` is the order body; its `payWith` plays no part. */
export function priceOrder(memberId: number, input: Fields) {
  // A copy, because bookOrder empties the cart before it has finished with these lines.
  const lines = structuredClone(carts(memberId));
  if (lines.length === 0) refuse(400, 'CART_EMPTY', { message: 'Please add to cart first' });
  lines.forEach(checkSupply);
  const subtotalUsd = toCents(sumBy(lines, lineUsd));
  const shipping = shippingOf(lines, input);
  const shippingUsd = toCents(sumBy([...shipping.values()], ({ usd }) => usd));
  const code = input.optional.text('promoCode');
  const promo = code ? promoOf(memberId, code, subtotalUsd) : undefined;
  const totalUsd = toCents(subtotalUsd + shippingUsd - (promo?.savedUsd ?? 0));
  const addressId = input.optional.number('addressId');
  return { lines, addressId, subtotalUsd, shipping, shippingUsd, promo, totalUsd };
}

/** `priceOrder`, refusing whatever would stop the booking. Call it before taking any money. */
export function checkOrder(memberId: number, input: Fields): PricedOrder {
  const order = priceOrder(memberId, input);
  // priceOrder lets a refused code through with no saving; here it stops the order.
  if (order.promo?.reason) refuse(400, order.promo.reason);
  return order;
}

/** Splits an amount by weight, to the cent. */
function shareOut(amount: number, weights: number[]): number[] {
  // Each share comes out of what is left, so the last weight takes the rounding remainder and the
  // shares add up to the amount. 10 by weights 1 and 2 gives 3.33, then 6.67.
  let [left, weightLeft] = [amount, sum(weights)];
  return weights.map((weight) => {
    // A weight of 0 gets 0 without dividing, which would be 0/0 when no weight is left.
    const share = weight && toCents((left * weight) / weightLeft);
    left -= share;
    weightLeft -= weight;
    return share;
  });
}

/** Records a paid cart as one order for each store, lowers the stock and empties the cart. */
export function bookOrder(memberId: number, priced: PricedOrder, payWith: StoredOrder['payWith']) {
  const { lines, promo, shipping, addressId } = priced;
  for (const { productId, productVariantCombinationId, total_qty } of lines) {
    const listing = getListing(productId);
    // A variant has its own stock, while sales are counted on the listing.
    const stock = variantOf(listing, productVariantCombinationId) ?? listing;
    if (stock.remained !== undefined) stock.remained -= total_qty;
    listing.sold = (listing.sold ?? 0) + total_qty;
    if (listing.auction) listing.auction.paid = true;
  }
  // The code is marked as used whether or not it applied, so `priced` has to come from checkOrder.
  if (promo) usedCodes(memberId).add(promo.code);
  // Emptied in place, since this array is the member's stored cart.
  carts(memberId).length = 0;

  const parts = uniq(lines.map(storeIdOf)).map((storeId) => {
    const bought = lines.filter((line) => storeIdOf(line) === storeId);
    // The first kind found skips lines that don't travel. If none does, it stays undefined and
    // orderFrom starts the order as delivered.
    return { storeId, bought, shippingMethod: bought.map(kindOf).find(Boolean) };
  });
  // The saving is split by the value of each store's goods.
  const discounts = shareOut(
    promo?.savedUsd ?? 0,
    parts.map(({ bought }) => sumBy(bought, lineUsd)),
  );
  return parts.map(({ storeId, bought, shippingMethod }, index) => {
    // A store with nothing to ship isn't in the map, hence the fallbacks.
    const { usd: shippingUsd = 0, way } = shipping.get(storeId) ?? {};
    // The order gets its own copy of the address, apart from the member's saved one.
    const order = addOrder({
      buyerId: memberId,
      storeId,
      lines: bought.flatMap(unitsOf),
      shippingUsd,
      discountUsd: discounts[index] ?? 0,
      payWith,
      shippingMethod,
      address: structuredClone(addressOf(memberId, addressId)),
      note: checkoutNote(memberId).text,
    });
    // These come after addOrder because both refer to the order it creates.
    if (way && 'courierTo' in way) addDelivery(order, way.courierTo);
    if (way && 'rate' in way) addParcel(order.id, way.rate);
    return order;
  });
}

/** An order paid from outside the balance. When it can no longer be booked, the money goes to the balance and nothing is delivered. */
export function orderPurchase(memberId: number, input: Fields): Purchase {
  const { lines, totalUsd } = checkOrder(memberId, input);
  function deliver() {
    try {
      // Checked again, since the stock, the cart or the code may have changed between the first
      // check and the payment.
      return bookOrder(memberId, checkOrder(memberId, input), 'OUTSIDE');
    } catch (error) {
      // Only a refusal turns into balance; other errors go on to the caller.
      if (!(error instanceof Refusal)) throw error;
      // Credits the total from the first check, which is the amount that was charged.
      topUpBalance(memberId, totalUsd);
      return false;
    }
  }
  const itemName = lines.map(({ productId }) => getListing(productId).name).join(', ');
  return { itemName, amountEur: inEuro(totalUsd), deliver };
}
