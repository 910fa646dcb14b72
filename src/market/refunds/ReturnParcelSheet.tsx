/*
 * Shows the courier, tracking number and link of a parcel that went back to the seller, in a sheet
 * that is open for as long as its parent passes a parcel.
 */
import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import { TrackingNumber } from '@/market/orders/kit/TrackingNumber';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';

import type { ShipmentRefund } from './RefundRequest';
import { refundStrings } from './refundStrings';

interface Props {
  /** The sheet shows while there is one. */
  parcel: ShipmentRefund | null | undefined;
  onClose: () => void;
}

export function ReturnParcelSheet({ parcel: shown, onClose }: Props) {
  const strings = usePack(refundStrings);
  // Keeps the last parcel once `shown` is cleared, so the content does not vanish while the sheet
  // closes. `visible` must go by `shown`, because this value stays set.
  const parcel = useLastPresent(shown);
  return (
    <Sheet
      visible={Boolean(shown)}
      onClose={onClose}
      eyebrow={strings.returnEyebrow}
      title={parcel?.shippingCompany || strings.courier}
    >
      {parcel && (
        <View style={styles.column}>
          <TrackingNumber
            caption={strings.trackingNumber}
            number={parcel.shipmentTrackingNumber}
            url={parcel.trackingUrl}
            texts={strings}
          />
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({ column: { gap: 14, paddingBottom: 8 } });
