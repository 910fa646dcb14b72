/*
 * The main card of the seller's order page: date, status, products, and the buttons to cancel or
 * fulfil. What it shows follows from the order's rules and from what has been paid back. It
 * changes nothing itself, and hands both actions to the page, which opens the sheets for them.
 */
import dayjs from 'dayjs';

import { statusStrings } from '@/components/status/statusStrings';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { orderActionStrings } from '@/market/orders/orderActionStrings';
import { sb } from '@/seller/kit/sb';
import { usePaidBack } from '@/seller/refunds/usePaidBack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { fulfilmentStrings } from './fulfilmentStrings';
import { activeProducts, canFulfil, feePercentOf, isWhollyCancelled, sellerCanCancel } from './orderRules';
import { ProductPages } from './ProductPages';

interface Props {
  data: MarketOrder;
  /** What the list that opened the page showed. */
  date?: string;
  /** A courier holds the order. */
  shippingLocked: boolean;
  onPressFulfill: () => void;
  /** To cancel some of it. */
  onPressYes: () => void;
}

/**
 * Both actions need the order's own rule to allow them and no courier to hold the order; otherwise
 * the button is not drawn at all.
 */
export function NewDetailsCard({
  data,
  date: listedDate,
  shippingLocked,
  onPressFulfill,
  onPressYes,
}: Props) {
  const strings = usePack(fulfilmentStrings);
  const statuses = usePack(statusStrings);
  const { cancel_order } = usePack(orderActionStrings);
  const isCancelled = isWhollyCancelled(data);
  const paidBack = usePaidBack(data);
  // Such an order earns the seller nothing, so no fee percentage is passed on for it. The
  // percentage is also held back while `paidBack` is undefined.
  const bringsNothing = isCancelled || data.orderStatus.toUpperCase() === 'RETURNED';
  // A wholly cancelled order lists all it once held, instead of only what is still active.
  const products = isCancelled ? data.products : activeProducts(data);
  // `||` passes over empty strings as well. The final null matters: `dayjs(null)` is invalid and
  // hides the line, while `dayjs(undefined)` would show the present time.
  const date = dayjs(listedDate || data.createdAt || data.date || null);
  // The cancellation worked out from the order outranks its `orderStatus`. The status is put in
  // capitals for the lookup, so "returned" is looked up as "RETURNED".
  const statusText = isCancelled ? statuses.CANCELLED : lookUp(statuses, data.orderStatus.toUpperCase());

  return (
    <View style={[sb.card, styles.card]}>
      {date.isValid() && <Text style={sb.meta}>{date.format('DD/MM/YYYY [at] HH:mm')}</Text>}
      <View style={[sb.between, styles.head]}>
        <View style={[sb.row, styles.status]}>
          <View style={[styles.dot, { backgroundColor: isCancelled ? P.danger : P.success }]} />
          <Text style={sb.title}>{statusText}</Text>
        </View>
        {!shippingLocked && sellerCanCancel(data) && (
          <TextButton title={cancel_order} disabled={products.length === 0} onPress={onPressYes} />
        )}
      </View>
      {products.length > 0 ? (
        <ProductPages
          products={products}
          feePercent={bringsNothing || !paidBack ? undefined : feePercentOf(data)}
          paidBack={paidBack ?? []}
        />
      ) : (
        <Text style={sb.meta}>{strings.noProduct}</Text>
      )}
      {!shippingLocked && canFulfil(data) && (
        <BrandButton title={strings.fullfill} onPress={onPressFulfill} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexWrap: 'wrap', minHeight: 44, columnGap: 12 },
  status: { flexShrink: 1, gap: 8 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
