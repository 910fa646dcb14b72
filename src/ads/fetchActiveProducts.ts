import { Product } from '@/core/api/Product';
import type { PageFetcher } from '@/lib/createPager';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProductItems } from '@/market/product/readProduct';

const PAGE_SIZE = 50;

/** What the seller has on sale, in all their stores. */
export const fetchActiveProducts: PageFetcher<ProductRecord> = async (page, { signal }) => {
  const query = { status: 'Active', page, limit: PAGE_SIZE };
  const items = readProductItems(await Product.sellerProducts(query, signal));
  return { items, hasMore: items.length === PAGE_SIZE };
};
