/*
 * Builds the search screen: a two-column list of hits under a search header, and the sheets for
 * country, product, orders and cart. One search object feeds the header, the list, the country
 * picker and the product sheet, so a changed country reaches both the search and an opened
 * product. A press on a hit sets the id that the product sheet gets. From there the member can go
 * on to the cart, and from the cart to the orders.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { CartButton } from '@/market/partner/cart/CartButton';
import { useShopifyCart } from '@/market/partner/cart/partnerCart';
import { ShopifyCartSheet } from '@/market/partner/cart/ShopifyCartSheet';
import { MyShopifyOrders } from '@/market/partner/orders/MyShopifyOrders';
import { ProductSheet } from '@/market/partner/ProductSheet';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { Chip } from '@/ui/buttons/Chip';
import { PagedList } from '@/ui/list/PagedList';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { CountryPicker } from './CountryPicker';
import { ExploreHeader } from './ExploreHeader';
import { exploreStrings } from './exploreStrings';
import { HitCard } from './HitCard';
import { useExploreSearch } from './useExploreSearch';

/** Searches the outside shops that Corvanta buys from for the member. */
export function ShopifyExploreScreen() {
  // Without a q the query starts empty and the header shows its suggestions; the "see all" links
  // of the home pass one.
  const { q = '' } = useRouteParams(screens.ShopifyExplore);
  const strings = usePack(exploreStrings);
  // Called once here and passed down: a second call in a child would hold its own text, query and
  // country.
  const search = useExploreSearch(q);
  const { count } = useShopifyCart();
  // Closing the sheet sets the id back to undefined, so that a press on the same hit counts as a
  // change again.
  const [productId, setProductId] = useState<string>();
  const countries = useSheet();
  const orders = useSheet();
  const cart = useSheet();

  // The header is handed to the list as its header rather than placed above it. The store id for
  // the product sheet is undefined until a page of results has brought one.
  return (
    <BrandScreen
      title=""
      scroll={false}
      right={
        <View style={styles.bar}>
          <Chip label={strings.shopWalletMyOrders} onPress={orders.open} style={styles.orders} />
          <CartButton count={count} onPress={cart.open} />
        </View>
      }
    >
      <PagedList
        source={search.results}
        columns={2}
        contentContainerStyle={styles.grid}
        header={<ExploreHeader search={search} onCountry={countries.open} />}
        empty={<EmptyState icon="search" title={strings.shopExploreEmpty} />}
        renderItem={({ item }) => <HitCard hit={item} onPress={() => setProductId(item.id)} />}
      />
      <CountryPicker
        visible={countries.visible}
        current={search.country}
        onClose={countries.close}
        onPick={search.setCountry}
      />
      <ProductSheet
        id={productId}
        country={search.country}
        storeId={search.storeId}
        onClose={() => setProductId(undefined)}
        onOpenCart={cart.open}
      />
      <MyShopifyOrders visible={orders.visible} onClose={orders.close} />
      <ShopifyCartSheet visible={cart.visible} onClose={cart.close} onOrders={orders.open} />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  bar: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  orders: { flexShrink: 1 },
  grid: { paddingHorizontal: 10 },
});
