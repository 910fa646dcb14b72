import { Product } from '@/core/api/Product';
import { Stores } from '@/core/api/Stores';
import type { PageFetcher } from '@/lib/createPager';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProductItems } from '@/market/product/readProduct';
import { isOnMarket, readStores } from '@/market/store/StoreRecord';

const PAGE_SIZE = 50;

/** What the seller has on sale, in all their stores. Nobody would see an ad for what lies in a closed one. */
export const fetchActiveProducts: PageFetcher<ProductRecord> = async (page, { signal }) => {
  const query = { status: 'Active', page, limit: PAGE_SIZE };
  const [answer, stores] = await Promise.all([Product.sellerProducts(query, signal), Stores.list()]);
  const listed = readProductItems(answer);
  const closedIds = readStores(stores).flatMap((store) => (isOnMarket(store) ? [] : store.id));
  const items = listed.filter(({ storeId = '' }) => !closedIds.includes(storeId));
  return { items, hasMore: listed.length === PAGE_SIZE };
};
