/*
 * Draws one refund request as a card that can be pressed, with the product, its amounts and where
 * the request stands. The parent owns what a press does; the card keeps no state and reads
 * everything from the item. The two amounts come from the shared formatters, and the pill's colour
 * is looked up by status.
 */
import dayjs from 'dayjs';

import { ItemThumb } from '@/market/cart/ItemThumb';
import type { RefundRequest } from '@/market/refunds/RefundRequest';
import { sb } from '@/seller/kit/sb';
import { SellerPill, type SellerPillTone } from '@/seller/kit/SellerPill';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { dollarAmount, tokenAmount } from './refundAmounts';

/**
 * A status without an entry here, such as ACCEPTED, falls back to 'ink' in the card; only ACCEPTED
 * also brings a second pill with the receive status.
 */
const TONES = new Map<string, SellerPillTone>([
  ['REQUESTED', 'yellow'],
  ['REJECTED', 'red'],
]);

interface Props {
  item: RefundRequest;
  onPressCard: () => void;
}

export function OrderRefundItem({ item, onPressCard }: Props) {
  const { orderId, createdAt, refundStatus, receiveStatus } = item;
  // dayjs(undefined) would mean the current moment, so a missing or empty date is turned into
  // null, which is invalid and leaves the date blank.
  const date = dayjs(createdAt || null);

  return (
    <Touchable onPress={onPressCard} style={[sb.card, sb.row, styles.card]}>
      <ItemThumb uri={item.productImage} size={64} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={sb.mono}>
          #{orderId.split('-')[0] || '###'} - {date.isValid() ? date.format('DD/MM/YYYY HH:mm') : ''}
        </Text>
        <View style={styles.line}>
          <Text numberOfLines={2} style={[sb.title, styles.name]}>
            {item.productName}
          </Text>
          <Text style={sb.title}>{dollarAmount(item)}</Text>
        </View>
        <View style={styles.line}>
          <View style={styles.pills}>
            <SellerPill label={refundStatus} tone={TONES.get(refundStatus) ?? 'ink'} />
            {refundStatus === 'ACCEPTED' && (
              <SellerPill label={receiveStatus} tone={receiveStatus === 'COMPLETED' ? 'ink' : 'plain'} />
            )}
          </View>
          <Text numberOfLines={1} style={sb.meta}>
            {tokenAmount(item)}
          </Text>
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  texts: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  // Where large letters leave less, the price goes below.
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 110 },
  pills: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
