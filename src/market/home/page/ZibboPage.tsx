import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { blackFridayStrings } from '@/config/season/blackFridayStrings';
import { usePack } from '@/i18n/usePack';
import type { Category } from '@/market/catalogue/Category';
import { openCategory } from '@/market/catalogue/list/openCategory';
import { ShopToolbar } from '@/market/home/header/ShopToolbar';
import { ZibboCategoryChips } from '@/market/home/header/ZibboCategoryChips';
import { ZibboTopTabs } from '@/market/home/header/ZibboTopTabs';
import { homeStrings } from '@/market/home/homeStrings';
import { RowHeader } from '@/market/home/RowHeader';
import { BlackFridayShowcase } from '@/market/home/sale/BlackFridayShowcase';
import { ProductWall } from '@/market/home/wall/ProductWall';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { RefreshControl, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { brand } from '@/ui/theme/brand';

import { renderCard } from './HomeProductCard';
import { QuickFind } from './QuickFind';
import { Storefront } from './Storefront';
import { useHomeListings } from './useHomeListings';
import { useHomeView } from './useHomeView';

/** The marketplace home. */
export function ZibboPage() {
  const strings = usePack(homeStrings);
  const saleStrings = usePack(blackFridayStrings);
  const insets = useSafeAreaInsets();
  const opening = useRouteParams(screens.zibboHome);
  const { day } = opening;
  const view = useHomeView(opening);
  const listings = useHomeListings(view.categoryId);
  const query = view.searchText.trim();

  function toggleCategory(category: Category) {
    if (category.id === view.categoryId) view.showAll();
    else if (category.name === 'All') navigate(screens.AllCategory);
    else openCategory(category, { products: listings.products });
  }

  return (
    <View style={[brand.screen, { paddingTop: insets.top }]}>
      <ZibboTopTabs onShop={view.showAll} onSearch={() => navigate(screens.ZibboSearchScreen)} />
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
        <ProductWall
          key={view.special}
          cells={listings.wall}
          refreshControl={<RefreshControl refreshing={listings.refreshing} onRefresh={listings.refresh} />}
        >
          {view.special === 'bf' ? (
            <BlackFridayShowcase
              renderCard={renderCard}
              initialDay={day}
              isPulled={listings.refreshing}
              fallback={<EmptyState icon="tag" title={saleStrings.noEvent} />}
            />
          ) : (
            <Storefront listings={listings} categoryId={view.categoryId} onCategory={view.narrowTo} />
          )}
          {listings.wall.length > 0 && <RowHeader title={strings.wallTitle} />}
        </ProductWall>
      )}
    </View>
  );
}
