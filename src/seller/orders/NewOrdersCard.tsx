/*
 * Draws one order in the seller's list: number and date against the total, then the buyer with
 * status pills and the item count. `orderStatus` turns the order into ready-made pill props and a
 * colour, so the card decides nothing about statuses itself. A press hands the fulfilment label
 * and that colour to the caller, and a courier's badge is added if `delivery` is given.
 */
import dayjs from 'dayjs';

import { statusStrings } from '@/components/status/statusStrings';
import { money2 } from '@/core/format/money/amounts';
import { usePack } from '@/i18n/usePack';
import type { ZibboDriveBrief } from '@/market/delivery/DriveDelivery';
import { ZibboDriveBadge } from '@/market/delivery/ZibboDriveBadge';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { orderDisplayId } from '@/market/orders/orderDisplayId';
import { sb } from '@/seller/kit/sb';
import { sellerListStrings } from '@/seller/kit/sellerListStrings';
import { SellerPill } from '@/seller/kit/SellerPill';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { ordersStrings } from './ordersStrings';
import { itemCount, orderStatus } from './orderStatus';

interface Props {
  item: MarketOrder;
  /** When a courier brings it. */
  delivery?: ZibboDriveBrief;
  /**
   * Gets the translated label as drawn in the first pill, not a status code.
   */
  onPressCard: (status: string, color: string) => void;
}

const dateText = (date: string) => {
  // Day.js reads `undefined` as the present moment but `null` as invalid, so a missing date comes
  // out as an empty text instead of now.
  const day = dayjs(date || null);
  return day.isValid() ? day.format('DD/MM/YYYY HH:mm') : '';
};

export function NewOrdersCard({ item, delivery, onPressCard }: Props) {
  const strings = usePack(ordersStrings);
  const { anonymous } = usePack(sellerListStrings);
  // `fulfilment` and `parcel` are spread into `SellerPill`, so they carry its props. `parcel` may
  // be absent, and then there is one pill.
  const { fulfilment, parcel, color } = orderStatus(item, usePack(statusStrings));
  // Just 1 takes the singular word; 0 takes the plural like the rest.
  const count = itemCount(item);

  return (
    <Touchable onPress={() => onPressCard(fulfilment.label, color)} style={[sb.card, styles.card]}>
      {delivery && <ZibboDriveBadge brief={delivery} style={styles.badge} />}
      <View style={[sb.between, styles.top]}>
        <Text style={[sb.mono, styles.number]}>
          #{orderDisplayId(item)} · {dateText(item.date)}
        </Text>
        <Text numberOfLines={1} style={[sb.title, styles.total]}>
          $ {money2(item.total)}
        </Text>
      </View>
      <View style={[sb.row, styles.buyer]}>
        <Avatar uri={item.customerAvatar} size={44} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={sb.title}>
            @{item.customer || anonymous}
          </Text>
          <View style={styles.pills}>
            <SellerPill {...fulfilment} />
            {parcel && <SellerPill {...parcel} />}
            <Text style={sb.meta}>
              {count} {count === 1 ? strings.item : strings.items}
            </Text>
          </View>
        </View>
        <Icon name="chevron-right" size={20} color={P.mute} />
      </View>
    </Touchable>
  );
}

/**
 * The badge is lifted 9 above the card's top edge, out of the layout, and `end` makes it follow
 * the reading direction. In the top row `number` may shrink but `total` may not, so a long order
 * number gives way before the amount does.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  top: { gap: 12 },
  number: { flexShrink: 1 },
  total: { flexShrink: 0 },
  badge: { position: 'absolute', top: -9, end: 12, zIndex: 1 },
  buyer: { gap: 12 },
  texts: { flex: 1, gap: 6 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
