import type { Listing } from './Listing.ts';

const DHL_STORE_IDS = new Set([2, 6]);

export const FLAT_RATE_USD = 4;

export const DHL_PRODUCTS = [
  { productCode: 'W', productName: 'Economy Select', totalPrice: { price: 6.5 } },
  { productCode: 'P', productName: 'Express Worldwide', totalPrice: { price: 14 } },
];

export const needsShipping = ({ shipping = '' }: Listing) =>
  !['digital', 'no'].includes(shipping.toLowerCase());

export function shippingKindOf(listing: Listing) {
  if (!needsShipping(listing)) return undefined;
  return DHL_STORE_IDS.has(listing.storeId) ? 'Dhl' : 'Personal';
}
