import { useEffect } from 'react';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { useStore } from '@/lib/useStore';
import type { FoodAddress } from '@/services/address/FoodAddress';

import { EMPTY_CART, type FoodCart } from './FoodCart';
import { storedAddress, storedCart } from './storedFood';

interface FoodState {
  cart: FoodCart;
  /** Where the food goes. */
  address?: FoodAddress;
}

const food = createAccountStore((): FoodState => ({ cart: EMPTY_CART }));
const isHydrated = createAccountStore(() => false);

/** Once for each start and member. What the member has chosen meanwhile stays. */
async function hydrate() {
  if (!getCurrentUser() || isHydrated.get()) return;
  isHydrated.set(true);
  const isSameMember = watchAccount();
  const [cart, address] = await Promise.all([storedCart.readOr(EMPTY_CART), storedAddress.readOr(undefined)]);
  if (!isSameMember()) return;
  food.update((now) => ({
    cart: now.cart === EMPTY_CART ? cart : now.cart,
    address: now.address ?? address,
  }));
}

/** The one cart and the one delivery address of all food screens. */
export function useCorvEatStore(): FoodState {
  const userId = useCurrentUser()?.id;
  useEffect(() => void hydrate(), [userId]);
  return useStore(food);
}

export const getCart = () => food.get().cart;
export const getFoodAddress = () => food.get().address;

// A write that fails is lost with the app's process: until then memory holds.
const ignoreFailure = (write: Promise<void>) => void write.catch(() => undefined);

export function setCart(cart: FoodCart) {
  food.update((now) => ({ ...now, cart }));
  ignoreFailure(storedCart.write(cart));
}

export function setFoodAddress(address: FoodAddress | undefined) {
  food.update((now) => ({ ...now, address }));
  ignoreFailure(address ? storedAddress.write(address) : storedAddress.remove());
}
