import { isEqual } from 'es-toolkit';

import { getPack } from '@/i18n/usePack';
import type { CartItem } from '@/market/cart/CartItem';
import { quantityOf } from '@/market/cart/cartRules';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { toast } from '@/ui/toast';

/** Which items of which size and colour, and how many of each. */
const contentOf = (items: readonly CartItem[]) =>
  new Set(items.map((item) => `${item.productId} ${item.productVariantCombinationId} ${quantityOf(item)}`));

/** Another phone may have changed the cart, and another size may cost the same. Where it has, the buyer is told. */
export function isOrderAsSeen(now: readonly CartItem[], seen: readonly CartItem[]): boolean {
  if (isEqual(contentOf(now), contentOf(seen))) return true;
  toast.show(getPack(checkoutStrings).orderChanged, toast.LONG);
  return false;
}
