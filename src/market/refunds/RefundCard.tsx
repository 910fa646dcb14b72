/*
 * Shows one refund request as a card with its date, status, product, amount and the actions open
 * at that stage. The status helpers turn the request into a badge, a note and the question whether
 * a parcel is awaited; that answer and isFile together decide about the note and the tracking
 * button. The card only reports presses, and the parent does the work.
 */
import dayjs from 'dayjs';

import { dotted } from '@/core/format/dotted';
import { usePack } from '@/i18n/usePack';
import { ItemThumb } from '@/market/cart/ItemThumb';
import { Action } from '@/market/orders/kit/Action';
import { StatusBadge } from '@/market/orders/kit/StatusBadge';
import { withColors } from '@/market/product/withColors';
import { useFiat } from '@/money/region/useFiat';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, Text, View } from '@/ui/primitives';

import type { RefundRequest } from './RefundRequest';
import { awaitsParcel, refundStatusOf } from './refundStatus';
import { refundStrings } from './refundStrings';

interface Props {
  request: RefundRequest;
  /** There is nothing to send back. Missing until that is known. */
  isFile: boolean | undefined;
  onCancel: () => void;
  onAddTracking: () => void;
  onShowParcel: () => void;
}

export function RefundCard({ request, isFile, onCancel, onAddTracking, onShowParcel }: Props) {
  const strings = usePack(refundStrings);
  const fiat = useFiat();
  const { refundStatus, productImage, productName, usd, defaultPrice, createdAt } = request;
  // Comes out as an empty string when there is neither colour nor size, and the line is then left
  // out.
  const variant = dotted(request.colorValue, request.sizeValue);
  const { badge, note } = refundStatusOf(request, strings);
  // While a parcel is awaited, isFile has three outcomes: undefined hides the note and the
  // tracking button, true shows the note that nothing goes back, and false shows the usual note
  // with the button. Otherwise isFile changes nothing.
  const awaits = awaitsParcel(request);
  // A date that cannot be read is checked with isValid below, so the line stays empty instead of
  // saying "Invalid Date".
  const date = dayjs(createdAt);
  // A usd of 0 counts as missing too: with a defaultPrice of 25 the card shows 25, formatted from
  // USD like any other amount. If both are 0 or missing, no amount is drawn.
  const amount = usd || defaultPrice;

  return (
    <FramedCard>
      <View style={styles.row}>
        <Text style={[cs.mono, styles.texts]}>{date.isValid() && date.format('DD MMM YYYY · HH:mm')}</Text>
        <StatusBadge status={badge} />
      </View>
      <View style={[styles.row, styles.product]}>
        <ItemThumb uri={productImage} size={64} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={cs.name}>
            {productName}
          </Text>
          {variant !== '' && <Text style={cs.mute}>{withColors(variant)}</Text>}
          {amount ? <Text style={cs.body}>{fiat.format(amount, 'USD')}</Text> : null}
          {!(awaits && isFile === undefined) && (
            <Text style={cs.mute}>{awaits && isFile ? strings.nothingBackNote : note}</Text>
          )}
        </View>
      </View>
      <View style={styles.actions}>
        {refundStatus === 'REQUESTED' && (
          <Action emphasis="danger" icon="x" title={strings.cancelRequest} onPress={onCancel} />
        )}
        {awaits && isFile === false && (
          <Action emphasis="primary" icon="truck" title={strings.addTracking} onPress={onAddTracking} />
        )}
        {request.ShipmentRefund && (
          <Action icon="map" title={strings.returnTracking} onPress={onShowParcel} />
        )}
      </View>
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  product: { marginTop: 12 },
  texts: { flex: 1, gap: 2 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
});
