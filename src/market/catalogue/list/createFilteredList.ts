import { uniqBy } from 'es-toolkit';

import { Product } from '@/core/api/Product';
import { getPack } from '@/i18n/usePack';
import { createLatest } from '@/lib/createLatest';
import { createStore } from '@/lib/createStore';
import { readNumber, readRecord } from '@/lib/read';
import { LIMIT } from '@/market/catalogue/filters/filterOptions';
import { hearts } from '@/market/catalogue/hearts';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProductItems } from '@/market/product/readProduct';

import { type FilterChip, loadedChips, openingChips, withoutChip } from './filterChips';
import type { FilteredProductsParams } from './FilteredProductsParams';
import { listStrings } from './listStrings';
import { type AppliedFilters, productQuery } from './productQuery';

const OPENING_LOAD_MS = 300;
const OPENING_SHEET_MS = 500;

export interface FilteredListState {
  /** What the search box holds. */
  text: string;
  filters: AppliedFilters;
  chips: FilterChip[];
  /** Missing until something has been applied. */
  products: ProductRecord[] | undefined;
  loading: boolean;
  /** Whether products follow those that are shown. */
  more: 'none' | 'some' | 'loading' | 'failed';
  /** The last load brought nothing, so an empty list says nothing about the shop. */
  hasFailed: boolean;
  isSheetOpen: boolean;
  /** A new record for each showing, so that the same text can show twice. */
  banner?: { message: string };
}

const loadsAtOpening = ({ filters, products, autoSearch }: FilteredProductsParams) =>
  Boolean(filters && (products ? filters.selectedCategories : autoSearch));

const shownOf = (products: ProductRecord[], { isPopular }: AppliedFilters) =>
  isPopular ? products.filter(({ isAdvertise, isActiveToday }) => isAdvertise && isActiveToday) : products;

/** The filtered product list without its views. `leave` closes the screen. */
export function createFilteredList(route: FilteredProductsParams, leave: () => void) {
  const loading = loadsAtOpening(route);
  const state = createStore<FilteredListState>({
    text: '',
    filters: route.filters ?? {},
    chips: openingChips(route),
    products: loading ? [] : route.products,
    loading,
    more: 'none',
    hasFailed: false,
    isSheetOpen: false,
  });
  const patch = (change: Partial<FilteredListState>) => state.update((now) => ({ ...now, ...change }));
  const showToastMessage = (message: string) => patch({ banner: { message } });
  const latest = createLatest();
  /** Of the products on show. The state is ahead of them while others load, and goes back when these fail. */
  let shown: Pick<FilteredListState, 'filters' | 'chips' | 'more'> = state.get();
  let page = 1;
  /** Of all pages, also what is not shown. */
  let read: ProductRecord[] = [];

  /**
   * Whoever chose how many there are to be gets no more. The sheet always sends a number, and where it begins nobody chose
   * it. A service that does not tell how many there are is asked.
   */
  const moreAfter = (products: ProductRecord[], answer: unknown, { limit }: AppliedFilters) =>
    (!limit || limit === LIMIT.start) && products.length < (readNumber(readRecord(answer).total) ?? Infinity)
      ? 'some'
      : 'none';

  /** The filters stay as they were chosen, for the sheet. */
  const showAgain = () => patch({ hasFailed: true, chips: shown.chips, more: shown.more });

  async function load(wanted: AppliedFilters) {
    const { text, chips, products = [] } = state.get();
    const isPopular = route.isPopularProducts || chips.some(({ type }) => type === 'popular');
    // What was searched for stands until it is submitted anew, whatever the box holds by now.
    const filters = { ...wanted, isPopular, searchText: wanted.searchText || text.trim() };
    const signal = latest.begin();
    const hear = hearts.ask();
    // Kept before the request, so that the sheet reopens with them even when the load fails.
    patch({ filters, products, loading: true, more: 'none', hasFailed: false });
    try {
      const answer = await Product.getProductsList(productQuery(filters));
      if (signal.aborted) return;
      if (readRecord(answer).items) {
        const items = readProductItems(answer);
        hear(items);
        page = 1;
        read = items;
        const chipsNow = loadedChips(filters, state.get().chips);
        const more = items.length > 0 ? moreAfter(items, answer, filters) : 'none';
        shown = { filters, chips: chipsNow, more };
        patch({ products: shownOf(items, filters), chips: chipsNow, more });
      } else showAgain();
    } catch {
      if (signal.aborted) return;
      showAgain();
      showToastMessage(getPack(listStrings).loadFailed);
    }
    patch({ loading: false });
  }

  async function loadMore() {
    const { more } = state.get();
    if (more === 'none' || more === 'loading') return;
    const { filters } = shown;
    const signal = latest.begin();
    const hear = hearts.ask();
    patch({ more: 'loading' });
    try {
      const answer = await Product.getProductsList({ ...productQuery(filters), page: page + 1 });
      if (signal.aborted) return;
      const items = readProductItems(answer);
      hear(items);
      page += 1;
      const all = uniqBy([...read, ...items], ({ id }) => id);
      // A service that knows no pages answers the same again.
      const isNew = all.length > read.length;
      read = all;
      shown = { ...shown, more: isNew ? moreAfter(all, answer, filters) : 'none' };
      patch({ products: shownOf(all, filters), more: shown.more });
    } catch {
      if (!signal.aborted) patch({ more: 'failed' });
    }
  }

  return {
    state,
    loadMore,
    openSheet: () => patch({ isSheetOpen: true }),
    closeSheet: () => patch({ isSheetOpen: false }),
    hideBanner: () => patch({ banner: undefined }),
    reload: () => load(state.get().filters),

    /** Returns what ends it. */
    start() {
      const timers = [
        loading && setTimeout(() => void load(state.get().filters), OPENING_LOAD_MS),
        (route.openFilterModal || route.openFilterModalOnMount) &&
          setTimeout(() => patch({ isSheetOpen: true }), OPENING_SHEET_MS),
      ];
      return () => {
        for (const timer of timers) if (timer) clearTimeout(timer);
        latest.cancel();
      };
    },

    async handleApplyFilters(chosen: AppliedFilters) {
      const { searchText } = state.get().filters;
      // At once, because what is chosen while it loads would come to nothing.
      patch({ isSheetOpen: false });
      await load({ searchText, ...chosen });
    },

    async removeFilter(chip: FilterChip) {
      const left = withoutChip(chip, state.get(), route);
      if (!left) return leave();
      patch({ chips: left.chips, ...(chip.type === 'search' && { text: '' }) });
      await load(left.filters);
    },

    async handleSearch() {
      const { text, filters } = state.get();
      if (text.trim()) await load({ ...filters, searchText: text.trim() });
      else showToastMessage(getPack(listStrings).blankSearch);
    },

    /** Typing asks for nothing, but emptying the box ends the search. */
    async handleTextChange(text: string) {
      const { filters, chips } = state.get();
      patch({ text });
      if (text.trim() || !filters.searchText) return;
      patch({ chips: chips.filter(({ type }) => type !== 'search') });
      await load({ ...filters, searchText: undefined });
    },
  };
}

export type FilteredList = ReturnType<typeof createFilteredList>;
