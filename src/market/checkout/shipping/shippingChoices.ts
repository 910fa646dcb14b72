/*
 * Sets the first shipping choices, writes the buyer's choices into the address data and reads them
 * back as product codes. The address data carries them from the shipping step to the pay screen,
 * in one member per product id.
 */
import { mapValues } from 'es-toolkit';

import { readRecord, readText } from '@/lib/read';
import type { CartItem } from '@/market/cart/CartItem';
import {
  type CheckoutAddressData,
  type DhlProduct,
  dhlPrice,
} from '@/market/checkout/client/CheckoutAddressData';
import type { DhlPicks } from '@/market/checkout/client/shippingMethods';

/** The chosen carrier option by product id. */
export type ShippingChoices = Record<string, DhlProduct>;

/** Each item's first option, and the price of the last of them. */
export function firstChoices(items: CartItem[], { productData }: CheckoutAddressData) {
  // Items without an option drop out here. A product that is in the cart twice gives two equal
  // entries, which `Object.fromEntries` merges into one.
  const entries = items.flatMap(({ productId }) => {
    const option = productData[productId]?.productDhl[0];
    return option ? [[productId, option] as const] : [];
  });
  // One price, not a total: first options at 6.5 and 9 give 9.
  const last = entries.at(-1);
  const choices: ShippingChoices = Object.fromEntries(entries);
  return { choices, sPrice: last ? dhlPrice(last[1]) : 0 };
}

/**
 * Returns a new object and leaves `addressData` as it was. Whatever a product's member already
 * held stays, apart from the two fields set here.
 */
export function recordChoices(
  addressData: CheckoutAddressData,
  choices: ShippingChoices,
): CheckoutAddressData {
  const members: Record<string, object> = mapValues(choices, (selectedProduct, productId) => ({
    ...readRecord(readRecord(addressData)[productId]),
    selectedProduct,
    shippingPrice: dhlPrice(selectedProduct),
  }));
  return { ...addressData, ...members };
}

/** What `recordChoices` wrote, for the pay screen to start from. */
export function recordedPicks(addressData: CheckoutAddressData): DhlPicks {
  // Address fields such as `shippingRate` sit beside the product members and drop out, since they
  // have no `selectedProduct` with a code. Product 503 with option W gives `{ 503: 'W' }`.
  const entries = Object.entries(readRecord(addressData)).flatMap(([productId, member]) => {
    const code = readText(readRecord(readRecord(member).selectedProduct).productCode);
    return code ? [[productId, code] as const] : [];
  });
  return Object.fromEntries(entries);
}
