import { createRecordChanges, type RecordChanges } from '@/lib/createRecordChanges';
import { useChanged } from '@/lib/useChanged';
import type { ProductRecord } from '@/market/product/ProductRecord';

type Heart = Pick<ProductRecord, 'id' | 'isWishlist' | 'isBigBuy'>;

const changes = createRecordChanges<Heart>();

/** Which products the member put on the wishlist or took off it. A partner's products, whose ids are others, have no heart. */
export const hearts: RecordChanges<Heart> = {
  ...changes,
  ask() {
    const hear = changes.ask();
    return (products) => hear(products.filter(({ isBigBuy }) => !isBigBuy));
  },
};

/** Whether the product's heart is filled, wherever that was done. */
export function useHeart(product: ProductRecord): boolean {
  const { isWishlist } = useChanged(hearts, product);
  return Boolean(product.isBigBuy ? product.isWishlist : isWishlist);
}
