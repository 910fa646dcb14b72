/*
 * Turns a search text into product and store records, from one endpoint alone or from both
 * together.
 */
import { SearchProduct } from '@/core/api/SearchProduct';
import { Stores } from '@/core/api/Stores';
import { findInEach } from '@/lib/findInEach';
import { hearts } from '@/market/catalogue/hearts';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProductItems } from '@/market/product/readProduct';
import { readStores, type StoreSummary } from '@/market/store/StoreRecord';

export const SEARCH_PAUSE_MS = 300;

export async function findProducts(text: string): Promise<ProductRecord[]> {
  // The function it returns takes the products once they are read, so `ask` and `hear` span the
  // request.
  const hear = hearts.ask();
  const products = readProductItems(await SearchProduct.search(text));
  hear(products);
  return products;
}

export const findStores = async (text: string): Promise<StoreSummary[]> =>
  readStores(await Stores.searchStore(text));

/**
 * Both searches start before `findInEach` is called, so they run side by side.
 */
export async function findProductsAndStores(text: string) {
  const [products, stores] = await findInEach(findProducts(text), findStores(text));
  return { products, stores };
}
