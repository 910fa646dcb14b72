import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import type { Category } from '@/market/catalogue/Category';

import { type FilterDraft, toDraft } from './filterDraft';
import { categoryFilter, type ProductFilters } from './ProductFilters';

export interface DraftSources {
  isVisible: boolean;
  /** The category chosen at first, and again whenever this changes. */
  selectedCategories1?: readonly Category[] | null;
  /** The filters in force, which the sheet shows each time it opens. */
  selectedFilters?: ProductFilters;
  /** The tokens to show when `selectedFilters` names none. */
  selectedTokens?: readonly string[];
}

/** The choices outlive a closing, and follow the caller's filters while the sheet shows. */
export function useFilterDraft({
  isVisible,
  selectedCategories1,
  selectedFilters,
  selectedTokens: tokens,
}: DraftSources) {
  const [draft, setDraft] = useState(() =>
    toDraft(selectedFilters ?? {}, { category: selectedCategories1?.[0], tokens }),
  );
  const change = (choices: Partial<FilterDraft>) => setDraft((now) => ({ ...now, ...choices }));

  const given = { filters: isVisible ? selectedFilters : undefined, categories: selectedCategories1 };
  const [seen, setSeen] = useState(given);
  if (!isEqual(seen, given)) {
    setSeen(given);
    if (!isEqual(seen.categories, given.categories)) change(categoryFilter(given.categories?.[0]));
    else if (given.filters)
      setDraft(toDraft(given.filters, { category: given.categories && draft.selectedCategories, tokens }));
  }

  return { draft, change };
}
