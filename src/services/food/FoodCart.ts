import { clamp, partition, sumBy } from 'es-toolkit';

import { round2 } from '@/core/format/money/euros';
import { cutText } from '@/lib/cutText';
import { type Id, sameId } from '@/lib/sameId';

import type { RestaurantDetail } from './Restaurant';

export const MAX_QTY = 20;
export const MAX_NOTE = 140;

export interface FoodCartLine {
  /** The dish and its note: the same dish with another note is another line. */
  key: string;
  productId: Id;
  name: string;
  priceEur: number;
  image: string | null;
  qty: number;
  /** For the kitchen. */
  note?: string;
}

/** The dishes of one restaurant. Kept on the phone under these names. */
export interface FoodCart {
  restaurantId: Id | null;
  restaurantName: string | null;
  /** A test restaurant's: no money moves for it. */
  demo: boolean;
  minOrderEur: number;
  lines: readonly FoodCartLine[];
}

/** A cart that runs empty becomes this very object. */
export const EMPTY_CART: FoodCart = Object.freeze({
  restaurantId: null,
  restaurantName: null,
  demo: false,
  minOrderEur: 0,
  lines: Object.freeze([]),
});

/** What the checkout sends. What another restaurant got, or did not, is no answer to this order. */
export const orderOf = (restaurantId: Id | null | undefined) => ['food-order', restaurantId];

interface CartRestaurant {
  id: Id;
  name: string;
  demo: boolean;
  minOrderEur: number;
}

interface CartItem {
  productId: Id;
  name: string;
  priceEur: number;
  image?: string | null;
}

export const lineKey = (productId: Id, note = '') => `${productId}|${note.trim()}`;

/** The cart holds another restaurant's dishes, which an addition would take out. */
export const needsReplace = ({ lines, restaurantId }: FoodCart, nextId: Id) =>
  lines.length > 0 && restaurantId !== null && String(restaurantId) !== String(nextId);

export function cartAdd(
  cart: FoodCart,
  restaurant: CartRestaurant,
  item: CartItem,
  qty = 1,
  kitchenNote = '',
): FoodCart {
  const { lines } = needsReplace(cart, restaurant.id) ? EMPTY_CART : cart;
  const note = cutText(kitchenNote.trim(), MAX_NOTE);
  const key = lineKey(item.productId, note);
  const added = clamp(Math.floor(qty) || 1, 1, MAX_QTY);
  const isKnown = lines.some((line) => line.key === key);
  const { productId, name, priceEur, image = null } = item;

  return {
    restaurantId: restaurant.id,
    restaurantName: restaurant.name,
    demo: restaurant.demo,
    minOrderEur: restaurant.minOrderEur,
    lines: isKnown
      ? lines.map((line) => (line.key === key ? { ...line, qty: Math.min(MAX_QTY, line.qty + added) } : line))
      : [
          ...lines,
          { key, productId, name, priceEur: round2(priceEur), image, qty: added, ...(note && { note }) },
        ],
  };
}

/** A quantity of 0 takes the line out. */
export function cartSetQty(cart: FoodCart, key: string, wanted: number): FoodCart {
  const qty = Math.min(MAX_QTY, Math.floor(wanted) || 0);
  const lines = cart.lines
    .map((line) => (line.key === key ? { ...line, qty } : line))
    .filter((line) => line.qty > 0);
  return lines.length > 0 ? { ...cart, lines } : EMPTY_CART;
}

/** What is left once `ordered` has been bought: whatever was added since. */
export function cartWithout(cart: FoodCart, ordered: FoodCart): FoodCart {
  if (String(cart.restaurantId) !== String(ordered.restaurantId)) return cart;
  const bought = new Map(ordered.lines.map(({ key, qty }) => [key, qty]));
  return cart.lines.reduce(
    (left, { key, qty }) => (bought.has(key) ? cartSetQty(left, key, qty - (bought.get(key) ?? 0)) : left),
    cart,
  );
}

/**
 * What is left of a cart that has changed since the order, which tells the dishes only by their names. The same dish with
 * another note is another line, so each of the order's items begins with one that none has been taken from yet.
 */
export function cartWithoutDishes(
  cart: FoodCart,
  { restaurant, items }: { restaurant: { name: string }; items: readonly { name: string; qty: number }[] },
): FoodCart {
  if (cart.restaurantName !== restaurant.name) return cart;
  const used = new Set<string>();
  return items.reduce((before, { name, qty }) => {
    const lines = before.lines.filter((line) => line.name === name);
    const [others, fresh] = partition(lines, ({ key }) => used.has(key));
    let rest = qty;
    return [...fresh, ...others].reduce((left, line) => {
      if (rest > 0) used.add(line.key);
      const taken = Math.min(rest, line.qty);
      rest -= taken;
      return cartSetQty(left, line.key, line.qty - taken);
    }, before);
  }, cart);
}

/** A cart outlasts the day, and what its restaurant offers may not. So it takes today's prices and today's minimum. */
export const cartToday = (cart: FoodCart, restaurant: RestaurantDetail | undefined): FoodCart => {
  if (!restaurant) return cart;
  const { demo, minOrderEur, menu } = restaurant;
  const dishes = menu.flatMap(({ items }) => items);
  const lines = cart.lines.map((line) => ({
    ...line,
    priceEur: dishes.find(({ productId }) => sameId(productId, line.productId))?.priceEur ?? line.priceEur,
  }));
  return { ...cart, demo, minOrderEur, lines };
};

export const cartCount = ({ lines }: FoodCart) => sumBy(lines, ({ qty }) => qty);

export const cartSubtotal = ({ lines }: FoodCart) =>
  round2(sumBy(lines, ({ priceEur, qty }) => round2(priceEur) * qty));

/** Of one dish, whatever its notes. */
export const qtyOf = ({ lines }: FoodCart, productId: Id) =>
  sumBy(lines, (line) => (String(line.productId) === String(productId) ? line.qty : 0));

export const missingToMinimum = (cart: FoodCart) =>
  Math.max(0, round2(cart.minOrderEur - cartSubtotal(cart)));

/** The lines as an order names them. */
export const cartToItems = ({ lines }: FoodCart) =>
  lines.map(({ productId, qty, note }) => ({ productId, qty, ...(note && { note }) }));

/** What the server charges. An order carries the same members. */
export interface FoodCharges {
  subtotalEur?: number;
  deliveryFeeEur?: number;
  serviceFeeEur?: number;
  totalEur?: number;
}

export interface FoodCartTotals {
  subtotal: number;
  delivery: number;
  /** The phone never makes one up. */
  service: number | null;
  total: number;
}

/** The server's figures once there are any, and until then what the phone can tell. */
export function cartTotals(cart: FoodCart, charges?: FoodCharges, deliveryFeeEur = 0): FoodCartTotals {
  const subtotal = cartSubtotal(cart);
  if (charges?.totalEur === undefined) {
    const delivery = round2(deliveryFeeEur);
    return { subtotal, delivery, service: null, total: round2(subtotal + delivery) };
  }
  return {
    subtotal: round2(charges.subtotalEur ?? subtotal),
    delivery: round2(charges.deliveryFeeEur ?? 0),
    service: round2(charges.serviceFeeEur ?? 0),
    total: round2(charges.totalEur),
  };
}
