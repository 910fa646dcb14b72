import { isEqual } from 'es-toolkit';

import { getPack } from '@/i18n/usePack';
import type { CartItem } from '@/market/cart/CartItem';
import { quantityOf } from '@/market/cart/cartRules';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { toast } from '@/ui/toast';

/** Which items of which size and colour, and how many of each. */
const contentOf = (items: readonly CartItem[]) =>
  new Set(items.map((item) => `${item.productId} ${item.productVariantCombinationId} ${quantityOf(item)}`));

/** Another phone may have changed the cart, and another size may cost the same. Where it has, the buyer is told. */
export async function isOrderAsSeen(seen: readonly CartItem[]): Promise<boolean> {
  const { cartdata } = await CheckoutApi.cart();
  if (isEqual(contentOf(cartdata), contentOf(seen))) return true;
  toast.show(getPack(checkoutStrings).orderChanged, toast.LONG);
  return false;
}
