import { compact } from 'es-toolkit';

import { formatEur } from '@/core/format/money/euros';
import { formatDistance, formatEta } from '@/core/format/travel';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { deliveryJobStrings } from '@/services/driver/deliveryJobStrings';
import { OfferCountdown } from '@/services/driver/jobs/OfferCountdown';
import { Stop } from '@/services/driver/jobs/Stop';
import { momentText } from '@/services/kit/momentText';
import { corvXStrings } from '@/services/rides/corvXStrings';
import type { CorvXDriverRide } from '@/services/rides/Ride';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { driverRideStrings } from './driverRideStrings';

interface Props {
  offer: CorvXDriverRide;
  busy: boolean;
  onAccept: () => void;
  onDecline: () => void;
  onEnd: () => void;
}

/** A ride to take or to leave. */
export function RideOfferCard({ offer, busy, onAccept, onDecline, onEnd }: Props) {
  const strings = usePack(driverRideStrings);
  const rideStrings = usePack(corvXStrings);
  const jobStrings = usePack(deliveryJobStrings);
  const language = useLanguage();
  const { type, pickup, dropoff, pickupDistanceKm, pickupEtaMin, distanceKm, scheduledAt } = offer;
  const { customerName, driverPayoutEur, isTest } = offer;
  const km = (value?: number) => value !== undefined && formatDistance(value, language);

  return (
    <FramedCard style={styles.card}>
      <View style={styles.head}>
        <Typography role="heading" variant="title" color="onYellow" style={styles.title}>
          {strings.drOfferTitle}
        </Typography>
        <OfferCountdown offer={offer} onEnd={onEnd} />
      </View>
      <Typography color="onYellow">
        {compact([rideStrings[`t_${type}`], customerName, momentText(scheduledAt, language)]).join(' · ')}
      </Typography>
      <View style={styles.stops}>
        <Stop
          on
          icon="user"
          title={compact([
            rideStrings.pickup,
            km(pickupDistanceKm),
            pickupEtaMin !== undefined && formatEta(pickupEtaMin),
          ]).join(' · ')}
          text={pickup.address}
        />
        <Stop
          on
          icon="map-pin"
          title={compact([rideStrings.dropoff, km(distanceKm)]).join(' · ')}
          text={dropoff.address}
        />
      </View>
      <Typography variant="heading" color="onYellow">
        {isTest ? rideStrings.testRide : `${jobStrings.dPayout} ${formatEur(driverPayoutEur, language)}`}
      </Typography>
      <View style={styles.buttons}>
        <BrandButton
          variant="ghost"
          title={jobStrings.decline}
          disabled={busy}
          onPress={onDecline}
          style={styles.button}
        />
        <BrandButton title={jobStrings.accept} loading={busy} onPress={onAccept} style={styles.button} />
      </View>
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, backgroundColor: P.yellow },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  stops: { paddingHorizontal: 10, borderRadius: 12, backgroundColor: P.surface },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
});
