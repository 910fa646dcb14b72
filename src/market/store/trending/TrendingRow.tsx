/*
 * Shows the trending items of partner shops as a horizontal row. Pressing a card opens the product
 * sheet or the shop's own page, depending on whether the item has an id, and the cart sheet opens
 * from the product sheet.
 */
import { useState } from 'react';

import { openWebUrl } from '@/core/openWebUrl';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { HorizontalProductList } from '@/market/catalogue/rows/HorizontalProductList';
import { ShopifyCartSheet } from '@/market/partner/cart/ShopifyCartSheet';
import { deviceCountry } from '@/market/partner/client/countries';
import { ProductSheet } from '@/market/partner/ProductSheet';
import { storeStrings } from '@/market/store/storeStrings';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { getShopifyTrending } from './getShopifyTrending';
import { TrendingCard } from './TrendingCard';
import type { TrendingItem } from './TrendingItem';

/** An extra of the store page, which does without it when it fails to load. */
export function TrendingRow() {
  const strings = usePack(storeStrings);
  const language = useLanguage();
  // The language is the load's key, so switching it asks for a list in the new one.
  const { data: items } = useLoad([language], () => getShopifyTrending(language));
  // Doubles as the product sheet's state: an id selects its product, and closing sets it back to
  // undefined.
  const [selectedId, setSelectedId] = useState<string>();
  const cart = useSheet();
  // Covers loading, failure and an empty list alike. It has to stay below the hooks, which React
  // needs in the same order on each render.
  if (!items?.length) return null;

  // An id wins over a url. With neither, the press does nothing, and the toast appears only when
  // the url could not be opened.
  async function openTrending({ id, url }: TrendingItem) {
    if (id) setSelectedId(id);
    else if (url && !(await openWebUrl(url))) toast.show(strings.shopTrendOpenError);
  }

  return (
    <View style={styles.row}>
      <HorizontalProductList
        header={strings.trending}
        showLeftHeader={false}
        data={items}
        renderItem={(item) => <TrendingCard item={item} onPress={() => void openTrending(item)} />}
      />
      <ProductSheet
        id={selectedId}
        country={deviceCountry()}
        onClose={() => setSelectedId(undefined)}
        onOpenCart={cart.open}
      />
      <ShopifyCartSheet visible={cart.visible} onClose={cart.close} />
    </View>
  );
}

// Reaches past the grid's padding to the edges of the screen.
const styles = StyleSheet.create({ row: { marginTop: 16, marginHorizontal: -10 } });
