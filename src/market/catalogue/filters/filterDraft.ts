/*
 * Translates between the filters that product lists use and the draft that the sheet edits.
 * `toDraft` gives each field a value or null, so the sheet has no undefined to deal with, and
 * `toFilters` turns the draft back.
 */
import type { Category } from '@/market/catalogue/Category';

import { DISCOUNTS, LIMIT, priceBandOf } from './filterOptions';
import { categoryFilter, NO_CHOICES, type ProductFilters } from './ProductFilters';

const NO_LIMIT = 99_999_999_999;

/** The sheet's choices. Here `limit` is the slider's place. */
export type FilterDraft = Required<ProductFilters>;

export const EMPTY_DRAFT: FilterDraft = { ...NO_CHOICES, limit: LIMIT.start, acceptedTokens: [] };

/**
 * The category steps in when the filters hold null or undefined for it, the tokens also when the
 * filters' list is empty.
 */
interface Fallbacks {
  category?: Category | null;
  tokens?: readonly string[];
}

/** A value that the sheet has no option for is dropped. */
export function toDraft(filters: ProductFilters, { category, tokens = [] }: Fallbacks = {}): FilterDraft {
  const band = priceBandOf(filters);
  return {
    ...categoryFilter(filters.selectedCategories ?? category),
    selctedArticle: filters.selctedArticle ?? null,
    selctedFromPrice: band?.from ?? null,
    selctedToPrice: band?.to ?? null,
    selctedRating: filters.selctedRating || null,
    selectedDiscount: DISCOUNTS.find(({ value }) => value === filters.selectedDiscount)?.value ?? null,
    selctedTypeArtical: filters.selctedTypeArtical ?? null,
    selctedContry: filters.selctedContry ?? null,
    limit: Math.min(filters.limit || LIMIT.start, LIMIT.top),
    acceptedTokens: filters.acceptedTokens?.length ? filters.acceptedTokens : tokens,
  };
}

/**
 * Only the slider's top is swapped: 60 goes out as 60, but 100 as 99,999,999,999, which `toDraft`
 * cuts back to 100 on reopening.
 */
export const toFilters = (draft: FilterDraft): ProductFilters => ({
  ...draft,
  limit: draft.limit === LIMIT.top ? NO_LIMIT : draft.limit,
});
