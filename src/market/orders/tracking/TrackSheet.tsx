import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLastPresent } from '@/lib/useLastPresent';
import type { ZibboDriveBrief } from '@/market/delivery/DriveDelivery';
import { isDriveLocked } from '@/market/delivery/driveStatus';
import { TrackingNumber } from '@/market/orders/kit/TrackingNumber';
import { DriveRow } from '@/market/orders/list/DriveRow';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { Sheet } from '@/ui/overlays/Sheet';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';

import { ShippoTrackingCard } from './ShippoTrackingCard';

interface Props {
  /** The sheet shows while there is one. */
  order: MarketOrder | undefined;
  /** By order id. On a slow line they may be known only once the sheet is open. */
  deliveries: Readonly<Record<string, ZibboDriveBrief>>;
  onClose: () => void;
}

export function TrackSheet({ order: shown, deliveries, onClose }: Props) {
  const strings = usePack(ordersStrings);
  const { copy, copied } = useStrings();
  const order = useLastPresent(shown);
  const delivery = order && deliveries[order.id];
  const isWithCourier = isDriveLocked(delivery?.status);
  const { closeThen, onHidden } = useAfterHidden(onClose);
  return (
    <Sheet
      visible={shown !== undefined}
      onClose={onClose}
      onHidden={onHidden}
      eyebrow={strings.cancelEyebrow}
      title={strings.tracking}
    >
      <View style={styles.column}>
        {delivery && isWithCourier && <DriveRow orderId={order.id} delivery={delivery} leave={closeThen} />}
        {order && (
          <ShippoTrackingCard
            order={order}
            fallback={
              !order.trackingNumber &&
              !isWithCourier && (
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
