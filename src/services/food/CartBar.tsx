import type { ReactNode } from 'react';

import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { HOUR_MS } from '@/lib/durations';
import { useKeepTyped } from '@/lib/useTyped';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { corvEatStrings } from './corvEatStrings';
import { cartSubtotal, type FoodCart, orderOf } from './FoodCart';

interface Props {
  cart: FoodCart;
  /** Before the words: a sign or a number. */
  mark?: ReactNode;
  /** After "View cart". */
  name?: string | null;
}

/** The way to the checkout, with what the cart comes to. */
export function CartBar({
  cart,
  mark = <Icon name="shopping-bag" size={20} color={P.onRed} />,
  name,
}: Props) {
  const { viewCart } = usePack(corvEatStrings);
  const language = useLanguage();
  // Whoever goes back to add a dish, or looks at another tab, finds their note for the courier and their balance again.
  useKeepTyped(orderOf(cart.restaurantId), HOUR_MS);
  return (
    <Touchable onPress={() => navigate(screens.corvEatCheckout)} style={styles.bar}>
      {mark}
      <Text numberOfLines={1} style={[styles.text, styles.label]}>
        {name ? `${viewCart} · ${name}` : viewCart}
      </Text>
      <Text style={styles.text}>{formatEur(cartSubtotal(cart), language)}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 54,
    paddingHorizontal: 18,
    borderWidth: 3,
    borderColor: P.edge,
    borderRadius: 999,
    backgroundColor: P.red,
  },
  text: { fontFamily: fonts.PoppinsSemiBold, fontSize: 15, color: P.onRed },
  label: { flex: 1 },
});
