/*
 * Wraps the catalogue's product card for the home, with the home's own cart messages and a tall
 * image in the compact form. renderCard gives the plain form, for lists that take a render
 * function.
 */
import { getPack } from '@/i18n/usePack';
import { ProductCard } from '@/market/catalogue/card/ProductCard';
import { toggleInCart } from '@/market/catalogue/cartEntries';
import { homeStrings } from '@/market/home/homeStrings';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/**
 * Runs on a press, outside rendering, so the texts come from getPack and not from the usePack
 * hook.
 */
function handleAddToCart(product: ProductRecord) {
  const { cartAdded, cartRemoved } = getPack(homeStrings);
  void toggleInCart(product, { added: cartAdded, removed: cartRemoved });
}

export function HomeProductCard({ product, compact }: { product: ProductRecord; compact?: boolean }) {
  return (
    <ProductCard
      item={product}
      bigBuy={product.isBigBuy}
      compact={compact}
      onPressAddToCart={handleAddToCart}
      styleImage={compact ? styles.tall : undefined}
    />
  );
}

export const renderCard = (product: ProductRecord) => <HomeProductCard product={product} />;

const styles = StyleSheet.create({
  tall: { width: '100%', aspectRatio: 0.72, backgroundColor: P.surfaceAlt },
});
