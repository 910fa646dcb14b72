import { createAccountStore } from '@/lib/createAccountStore';
import { useChanged } from '@/lib/useChanged';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useStore } from '@/lib/useStore';

import { productChanges } from './productChanges';
import { fetchProduct, type SellerProduct } from './SellerProduct';

/** As each was last read, so that a row that is scrolled back into view has its figures at once. */
const lastRead = createAccountStore<Partial<Record<string, SellerProduct>>>(() => ({}));

/**
 * The product behind a row, for a list whose answer tells nothing of the sizes and colours. Each new `refreshKey` reads
 * it again.
 */
export function useProductOfRow(id: string, refreshKey: unknown) {
  const { data, renew } = useLoad(
    ['product-of-row', id],
    async (signal) => {
      // Those that are scrolled past must not hold up what the seller does next.
      const product = await fetchProduct(id, undefined, signal);
      lastRead.update((all) => ({ ...all, [id]: product }));
      return product;
    },
    productChanges,
  );
  useOnChange(refreshKey, renew);
  const known = useChanged(
    productChanges,
    useStore(lastRead, (all) => all[id]),
  );
  return data ?? known;
}
