/*
 * Opens the sheet of a chosen dish and puts the dish in the stored cart, after asking if that cart
 * has to be replaced.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { cartAdd, needsReplace } from '@/services/food/FoodCart';
import { getCart, setCart } from '@/services/food/foodStore';
import type { FoodMenuItem, Restaurant } from '@/services/food/Restaurant';
import { useSheet } from '@/ui/overlays/useSheet';

/** A cart holds one restaurant's dishes, so another's are given up only when the member agrees. */
function mayReplace(restaurant: Restaurant): Promise<boolean> | true {
  const cart = getCart();
  // No question, so the caller goes straight on.
  if (!needsReplace(cart, restaurant.id)) return true;
  const strings = getPack(corvEatStrings);
  return confirmAlert({
    title: strings.replaceTitle,
    message: fill(strings.replaceText, { name: cart.restaurantName ?? '' }),
    confirmText: strings.replaceOk,
    cancelText: getStrings().cancel,
    destructive: true,
  });
}

/** The dish whose sheet is open, and its way into the cart. */
export function useDishToAdd(restaurant: Restaurant | undefined) {
  const sheet = useSheet();
  const [opened, setOpened] = useState<{ dish: FoodMenuItem; times: number }>();

  function open(dish: FoodMenuItem) {
    // Counts up even for the same dish: opened twice, `times` goes from 1 to 2.
    setOpened((last) => ({ dish, times: (last?.times ?? 0) + 1 }));
    sheet.open();
  }

  async function add(dish: FoodMenuItem, qty: number, note: string) {
    // A refusal ends here, with the cart unchanged and the sheet still open.
    if (!restaurant || !(await mayReplace(restaurant))) return;
    // The cart is read again, since it may have changed while the question was open.
    setCart(cartAdd(getCart(), restaurant, dish, qty, note));
    sheet.close();
  }

  return { opened, open, add, sheet };
}
