/*
 * Loads the seller's products for the chosen store, filters and sort order. Taps in the sheets
 * change `chosen`, applying copies the keys of one sheet into `applied`, and only `applied` and
 * the store shape the query. The list grows by asking for a longer first page, and reloads when
 * the seller returns to it.
 */
import { isEqual, pick } from 'es-toolkit';
import { useState } from 'react';

import { useGrowingList } from '@/lib/useGrowingList';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { ALL_STORES } from '@/seller/kit/storeChoices';
import { productChanges } from '@/seller/products/productChanges';
import { fetchSellerProductRows } from '@/seller/products/SellerProduct';

import { FILTER_KEYS, NO_CHOICES, type ProductChoices, productQuery, SORT_KEYS } from './productChoices';

const STEP = 20;

/** The seller's products with what narrows and sorts them. A choice of a sheet counts once it is applied. */
export function useSellerProducts() {
  const [storeId, setStoreId] = useState(ALL_STORES);
  // `chosen` is left out here, as the updaters below read it from the current state.
  const [{ applied }, setChoices] = useState({ chosen: NO_CHOICES, applied: NO_CHOICES });

  const source = useGrowingList(
    ['seller-products', storeId, applied],
    (limit, signal) => fetchSellerProductRows(productQuery(limit, applied, storeId), signal),
    {
      start: STEP,
      step: STEP,
      changes: {
        ...productChanges,
        // Says whether a product changed elsewhere belongs in this list. With a filter or sort
        // applied it can't be told here where the product would go, so the answer is false.
        takes: (product) =>
          (storeId === ALL_STORES || product.storeId === storeId) && isEqual(applied, NO_CHOICES),
      },
    },
  );
  useOnReturn(useIsWatched(), source.reload);

  // Picks the keys of one sheet only, so applying filters doesn't let an unsaved sort choice
  // through.
  const applyKeys = (keys: readonly (keyof ProductChoices)[]) => () =>
    setChoices((now) => ({ ...now, applied: { ...now.applied, ...pick(now.chosen, keys) } }));

  return {
    source,
    storeId,
    setStoreId,
    isNarrowed: storeId !== ALL_STORES || FILTER_KEYS.some((key) => applied[key]),
    hasFilters: FILTER_KEYS.some((key) => applied[key]),
    hasSorts: SORT_KEYS.some((key) => applied[key]),
    choose: (key: keyof ProductChoices) => (value: string | null) =>
      setChoices((now) => ({ ...now, chosen: { ...now.chosen, [key]: value ?? '' } })),
    applyFilters: applyKeys(FILTER_KEYS),
    applySorts: applyKeys(SORT_KEYS),
    /** "Reset" closes the sort sheet without "Apply", and must still restore the usual order. */
    applyClearedSorts: () =>
      setChoices((now) =>
        SORT_KEYS.some((key) => now.chosen[key])
          ? now
          : { ...now, applied: { ...now.applied, ...pick(now.chosen, SORT_KEYS) } },
      ),
  };
}
