/*
 * Shows the contents of one delivery as a card: the items, the courier's fee, a caption about the
 * parcel, then the shop and the buyer's address. Everything comes from the `delivery` prop, and
 * the card keeps no state. Captions whose data is missing are left out rather than shown empty.
 */
import { compact } from 'es-toolkit';

import { dotted } from '@/core/format/dotted';
import { formatEur } from '@/core/format/money/euros';
import { formatDistance } from '@/core/format/travel';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import type { DriveDelivery } from '@/market/delivery/DriveDelivery';
import { sizeText, weightText } from '@/market/delivery/parcelTexts';
import { zibboDriveStrings } from '@/market/delivery/zibboDriveStrings';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Line } from '@/ui/checkout/Line';
import { Divider } from '@/ui/Divider';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

/** What comes, for how much, from where and to where. */
export function DeliveryItems({ delivery }: { delivery: DriveDelivery }) {
  const { items, isTest, feeEur, distanceKm, packageSize, weightKg, store, dropoff } = delivery;
  const strings = usePack(zibboDriveStrings);
  const language = useLanguage();
  // Joins whichever of distance, size and weight are known. Distance and weight are compared with
  // undefined, so a 0 still counts as known, and `weightText` never has to show its dash here.
  // With none of them the caption below is left out.
  const parcel = dotted(
    distanceKm !== undefined && formatDistance(distanceKm, language),
    packageSize && sizeText(strings, packageSize),
    weightKg !== undefined && weightText(strings, weightKg),
  );

  // A test delivery shows the test text in place of its fee. The items are keyed by place, since
  // two lines may share a name. The shop's address follows its name only when there is one.
  return (
    <FramedCard style={styles.card}>
      <Typography variant="eyebrow">{strings.yourItems}</Typography>
      {items.map(({ qty, name }, place) => (
        <Typography key={place}>{`${qty} × ${name}`}</Typography>
      ))}
      <Divider />
      <Line strong label={strings.fee} value={isTest ? strings.testFree : formatEur(feeEur, language)} />
      {parcel ? <Typography variant="caption">{parcel}</Typography> : null}
      {store.name ? (
        <Typography variant="caption">
          {`${strings.shop}: ${compact([store.name, store.address]).join(', ')}`}
        </Typography>
      ) : null}
      {dropoff.address ? (
        <Typography variant="caption">{`${strings.yourAddress}: ${dropoff.address}`}</Typography>
      ) : null}
    </FramedCard>
  );
}

const styles = StyleSheet.create({ card: { gap: 6 } });
