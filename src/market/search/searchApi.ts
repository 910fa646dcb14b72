import { SearchProduct } from '@/core/api/SearchProduct';
import { Stores } from '@/core/api/Stores';
import { hearts } from '@/market/catalogue/hearts';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProductItems } from '@/market/product/readProduct';
import { readStores, type StoreSummary } from '@/market/store/StoreRecord';

export const SEARCH_PAUSE_MS = 300;

export async function findProducts(text: string): Promise<ProductRecord[]> {
  const hear = hearts.ask();
  const products = readProductItems(await SearchProduct.search(text));
  hear(products);
  return products;
}

export const findStores = async (text: string): Promise<StoreSummary[]> =>
  readStores(await Stores.searchStore(text));

/** What one of the searches has found is worth showing when the other fails; nothing is not. */
export async function findProductsAndStores(text: string) {
  const searches = [findProducts(text), findStores(text)] as const;
  const [products, stores] = await Promise.all([searches[0].catch(() => []), searches[1].catch(() => [])]);
  if (products.length + stores.length === 0) await Promise.all(searches);
  return { products, stores };
}
