/*
 * Shows in one sheet what is known of where an order is: the courier's row, the carrier's card and
 * the tracking number. These sources do not exclude each other, so several may appear together.
 * The empty state is left for an order that has none of them.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLastPresent } from '@/lib/useLastPresent';
import { isDriveLocked } from '@/market/delivery/driveStatus';
import type { useDriveDeliveries } from '@/market/delivery/useDriveDeliveries';
import { TrackingNumber } from '@/market/orders/kit/TrackingNumber';
import { DriveRow } from '@/market/orders/list/DriveRow';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { Sheet } from '@/ui/overlays/Sheet';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';

import { ShippoTrackingCard } from './ShippoTrackingCard';

interface Props {
  /** The sheet shows while there is one. */
  order: MarketOrder | undefined;
  /** On a slow line the couriers may be known only once the sheet is open. */
  drive: ReturnType<typeof useDriveDeliveries>;
  onClose: () => void;
}

export function TrackSheet({ order: shown, drive, onClose }: Props) {
  const strings = usePack(ordersStrings);
  const { copy, copied } = useStrings();
  // Keeps the last order while the sheet closes. `shown` is undefined by then and already hides
  // the sheet, and without this its content would vanish before the sheet does.
  const order = useLastPresent(shown);
  const delivery = order && drive.deliveries[order.id];
  // A delivery whose status is not locked draws no row and does not hold back the empty state.
  const isWithCourier = isDriveLocked(delivery?.status);
  // Lets the courier's row close the sheet first and go on once it is hidden, which `onHidden`
  // reports.
  const { closeThen, onHidden } = useAfterHidden(onClose);
  // With a tracking number or a courier the fallback is `false`, so the card neither shows a
  // spinner nor claims that there is no tracking. Otherwise Loaded waits for the couriers before
  // the empty state may appear.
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
                <Loaded source={drive}>
                  {() => <EmptyState icon="truck" title={order.shippingCompany || strings.noTracking} />}
                </Loaded>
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
