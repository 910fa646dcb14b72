/*
 * Shows the carrier and the tracking number of a returned parcel in a sheet, with a button that
 * copies the number. It loads nothing itself: both texts come from `parcel`, and the parent
 * decides when the sheet is visible.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { ShipmentRefund } from '@/market/refunds/RefundRequest';
import { sb } from '@/seller/kit/sb';
import { IconButton } from '@/ui/buttons/IconButton';
import { copyWithToast } from '@/ui/copyWithToast';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { refundsStrings, refundTexts } from './refundsStrings';

interface Props {
  isVisible: boolean;
  /**
   * Required, so the parent may render this only once it has a parcel. OrderRefund does so by
   * testing its own `parcel` first.
   */
  parcel: ShipmentRefund;
  onClose: () => void;
}

/** The parcel that brings an item back. */
export function MarketPlaceBottomsheet({ isVisible, parcel, onClose }: Props) {
  const strings = usePack(refundsStrings);
  const { copy } = useStrings();
  // Comes from a second pack in the same module and is shown by `copyWithToast` after the button
  // is pressed.
  const { numberCopied } = usePack(refundTexts);
  const { shippingCompany, shipmentTrackingNumber } = parcel;

  return (
    <Sheet visible={isVisible} onClose={onClose} title={strings.track_your_refund}>
      <Text style={sb.meta}>{`${strings.shipping_with}:`}</Text>
      <Text style={sb.title}>{shippingCompany}</Text>
      <View style={styles.box}>
        <View style={styles.texts}>
          <Text style={sb.meta}>{strings.trackNum}</Text>
          <Text selectable style={sb.mono}>
            {shipmentTrackingNumber}
          </Text>
        </View>
        <IconButton
          icon="copy"
          label={copy}
          onPress={() => copyWithToast(shipmentTrackingNumber, numberCopied)}
        />
      </View>
    </Sheet>
  );
}

/**
 * In the box, `flex: 1` gives the number all the width that the copy button leaves, so a long one
 * wraps beside the button and does not push it out.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 16,
    marginBottom: 8,
    padding: 14,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 14,
  },
  texts: { flex: 1, gap: 4 },
});
