import { Product } from '@/core/api/Product';
import { hearts } from '@/market/catalogue/hearts';

import { readStore, type StoreRecord } from './StoreRecord';

/** The store as buyers see it: with the products that are on sale. */
export async function fetchStore(storeId: string): Promise<StoreRecord> {
  const hear = hearts.ask();
  const store = readStore(await Product.getStoreData(storeId));
  if (!store) throw new Error('The answer holds no store');
  hear(store.Product);
  return { ...store, Product: store.Product.filter(({ status }) => status === 'Active') };
}
