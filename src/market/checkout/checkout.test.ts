/*
 * Checks the rules of the checkout: prices, stock, shipping choices, error texts and the calls to
 * the server. Requests go to a sandbox with prepared answers, which also records them, so a test
 * can count what was sent. Carts and addresses are written as raw answers and pass through the
 * real readers, so these cases cover the reading as well as the rule behind it.
 */
import { readCart } from '@/market/cart/CartItem';
import { shortStock, subtotalUsd } from '@/market/cart/cartRules';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { addressFromGps } from './client/addressFromGps';
import { readAddressData } from './client/CheckoutAddressData';
import { CheckoutApi } from './client/CheckoutApi';
import { fmtToken } from './client/payTokens';
import { shippingMethodsFor, withDrive } from './client/shippingMethods';
import { errorText } from './pay/errorText';
import { isSamePrice } from './pay/isSamePrice';
import { firstChoices, recordChoices, recordedPicks } from './shipping/shippingChoices';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox));

/**
 * "as const" keeps the type at the literal 'USDC', where a plain string would be too wide.
 */
const ORDER = { shippingMethods: [{}], payWith: 'USDC' as const };

// A list of messages is joined, and a code that is a number, like 7, is dropped. Without a message
// the error member is used. A 503 gets a general text in place of the server's own.
it.each([
  [
    400,
    { message: ['a', 'b'], error: 'x', code: 7 },
    { name: 'CheckoutError', message: 'a, b', code: undefined },
  ],
  [409, { error: 'Gone', code: 'DRIVE_MIXED' }, { status: 409, message: 'Gone', code: 'DRIVE_MIXED' }],
  [
    503,
    { message: 'Down' },
    { name: 'Error', message: 'Corvanta is updating or unreachable. Try again in a minute.' },
  ],
])('reads a %i answer, and never repeats the order', async (status, body, expected) => {
  await sandbox.fail('POST /market/order', { status, body });
  await expect(CheckoutApi.placeOrder(ORDER)).rejects.toMatchObject(expected);
  // Counted after the failure, because a silent second try could place a second order.
  expect(await sandbox.requests('POST /market/order')).toHaveLength(1);
});

// A total in dollars alone is no quote either: the caller gets null and not a half-filled record.
it.each([{ data: null }, { totalUsd: 5 }])('takes %j for no quote', async (body) => {
  await sandbox.answer('POST order/quote', body);
  expect(await CheckoutApi.quote(ORDER)).toBeNull();
});

const PROMO = { applied: true, savedUsd: 0.05 };
const QUOTE = { totalToken: 90, totalUsd: 90, shippingUsd: 5, promo: PROMO };
/**
 * Lays the given members over QUOTE and makes one cart item for each price, with its position as
 * the id: [30, 30.1, 30] gives the items 0, 1 and 2.
 */
const priceOf = (quote: object, unitPrices: number[]) => ({
  quote: { ...QUOTE, ...quote },
  items: readCart({ cartdata: unitPrices.map((price, id) => ({ id, product: { price } })) }).cartdata,
});

// Each case is compared with totals of 90, a saving of 0.05 and prices of 30, 30.1 and 30. A total
// of 90.4 or a saving of 0.04 still passes. In the last case the quote is unchanged and the first
// item rises to 30.1, a price that the second item already had, so prices have to be compared item
// by item.
it.each([
  ['a rate that moved a little', { totalUsd: 90.4, totalToken: 90.4 }, [30, 30.1, 30], true],
  [
    'a discount that its rate has made a cent smaller',
    { promo: { ...PROMO, savedUsd: 0.04 } },
    [30, 30.1, 30],
    true,
  ],
  ['a discount that has ended', { promo: { applied: false, savedUsd: 0 } }, [30, 30.1, 30], false],
  ['a seller who asks as much as for another item', {}, [30.1, 30.1, 30], false],
])('tells %s from a price that was changed', (_, quote, prices, isSame) => {
  expect(isSamePrice(priceOf(quote, prices), priceOf({}, [30, 30.1, 30]))).toBe(isSame);
});

// The later quote is 85 with a discount, the earlier one 90 without: a total that falls because a
// discount begins to count is accepted.
it('takes a discount code that counts only after the tap on "Pay" for no changed price', () => {
  const discounted = { totalToken: 85, totalUsd: 85 };
  expect(isSamePrice(priceOf(discounted, [30]), priceOf({ promo: undefined }, [30]))).toBe(true);
});

// Both permissions are refused for good, and the error has to come before any address request is
// sent.
it('asks for no address while the location is refused', async () => {
  device.permissions.set('ACCESS_FINE_LOCATION', 'never_ask_again');
  device.permissions.set('ACCESS_COARSE_LOCATION', 'never_ask_again');
  await expect(addressFromGps()).rejects.toMatchObject({ message: 'LOCATION_BLOCKED', blocked: true });
  expect(await sandbox.requests('geo/address')).toEqual([]);
});

