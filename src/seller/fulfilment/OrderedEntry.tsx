/*
 * Draws one product of an order with its picture, variant, quantity and price, and below that the
 * seller's share where a fee percentage is given. The price covers the whole entry, while the
 * share is worked out from what keptOf leaves of it after the refunds in paidBack. Both go through
 * entryValue and are shown in the entry's own currency. The component holds no state, so a changed
 * refund list or fee shows on the next render.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { ItemMedia } from '@/market/cart/ItemMedia';
import type { OrderedProduct } from '@/market/orders/MarketOrder';
import type { RefundRequest } from '@/market/refunds/RefundRequest';
import { sb } from '@/seller/kit/sb';
import { ordersStrings } from '@/seller/orders/ordersStrings';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { EntryPrice } from './EntryPrice';
import { fulfilmentStrings } from './fulfilmentStrings';
import { entryValue, keptOf } from './orderRules';

interface Props {
  entry: OrderedProduct;
  /** None for an order that was cancelled or sent back, which brings the seller nothing, nor until it is known what it brings. */
  feePercent?: number;
  /** Requests whose money the buyer has back. */
  paidBack: readonly RefundRequest[];
}

/** One page of the ordered products: what it is, what was paid, and what the seller gets of it. */
export function OrderedEntry({ entry, feePercent, paidBack }: Props) {
  const strings = usePack(fulfilmentStrings);
  const { item, items } = usePack(ordersStrings);
  const { product, currency, total_qty } = entry;
  // A quantity of zero or none counts as one. This number only feeds the text beside the price;
  // the price comes from entryValue.
  const quantity = total_qty || 1;
  const value = entryValue(entry);

  // The share is tested against undefined, so a fee of 0 still draws its lines. With a fee of 10,
  // an entry worth 257.04 brings 257.04 × (1 - 10 / 100) = 231.34 when rounded to cents. Refunds
  // come off before the fee, so the fee is taken from what was kept and not from the first price.
  return (
    <View style={styles.page}>
      <View style={styles.product}>
        <ItemMedia uri={product.image} size={96} />
        <View style={styles.texts}>
          <Text style={sb.meta}>{product.store.name}</Text>
          <Text numberOfLines={3} style={sb.title}>
            {product.name}
          </Text>
          <View style={styles.variant}>
            {product.colorValue ? (
              <View
                accessible
                role="img"
                aria-label={product.colorValue}
                style={[styles.color, { backgroundColor: product.colorValue.toLowerCase() }]}
              />
            ) : null}
            {product.sizeValue ? <Text style={[sb.meta, styles.size]}>{product.sizeValue}</Text> : null}
          </View>
        </View>
      </View>
      <View style={[sb.between, styles.line]}>
        <Text style={sb.body}>
          {quantity} {quantity === 1 ? item : items}
        </Text>
        <EntryPrice dollars={value} currency={currency} />
      </View>
      {feePercent !== undefined && (
        <>
          <View style={[sb.between, styles.line]}>
            <Text style={[sb.body, styles.label]}>{strings.you_will_receive}</Text>
            <EntryPrice
              dollars={entryValue(keptOf(entry, paidBack)) * (1 - feePercent / 100)}
              currency={currency}
            />
          </View>
          <Text style={sb.meta}>{fill(strings.corvanta_fee_deduction, { fee: feePercent })}</Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 10 },
  product: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  variant: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  color: { width: 20, height: 20, borderRadius: 10, borderWidth: 1, borderColor: P.line },
  size: { paddingHorizontal: 8, paddingVertical: 2, borderWidth: 1, borderColor: P.line, borderRadius: 6 },
  line: { flexWrap: 'wrap', gap: 12 },
  label: { flexShrink: 1 },
});
