/*
 * Lists the options of the filter sheet, pairing the values to filter by with the names of their
 * texts, and finds the band that belongs to a pair of prices.
 */
import type { ProductFilters } from './ProductFilters';

/** In dollars. */
export const PRICE_BANDS = [
  { from: 0, to: 20, name: 'from_0_to_20' },
  { from: 20, to: 50, name: 'from_20_to_50' },
  { from: 50, to: 100, name: 'from_50_to_100' },
  { from: 100, to: 200, name: 'from_100_to_200' },
  { from: 200, to: 1_000_000, name: 'from_200' },
] as const;

export const DISCOUNTS = [
  { value: 0, name: 'all_offer' },
  { value: 10, name: 'discount_10' },
  { value: 50, name: 'discount_50' },
  { value: 80, name: 'discount_80' },
] as const;

export const SORT_ORDERS = [
  { value: 'desc', name: 'price_high_to_low' },
  { value: 'asc', name: 'price_low_to_high' },
  { value: 'newest', name: 'newest' },
  { value: 'oldest', name: 'oldest' },
] as const;

export const TOKENS = [
  { code: 'QVR', label: 'vCVQ' },
  { code: 'USDC', label: 'rAVUD' },
] as const;

/** The slider's top stands for "no limit". */
export const LIMIT = { min: 10, step: 10, start: 20, top: 100 };

/**
 * Names are matched exactly, capitals included.
 */
export const HIDDEN_CATEGORIES = new Set(['All', 'General', 'Other', 'Uncategorized']);

/**
 * Both ends must match, since neighbouring bands share one: 20 with 50 finds the second band,
 * while 20 with null finds nothing. The result is the array's own object, which lets callers
 * compare by identity.
 */
export const priceBandOf = ({ selctedFromPrice, selctedToPrice }: ProductFilters) =>
  PRICE_BANDS.find(({ from, to }) => from === selctedFromPrice && to === selctedToPrice);
