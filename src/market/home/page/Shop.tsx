/*
 * Joins the toolbar, the category chips and the body of the shop. The view passed in holds the
 * search text and the selection, and useHomeListings supplies the listings for the category. A
 * search text replaces the whole wall with quick results; otherwise the wall carries either the
 * sale or the storefront above its cells. Those rows report through onSettled, and until then the
 * cells stay empty.
 */
import { useState } from 'react';

import { blackFridayStrings } from '@/config/season/blackFridayStrings';
import { usePack } from '@/i18n/usePack';
import type { Category } from '@/market/catalogue/Category';
import { openCategory } from '@/market/catalogue/list/openCategory';
import { ShopToolbar } from '@/market/home/header/ShopToolbar';
import { ZibboCategoryChips } from '@/market/home/header/ZibboCategoryChips';
import { homeStrings } from '@/market/home/homeStrings';
import { RowHeader } from '@/market/home/RowHeader';
import { BlackFridayShowcase } from '@/market/home/sale/BlackFridayShowcase';
import { ProductWall } from '@/market/home/wall/ProductWall';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { InTurn } from '@/ui/layout/InTurn';
import { useRefreshControl } from '@/ui/list/useRefreshControl';
import { EmptyState } from '@/ui/states/EmptyState';

import { renderCard } from './HomeProductCard';
import { QuickFind } from './QuickFind';
import { ShelfSkeleton } from './ShelfSkeleton';
import { Storefront } from './Storefront';
import { useHomeListings } from './useHomeListings';
import type { useHomeView } from './useHomeView';

/** Everything to buy. Nothing is asked for until it is mounted. */
export function Shop({ view, day }: { view: ReturnType<typeof useHomeView>; day?: string }) {
  const strings = usePack(homeStrings);
  const saleStrings = usePack(blackFridayStrings);
  const listings = useHomeListings(view.categoryId);
  const refreshControl = useRefreshControl(listings);
  // Trimmed, so a text of spaces alone leaves the storefront in place.
  const query = view.searchText.trim();
  const [areRowsSettled, setRowsSettled] = useState(false);
  // Holding the cells back keeps products from appearing under rows that are still loading and
  // would push them down. The wall's title goes by the same list, so it waits too.
  const wall = areRowsSettled ? listings.wall : [];

  // The order matters: a press on the selected category clears it, whatever its name. Other
  // categories are handed to openCategory with the products already listed; narrowing the home in
  // place is wired to the Storefront instead.
  function toggleCategory(category: Category) {
    if (category.id === view.categoryId) view.showAll();
    else if (category.name === 'All') navigate(screens.AllCategory);
    else openCategory(category, { products: listings.products });
  }

  // Passing between the storefront and the sale changes the key of the wall, which mounts it
  // afresh instead of reusing the old one with its state.
  return (
    <>
      <ShopToolbar searchText={view.searchText} onSearchText={view.setSearchText} />
      <ZibboCategoryChips
        categories={listings.categories}
        selectedId={view.categoryId}
        special={view.special}
        onAll={view.showAll}
        onBlackFriday={view.showSale}
        onPress={toggleCategory}
      />
      {query ? (
        <QuickFind query={query} />
      ) : (
        <ProductWall key={view.special} cells={wall} refreshControl={refreshControl}>
          {view.special === 'bf' ? (
            <InTurn skeleton={<ShelfSkeleton />} onSettled={setRowsSettled}>
              <BlackFridayShowcase
                renderCard={renderCard}
                initialDay={day}
                isPulled={listings.refreshing}
                fallback={<EmptyState icon="tag" title={saleStrings.noEvent} />}
              />
            </InTurn>
          ) : (
            <Storefront
              listings={listings}
              categoryId={view.categoryId}
              onCategory={view.narrowTo}
              onSettled={setRowsSettled}
            />
          )}
          {wall.length > 0 && <RowHeader title={strings.wallTitle} />}
        </ProductWall>
      )}
    </>
  );
}
