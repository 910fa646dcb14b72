import { compact } from 'es-toolkit';

import { formatDistance } from '@/core/format/travel';
import { useLanguage } from '@/i18n/appLanguage';
import { momentText } from '@/i18n/momentText';
import { usePack } from '@/i18n/usePack';
import { earningsOf } from '@/services/driver/jobs/earningsOf';
import { JobHistory } from '@/services/driver/jobs/JobHistory';
import type { Shift } from '@/services/driver/jobs/useDriverWork';
import { corvXStrings } from '@/services/rides/corvXStrings';
import type { CorvXDriverRide } from '@/services/rides/Ride';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

import { ActiveRideCard } from './ActiveRideCard';
import { driverRideStrings } from './driverRideStrings';
import { RideOfferCard } from './RideOfferCard';
import { useDriverRide } from './useDriverRide';

/** Where an approved driver takes rides and works them. */
export function DriverRidesPanel(shift: Shift) {
  const strings = usePack(driverRideStrings);
  const rideStrings = usePack(corvXStrings);
  const language = useLanguage();
  const panel = useDriverRide(shift);
  const { ride, offer, history, isLooking } = panel;

  const toRow = (past: CorvXDriverRide) => ({
    id: past.id,
    title: past.dropoff.address || `#${past.id}`,
    details: compact([
      rideStrings[`t_${past.type}`],
      momentText(past.completedAt ?? past.createdAt, language),
      past.distanceKm !== undefined && formatDistance(past.distanceKm, language),
    ]).join(' · '),
    isDone: past.status === 'COMPLETED',
    testLabel: past.isTest ? rideStrings.testShort : undefined,
    payoutEur: past.driverPayoutEur ?? 0,
  });

  return (
    <View style={styles.panel}>
      {ride && <ActiveRideCard ride={ride} panel={panel} />}
      {offer && (
        <RideOfferCard
          key={`${offer.id} ${offer.expiresAt}`}
          offer={offer}
          busy={panel.accepting.busy}
          onAccept={() => panel.accepting.submit(offer)}
          onDecline={() => panel.declining.submit(offer)}
          onEnd={() => panel.accepting.busy || panel.dropOffer(offer)}
        />
      )}
      {isLooking && !offer && <Notice icon="navigation" tone="neutral" message={strings.drWaiting} />}
      {history.data && (
        <JobHistory
          texts={{ title: strings.drHistory, earnings: strings.drEarnings, none: strings.drNoHistory }}
          earningsEur={earningsOf(history.data.rides, 'COMPLETED', history.data.earningsEur)}
          jobs={history.data.rides.map(toRow)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: 14 } });
