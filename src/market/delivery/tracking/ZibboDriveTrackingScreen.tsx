/*
 * Shows a buyer one courier delivery, from the order id in the route to the finished page. The
 * screen settles the id, `Tracking` loads the delivery and frames it with title and refresh,
 * `Body` picks between loading, empty, error and content, and `Delivery` lays out the cards. The
 * one `useDriveTracking` result is passed down, so the refresh control and the retry button act on
 * the same load.
 */
import { dotted } from '@/core/format/dotted';
import { readFailure } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { readId } from '@/lib/read';
import type { ZibboDriveTracking } from '@/market/delivery/DriveDelivery';
import { deliveryShowsDriver, isDeliveryFinal } from '@/market/delivery/driveStatus';
import { useDriveTracking } from '@/market/delivery/useDriveTracking';
import { zibboDriveStrings } from '@/market/delivery/zibboDriveStrings';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { CourierCard } from '@/services/embed/CourierCard';
import { DeliveryCodeCard } from '@/services/embed/DeliveryCodeCard';
import { Timeline } from '@/services/embed/Timeline';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { DeliveryItems } from './DeliveryItems';
import { DeliveryMap } from './DeliveryMap';
import { DeliveryStatus } from './DeliveryStatus';
import { stepsOf } from './driveSteps';

/**
 * The title shows only the id's end: one that ends in '4ac8e86c' gives 'C8E86C'.
 */
const ID_LETTERS = 6;

/** Where the buyer follows a courier's delivery. */
export function ZibboDriveTrackingScreen() {
  const { orderId, id } = useRouteParams(screens.zibboDriveOrder) ?? {};
  // `orderId` wins over `id`. With neither, the empty string stands for no order, and the parts
  // below check for it.
  const asked = readId(orderId) ?? readId(id) ?? '';
  // The key remounts `Tracking` for another order, so no state of the previous one carries over.
  return <Tracking key={asked} orderId={asked} />;
}

function Tracking({ orderId }: { orderId: string }) {
  const strings = usePack(zibboDriveStrings);
  const drive = useDriveTracking(orderId, 'customer');
  const store = drive.tracking?.delivery.store.name;

  // Without an order id there is nothing to load, so the screen gets no refresh.
  return (
    <BrandScreen
      eyebrow={dotted(strings.drive, store)}
      title={fill(strings.orderTitle, { id: orderId.slice(-ID_LETTERS).toUpperCase() })}
      contentStyle={styles.content}
      refresh={orderId ? drive : undefined}
    >
      <Body orderId={orderId} drive={drive} />
    </BrandScreen>
  );
}

function Body({ orderId, drive }: { orderId: string; drive: ReturnType<typeof useDriveTracking> }) {
  const strings = usePack(zibboDriveStrings);
  const { tracking, heardAt, error, isLoading, reload } = drive;
  // Comes before the error check on purpose: when a later reload fails, the delivery already
  // loaded stays in view, with the code the buyer may need at the door.
  if (tracking) return <Delivery tracking={tracking} heardAt={heardAt} />;
  // Without an order id the loading state is skipped, and the empty state shows unless there is an
  // error.
  if (orderId && isLoading) return <LoadingState />;
  // No delivery and no error means that the order has no courier.
  if (!error) return <EmptyState icon="truck" title={strings.notDrive} />;
  // Only being offline gets a message of its own; other failures show the title alone.
  const message = readFailure(error).code === 'OFFLINE' ? strings.offline : undefined;
  return <ErrorState title={strings.loadError} message={message} onRetry={reload} />;
}

function Delivery({ tracking, heardAt }: { tracking: ZibboDriveTracking; heardAt: number }) {
  const { delivery, job, deliveryCode } = tracking;
  const strings = usePack(zibboDriveStrings);
  // Code and map go away once the status is final, while the timeline and the items stay.
  const isOpen = !isDeliveryFinal(delivery.status);
  // The card needs both a status with a courier on the way and a job that names the driver.
  const courier = deliveryShowsDriver(delivery.status) ? job?.driver : undefined;
  // The step's name becomes the key and picks the `tl_` label; `done` and `current` pass through
  // as `stepsOf` set them.
  const steps = stepsOf(delivery).map(({ step, ...state }) => ({
    key: step,
    label: strings[`tl_${step}`],
    ...state,
  }));

  return (
    <>
      <DeliveryStatus delivery={delivery} etaMinutes={job?.etaMinutes} heardAt={heardAt} />
      {isOpen && deliveryCode && (
        <DeliveryCodeCard code={deliveryCode} title={strings.codeTitle} hint={strings.codeHint} />
      )}
      {isOpen && <DeliveryMap delivery={delivery} job={job} />}
      {courier && (
        <CourierCard
          title={strings.courier}
          name={courier.firstName}
          vehicle={lookUp(strings, `v_${courier.vehicle}`)}
          avatar={courier.avatar}
        />
      )}
      <Timeline steps={steps} />
      <DeliveryItems delivery={delivery} />
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: 14 } });
