import { mapValues } from 'es-toolkit';
import { createContext } from 'react';

import { createStore } from '@/lib/createStore';
import { toggleWishlist } from '@/market/catalogue/toggleWishlist';
import type { ProductRecord } from '@/market/product/ProductRecord';

/** The hearts changed on one visit. They hold over the lists' own, for every card of the product. */
export function createHomeLikes() {
  const overrides = createStore<Partial<Record<string, boolean>>>({});
  const busyIds = new Set<string>();

  async function toggle(product: ProductRecord) {
    const { id, isBigBuy, isWishlist } = product;
    // The server toggles, so a second tap would take the first one back.
    if (isBigBuy || busyIds.has(id)) return;
    busyIds.add(id);
    const wasLiked = overrides.get()[id] ?? isWishlist;
    if (await toggleWishlist(product)) overrides.update((all) => ({ ...all, [id]: !wasLiked }));
    busyIds.delete(id);
  }

  /** Another screen may have changed a heart again, and a list loaded since then knows. */
  function catchUp(loaded: ProductRecord[]) {
    overrides.update((all) =>
      mapValues(all, (isLiked, id) => {
        const product = loaded.find((other) => other.id === id && !other.isBigBuy);
        return product ? Boolean(product.isWishlist) : isLiked;
      }),
    );
  }

  return { overrides, toggle, catchUp };
}

export const HomeLikes = createContext(createHomeLikes());
