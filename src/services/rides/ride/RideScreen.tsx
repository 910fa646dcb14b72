/*
 * Shows one ride and keeps it current by polling, by pushes and by pulling the page. RideScreen
 * owns the load and hands the ride, the time of the answer and a reload down to Ride. Ride picks
 * by status what appears: the map and driver on the way, the question about the meter, the rating
 * at the end. What the passenger does goes through useRideActions, which gets the same reload,
 * except for the call for help.
 */
import { useEffect } from 'react';

import { formatEur } from '@/core/format/money/euros';
import { formatEta, minutesLeft } from '@/core/format/travel';
import { useHeardAt } from '@/core/useHeardAt';
import { usePolling } from '@/core/usePolling';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { momentText } from '@/i18n/momentText';
import { usePack } from '@/i18n/usePack';
import { minuteClock } from '@/lib/minuteClock';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { DeliveryCodeCard } from '@/services/embed/DeliveryCodeCard';
import { FoodMap } from '@/services/embed/FoodMap';
import { TestBadge } from '@/services/embed/TestBadge';
import { Timeline } from '@/services/embed/Timeline';
import { callForHelp } from '@/services/kit/callForHelp';
import { ServiceProblem } from '@/services/kit/ServiceProblem';
import { isServiceOff } from '@/services/kit/serviceProblems';
import { useCorvXPush } from '@/services/kit/servicePushes';
import { CorvXApi, noteRideSeen } from '@/services/rides/CorvXApi';
import { corvXStrings } from '@/services/rides/corvXStrings';
import type { CorvXRideView } from '@/services/rides/Ride';
import { hasSetOut, isActiveRide, isRideFinal, RIDE_FLOW } from '@/services/rides/rideSteps';
import { useCancelReason } from '@/services/rides/useCancelReason';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { RatingCard } from './RatingCard';
import { RideBill } from './RideBill';
import { RideDriverCard } from './RideDriverCard';
import { useRideActions } from './useRideActions';

/**
 * Milliseconds between two loads, for as long as the ride has no final status.
 */
const POLL_MS = 5000;

/**
 * In this map home is the pickup and rest the dropoff. A driver without a name, or with an empty
 * one, is called by the general text.
 */
function RideMap({ ride: { pickup, dropoff }, driver, driverLat, driverLng }: CorvXRideView) {
  const strings = usePack(corvXStrings);
  return (
    <FoodMap
      label={strings.yourDriver}
      points={[
        { id: 'home', name: strings.pickup, lat: pickup.lat, lng: pickup.lng, me: true },
        { id: 'rest', name: strings.dropoff, lat: dropoff.lat, lng: dropoff.lng },
        {
          id: 'driver',
          name: driver?.firstName || strings.yourDriver,
          avatar: driver?.photo,
          lat: driverLat,
          lng: driverLng,
        },
      ]}
    />
  );
}

interface Props {
  view: CorvXRideView;
  /** When the last answer came. */
  heardAt: number;
  /**
   * The reload that polling returns, so the actions and the pushes refresh the ride in the same
   * way.
   */
  reload: () => Promise<void>;
}

