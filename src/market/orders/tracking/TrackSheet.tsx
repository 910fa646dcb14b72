import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLastPresent } from '@/lib/useLastPresent';
import { TrackingNumber } from '@/market/orders/kit/TrackingNumber';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';

import { ShippoTrackingCard } from './ShippoTrackingCard';

interface Props {
  /** The sheet shows while there is one. */
  order: MarketOrder | undefined;
  onClose: () => void;
}

export function TrackSheet({ order: shown, onClose }: Props) {
  const strings = usePack(ordersStrings);
  const { copy, copied } = useStrings();
  const order = useLastPresent(shown);
  return (
    <Sheet
      visible={shown !== undefined}
      onClose={onClose}
      eyebrow={strings.cancelEyebrow}
      title={strings.tracking}
    >
      <View style={styles.column}>
        {order && (
          <ShippoTrackingCard
            order={order}
            fallback={
              !order.trackingNumber && (
                <EmptyState icon="truck" title={order.shippingCompany || strings.noTracking} />
              )
            }
          />
        )}
        {order?.trackingNumber ? (
          <TrackingNumber
            caption={order.shippingCompany || strings.courier}
            number={order.trackingNumber}
            url={order.trackingUrl}
            texts={{ copy, copied, follow: strings.followParcel }}
          />
        ) : null}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ column: { gap: 14, paddingBottom: 8 } });
