import { Product } from '@/core/api/Product';
import { readList, readRecord } from '@/lib/read';
import { hearts } from '@/market/catalogue/hearts';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { isReviewed } from '@/market/product/productRules';
import { readProduct } from '@/market/product/readProduct';

export interface ProductPage {
  details: ProductRecord;
  related: ProductRecord[];
}

/** An ordinary product may be opened from a wholesale list; it has no `productData` and stays as it is. */
function withPartnerData(product: ProductRecord): ProductRecord {
  if (!product.productData) return product;
  const { id = product.id, name = product.name, description, imageData } = product.productData;
  return { ...product, id, name, description: description ?? product.description, gallery: imageData.images };
}

/** A reload asks the server not to count another view. */
export async function fetchProductPage(
  productId: string,
  { bigBuy, isReload }: { bigBuy?: boolean; isReload?: boolean } = {},
): Promise<ProductPage> {
  const hear = hearts.ask();
  const answer = readRecord(
    await Product.productDetails(productId, {
      isBigBuy: bigBuy || undefined,
      action: isReload ? false : undefined,
    }),
  );
  const product = readProduct(answer.productDetails);
  if (!product) throw new Error('The answer holds no product');
  const related = readList(answer.relatedProducts, readProduct).filter(isReviewed);
  hear(bigBuy ? [] : [product, ...related]);
  return { details: bigBuy ? withPartnerData(product) : product, related };
}
