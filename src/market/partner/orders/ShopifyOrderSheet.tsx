/*
 * Shows the details of one order in a sheet: status, item, notes, parcel, timeline, bill and
 * address. The owner opens it by passing an order and closes it by passing undefined. Two values
 * are kept apart for this: the order passed now decides whether the sheet is visible, and the last
 * one present fills it. The parts below only draw what they are given and load nothing.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLastPresent } from '@/lib/useLastPresent';
import { ItemThumb } from '@/market/cart/ItemThumb';
import { StatusBadge } from '@/market/orders/kit/StatusBadge';
import { TrackingNumber } from '@/market/orders/kit/TrackingNumber';
import type { PartnerOrder } from '@/market/partner/client/PartnerOrder';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

import { OrderAddress } from './OrderAddress';
import { OrderBill } from './OrderBill';
import { OrderTimeline } from './OrderTimeline';
import { refundNote, shopifyStatusOf } from './partnerOrderRules';
import { partnerOrderStrings } from './partnerOrderStrings';

interface Props {
  /** The sheet shows while there is one. */
  order: PartnerOrder | undefined;
  /**
   * The owner has to clear `order` here, because visibility follows that prop alone and the sheet
   * cannot hide itself.
   */
  onClose: () => void;
}

export function ShopifyOrderSheet({ order: shown, onClose }: Props) {
  const strings = usePack(partnerOrderStrings);
  // The sheet keeps its content while it slides away.
  const order = useLastPresent(shown);
  // Visibility must use `shown`. With `order`, which stays after the first opening, the sheet
  // would never close. Before that opening there is no order at all, hence the fallback title and
  // the check around the details.
  return (
    <Sheet
      visible={shown !== undefined}
      onClose={onClose}
      eyebrow={strings.soDetailEyebrow}
      title={order?.shopName || 'Shopify'}
    >
      {order && <OrderDetails order={order} />}
    </Sheet>
  );
}

/**
 * A component of its own, so that everything in it can rely on an order being there.
 */
function OrderDetails({ order }: { order: PartnerOrder }) {
  const common = useStrings();
  const strings = usePack(partnerOrderStrings);
  const { status, image, title, quantity, trackingNumber } = order;

  // The note for PAID and the one for REFUNDED exclude each other, and other statuses have none.
  // The tracking number shows in any status once there is one, unlike on the card, which names it
  // only for SHIPPED. The id is cut to its last eight characters in capitals: 'a1b2c3d4e5f6' reads
  // '#C3D4E5F6'.
  return (
    <View style={styles.column}>
      <View style={styles.status}>
        <StatusBadge status={shopifyStatusOf(order, strings)} />
      </View>
      <FramedCard style={styles.item}>
        {image ? <ItemThumb uri={image} size={64} /> : null}
        <View style={styles.texts}>
          <Text numberOfLines={3} style={cs.name}>
            {title}
          </Text>
          <Text style={cs.mono}>{fill(strings.soQty, { n: quantity })}</Text>
        </View>
      </FramedCard>
      {status === 'PAID' && <Notice message={strings.soPaidNote} />}
      {status === 'REFUNDED' && <Notice message={refundNote(order, strings)} />}
      {trackingNumber ? (
        <TrackingNumber
          caption={order.carrier || strings.soTracking}
          number={trackingNumber}
          url={order.trackingUrl}
          texts={{ copy: common.copy, copied: common.copied, follow: strings.soFollowParcel }}
        />
      ) : null}
      <OrderTimeline order={order} />
      <OrderBill order={order} />
      {order.address && <OrderAddress address={order.address} />}
      <Text style={[cs.mono, styles.id]}>{`#${order.id.slice(-8).toUpperCase()}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 14, paddingBottom: 8 },
  status: { flexDirection: 'row' },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  id: { textAlign: 'center' },
});
