import { useLoad } from '@/lib/useLoad';

import { productChanges } from './productChanges';
import { fetchProduct } from './SellerProduct';

/** The product behind a row, for a list whose answer tells nothing of the sizes and colours. */
export const useProductOfRow = (id: string) =>
  useLoad(['product-of-row', id], () => fetchProduct(id), productChanges).data;
