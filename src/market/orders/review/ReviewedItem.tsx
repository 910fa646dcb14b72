/*
 * A card that shows which product is being rated, with its picture, name, store and price. The
 * price appears in dollars and in the token paid with; the token amount is worked out by the
 * parent, so nothing is converted here.
 */
import { displayTokenLabel } from '@/core/format/displayTokenLabel';
import { convertBlance } from '@/core/format/money/amounts';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { ItemMedia } from '@/market/cart/ItemMedia';
import { getColorByToken } from '@/market/catalogue/getColorByToken';
import type { OrderLine } from '@/market/orders/MarketOrder';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { useTheme } from '@/ui/theme/useTheme';

import { ratingTexts } from './productReviewStrings';

interface Props {
  line: OrderLine;
  /** The price in the token that was paid with; 0 when it is not known. */
  cryptoValue: number;
}

/**
 * A price of 0 gives way to the default price, as in the parent's conversion: with price 0 and
 * default 30 the card reads $30.00, and at 2 dollars per token the parent passes 15.
 */
export function ReviewedItem({ line, cryptoValue }: Props) {
  const texts = usePack(ratingTexts);
  const { isDark } = useTheme();
  // May be empty; the icon then falls back to QVR, the same token whose rate OrderedReview asks
  // for.
  const { currency } = line;

  return (
    <FramedCard style={styles.card}>
      <ItemMedia uri={line.productImage} size={104} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={cs.name}>
          {line.productName}
        </Text>
        <Text style={cs.mute}>{fill(texts.store, { store: line.storeName })}</Text>
        <View style={styles.price}>
          <Text style={cs.body}>{`$${(line.price || line.defaultPrice).toFixed(2)}`}</Text>
          <Text style={[cs.body, { color: getColorByToken(currency, isDark) }]}>
            {`${displayTokenLabel(currency)} ${convertBlance(cryptoValue)}`}
          </Text>
          <TokenIcon symbol={currency || 'QVR'} size={20} />
        </View>
      </View>
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
});
