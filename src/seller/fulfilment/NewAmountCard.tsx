/*
 * Shows the bill of an order: subtotal, discount, delivery and total in dollars, then a token
 * amount for each product still active. The dollar lines and the token amounts come from one and
 * the same `billOf` result.
 */
import { money2 } from '@/core/format/money/amounts';
import { usePack } from '@/i18n/usePack';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { sb } from '@/seller/kit/sb';
import { Line } from '@/ui/checkout/Line';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { fulfilmentStrings } from './fulfilmentStrings';
import { activeProducts, billOf, shareOfTotal } from './orderRules';
import { TokenAmount } from './TokenAmount';

/** What the buyer paid for everything that is still ordered. */
export function NewAmountCard({ data }: { data: MarketOrder }) {
  const strings = usePack(fulfilmentStrings);
  // Kept whole as well as taken apart, because `shareOfTotal` needs the bill to work out what part
  // of the total falls to an entry.
  const bill = billOf(data);
  const { subtotal, discount, deliveryFee, total } = bill;
  // The minus and plus signs are only text in front of the amounts; the total comes from the bill
  // and is not added up here. Entries that are no longer active get no token line.
  return (
    <View style={sb.card}>
      <View style={[sb.row, styles.head]}>
        <View style={styles.dot} />
        <Text style={sb.title}>{strings.Paid}</Text>
      </View>
      <Line label={strings.subTotal} value={`$${money2(subtotal)}`} />
      <Line label={strings.discount} value={`- $${money2(discount)}`} />
      <Line label={strings.shippingText} value={`+ $${money2(deliveryFee)}`} />
      <View style={[sb.between, styles.total]}>
        <Text style={sb.title}>
          {strings.totalPrice} ${money2(total)}
        </Text>
        <View style={styles.tokens}>
          {activeProducts(data).map((entry, place) => (
            <TokenAmount
              asMoney
              key={`${entry.product.id} ${place}`}
              dollars={shareOfTotal(entry, bill)}
              currency={entry.currency}
            />
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 8, marginBottom: 8 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: P.success },
  total: { gap: 12, marginTop: 8 },
  tokens: { flexShrink: 1, alignItems: 'flex-end', gap: 4 },
});