function Ride({ view, heardAt, reload }: Props) {
  const strings = usePack(corvXStrings);
  const language = useLanguage();
  const { ride, driver, etaMin, pin } = view;
  // The zeros only give the texts below a number to format. Whether the meter is asked about is up
  // to asksMeter.
  const { id, status, isTest, scheduledAt, meterEur = 0, estimateMaxEur = 0 } = ride;
  const actions = useRideActions(ride, reload);
  const reason = useCancelReason()(ride.cancelReason);
  const isFinal = isRideFinal(status);
  const isDriven = isActiveRide(status);
  // A status that is not in RIDE_FLOW gives -1, so no step of the timeline counts as done.
  const reached = RIDE_FLOW.findIndex((step) => step === status);
  // Once the passenger is on board or the ride is over, neither the code for the driver nor the
  // cancel button has a use.
  const hasNotStarted = !isFinal && status !== 'IN_PROGRESS';
  // The clock redraws the minutes between answers, also when no new answer comes.
  const now = useStore(minuteClock);
  // The estimate counts from when it was heard: 6 minutes that came 4 minutes ago leave 2.
  const left = etaMin === undefined ? undefined : minutesLeft(etaMin, heardAt, now);
  // Before the driver has set out, the scheduled time stands here. After that it is the minutes
  // left, or false once there are none, which hides the line.
  const arrival = hasSetOut(ride)
    ? left !== undefined && fill(strings.etaMin, { eta: formatEta(left) })
    : momentText(scheduledAt, language);

  // The no is disabled while the yes is being sent, so the two answers do not cross. The map
  // leaves with a final status, and the rating comes only with COMPLETED, so a cancelled ride gets
  // neither.
  return (
    <>
      <FramedCard style={[styles.status, status !== 'CANCELLED' && styles.dark]}>
        {isTest && <TestBadge label={strings.testRide} />}
        <Typography aria-live="polite" variant="title" color={status === 'CANCELLED' ? 'redText' : 'yellow'}>
          {lookUp(strings, `st_${status}`) ?? status}
        </Typography>
        {status === 'CANCELLED' && reason && <Typography>{reason}</Typography>}
        {isDriven && status !== 'DRIVER_ARRIVED' && arrival && (
          <Typography color="onInkBg">{arrival}</Typography>
        )}
      </FramedCard>
      {actions.asksMeter && (
        <Notice
          tone="warning"
          title={fill(strings.meterTitle, { amount: formatEur(meterEur, language) })}
          message={fill(strings.meterText, { max: formatEur(estimateMaxEur, language) })}
        >
          <View style={styles.answers}>
            <BrandButton
              small
              title={strings.meterYes}
              loading={actions.meterRight.busy}
              onPress={actions.meterRight.pay}
            />
            <BrandButton
              small
              variant="ghost"
              title={strings.meterNo}
              disabled={actions.meterRight.busy}
              onPress={actions.meterWrong.pay}
            />
          </View>
        </Notice>
      )}
      {isDriven && hasNotStarted && pin && (
        <DeliveryCodeCard code={pin} title={strings.pinTitle} hint={strings.pinHint} />
      )}
      {driver && <RideDriverCard driver={driver} />}
      {!isFinal && <RideMap {...view} />}
      {status === 'COMPLETED' && <RatingCard {...actions} />}
      <Timeline
        steps={RIDE_FLOW.map((step, index) => ({
          key: step,
          label: strings[`st_${step}`],
          done: index <= reached,
          current: index === reached && !isFinal,
        }))}
      />
      <RideBill ride={ride} />
      {isDriven && (
        <View style={styles.pair}>
          <BrandButton
            variant="ghost"
            icon="share-2"
            title={strings.share}
            loading={actions.sharing.busy}
            onPress={actions.sharing.submit}
            style={styles.half}
          />
          <BrandButton
            icon="phone-call"
            title={strings.sos}
            onPress={() => callForHelp(ride.emergencyNumber, (position) => CorvXApi.sos(id, position))}
            style={styles.half}
          />
        </View>
      )}
      {hasNotStarted && (
        <BrandButton
          variant="danger"
          title={strings.cancelRide}
          loading={actions.cancelling.busy}
          onPress={actions.cancelling.pay}
        />
      )}
    </>
  );
}

/** One ride, from the request to the rating. */
export function RideScreen() {
  const { id } = useRouteParams(screens.corvXRide);
  const strings = usePack(corvXStrings);
  // The id is part of the key, so another ride is a load of its own.
  const load = useLoad(['ride', id], (signal) => CorvXApi.ride(id, signal));
  const { data, failure } = load;
  const heardAt = useHeardAt(load.askedAt);
  // null stops the polling once the ride is final. Before the first answer there is no status yet,
  // and the interval applies as well.
  const reload = usePolling(load, data && isRideFinal(data.ride.status) ? null : POLL_MS);
  useCorvXPush('rideUpdate', reload);
  // Depends on the id alone, so a ride is noted when its screen opens and not again with each
  // poll.
  useEffect(() => noteRideSeen(id), [id]);

  // A ride that was loaded stays on screen when a later load fails, unless the failure says that
  // the service is off. Without a ride, a failure shows the problem with a retry, and until then
  // the page is loading.
  return (
    <BrandScreen
      eyebrow="CorvX"
      title={fill(strings.rideTitle, { id })}
      refresh={load}
      contentStyle={styles.column}
    >
      {data && !isServiceOff(failure) ? (
        <Ride view={data} heardAt={heardAt} reload={reload} />
      ) : failure ? (
        <ServiceProblem error={failure} texts={strings} onRetry={load.reload} />
      ) : (
        <LoadingState />
      )}
    </BrandScreen>
  );
}

/**
 * The two halves grow to fill their row. When they do not fit side by side they wrap, and each
 * takes the full width.
 */
const styles = StyleSheet.create({
  column: { gap: 14 },
  status: { gap: 6 },
  dark: { backgroundColor: P.inkBg },
  answers: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 8 },
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  half: { flexGrow: 1 },
});
