/*
 * Draws header icons that each lead to a screen, the cart's only in builds with crypto rewards
 * enabled. Focus starts the reading of the counts, but its results are not used here: the badges
 * render from what `useCartEntries` and `useWishlistCount` return.
 */
import { useFocusEffect } from '@react-navigation/native';

import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { useStrings } from '@/i18n/useStrings';
import { getCartItems, useCartEntries } from '@/market/catalogue/cartEntries';
import { refreshWishlistCount, useWishlistCount } from '@/market/catalogue/wishlistCount';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { IconButton } from '@/ui/buttons/IconButton';

/**
 * Kept outside the component so that `useFocusEffect` gets the same function at each render; a new
 * one would run the effect again after every render in focus. `void` drops the promise, as an
 * effect may return only a cleanup function.
 */
const readCounts = () => void Promise.all([getCartItems(), refreshWishlistCount()]);

/** A header's buttons for the cart, the wishlist and the notifications. It reads their counts whenever its screen gains focus. */
export function ShopShortcuts() {
  const strings = useStrings();
  const cartEntries = useCartEntries();
  const wishlistCount = useWishlistCount();
  useFocusEffect(readCounts);

  return (
    <>
      {isCryptoRewardsEnabled() && (
        <IconButton
          icon="shopping-cart"
          label={strings.cartTitle}
          size={20}
          badge={cartEntries.length}
          onPress={() => navigate(screens.yourcart)}
        />
      )}
      <IconButton
        icon="heart"
        label={strings.wishlistTitle}
        size={20}
        badge={wishlistCount}
        onPress={() => navigate(screens.whishlist)}
      />
      <IconButton
        icon="bell"
        label={strings.notifications}
        size={20}
        onPress={() => navigate(screens.notificationScreens)}
      />
    </>
  );
}
