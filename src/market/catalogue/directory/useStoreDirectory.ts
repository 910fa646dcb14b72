/*
 * Holds the directory's search text, sort order and facet choices, and loads the matching stores
 * page by page. A change of the choices makes a new query, and the query is part of the list's
 * key. An answer that carries facets also renews the options for the pickers.
 */
import { useState } from 'react';

import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { usePagedList } from '@/lib/usePagedList';

import {
  type DirectoryFacets,
  type DirectorySort,
  type Facet,
  fetchStoreDirectory,
} from './fetchStoreDirectory';

const SEARCH_PAUSE_MS = 350;

interface Choices {
  text: string;
  sort: DirectorySort;
  category?: Facet;
  country?: Facet;
}

export function useStoreDirectory() {
  const [choices, setChoices] = useState<Choices>({ text: '', sort: 'newest' });
  const [facets, setFacets] = useState<DirectoryFacets>({ categories: [], countries: [] });
  const settledText = useDebouncedValue(choices.text, SEARCH_PAUSE_MS);

  const query = {
    // An emptied box does not wait for the pause.
    search: choices.text && settledText.trim(),
    category: choices.category?.id,
    country: choices.country?.id,
    sort: choices.sort,
  };
  // The facets live in their own state, so the pickers keep their options while another query
  // loads. An aborted request must not write them, or a late answer to an old query could replace
  // newer options.
  const shops = usePagedList(['store-directory', query], async (page, { signal }) => {
    const answer = await fetchStoreDirectory({ ...query, page }, signal);
    if (answer.facets && !signal.aborted) setFacets(answer.facets);
    return answer;
  });

  // A failed refresh takes the rows away too; only a failed next page leaves them.
  const hasFailed = shops.error !== undefined && !shops.moreFailed;

  return {
    shops: hasFailed ? { ...shops, status: 'failed' as const, items: [], hasMore: false } : shops,
    facets,
    choices,
    isNarrowed: Boolean(query.search || query.category || query.country),
    choose: (change: Partial<Choices>) => setChoices((now) => ({ ...now, ...change })),
    // The sort order survives, since it narrows nothing; the category and country vanish because
    // the new record leaves them out.
    clear: () => setChoices(({ sort }) => ({ text: '', sort })),
  };
}

export type StoreDirectory = ReturnType<typeof useStoreDirectory>;
