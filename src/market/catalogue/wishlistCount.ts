import { getWishlistCount } from '@/core/api/Wishlist';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { useStore } from '@/lib/useStore';

const wishlistCount = createAccountStore(() => 0);

export const useWishlistCount = () => useStore(wishlistCount);

export async function refreshWishlistCount(): Promise<void> {
  const isSameAccount = watchAccount();
  const count = await getWishlistCount();
  if (isSameAccount()) wishlistCount.set(count);
}
