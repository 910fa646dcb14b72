/*
 * Shows products in a two-column grid under a search box, with a sheet of filters. The products
 * from the route parameters are read through readProduct, and useViewAll decides whether these or
 * the results of a search or filter are on show. The sheet's submit runs through useSubmit, whose
 * busy flag goes back to the sheet.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { readList } from '@/lib/read';
import { useSubmit } from '@/lib/useSubmit';
import { ProductCard } from '@/market/catalogue/card/ProductCard';
import { BottomSheet } from '@/market/catalogue/filters/BottomSheet';
import type { ProductFilters } from '@/market/catalogue/filters/ProductFilters';
import { ShopShortcuts } from '@/market/catalogue/list/ShopShortcuts';
import { Grid } from '@/market/catalogue/rows/Grid';
import { handleAddToCart } from '@/market/product/cartActions';
import { productStrings } from '@/market/product/productStrings';
import { readProduct } from '@/market/product/readProduct';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { IconButton } from '@/ui/buttons/IconButton';
import { SearchInput } from '@/ui/list/SearchInput';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { useViewAll } from './useViewAll';

export function ViewAllProdcuttScreen() {
  const { filter, noResults } = useStrings();
  const strings = usePack(productStrings);
  // `bigBuy` belongs to the route and not to a product, so each card gets the same value, also
  // once a search has replaced the opener's products.
  const { data, bigBuy } = useRouteParams(screens.ViewAllProdcuttScreen);
  // Openers may pass partial products with numeric ids, so the parameters are read like a server
  // answer. useViewAll keeps no copy of this list, so changed parameters show as long as no
  // results stand in their place.
  const list = useViewAll(readList(data, readProduct));
  const sheet = useSheet();
  // The order matters: the sheet closes only after the request has succeeded. When applyFilters
  // rejects, the close is skipped and the sheet stays open for another try.
  const filtering = useSubmit(async (filters: ProductFilters) => {
    await list.applyFilters(filters);
    sheet.close();
  });

  return (
    <BrandScreen title={strings.allProducts} right={<ShopShortcuts />} scroll={false}>
      <View style={styles.searchRow}>
        <SearchInput
          value={list.text}
          placeholder={strings.searchProduct}
          onChangeText={list.search}
          style={styles.search}
        />
        <IconButton icon="sliders" label={filter} variant="primary" size={19} onPress={sheet.open} />
      </View>
      <Grid
        columns={2}
        data={list.products}
        ListEmptyComponent={<EmptyState icon="search" title={noResults} />}
        renderItem={(item) => (
          <ProductCard item={item} bigBuy={bigBuy} onPressAddToCart={handleAddToCart} style={styles.card} />
        )}
      />
      <BottomSheet
        isVisible={sheet.visible}
        busy={filtering.busy}
        onPressCancle={sheet.close}
        onSubmit={filtering.submit}
      />
    </BrandScreen>
  );
}

/**
 * `flex: 1` gives the search box the width that the filter button leaves in the row.
 */
const styles = StyleSheet.create({
  searchRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  search: { flex: 1 },
  card: { width: '100%', minHeight: 0, flexGrow: 1 },
});
