/*
 * Draws the stages of an order from payment to delivery as a column of ticked or open circles,
 * with the time beside each stage that has one.
 */
import dayjs from 'dayjs';

import { usePack } from '@/i18n/usePack';
import type { PartnerOrder } from '@/market/partner/client/PartnerOrder';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { partnerOrderStrings } from './partnerOrderStrings';

export function OrderTimeline({ order }: { order: PartnerOrder }) {
  const strings = usePack(partnerOrderStrings);
  // A step counts as done by its time alone, whatever the status says. The payment falls back to
  // the time of creation, so it is ticked even when no time of payment is given. Each label is
  // also the row's key, so labels must differ.
  const steps = [
    [strings.soStepPaid, order.paidAt || order.createdAt],
    [strings.soStPurchased, order.purchasedAt],
    [strings.soStShipped, order.shippedAt],
    [strings.soStDelivered, order.deliveredAt],
  ];
  // Added only for a refunded order. The steps before it stay, so one refunded before it was sent
  // shows open circles for shipped and delivered above the refund.
  if (order.status === 'REFUNDED') steps.push([strings.soStRefunded, order.refundedAt]);

  return (
    <FramedCard style={styles.card}>
      {steps.map(([label, time]) => (
        <View key={label} style={styles.step}>
          <Icon name={time ? 'check-circle' : 'circle'} size={18} color={time ? P.redText : P.mute} />
          <Text style={[cs.body, styles.label, !time && styles.open]}>{label}</Text>
          {time ? <Text style={cs.mono}>{dayjs(time).format('DD MMM YYYY, HH:mm')}</Text> : null}
        </View>
      ))}
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { flex: 1 },
  open: { color: P.mute },
});
