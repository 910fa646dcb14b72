import { useEffect } from 'react';

import { Stores } from '@/core/api/Stores';
import { createStore } from '@/lib/createStore';
import { readId, readList, readRecord } from '@/lib/read';
import { useStore } from '@/lib/useStore';

const STORE_NAME = 'shopify';

/** The same store for every member. */
const found = createStore<string | null>(null);

async function findStore() {
  const answer = readRecord(await Stores.searchStore('Shopify'));
  const items = readList(answer.items ?? readRecord(answer.data).items, readRecord);
  const store = items.find(({ name }) => String(name).trim().toLowerCase() === STORE_NAME);
  return readId(store?.id) ?? null;
}

/** The marketplace's own store that stands for the outside shops, searched for where the caller has no id. */
export function useShopifyStoreId(storeId: string | undefined): string | null {
  const known = useStore(found);

  useEffect(() => {
    if (storeId) found.set(storeId);
    // Without the store its card just stays away.
    else if (!found.get())
      findStore().then(
        (id) => id && found.set(id),
        () => undefined,
      );
  }, [storeId]);

  return storeId ?? known;
}
