import { toLocalFile } from '@/core/media/localFiles';
import { fileNameFromUrl } from '@/lib/fileNames';
import { mimeTypeOf } from '@/lib/mimeTypeOf';
import { mediaName, type ProductForm } from '@/market/product/ProductForm';
import { coverOf } from '@/market/product/productRules';
import type { FormFile } from '@/platform/transfer';

import type { ProductMedium, SellerProduct } from './SellerProduct';

/** The server takes a product whole, so media that it has are sent again. */
async function resentMedium(
  { path, url, mime, type, altText }: ProductMedium,
  index: number,
): Promise<FormFile> {
  const name = fileNameFromUrl(url);
  return {
    uri: path ?? (await toLocalFile(url, name)),
    type: mime ?? mimeTypeOf(name) ?? (type === 'VIDEO' ? 'video/mp4' : 'image/jpeg'),
    name: mime ? mediaName(index, mime) : (altText ?? name),
  };
}

/** An older product may have a cover and no gallery. */
export function mediaOf(product: SellerProduct): ProductMedium[] {
  const cover = coverOf(product);
  return product.gallery.length === 0 && cover ? [{ url: cover }] : product.gallery;
}

/** An edit keeps only media that the server has by an id, so any other is sent again. */
export const withFiles = (gallery: readonly ProductMedium[]): Promise<ProductMedium[]> =>
  Promise.all(
    gallery.map(async (medium, index) => {
      if (medium.id || medium.path) return medium;
      const { uri, type } = await resentMedium(medium, index);
      return { ...medium, path: uri, mime: type };
    }),
  );

/** The form that sends a product as it is, with `changes`. */
export async function resentProduct(
  product: SellerProduct,
  changes: Pick<ProductForm, 'status'> & Partial<ProductForm>,
): Promise<ProductForm> {
  const units = JSON.stringify(product.units ?? {});
  return {
    name: product.name,
    price: product.price ?? 0,
    currency: product.currency,
    tax: product.tax,
    shipping: product.shipping,
    description: product.description,
    country: product.country,
    condition: product.condition,
    note: product.note,
    total: product.total,
    sold: product.sold,
    remained: product.remained,
    storeId: product.storeId,
    categoryId: product.categoryId,
    sku: product.sku,
    weight: product.weight,
    width: product.width,
    height: product.height,
    length: product.length,
    defaultPrice: product.defaultPrice,
    costPerItem: product.costPerItem,
    units: units === '{}' ? undefined : units,
    images: await Promise.all(mediaOf(product).map(resentMedium)),
    ...changes,
  };
}
