/*
 * Lays out three ready lists as sections: new listings in a sideways row, trending categories in a
 * two-column grid and sellers as rows. It loads nothing itself; the lists come from the parent,
 * and a section whose list is empty is left out with its heading, so three empty lists draw
 * nothing.
 */
import type { TrendingCategory } from '@/market/catalogue/Category';
import { SideScroller } from '@/market/catalogue/rows/SideScroller';
import type { ProductRecord } from '@/market/product/ProductRecord';
import type { StoreSummary } from '@/market/store/StoreRecord';
import { View } from '@/ui/primitives';

import { CategoryTile } from './CategoryTile';
import { ProductTile } from './ProductTile';
import { SearchSection } from './SearchSection';
import { searchStyles } from './searchStyles';
import { searchTexts as texts } from './searchTexts';
import { StoreRow } from './StoreRow';

/**
 * Further sellers are cut off in the order given: of 12, the first 8 are shown.
 */
const MAX_SELLERS = 8;

interface Props {
  listings: ProductRecord[];
  categories: TrendingCategory[];
  sellers: StoreSummary[];
}

/** What the search offers while its field is empty. */
export function BrowseSections({ listings, categories, sellers }: Props) {
  // The conditions say `length > 0` because a bare `length` of 0 would itself be rendered, and
  // React Native does not allow a number outside a text element.
  return (
    <>
      {listings.length > 0 && (
        <SearchSection eyebrow={texts.newEyebrow} title={texts.newTitle} bleed>
          <SideScroller
            data={listings}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => <ProductTile item={item} />}
          />
        </SearchSection>
      )}
      {categories.length > 0 && (
        <SearchSection eyebrow={texts.trendingEyebrow} title={texts.trendingTitle}>
          <View style={searchStyles.grid}>
            {categories.map((category) => (
              <CategoryTile key={category.id} category={category} />
            ))}
          </View>
        </SearchSection>
      )}
      {sellers.length > 0 && (
        <SearchSection eyebrow={texts.sellersEyebrow} title={texts.sellersTitle}>
          {sellers.slice(0, MAX_SELLERS).map((store) => (
            <StoreRow key={store.id} store={store} />
          ))}
        </SearchSection>
      )}
    </>
  );
}
