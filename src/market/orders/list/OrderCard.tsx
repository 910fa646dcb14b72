/*
 * Draws one marketplace order as a card, from its date and status down to its action buttons.
 * Status and grouped lines are derived from the order on each render, so a patched or reloaded
 * order changes the card as a whole. The busy flag comes from a store shared with the code that
 * runs the actions; it shows the spinner and disables buttons. Rating is wired here line by line,
 * while the other handlers pass through to `OrderActions`.
 */
import dayjs from 'dayjs';

import { dotted } from '@/core/format/dotted';
import { usePack } from '@/i18n/usePack';
import type { ZibboDriveBrief } from '@/market/delivery/DriveDelivery';
import { OrderDigitalFiles } from '@/market/orders/files/OrderDigitalFiles';
import { StatusBadge } from '@/market/orders/kit/StatusBadge';
import type { MarketOrder, OrderLine } from '@/market/orders/MarketOrder';
import { orderMark } from '@/market/orders/orderDisplayId';
import { countDigital, groupLines, statusCode, statusOf } from '@/market/orders/orderRules';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { useFiat } from '@/money/region/useFiat';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { useIsOrderBusy } from './busyOrders';
import { DriveRow } from './DriveRow';
import { type OrderActionHandlers, OrderActions } from './OrderActions';
import { OrderLineRow } from './OrderLineRow';

interface Props extends OrderActionHandlers {
  order: MarketOrder;
  /** When a courier brings it. */
  delivery?: ZibboDriveBrief;
  /**
   * Gets the line alone; the screen adds the order id.
   */
  onRate: (line: OrderLine) => void;
}

export function OrderCard({ order, delivery, onRate, ...handlers }: Props) {
  const strings = usePack(ordersStrings);
  const fiat = useFiat();
  // Read by order id from outside the card, so a card mounted again during a running action still
  // shows it as busy.
  const isBusy = useIsOrderBusy(order.id);
  const status = statusOf(order, strings);
  const lines = groupLines(order);
  const date = dayjs(order.createdAt);
  // Code and derived status must agree, so a delivered order that is shown as cancelled offers no
  // rating. Each line is then tested too: of three lines, one reviewed and one cancelled, a single
  // one gets the chip.
  const canRate = statusCode(order) === 'DELIVERED' && status.key === 'delivered';
  // Undefined for an order without lines; the store name then falls back to the general word, as
  // it does for empty names.
  const [first] = lines;

  return (
    <FramedCard>
      <View style={styles.row}>
        <View style={styles.grow}>
          <Text style={cs.mono}>
            {dotted(date.isValid() && date.format('DD MMM YYYY'), orderMark(order.id))}
          </Text>
          <Text numberOfLines={1} style={cs.name}>
            {first?.store?.name || first?.storeName || strings.store}
          </Text>
        </View>
        <StatusBadge status={status} />
      </View>
      {lines.map((line) => (
        <OrderLineRow
          key={line.id}
          line={line}
          onRate={canRate && !line.isReview && !line.isCancelled ? () => onRate(line) : undefined}
        />
      ))}
      <View style={[styles.row, brand.section]}>
        <Text style={cs.mono}>{strings.total}</Text>
        <Text style={[cs.anton, styles.total]}>{fiat.format(order.totalAmount, 'USD')}</Text>
        {isBusy && <ActivityIndicator color={P.red} />}
      </View>
      {delivery && <DriveRow orderId={order.id} delivery={delivery} />}
      {status.key !== 'cancelled' && <OrderDigitalFiles order={order} digitalCount={countDigital(lines)} />}
      <OrderActions order={order} disabled={isBusy} {...handlers} />
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
  total: { flex: 1, fontSize: 18, lineHeight: 25 },
});
