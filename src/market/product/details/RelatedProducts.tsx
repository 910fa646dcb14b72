/*
 * Shows the related products as a horizontal list of cards, each with the shared add-to-cart
 * handler, or nothing when there are none.
 */
import { usePack } from '@/i18n/usePack';
import { ProductCard } from '@/market/catalogue/card/ProductCard';
import { HorizontalProductList } from '@/market/catalogue/rows/HorizontalProductList';
import { handleAddToCart } from '@/market/product/cartActions';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { productStrings } from '@/market/product/productStrings';

interface Props {
  products: readonly ProductRecord[];
  bigBuy: boolean | undefined;
}

export function RelatedProducts({ products, bigBuy }: Props) {
  const strings = usePack(productStrings);
  // Stays below `usePack`, because hooks must run in the same order on every render, with or
  // without products.
  if (products.length === 0) return null;

  return (
    <HorizontalProductList
      header={strings.related}
      showLeftHeader={false}
      data={products}
      renderItem={(item) => <ProductCard item={item} bigBuy={bigBuy} onPressAddToCart={handleAddToCart} />}
    />
  );
}
