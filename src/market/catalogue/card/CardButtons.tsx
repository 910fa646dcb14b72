/*
 * Draws the round buttons in the corners of a product card. Disc gives them their shared shape and
 * touch target and passes the remaining props on to Touchable. The heart and the cart button read
 * their state through hooks for their product, while the selection mark has no state and depends
 * on being mounted.
 */
import type { ReactNode } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { useIsCartChanging, useIsInCart } from '@/market/catalogue/cartEntries';
import { useHeart } from '@/market/catalogue/hearts';
import { toggleWishlist } from '@/market/catalogue/toggleWishlist';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { colors } from '@/ui/theme/colors';
import { P } from '@/ui/theme/P';

/**
 * Touchable's own children type is left out so that Disc can require plain content to put inside
 * its circle.
 */
interface DiscProps extends Omit<TouchableProps, 'children'> {
  fill: string;
  children: ReactNode;
}

/** A small disc inside a full-size target, laid over a corner of a card. */
function Disc({ fill, children, style, ...props }: DiscProps) {
  return (
    <Touchable {...props} style={[styles.target, style]}>
      <View style={[styles.disc, { backgroundColor: fill }]}>{children}</View>
    </Touchable>
  );
}

interface HeartProps {
  product: ProductRecord;
  /** Unless given, it puts the product on the wishlist or takes it off. */
  onPress?: () => void;
}

/**
 * The default applies when onPress is undefined, which is what ProductCard passes if it has no
 * onPresslike. A handler that is given replaces the toggle entirely.
 */
export function HeartButton({ product, onPress = () => void toggleWishlist(product) }: HeartProps) {
  const strings = useStrings();
  const liked = useHeart(product);
  return (
    <Disc
      accessibilityLabel={strings.wishlistToggle}
      selected={liked}
      fill={P.surface}
      onPress={onPress}
      style={styles.topEnd}
    >
      <Icon
        type="Ionicons"
        name={liked ? 'heart' : 'heart-outline'}
        size={15}
        color={liked ? P.accent : P.ink}
      />
    </Disc>
  );
}

/**
 * Permanently selected: ProductCard mounts it only while the product is picked. It takes the same
 * corner as the heart and, drawn after it there, lies on top.
 */
export function SelectionMark({ onPress }: { onPress?: () => void }) {
  const strings = useStrings();
  return (
    <Disc
      accessibilityLabel={strings.select}
      selected
      fill={colors.gOGreen}
      onPress={onPress}
      style={styles.topEnd}
    >
      <Icon name="check" size={16} color={P.white} />
    </Disc>
  );
}

/** Follows its own cart line, so that a tap redraws no other product. */
export function CartButton({ productId, onPress }: { productId: string; onPress: () => void }) {
  const strings = useStrings();
  const inCart = useIsInCart(productId);
  const changing = useIsCartChanging(productId);
  // In the cart and changing are independent, so a product already in the cart shows the spinner
  // over the tint. The tint comes first to lie behind the icon. The spinner is hidden from screen
  // readers because the disc itself reports being busy.
  return (
    <Disc
      accessibilityLabel={strings.addToCart}
      selected={inCart}
      aria-busy={changing}
      fill={P.surface}
      onPress={onPress}
      style={styles.bottomStart}
    >
      {inCart && <View style={styles.tint} />}
      {changing ? (
        <ActivityIndicator aria-hidden size={15} color={P.ink} />
      ) : (
        <Icon name="shopping-cart" size={15} color={inCart ? P.success : P.mute} />
      )}
    </Disc>
  );
}

/**
 * The 44-point target leaves 7 points around the 30-point disc, which sets the disc in from the
 * card's edge. The disc clips its content, or the tint would show as a square.
 */
const styles = StyleSheet.create({
  target: { position: 'absolute', width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  topEnd: { top: 0, end: 0 },
  bottomStart: { bottom: 0, start: 0 },
  disc: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  tint: { position: 'absolute', inset: 0, backgroundColor: P.successSoft },
});
