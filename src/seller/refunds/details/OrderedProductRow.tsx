/*
 * Shows one ordered product with its store, colour, size, token amount and count, followed by the
 * total of the whole order. The price comes in dollars from entryPrice and is turned into the
 * entry's currency with the rate of that currency. Without a rate the row still renders, with a
 * dash for the amount.
 */
import { displayTokenLabel } from '@/core/format/displayTokenLabel';
import { convertBlance } from '@/core/format/money/amounts';
import { usePack } from '@/i18n/usePack';
import { ItemMedia } from '@/market/cart/ItemMedia';
import type { OrderedProduct } from '@/market/orders/MarketOrder';
import { useDollarsPer } from '@/money/region/useDollarsPer';
import { sb } from '@/seller/kit/sb';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { entryPrice } from './orderPrices';
import { refundDetailsStrings } from './refundDetailsStrings';

interface Props {
  entry: OrderedProduct;
  /** Of the whole order, which every row shows. */
  total: number;
}

export function OrderedProductRow({ entry, total }: Props) {
  const strings = usePack(refundDetailsStrings);
  const { product, currency, total_qty = 0 } = entry;
  const rate = useDollarsPer(currency || 'QVR');
  // The rate is in dollars per token, hence the division: 11 dollars at a rate of 0.5 give 22. A
  // rate that is missing or 0 leaves the amount undefined, so nothing is divided by zero.
  const amount = rate ? entryPrice(entry) / rate : undefined;
  // QVR has two fixed decimals, so 22 reads 22.00. Otherwise an amount of 0 stays the number 0 and
  // is shown as 0, as ?? replaces only null and undefined.
  const amountText = currency === 'QVR' ? amount?.toFixed(2) : amount && convertBlance(amount);

  return (
    <View style={styles.row}>
      <ItemMedia uri={product.image} size={72} />
      <View style={styles.texts}>
        <Text style={sb.meta}>{product.store.name}</Text>
        <Text style={sb.title}>{product.name}</Text>
        <View style={styles.line}>
          {product.colorValue ? (
            <View
              accessible
              role="img"
              aria-label={product.colorValue}
              style={[styles.color, { backgroundColor: product.colorValue.toLowerCase() }]}
            />
          ) : null}
          {product.sizeValue ? <Text style={sb.meta}>{`• Size : ${product.sizeValue}`}</Text> : null}
        </View>
        <View style={styles.line}>
          <TokenIcon symbol={currency || 'QVR'} size={20} />
          <Text style={sb.body}>{`${amountText ?? '—'}  ${displayTokenLabel(currency)}`}</Text>
        </View>
        <Text style={sb.meta}>{`• ${total_qty} ${strings.product}`}</Text>
        <Text style={sb.meta}>{`• $ ${total}`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginTop: 14 },
  texts: { flex: 1, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  color: { width: 18, height: 18, borderRadius: 9, borderWidth: 1, borderColor: P.line },
});
