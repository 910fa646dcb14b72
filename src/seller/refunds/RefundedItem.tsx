/*
 * Shows what a buyer wants refunded: the product with its category, size and colour, the amounts
 * in dollars and tokens, the reason given, and then the buyer's row. It is a plain view of the
 * request passed in, which also goes whole to the amount formatters and to BuyerRow. Nothing is
 * loaded or kept here apart from the strings.
 */
import { usePack } from '@/i18n/usePack';
import { ItemMedia } from '@/market/cart/ItemMedia';
import type { RefundRequest } from '@/market/refunds/RefundRequest';
import { sb } from '@/seller/kit/sb';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { BuyerRow } from './BuyerRow';
import { dollarAmount, tokenAmount } from './refundAmounts';
import { refundsStrings } from './refundsStrings';

export function RefundedItem({ request }: { request: RefundRequest }) {
  const strings = usePack(refundsStrings);
  // Size and colour may be empty, and each then gives null, so that no bare string ends up in a
  // View, where React Native expects text inside Text. The colour doubles as the background of the
  // swatch, put in lower case because that is how React Native writes its colour names: 'Red'
  // becomes 'red'.
  const { productImage, productCategory, productName, sizeValue, colorValue, refundReason } = request;
  return (
    <View style={sb.card}>
      <View style={styles.item}>
        <ItemMedia uri={productImage} size={88} />
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text style={[sb.meta, styles.grow]}>{productCategory}</Text>
            <Text style={sb.title}>{dollarAmount(request)}</Text>
          </View>
          <View style={styles.line}>
            <Text style={[sb.title, styles.grow]}>{productName}</Text>
            <Text style={sb.meta}>{tokenAmount(request)}</Text>
          </View>
          <View style={styles.line}>
            {sizeValue ? <Text style={sb.meta}>{`${strings.size} : ${sizeValue}`}</Text> : null}
            {colorValue ? (
              <View
                accessible
                role="img"
                aria-label={colorValue}
                style={[styles.color, { backgroundColor: colorValue.toLowerCase() }]}
              />
            ) : null}
          </View>
        </View>
      </View>
      <Text style={[sb.meta, styles.reason]}>{`${strings.title_reason}:`}</Text>
      <Text style={sb.body}>{refundReason}</Text>
      <View style={sb.divider} />
      <BuyerRow request={request} />
    </View>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  // Where large letters leave less, the price goes below.
  grow: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  color: { width: 18, height: 18, borderRadius: 9, borderWidth: 1, borderColor: P.line },
  reason: { marginTop: 14 },
});
