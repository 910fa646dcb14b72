/*
 * Turns filters into labelled chips, and the removal of a chip back into filters. `openingChips`
 * labels what the route brings, `loadedChips` rebuilds the chips after an answer, and
 * `withoutChip` returns the filters and chips for the next load. A chip is found again by its type
 * and text, so changing how a text is built changes what a removal has to match.
 */
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { priceBandOf } from '@/market/catalogue/filters/filterOptions';
import { categoryFilter } from '@/market/catalogue/filters/ProductFilters';

import type { FilteredProductsParams } from './FilteredProductsParams';
import { listStrings } from './listStrings';
import type { AppliedFilters } from './productQuery';

export interface FilterChip {
  /** "type" is the condition. */
  type:
    | 'popular'
    | 'bestseller'
    | 'new_arrival'
    | 'sort'
    | 'category'
    | 'type'
    | 'price'
    | 'rating'
    | 'country'
    | 'discount'
    | 'token'
    | 'search';
  /**
   * The text on show. For a token it is also the code that a removal filters out of
   * `acceptedTokens`.
   */
  value: string;
}

/**
 * Gives an array of one chip or none, so that callers can spread it. A 0, an empty text, null and
 * false all give none.
 */
const chip = (type: FilterChip['type'], value: string | number | false | null | undefined): FilterChip[] =>
  value ? [{ type, value: String(value) }] : [];

/** It names a list of the home's, rather than a filter. */
const namesList = ({ type }: FilterChip) => type === 'bestseller' || type === 'new_arrival';

/**
 * Builds the chips that both stages share, in a fixed order. Without `bandText` a price reads as
 * its bounds, a missing one as 0: only an upper price of 20 gives "$0 - $20".
 */
function choiceChips(filters: AppliedFilters, bandText?: string): FilterChip[] {
  const texts = getPack(listStrings);
  const {
    selctedFromPrice: from,
    selctedToPrice: to,
    selctedRating: stars,
    selectedDiscount: discount,
  } = filters;
  return [
    ...chip('category', filters.selectedCategories?.name),
    ...chip('type', filters.selctedArticle),
    ...chip('price', (from || to) && (bandText ?? `$${from ?? 0} - $${to ?? 0}`)),
    ...chip('rating', stars && fill(texts.chipStars, { n: stars })),
    ...chip('country', filters.selctedContry?.label),
    ...chip('discount', discount && fill(texts.chipDiscount, { n: discount })),
    ...(filters.acceptedTokens ?? []).flatMap((code) => chip('token', code)),
  ];
}

/** Before the first load there is no sort or search chip, and a price band reads as its bounds. */
export function openingChips({
  filters,
  products,
  filterLabel,
  isPopularProducts,
}: FilteredProductsParams): FilterChip[] {
  const popular = chip('popular', isPopularProducts && getPack(listStrings).chipPopular);
  const label = filterLabel ? [filterLabel] : [];
  // Without filters there is something to name only when products were handed over: the popular
  // ones, or else the caller's label.
  if (!filters) {
    if (!products) return [];
    return isPopularProducts ? popular : label;
  }
  const chips = [...choiceChips(filters), ...(label.some(namesList) ? [] : popular)];
  // A label is dropped when a chip of its type is there already, so a category is not named twice.
  return [...chips, ...label.filter(({ type }) => !chips.some((other) => other.type === type))];
}

export function loadedChips(filters: AppliedFilters, shown: FilterChip[]): FilterChip[] {
  const texts = getPack(listStrings);
  // The filters hold no trace of these chips, so they are carried over from the previous ones;
  // without this a load would lose them. The others are built anew.
  const lists = shown.filter(namesList);
  const band = priceBandOf(filters);
  return [
    ...lists,
    ...chip('popular', lists.length === 0 && filters.isPopular && texts.chipPopular),
    ...chip('sort', filters.selctedTypeArtical && texts[`sort_${filters.selctedTypeArtical}`]),
    ...choiceChips(filters, band && getStrings()[band.name]),
    ...chip('search', filters.searchText && `"${filters.searchText}"`),
  ];
}

/**
 * Reads the chips and not the filters, so after a failed load the title goes back together with
 * the chips.
 */
export function appliedFiltersTitle(chips: FilterChip[], texts: StringsOf<typeof listStrings>): string {
  const fallback = chips.some(({ type }) => type === 'popular') ? texts.titlePopular : texts.titleShop;
  return chips.find(({ type }) => type === 'category')?.value ?? fallback;
}

/**
 * What a removal writes over the filters. A price needs both bounds cleared. The types missing
 * here either leave the screen or, as tokens do, clear a single code.
 */
const CLEARED: Partial<Record<FilterChip['type'], AppliedFilters>> = {
  category: categoryFilter(null),
  type: { selctedArticle: null },
  price: { selctedFromPrice: null, selctedToPrice: null },
  rating: { selctedRating: null },
  country: { selctedContry: null },
  discount: { selectedDiscount: null },
  sort: { selctedTypeArtical: null },
  search: { searchText: null },
};

interface Selection {
  filters: AppliedFilters;
  chips: FilterChip[];
}

/** What is left without the chip, or nothing when its removal leaves the screen. */
export function withoutChip(
  removed: FilterChip,
  { filters, chips }: Selection,
  route: FilteredProductsParams,
): Selection | undefined {
  const { type, value } = removed;
  const left = chips.filter((other) => other.type !== type || other.value !== value);
  const isPopular = route.isPopularProducts || left.some((other) => other.type === 'popular');
  // Where popular products remain, the screen still has a list to show without the category, so it
  // stays open.
  const closesHomeCategory = type === 'category' && route.fromBuyerHome && !isPopular;
  // Undefined makes `removeFilter` call `leave` and start no load.
  if (left.length === 0 || type === 'popular' || namesList(removed) || closesHomeCategory) return undefined;

  // Several tokens share one type, so only the matching code goes: without "QVR", ["QVR", "USDC"]
  // becomes ["USDC"].
  const cleared =
    type === 'token'
      ? { acceptedTokens: filters.acceptedTokens?.filter((code) => code !== value) }
      : CLEARED[type];
  return { filters: { ...filters, ...cleared }, chips: left };
}
