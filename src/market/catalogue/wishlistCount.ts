/*
 * Keeps the wishlist count, 0 at first, in one account store that the hook reads and refreshes
 * fill through `look`.
 */
import { getWishlistCount } from '@/core/api/Wishlist';
import { createAccountStore } from '@/lib/createAccountStore';
import { createNewest } from '@/lib/createNewest';
import { useStore } from '@/lib/useStore';

const wishlistCount = createAccountStore(() => 0);
const { look } = createNewest(wishlistCount.set);

export const useWishlistCount = () => useStore(wishlistCount);

export const refreshWishlistCount = () => look(getWishlistCount);
