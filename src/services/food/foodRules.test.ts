/*
 * Pins down the rules of food ordering and its delivery without screens or network: cart
 * arithmetic, reading of server data, cuisine search, courier steps and offer countdown. Carts are
 * built by chaining cartAdd from EMPTY_CART, each call returning the cart the next one takes. The
 * expected values often differ from the raw input, because the functions under test trim, clamp,
 * round or fill in defaults.
 */
import {
  isActiveJob,
  isValidDeliveryCode,
  nextDriverStep,
  offerSecondsLeft,
} from '@/services/driver/deliverySteps';

import { cuisineMatches } from './cuisines';
import {
  cartAdd,
  cartCount,
  cartSetQty,
  cartSubtotal,
  cartToItems,
  cartTotals,
  cartWithout,
  cartWithoutDishes,
  EMPTY_CART,
  missingToMinimum,
  needsReplace,
  qtyOf,
} from './FoodCart';
import { readRestaurant, readRestaurantDetail } from './Restaurant';

const ISOLA = { id: 11, name: 'Pizza Isola', demo: false, minOrderEur: 15 };
const LUNA = { id: '15', name: 'Gelato Luna', demo: true, minOrderEur: 0 };
const PIZZA = { productId: 1101, name: 'Margherita', priceEur: 3.333 };

// 15 + 10 would be 25 and stops at 20, the notes matching once trimmed. The id '11' counts as the
// same restaurant as 11, and 2.9 becomes 2 on a line of its own, as it has no note.
test('the same dish with the same note is one line, of 20 at most', () => {
  const twice = cartAdd(cartAdd(EMPTY_CART, ISOLA, PIZZA, 15, ' no basil '), ISOLA, PIZZA, 10, 'no basil');
  const cart = cartAdd(twice, { ...ISOLA, id: '11' }, PIZZA, 2.9);

  expect(cartToItems(cart)).toEqual([
    { productId: 1101, qty: 20, note: 'no basil' },
    { productId: 1101, qty: 2 },
  ]);
  // The price is rounded before it is multiplied: 22 × 3.33 = 73.26, whereas 22 × 3.333 would give
  // 73.33.
  expect([cartCount(cart), qtyOf(cart, '1101'), cartSubtotal(cart)]).toEqual([22, 22, 73.26]);
  expect(cartAdd(EMPTY_CART, ISOLA, PIZZA, NaN, 'x'.repeat(200)).lines[0]).toMatchObject({
    qty: 1,
    note: 'x'.repeat(140),
  });
});

test('a cart holds the dishes of one restaurant, and forgets it when it runs empty', () => {
  const cart = cartAdd(EMPTY_CART, ISOLA, PIZZA);
  const [line] = cart.lines;
  expect([needsReplace(cart, '11'), needsReplace(cart, LUNA.id), needsReplace(EMPTY_CART, 15)]).toEqual([
    false,
    true,
    false,
  ]);
  expect(cartAdd(cart, LUNA, PIZZA)).toMatchObject({ restaurantId: '15', demo: true, lines: [{ qty: 1 }] });
  // The minimum of 15 less the rounded 3.33.
  expect(missingToMinimum(cart)).toBe(11.67);
  expect(cartSetQty(cart, line?.key ?? '', 25).lines[0]?.qty).toBe(20);
  // toBe asks for the very same object: hydrate in the store recognises an untouched cart by
  // comparing it with EMPTY_CART by identity.
  expect(cartSetQty(cart, line?.key ?? '', -1)).toBe(EMPTY_CART);
});

test('only the server names a service fee', () => {
  const cart = cartAdd(EMPTY_CART, ISOLA, PIZZA);
  // Without a quote the fee is null, meaning unknown, and the total is just 3.33 + 2.
  expect(cartTotals(cart, undefined, 2)).toEqual({ subtotal: 3.33, delivery: 2, service: null, total: 5.33 });
  // A quoted total of 0 must win over the subtotal, so a check for truthiness would break this.
  expect(cartTotals(cart, { totalEur: 0 })).toEqual({ subtotal: 3.33, delivery: 0, service: 0, total: 0 });
});

test.each([
  ['Sushi & Poke bowl', ['sushi', 'poke', 'veg']],
  ['Trattoria', ['pasta']],
  ['', []],
] as const)('"%s" is found as %j', (text, expected) => {
  // Matches come out in the order of this list, so the expected arrays must keep it too.
  const found = (['burger', 'sushi', 'poke', 'pasta', 'veg'] as const).filter((id) =>
    cuisineMatches(text, id),
  );
  expect(found).toEqual(expected);
});

