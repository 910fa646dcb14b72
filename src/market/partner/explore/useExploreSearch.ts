/*
 * Holds the state of the product search and loads its pages. The text is what stands in the field;
 * the query is what was last submitted, and with the country and the language it forms the key of
 * the paged list. A new query or country therefore changes the key. Errors are shown as a toast.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { serverWords } from '@/core/http/serverWords';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { usePagedList } from '@/lib/usePagedList';
import { deviceCountry } from '@/market/partner/client/countries';
import { searchShopify } from '@/market/partner/client/partnerCatalogueApi';
import type { PartnerHit } from '@/market/partner/client/PartnerProduct';
import { toast } from '@/ui/toast';

import { exploreStrings } from './exploreStrings';

const MIN_LENGTH = 2;

/** A product may be found twice, so its place tells the two apart. */
export type ListedHit = PartnerHit & { key: string };

export function useExploreSearch(initialQuery: string) {
  const strings = usePack(exploreStrings);
  const lang = useLanguage();
  const [text, setText] = useState(initialQuery);
  const [query, setQuery] = useState(initialQuery.trim());
  const [country, setCountry] = useState(deviceCountry);
  const [storeId, setStoreId] = useState<string>();
  // The query is trimmed, so "a " counts as one character; below the minimum the list gets a null
  // key instead of a search.
  const isSearching = query.length >= MIN_LENGTH;

  const results = usePagedList<ListedHit>(
    isSearching ? ['shopify', query, country, lang] : null,
    async (_page, { cursor, offset, signal }) => {
      // A hit "p1" at index 3 of a page with offset 20 gets the key "p1 23". A page without a
      // store id leaves the last known one in place.
      const page = await searchShopify({ query, country, lang, cursor }, signal);
      if (page.storeId) setStoreId(page.storeId);
      return {
        items: page.items.map((hit, index) => ({ ...hit, key: `${hit.id} ${offset + index}` })),
        hasMore: page.cursor !== null,
        cursor: page.cursor ?? undefined,
        total: page.total,
      };
    },
    ({ key }: ListedHit) => key,
  );

  // As an effect event it reads the current strings without being a dependency, so a change of
  // language does not show the same error again.
  const tell = useEffectEvent((error: unknown) => toast.show(serverWords(error) ?? strings.shopExploreError));
  const { error } = results;
  useEffect(() => {
    if (error) tell(error);
  }, [error]);

  /** The same words again search anew. */
  function submit(words = text) {
    // The field keeps the words as given, while the query is trimmed. An unchanged query leaves
    // the key as it was, so reload has to ask again.
    const wanted = words.trim();
    setText(words);
    setQuery(wanted);
    if (wanted === query) void results.reload();
  }

  return { text, setText, submit, query, isSearching, country, setCountry, storeId, results };
}
