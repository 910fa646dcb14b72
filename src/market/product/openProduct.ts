import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import type { ProductRecord } from './ProductRecord';
import { isBigBuyItem } from './productRules';

/** Always a new page, so that a related product opens above the one that shows it. */
export function openProduct(product: ProductRecord, bigBuy = isBigBuyItem(product)) {
  push(screens.productDetails, { data: product, bigBuy, isActiveToday: product.isActiveToday });
}
