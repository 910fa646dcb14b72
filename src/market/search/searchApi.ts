import { SearchProduct } from '@/core/api/SearchProduct';
import { Stores } from '@/core/api/Stores';
import { hearts } from '@/market/catalogue/hearts';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProductItems } from '@/market/product/readProduct';
import { readStores, type StoreSummary } from '@/market/store/StoreRecord';

export const SEARCH_PAUSE_MS = 300;

// A search that fails has found nothing; the member sees no error.
export async function findProducts(text: string): Promise<ProductRecord[]> {
  const hear = hearts.ask();
  const products = await SearchProduct.search(text).then(readProductItems, () => []);
  hear(products);
  return products;
}

export const findStores = (text: string): Promise<StoreSummary[]> =>
  Stores.searchStore(text).then(readStores, () => []);

export async function findProductsAndStores(text: string) {
  const [products, stores] = await Promise.all([findProducts(text), findStores(text)]);
  return { products, stores };
}
