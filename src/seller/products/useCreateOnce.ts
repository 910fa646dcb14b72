import { useState } from 'react';

import { Product } from '@/core/api/Product';
import { isRefusal } from '@/core/http/readFailure';
import { requireRecord } from '@/core/http/requireRecord';
import type { UnknownRecord } from '@/lib/read';
import { buildProductForm, type ProductForm } from '@/market/product/ProductForm';

import { fetchSellerProducts, type SellerProduct } from './SellerProduct';

/** A new product comes first. */
export const NEWEST = { page: 1, limit: 20 };

interface Attempt {
  form: ProductForm;
  typed: unknown;
}

/** The name counts too: the same SKU may be on an older product, which must stay as it is. */
const isMadeBy = ({ sku, name }: SellerProduct, { form }: Attempt) =>
  sku === form.sku && name.trim() === form.name.trim();

/** Creates one product, however many tries that takes: one whose answer got lost may have made it already. */
export function useCreateOnce() {
  const [unsure, setUnsure] = useState<Attempt[]>([]);

  /** `typed` is what the form was made of. A refusal may come as an answer without a `productId`. */
  return async (form: ProductForm, typed: unknown): Promise<UnknownRecord> => {
    try {
      const newest = unsure.length > 0 ? await fetchSellerProducts(NEWEST) : [];
      const made = newest.find((product) => unsure.some((attempt) => isMadeBy(product, attempt)));
      if (made && typed !== unsure.at(-1)?.typed)
        await Product.editProduct(await buildProductForm({ storeId: made.storeId, ...form }), made.id);
      const answer = made
        ? { productId: made.id }
        : requireRecord(await Product.addNewProduct(await buildProductForm(form)));
      setUnsure([]);
      return answer;
    } catch (error) {
      if (!isRefusal(error)) setUnsure([...unsure, { form, typed }]);
      throw error;
    }
  };
}
