/*
 * Pages through one partner's products, filtered by a search text and a deals switch. Edits reach
 * `search` at once, while the list is keyed by the debounced copy.
 */
import { useState } from 'react';

import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { usePagedList } from '@/lib/usePagedList';
import { affiliatePartnerProducts } from '@/market/home/affiliate/affiliateApi';

const TYPING_PAUSE_MS = 350;

export function usePartnerProducts(slug: string) {
  const [search, setSearch] = useState({ text: '', deals: false });
  const [partnerName, setPartnerName] = useState<string>();
  // Cleared text passes a pause of 0 instead of 350 ms.
  const { text, deals } = useDebouncedValue(search, search.text === '' ? 0 : TYPING_PAUSE_MS);
  const q = text.trim();

  const list = usePagedList([slug, q, deals], async (page, { offset, signal }) => {
    const { items, total, partnerName: name } = await affiliatePartnerProducts(slug, { q, deals, page });
    if (name && !signal.aborted) setPartnerName(name);
    // An empty page ends the list even when `total` promises more. With a total of 45, 20 items at
    // offset 20 leave more, and 5 at offset 40 do not.
    return { items, hasMore: items.length > 0 && offset + items.length < total };
  });

  return {
    search,
    change: (part: Partial<typeof search>) => setSearch({ ...search, ...part }),
    partnerName,
    list,
  };
}