// Undefined means that there is enough or that the stock is unknown; a number is what is left. Two
// wanted of 2 is fine, three of 2 gives 2. An archived product has 0 left even with 9 in stock. A
// chosen variant's own count goes before the product's, and a variant id whose record is null
// gives 0.
it.each([
  [{ product: { remained: 2 }, total_qty: 2 }, undefined],
  [{ product: { remained: 2 }, total_qty: 3 }, 2],
  [{ product: { remained: 0 } }, 0],
  [{ product: {} }, undefined],
  [{ product: { remained: 9, status: 'Archived' } }, 0],
  [{ product: { remained: 9 }, productVariantCombination: { id: 1, remained: 0 } }, 0],
  [{ product: { remained: 0 }, productVariantCombination: { id: 1 } }, undefined],
  [{ product: { remained: 9 }, productVariantCombinationId: 1, productVariantCombination: null }, 0],
  [{ product: {}, productVariantCombinationId: 1, productVariantCombination: { remained: 9 } }, undefined],
  [{ product: { remained: 0, productData: { name: 'Lamp' } } }, undefined],
])('finds what is left of %j once it is too little', (item, left) => {
  expect(readCart({ cartdata: [item] }).cartdata.map(shortStock)).toEqual([left]);
});

// What is not a number is written as 0. Thousands are grouped and decimals cut to two, while a
// gift card's amount is written in dollars.
it.each([
  ['x', 'vCVQ', '0 vCVQ'],
  [1234567.891, 'vCVQ', '1,234,567.89 vCVQ'],
  [7, 'GIFT', '$7.00 gift card'],
  [3, 'rAVUD', '3.00 rAVUD'],
])('writes %j %s', (amount, token, text) => expect(fmtToken(amount, token)).toBe(text));

// Codes and free text lead to the same explanations, a misspelled message included. An empty
// message gets the general one.
it.each([
  ['INSUFFICIENT_STOCK', /enough stock/],
  ['Stock is insufficient', /enough stock/],
  ['Please reduce the quentity of it', /enough stock/],
  ['INSUFFICIENT_BALANCE', /^Not enough balance/],
  ['VCVQ_VESTING_LOCKED', /^Not enough balance/],
  ['Add to cart first', /already paid/],
  ['', /^Payment failed/],
])('explains the refusal %j', (message, text) => expect(errorText(message)).toMatch(text));

// Products 1 to 3 can go by W for 6 or P for 14, and 4 is sent by the seller. W has its price as a
// record and P as a list, so both forms are read here.
it('carries the shipping step’s choices into the order, and the courier wins over them', () => {
  const express = { productCode: 'P', totalPrice: [{ price: 14 }] };
  const dhl = { shipping: 'Dhl', productDhl: [{ productCode: 'W', totalPrice: { price: 6 } }, express] };
  const address = readAddressData({ productData: { 1: dhl, 2: dhl, 3: dhl, 4: { shipping: 'Personal' } } });
  const { cartdata } = readCart({ cartdata: [1, 2, 3, 4].map((productId) => ({ productId })) });
  const { choices, sPrice } = firstChoices(cartdata, address);
  // The buyer's change for product 2, from W to P, is laid over the first choices.
  const chosen = recordChoices(address, { ...choices, 2: { productCode: 'P', totalPrice: { price: 14 } } });

  // The shipping price of the first choices, where W at 6 is taken and not P at 14.
  expect(sPrice).toBe(6);
  // Product 1 keeps W, 2 has the recorded P, and 3 goes to the courier although W was chosen for
  // it. Product 4 has no product code, so its entry is empty.
  expect(withDrive(shippingMethodsFor(address.productData, recordedPicks(chosen)), ['3'])).toEqual([
    { 1: 'W', 2: 'P', 3: 'CORVANTA_DRIVE', 4: '' },
  ]);
});

// The product has no price, name or image of its own, so all three come from productData: the
// retail price of 14, although two are ordered, and the first picture.
it('shows a wholesale listing in the cart as its page does', () => {
  const productData = { name: 'Desk lamp', retailPrice: 14, imageData: { images: ['https://x/lamp.jpg'] } };
  const [item] = readCart({
    cartdata: [{ total_qty: 2, product: { productData, currency: 'USD' } }],
  }).cartdata;
  expect(item?.product).toMatchObject({ name: 'Desk lamp', price: 14, image: 'https://x/lamp.jpg' });
});

// The variant has no price and the product's is 0, so the default price "10" counts, read from
// text. Quantity 0 is taken as 1, or the subtotal would be 0.
it('prices a variant without a price, and a quantity of 0, as one piece in dollars', () => {
  const item = {
    total_qty: 0,
    product: { price: 0, defaultPrice: '10', currency: 'EURO' },
    productVariantCombination: { id: 1 },
  };
  // Ten euros come out as 10.8 dollars when null is passed as the second argument. toBeCloseTo
  // allows for rounding in the multiplication.
  expect(subtotalUsd(readCart({ cartdata: [item] }).cartdata, null)).toBeCloseTo(10.8);
});
