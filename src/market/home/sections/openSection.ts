import type { FilterChip } from '@/market/catalogue/list/filterChips';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

/** Opens one of the home's lists in full, under the chip that names it. */
export function openSection(products: ProductRecord[], filterLabel: FilterChip) {
  navigate(screens.FilteredProducts, {
    products,
    isPopularProducts: false,
    fromBuyerHome: true,
    filters: { selctedTypeArtical: 'newest' },
    filterLabel,
  });
}
