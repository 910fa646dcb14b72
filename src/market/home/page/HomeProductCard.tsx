import { use } from 'react';

import { getPack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { ProductCard } from '@/market/catalogue/card/ProductCard';
import { toggleInCart, useIsInCart } from '@/market/catalogue/cartEntries';
import { homeStrings } from '@/market/home/homeStrings';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { HomeLikes } from './homeLikes';

function handleAddToCart(product: ProductRecord) {
  const { cartAdded, cartRemoved } = getPack(homeStrings);
  void toggleInCart(product, { added: cartAdded, removed: cartRemoved });
}

/** Follows its own heart and cart line, so that a tap redraws no other product. */
export function HomeProductCard({ product, compact }: { product: ProductRecord; compact?: boolean }) {
  const { id, isBigBuy } = product;
  const likes = use(HomeLikes);
  const isWishlist = useStore(likes.overrides, (all) => all[id]) ?? product.isWishlist;
  const isInCart = useIsInCart(id);

  return (
    <ProductCard
      item={{ ...product, isWishlist }}
      bigBuy={isBigBuy}
      compact={compact}
      cartItems={isInCart ? [{ productId: id }] : []}
      onPresslike={(item) => void likes.toggle(item)}
      onPressAddToCart={handleAddToCart}
      styleImage={compact ? styles.tall : undefined}
    />
  );
}

export const renderCard = (product: ProductRecord) => <HomeProductCard product={product} />;

const styles = StyleSheet.create({
  tall: { width: '100%', aspectRatio: 0.72, backgroundColor: P.surfaceAlt },
});
