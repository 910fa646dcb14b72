import { noop } from 'es-toolkit';

import { findLostFoodOrder, noteFoodOrdersSeen } from '@/services/food/CorvEatApi';
import { cartToItems, cartWithoutDishes } from '@/services/food/FoodCart';
import type { FoodOrder } from '@/services/food/FoodOrder';
import { getCart, getFoodAddress, setCart } from '@/services/food/foodStore';

/** The order that the cart became without an answer. */
async function findLost() {
  const cart = getCart();
  const { restaurantId, restaurantName } = cart;
  const address = getFoodAddress();
  if (restaurantId === null || !address) return undefined;
  return findLostFoodOrder({ restaurantId, restaurantName, address, items: cartToItems(cart) });
}

/** The buyer has come across these. Whoever sees there what got no answer does not want it once more. */
export async function seeOrders(orders: readonly FoodOrder[], restaurantName?: string) {
  const lost = await findLost().catch(noop);
  if (lost && lost.status !== 'CANCELLED' && orders.some(({ id }) => id === lost.id))
    setCart(cartWithoutDishes(getCart(), lost));
  noteFoodOrdersSeen(
    orders.map(({ id }) => id),
    restaurantName,
  );
}
