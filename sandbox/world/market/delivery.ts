/*
 * Decides whether a listing has to travel and by which method of its store, and holds the prices
 * of the usual shipping.
 */
import type { Listing } from './Listing.ts';
import { getStore } from './stores.ts';

export const FLAT_RATE_USD = 4;

export const DHL_PRODUCTS = [
  { productCode: 'W', productName: 'Economy Select', totalPrice: { price: 6.5 } },
  { productCode: 'P', productName: 'Express Worldwide', totalPrice: { price: 14 } },
];

/**
 * A listing that says nothing about shipping counts as one that travels.
 */
export const needsShipping = ({ shipping = '' }: Listing) =>
  !['digital', 'no'].includes(shipping.toLowerCase());

export function shippingKindOf(listing: Listing): 'Dhl' | 'Personal' | undefined {
  if (!needsShipping(listing)) return undefined;
  return getStore(listing.storeId).shipping;
}
