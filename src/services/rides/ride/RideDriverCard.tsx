/*
 * Sets the driver's photo, name and rating beside the car's model, colour and plate, so that a
 * passenger can recognise both.
 */
import { dotted } from '@/core/format/dotted';
import { usePack } from '@/i18n/usePack';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { Plate } from '@/services/rides/Plate';
import type { CorvXDriver } from '@/services/rides/Ride';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** Whom to look for, and which car. */
export function RideDriverCard({ driver: { firstName, rating, photo, vehicle } }: { driver: CorvXDriver }) {
  const { yourDriver } = usePack(corvXStrings);
  // Without a rating there is no star either, but a rating of 0 would show as 0.0. One decimal is
  // kept, so 4.86 reads 4.9.
  return (
    <FramedCard style={styles.card}>
      <Avatar uri={photo} size={48} />
      <View style={styles.texts}>
        <Typography variant="eyebrow" color="redText">
          {yourDriver}
        </Typography>
        <View style={styles.name}>
          <Typography variant="heading">{firstName}</Typography>
          {rating !== undefined && (
            <>
              <Icon name="star" size={14} color={P.accent} />
              <Typography variant="strong">{rating.toFixed(1)}</Typography>
            </>
          )}
        </View>
        <Typography variant="caption">{dotted(vehicle.model, vehicle.color)}</Typography>
      </View>
      <Plate plate={vehicle.plate} />
    </FramedCard>
  );
}

/**
 * The texts take the room that the photo and the plate leave, but never less than 120. On a narrow
 * card the row wraps instead of squeezing them further.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  texts: { flex: 1, minWidth: 120 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
