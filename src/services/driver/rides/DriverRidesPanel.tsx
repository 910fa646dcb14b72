/*
 * Connects rides to the work panel that other driver work can use too. `useDriverRide` supplies
 * the offer, the ride in hand, the rides ahead and the history, and this component turns them into
 * cards and rows for `WorkPanel`. The ride in hand and the booked ones act through the same
 * `changes` object.
 */
import { dotted } from '@/core/format/dotted';
import { formatDistance } from '@/core/format/travel';
import { useLanguage } from '@/i18n/appLanguage';
import { momentText } from '@/i18n/momentText';
import { usePack } from '@/i18n/usePack';
import { earningsOf } from '@/services/driver/jobs/earningsOf';
import type { Shift } from '@/services/driver/jobs/useDriverWork';
import { WorkPanel } from '@/services/driver/jobs/WorkPanel';
import { corvXStrings } from '@/services/rides/corvXStrings';
import type { CorvXDriverRide } from '@/services/rides/Ride';

import { driverRideStrings } from './driverRideStrings';
import { RideOfferCard } from './RideOfferCard';
import { TakenRideCard } from './TakenRideCard';
import { useDriverRide } from './useDriverRide';

/** Where an approved driver takes rides and works them. */
export function DriverRidesPanel(shift: Shift) {
  const strings = usePack(driverRideStrings);
  const rideStrings = usePack(corvXStrings);
  const language = useLanguage();
  // The whole result is passed on as well, because `WorkPanel` takes the offer, its answers and
  // the looking flag from it.
  const panel = useDriverRide(shift);
  const { ride, ahead, history, changes } = panel;

  // Fills the gaps of a past ride: ride 7 without an address is titled "#7", one never completed
  // is dated by its creation, and a missing payout counts as 0.
  const toRow = (past: CorvXDriverRide) => ({
    id: past.id,
    title: past.dropoff.address || `#${past.id}`,
    details: dotted(
      rideStrings[`t_${past.type}`],
      momentText(past.completedAt ?? past.createdAt, language),
      past.distanceKm !== undefined && formatDistance(past.distanceKm, language),
    ),
    isDone: past.status === 'COMPLETED',
    testLabel: past.isTest ? rideStrings.testShort : undefined,
    payoutEur: past.driverPayoutEur ?? 0,
  });

  // Booked rides wait while one is in hand, which disables their step button. Until the history
  // has loaded nothing is passed and no list is drawn. The server's total wins even when it is 0;
  // otherwise completed rides that are no tests are summed.
  return (
    <WorkPanel
      panel={panel}
      onOffer={shift.onOffer}
      OfferCard={RideOfferCard}
      waitingText={strings.drWaiting}
      ahead={ahead.map((booked) => (
        <TakenRideCard
          key={booked.id}
          ride={booked}
          changes={changes}
          waits={ride !== undefined}
          isUnsure={booked.isUnsure}
        />
      ))}
      history={
        history.data && {
          texts: { title: strings.drHistory, earnings: strings.drEarnings, none: strings.drNoHistory },
          earningsEur: earningsOf(history.data.rides, 'COMPLETED', history.data.earningsEur),
          jobs: history.data.rides.map(toRow),
        }
      }
    >
      {ride && <TakenRideCard key={ride.id} ride={ride} changes={changes} />}
    </WorkPanel>
  );
}
