/*
 * Puts together the home of couriers and ride drivers. `useDriverHome` supplies the profile, the
 * ride application and the shared online state, and `useHasWork` decides for each kind of work
 * whether its panel appears. The panels report back through callbacks: active work in one pauses
 * the other, and a waiting offer puts a pointer in the header that scrolls to its panel. Rides
 * stand above the body for someone who only drives, and below it for everyone else.
 */
import { type ComponentRef, useRef, useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { DriverCorvXSection } from '@/services/driver/application/DriverCorvXSection';
import { DriverJobsPanel } from '@/services/driver/deliveries/DriverJobsPanel';
import { isActiveJob } from '@/services/driver/deliverySteps';
import { DriverJobsApi } from '@/services/driver/DriverJobsApi';
import type { WaitingOffer } from '@/services/driver/jobs/useDriverWork';
import { DriverRidesPanel } from '@/services/driver/rides/DriverRidesPanel';
import { driverRideStrings } from '@/services/driver/rides/driverRideStrings';
import { rideLeft } from '@/services/driver/rides/rideWork';
import { isActiveRide } from '@/services/rides/rideSteps';
import { useCorvEatEnabled } from '@/services/switcher/serviceSwitches';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import type { FormScrollView } from '@/ui/screen/FormScrollView';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';

import { CourierBody } from './CourierBody';
import { CourierPitch } from './CourierPitch';
import { driverHomeStrings } from './driverHomeStrings';
import { OfferPointer } from './OfferPointer';
import { OnlineSwitch } from './OnlineSwitch';
import { useDriverHome } from './useDriverHome';
import { useHasWork } from './useHasWork';

/**
 * Space kept above a panel after scrolling to it: one that starts at 600 is scrolled to 586.
 */
const GAP_ABOVE_OFFER = 14;

/**
 * `name` becomes part of the load key in `useHasWork`, here `['driver-jobs', 'left']`, so it must
 * differ from that of `RIDES`.
 */
const DELIVERIES = { name: 'driver-jobs', active: DriverJobsApi.active, isActive: isActiveJob };
const RIDES = { name: 'driver-rides', active: rideLeft, isActive: isActiveRide };

/**
 * Takes the place of the jobs panel while food delivery is switched off, so an approved courier
 * still finds a deliveries section.
 */
function NoDeliveries() {
  const strings = usePack(driverHomeStrings);
  return (
    <>
      <SectionTitle eyebrow={strings.today} title={strings.deliveries} />
      <EmptyState icon="package" title={strings.noneYet} subtitle={strings.noneYetText} />
    </>
  );
}

/** Where a member becomes a courier or a driver, and works as one. */
export function DriverHomeScreen() {
  const strings = usePack(driverHomeStrings);
  const { drBusyRide } = usePack(driverRideStrings);
  const hasFood = useCorvEatEnabled();
  const home = useDriverHome();
  const { courier, profile, application, isRideDriver, online, switching } = home;
  // Both offers stay undefined until a panel reports one through `onOffer`.
  const [delivery, setDelivery] = useState<WaitingOffer>();
  const [ride, setRide] = useState<WaitingOffer>();
  // Rides stand below the deliveries, where an offer is missed sooner.
  const waiting = ride ?? delivery;
  const page = useRef<ComponentRef<typeof FormScrollView>>(null);

  // `measure` gives `y` relative to the parent view, not to the window, so the target does not
  // depend on how far the page is scrolled already.
  function showOffer({ panel }: WaitingOffer) {
    panel.current?.measure((_x, y) => page.current?.scrollTo({ y: y - GAP_ABOVE_OFFER, animated: true }));
  }

  // False while the profile is still loading, so nothing meant for approved couriers shows too
  // early.
  const isCourier = profile?.status === 'APPROVED';
  const isReady = courier.status === 'ready';
  // Whoever has work in hand gets no offers on the other panel.
  const delivering = useHasWork(DELIVERIES, { isApproved: isCourier, hasApplied: hasFood && !!profile });
  // Approval alone is enough for work. With an application that is not approved, `useHasWork` asks
  // `rideLeft` for a ride still open, and the panel shows only if `isActiveRide` accepts its
  // status.
  const driving = useHasWork(RIDES, { isApproved: isRideDriver, hasApplied: !!application.data });
  // An approved courier gets the switch from `CourierBody`, so this must be false for them or the
  // switch would appear twice. It builds on `hasWork` and not on `isRideDriver`, so it also covers
  // a driver who has lost approval but still has a ride to finish.
  const isRideDriverOnly = isReady && driving.hasWork && !isCourier;
  const onlineSwitch = <OnlineSwitch online={online} busy={switching.busy} onPress={switching.submit} />;

  // Both kinds of work share one switch, so `online` alone does not say for which of them the
  // member is approved; `isCourier` is checked as well. `setAtWork` feeds `delivering.isAtWork`,
  // which pauses the rides panel below.
  const deliveries = hasFood ? (
    <>
      {driving.isAtWork && <Notice tone="accent" icon="pause" message={drBusyRide} />}
      <DriverJobsPanel
        online={online && isCourier}
        paused={driving.isAtWork}
        onActiveChange={delivering.setAtWork}
        onOffer={setDelivery}
      />
    </>
  ) : (
    <NoDeliveries />
  );

  // Waits for the courier's answer, since only then is it known whether rides belong above or
  // below the body.
  const rides = home.hasRides && isReady && (
    <>
      {application.status === 'failed' ? (
        // Without an answer nobody knows whether the member has applied.
        <ErrorState onRetry={application.reload} />
      ) : (
        <DriverCorvXSection application={application.data} loading={application.status === 'loading'} />
      )}
      {driving.hasWork && (
        <DriverRidesPanel
          online={online && isRideDriver}
          paused={delivering.isAtWork}
          onActiveChange={driving.setAtWork}
          onOffer={setRide}
        />
      )}
    </>
  );

  // The profile is tested before the status, so a profile at hand keeps the body on screen even if
  // the load's status is `failed`. The pitch needs `ready`, because a missing profile means "not
  // applied" only after an answer.
  const body = profile ? (
    <CourierBody profile={profile} onlineSwitch={onlineSwitch} work={delivering.hasWork && deliveries} />
  ) : isReady ? (
    <CourierPitch />
  ) : courier.status === 'failed' ? (
    <ErrorState message={strings.loadFailed} onRetry={home.reload} />
  ) : (
    <LoadingState />
  );

  // Pulling down refreshes the courier and the ride application, but the spinner follows the
  // courier alone. The offer's id as key mounts a new pointer, and with it a new countdown, for
  // each offer.
  return (
    <BrandScreen
      eyebrow={strings.eyebrow}
      title={isCourier || isRideDriver ? strings.driverMode : strings.becomeDriver}
      refresh={{ refreshing: courier.refreshing, refresh: home.refresh }}
      contentStyle={{ gap: 14 }}
      scroller={page}
      right={
        waiting && (
          <OfferPointer key={waiting.offer.id} offer={waiting.offer} onPress={() => showOffer(waiting)} />
        )
      }
    >
      {isRideDriverOnly && onlineSwitch}
      {isRideDriverOnly && rides}
      {body}
      {!isRideDriverOnly && rides}
    </BrandScreen>
  );
}
