/*
 * Fills the common offer card with a delivery: its pay, its two stops and, for a parcel, the tags
 * about it. The answers to the offer pass through untouched to that card.
 */
import { dotted } from '@/core/format/dotted';
import { formatEur } from '@/core/format/money/euros';
import { formatDistance } from '@/core/format/travel';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import type { DeliveryJob } from '@/services/driver/DeliveryJob';
import { deliveryJobStrings } from '@/services/driver/deliveryJobStrings';
import { OfferCard, type OfferProps } from '@/services/driver/jobs/OfferCard';
import { Stop } from '@/services/driver/jobs/Stop';

import { pickupName, useJobWords } from './useJobWords';
import { ZibboInfo } from './ZibboInfo';

/** A delivery to take or to leave. */
export function DeliveryOfferCard({ offer, ...answers }: OfferProps<DeliveryJob>) {
  const strings = usePack(deliveryJobStrings);
  const words = useJobWords(offer);
  const language = useLanguage();
  // A distance of 0 is still shown, because only undefined leaves it out. A test job shows the
  // no-pay text in place of an amount.
  const { parcel, pickup, dropoff, distanceKm, driverPayoutEur, isTest } = offer;

  // The answers are spread first, so the props named after them win. The offer was taken out of
  // the rest above and has to be handed over again.
  return (
    <OfferCard
      {...answers}
      offer={offer}
      title={strings.dOfferTitle}
      pay={isTest ? strings.dTestNoPay : `${strings.dPayout} ${formatEur(driverPayoutEur, language)}`}
      stops={
        <>
          <Stop
            on
            icon={parcel ? 'shopping-bag' : 'coffee'}
            title={words.pickup}
            text={dotted(pickupName(offer), pickup.address)}
          />
          <Stop
            on
            icon="map-pin"
            title={dotted(strings.dDropoff, distanceKm !== undefined && formatDistance(distanceKm, language))}
            text={dropoff.address}
          />
        </>
      }
    >
      {parcel && <ZibboInfo parcel={parcel} />}
    </OfferCard>
  );
}
