/*
 * Draws one order as a card that can be pressed: date, shop and status on top, the item in the
 * middle, the amounts at the foot. It keeps no state and leaves to its owner what a press does.
 * The status badge and the amount paid come from the shared order rules, so they agree with the
 * detail sheet.
 */
import dayjs from 'dayjs';

import { dotted } from '@/core/format/dotted';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { ItemThumb } from '@/market/cart/ItemThumb';
import { StatusBadge } from '@/market/orders/kit/StatusBadge';
import type { PartnerOrder } from '@/market/partner/client/PartnerOrder';
import { money } from '@/market/partner/client/partnerPrices';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

import { paidAmount, shopifyStatusOf } from './partnerOrderRules';
import { partnerOrderStrings } from './partnerOrderStrings';

export function ShopifyOrderCard({ order, onPress }: { order: PartnerOrder; onPress: () => void }) {
  const strings = usePack(partnerOrderStrings);
  const { status, carrier, trackingNumber, quantity, currency, total } = order;
  // The time of payment if there is one, else that of creation. Validity is checked before
  // formatting, because dayjs would otherwise print 'Invalid Date' on the card.
  const date = dayjs(order.paidAt || order.createdAt);
  // Used twice at the foot: on the right as it is, and on the left in place of the amount paid
  // when that is unknown.
  const storeTotal = money(total, currency);
  // The parcel is named only while it is on its way, so a delivered order shows just its quantity.
  // The trim drops the leading space left by an empty carrier.
  const parcel = status === 'SHIPPED' && trackingNumber ? `${carrier} ${trackingNumber}`.trim() : '';

  return (
    <Touchable pressedOpacity={0.85} onPress={onPress}>
      <FramedCard>
        <View style={[styles.row, styles.head]}>
          <View style={styles.shop}>
            <Text style={cs.mono}>
              {dotted(date.isValid() && date.format('DD MMM YYYY'), strings.soBadge)}
            </Text>
            <Text numberOfLines={1} style={cs.name}>
              {order.shopName || 'Shopify'}
            </Text>
          </View>
          <StatusBadge status={shopifyStatusOf(order, strings)} />
        </View>
        <View style={[styles.row, styles.item]}>
          <ItemThumb uri={order.image} size={56} />
          <View style={styles.grow}>
            <Text numberOfLines={2} style={cs.body}>
              {order.title}
            </Text>
            <Text style={cs.mono}>{dotted(fill(strings.soQty, { n: quantity }), parcel)}</Text>
          </View>
          <Icon name="chevron-right" size={18} />
        </View>
        <View style={[styles.row, brand.section, styles.foot]}>
          <View style={styles.grow}>
            <Text style={cs.mono}>{strings.soTotalPaid}</Text>
            <Text style={[cs.anton, styles.total]}>{paidAmount(order, strings) || storeTotal}</Text>
          </View>
          <Text style={cs.mute}>{storeTotal}</Text>
        </View>
      </FramedCard>
    </Touchable>
  );
}

/**
 * The shop's block wraps by its basis of 110, not by the length of its name. In a row 300 wide, a
 * badge of 200 needs 110 + 12 + 200 = 322 and so moves below, where the shop's block can grow to
 * the full width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
  // A long status goes below, in place of cutting the shop's name.
  head: { flexWrap: 'wrap', rowGap: 6 },
  shop: { flexGrow: 1, flexShrink: 1, flexBasis: 110 },
  item: { marginTop: 12 },
  foot: { alignItems: 'flex-end' },
  total: { fontSize: 18, lineHeight: 25 },
});
