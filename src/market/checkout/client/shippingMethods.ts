import { mapValues } from 'es-toolkit';

import { readFailure } from '@/core/http/readFailure';

import type { ProductShipping } from './CheckoutAddressData';

export const CORVANTA_DRIVE = 'CORVANTA_DRIVE';

/** A DHL product code by product id. */
export type DhlPicks = Record<string, string>;

/** A list that holds one map from product id to method. The empty text is the store's usual shipping. */
export type ShippingMethods = Record<string, string>[];

export function shippingMethodsFor(
  productData: Record<string, ProductShipping> | undefined,
  picks: DhlPicks,
): ShippingMethods {
  return [
    mapValues(productData ?? {}, ({ shipping, productDhl }, productId) =>
      shipping === 'Dhl' ? (picks[productId] ?? productDhl[0]?.productCode ?? '') : '',
    ),
  ];
}

export function withDrive(methods: ShippingMethods, productIds: readonly string[]): ShippingMethods {
  if (productIds.length === 0) return methods;
  const [first, ...rest] = methods;
  return [{ ...first, ...Object.fromEntries(productIds.map((id) => [id, CORVANTA_DRIVE])) }, ...rest];
}

export function isDriveError(error: unknown): boolean {
  const { code = '', message } = readFailure(error);
  return code.startsWith('DRIVE_') || /DRIVE_(UNAVAILABLE|MIXED)/.test(message);
}
