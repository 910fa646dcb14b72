/*
 * Fills the general offer card with what a driver needs to judge a ride: the pay, the two stops
 * with their distances, and a line with type, customer and time. It keeps no state, and the
 * answers pass through it unchanged to the card's buttons and countdown.
 */
import { dotted } from '@/core/format/dotted';
import { formatEur } from '@/core/format/money/euros';
import { formatDistance, formatEta } from '@/core/format/travel';
import { useLanguage } from '@/i18n/appLanguage';
import { momentText } from '@/i18n/momentText';
import { usePack } from '@/i18n/usePack';
import { deliveryJobStrings } from '@/services/driver/deliveryJobStrings';
import { OfferCard, type OfferProps } from '@/services/driver/jobs/OfferCard';
import { Stop } from '@/services/driver/jobs/Stop';
import { corvXStrings } from '@/services/rides/corvXStrings';
import type { CorvXDriverRide } from '@/services/rides/Ride';
import { Typography } from '@/ui/text/Typography';

import { driverRideStrings } from './driverRideStrings';

/** A ride to take or to leave. */
export function RideOfferCard({ offer, ...answers }: OfferProps<CorvXDriverRide>) {
  // `answers` holds the busy flag and the three callbacks. The offer is taken out because its
  // fields are read here, and is then passed on for the countdown.
  const strings = usePack(driverRideStrings);
  const rideStrings = usePack(corvXStrings);
  const jobStrings = usePack(deliveryJobStrings);
  const language = useLanguage();
  const { type, pickup, dropoff, pickupDistanceKm, pickupEtaMin, distanceKm, scheduledAt } = offer;
  const { customerName, driverPayoutEur, isTest } = offer;
  // Compares with undefined so that a distance of 0 is still formatted. A missing one yields false
  // in place of a text.
  const km = (value?: number) => value !== undefined && formatDistance(value, language);

  // Both stops are `on`, so neither is dimmed, and neither gets `navigation`, so no directions can
  // be opened from an offer. A test ride shows its label where the payout would stand.
  return (
    <OfferCard
      {...answers}
      offer={offer}
      title={strings.drOfferTitle}
      pay={isTest ? rideStrings.testRide : `${jobStrings.dPayout} ${formatEur(driverPayoutEur, language)}`}
      stops={
        <>
          <Stop
            on
            icon="user"
            title={dotted(
              rideStrings.pickup,
              km(pickupDistanceKm),
              pickupEtaMin !== undefined && formatEta(pickupEtaMin),
            )}
            text={pickup.address}
          />
          <Stop
            on
            icon="map-pin"
            title={dotted(rideStrings.dropoff, km(distanceKm))}
            text={dropoff.address}
          />
        </>
      }
    >
      <Typography color="onYellow">
        {dotted(rideStrings[`t_${type}`], customerName, momentText(scheduledAt, language))}
      </Typography>
    </OfferCard>
  );
}
