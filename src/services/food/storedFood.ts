/*
 * Reads the cart and address kept on the phone back into typed values. Stored data may have any
 * shape, so each field is checked, and a value that lacks something essential becomes `undefined`.
 */
import { memberRecord } from '@/core/storage/memberRecord';
import { isRecord, readIfRecord, readList, readNumber, readRecord, readText, readTexts } from '@/lib/read';
import type { FoodAddress } from '@/services/address/FoodAddress';

import type { FoodCart, FoodCartLine } from './FoodCart';

/**
 * Numbers stay numbers, so an id keeps the type it was stored with.
 */
const readStoredId = (value: unknown) => (typeof value === 'number' ? value : readText(value));

const readLine = (value: unknown): FoodCartLine | undefined => {
  const raw = readRecord(value);
  const productId = readStoredId(raw.productId);
  const [key, priceEur, qty] = [readText(raw.key), readNumber(raw.priceEur), readNumber(raw.qty)];
  // A quantity of 0 drops the line, but a price of 0 is kept: only a missing price counts against
  // it.
  if (productId === undefined || !key || priceEur === undefined || !qty) return undefined;
  const note = readText(raw.note);
  return {
    key,
    productId,
    priceEur,
    qty,
    ...readTexts(raw, ['name']),
    image: readText(raw.image) ?? null,
    ...(note && { note }),
  };
};

const readCart = (value: unknown): FoodCart | undefined => {
  // Without `lines` there is no cart, whereas the other fields have fallbacks.
  if (!isRecord(value) || !Array.isArray(value.lines)) return undefined;
  return {
    restaurantId: readStoredId(value.restaurantId) ?? null,
    restaurantName: readText(value.restaurantName) ?? null,
    demo: value.demo === true,
    minOrderEur: readNumber(value.minOrderEur) ?? 0,
    lines: readList(value.lines, readLine),
  };
};

const readAddress = (value: unknown) =>
  readIfRecord(value, (raw): FoodAddress | undefined => {
    const { lat, lng } = raw;
    // Checked by type, since 0 is a valid coordinate.
    if (typeof lat !== 'number' || typeof lng !== 'number') return undefined;
    return { ...readTexts(raw, ['line', 'city']), lat, lng, notes: readText(raw.notes) };
  });

export const storedCart = memberRecord('@corveat_cart_v1', readCart);
export const storedAddress = memberRecord('@corveat_address_v1', readAddress);