test('a restaurant is open and half an hour away unless the server says otherwise', () => {
  // An empty etaMin counts as missing and gives 30, not the 0 that Number('') yields.
  expect(readRestaurant({ id: 4, etaMin: '', rating: '4.7' })).toMatchObject({
    id: 4,
    etaMin: 30,
    rating: 4.7,
    open: true,
    distanceKm: undefined,
  });
  const menu = [{ items: { items: [{ productId: 'a', priceEur: null }] } }];
  const detail = readRestaurantDetail({ restaurant: { id: 4 }, menu });
  expect(detail?.menu).toEqual([
    { section: '', items: [expect.objectContaining({ productId: 'a', priceEur: 0 })] },
  ]);
  // The restaurant's fields may be nested or lie beside the menu; both shapes must read alike.
  expect(readRestaurantDetail({ id: 4, menu })).toEqual(detail);
});

test('a courier takes three steps, the last with a code of four digits', () => {
  expect(
    ['ACCEPTED', 'AT_RESTAURANT', 'PICKED_UP', 'DELIVERED'].map((status) => nextDriverStep(status)?.to),
  ).toEqual(['AT_RESTAURANT', 'PICKED_UP', 'DELIVERED', undefined]);
  expect([isActiveJob('OFFERED'), isActiveJob('PICKED_UP')]).toEqual([false, true]);
  // Codes stay text, since a number would lose the leading zero of 0427.
  expect([' 0427 ', '123', '12a4', ''].map(isValidDeliveryCode)).toEqual([true, false, false, false]);
});

// Time left is rounded up and kept between 0 and 45. Without an expiry, 45 seconds run from
// offeredAt (45 - 10 = 35), or else from the third argument, here five seconds ago (45 - 5 = 40).
test.each([
  [{ expiresAt: 120 }, 45],
  [{ expiresAt: 3.2 }, 4],
  [{ expiresAt: -60 }, 0],
  [{ offeredAt: -10 }, 35],
  [{}, 40],
])('an offer with %j has %d seconds left', (seconds, left) => {
  const now = Date.now();
  const at = (value?: number) =>
    value === undefined ? undefined : new Date(now + value * 1000).toISOString();
  const { expiresAt, offeredAt } = seconds as { expiresAt?: number; offeredAt?: number };
  expect(offerSecondsLeft({ expiresAt: at(expiresAt), offeredAt: at(offeredAt) }, now, now - 5000)).toBe(
    left,
  );
});

it('leaves what was put into the cart while the rest was ordered', () => {
  const shop = { id: 11, name: 'Pizza Isola', demo: false, minOrderEur: 0 };
  const [pizza, cake] = [
    { productId: 1, name: 'Margherita', priceEur: 7 },
    { productId: 2, name: 'Cake', priceEur: 5 },
  ];
  const ordered = cartAdd(EMPTY_CART, shop, pizza, 2);
  const now = cartAdd(cartAdd(ordered, shop, pizza), shop, cake);
  // Three pizzas less the two ordered leave one; the cake was never ordered and stays whole.
  expect(cartWithout(now, ordered).lines).toMatchObject([
    { productId: 1, qty: 1 },
    { productId: 2, qty: 1 },
  ]);
  expect(cartWithout(ordered, ordered)).toBe(EMPTY_CART);
  const elsewhere = cartAdd(EMPTY_CART, { ...shop, id: 12 }, pizza);
  expect(cartWithout(elsewhere, ordered)).toBe(elsewhere);
});

// The cart holds 4 plain and 3 'no basil'. Quantities 2 and 3 are taken line by line, leaving 2
// plain; a single 5 uses up the 4 plain first, then one of the others.
it.each([
  ['each with its note', [2, 3], [{ qty: 2, note: undefined }]],
  ['as one', [5], [{ qty: 2, note: 'no basil' }]],
])('leaves what was added since to a cart whose order names the same dish %s', (_what, ordered, left) => {
  const cart = cartAdd(cartAdd(EMPTY_CART, ISOLA, PIZZA, 4), ISOLA, PIZZA, 3, 'no basil');
  const items = ordered.map((qty) => ({ name: PIZZA.name, qty }));
  const { lines } = cartWithoutDishes(cart, { restaurant: ISOLA, items });
  expect(lines.map(({ qty, note }) => ({ qty, note }))).toEqual(left);
});
