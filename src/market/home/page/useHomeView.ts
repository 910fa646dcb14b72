import { useState } from 'react';

import { useOnChange } from '@/lib/useOnChange';
import type { Category } from '@/market/catalogue/Category';

interface HomeView {
  special: 'all' | 'bf';
  /** Narrows the curated rows. */
  categoryId?: string;
  searchText: string;
}

const WHOLE_SHOP: HomeView = { special: 'all', searchText: '' };
const SALE: HomeView = { special: 'bf', searchText: '' };

/** What the home shows. A promotion that names a day opens it on the sale, each time that it opens it. */
export function useHomeView(opening: { day?: string }) {
  const [view, setView] = useState(opening.day ? SALE : WHOLE_SHOP);
  useOnChange(opening, () => opening.day && setView(SALE));

  return {
    ...view,
    showAll: () => setView(WHOLE_SHOP),
    showSale: () => setView(SALE),
    setSearchText: (searchText: string) => setView({ ...view, searchText }),
    /** Choosing the selected category again lets go of it. */
    narrowTo: ({ id }: Category) =>
      setView({ ...WHOLE_SHOP, categoryId: id === view.categoryId ? undefined : id }),
  };
}
