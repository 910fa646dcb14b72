/*
 * Shows what the cart comes to, in the buyer's money and in tokens, above the checkout button. One
 * subtotal in dollars is worked out from the items, and both the formatted price and the token
 * amounts are derived from it, so they rest on the same sum. The bar keeps no state and leaves the
 * checkout itself to its owner.
 */
import { wholeVcvq } from '@/core/format/money/money';
import { BottomBar } from '@/market/checkout/BottomBar';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { useFiat } from '@/money/region/useFiat';
import { BigButton } from '@/ui/buttons/BigButton';
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { CartItem } from './CartItem';
import { subtotalUsd } from './cartRules';
import { cartStrings } from './cartStrings';
import { cartTexts } from './cartTexts';

interface Props {
  items: CartItem[];
  /**
   * Reaches the button only. The totals stay in view meanwhile.
   */
  loading: boolean;
  onCheckout: () => void;
}

export function CartBar({ items, loading, onCheckout }: Props) {
  const strings = usePackWithoutArabic(cartStrings);
  const { format, pay, rates } = useFiat();
  // Products can be priced in different currencies, which is why the rates go in. The result
  // counts as dollars, so `pay` and `format` must both be told `USD`.
  const subtotal = subtotalUsd(items, rates);
  const { vcvq, usdc } = pay(subtotal, 'USD');

  return (
    <BottomBar>
      <View style={styles.totals}>
        <View>
          <Text style={cs.mono}>{cartTexts.subtotal}</Text>
          <Typography variant="title">{format(subtotal, 'USD')}</Typography>
        </View>
        <View style={styles.tokens}>
          <View style={cs.pill}>
            <Text style={[cs.mono, styles.vcvq]}>{wholeVcvq(vcvq)}</Text>
          </View>
          <Text style={cs.mute}>{cartTexts.orInRavud(usdc)}</Text>
        </View>
      </View>
      <BigButton title={strings.checkout} icon="arrow-right" loading={loading} onPress={onCheckout} />
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  totals: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  tokens: { alignItems: 'flex-end', gap: 2, marginStart: 'auto' },
  vcvq: { color: P.ink },
});
