/*
 * Draws one restaurant as a pressable card: a cover with labels laid over it, then the name, the
 * rating and one line of details. Everything comes from the `restaurant` prop, and a press hands
 * that same object to onPress, so one handler can serve a whole list. Missing values drop out or
 * get a replacement, such as an icon for a cover. A closed restaurant is dimmed and labelled but
 * can still be pressed.
 */
import { compact } from 'es-toolkit';

import { dotted } from '@/core/format/dotted';
import { formatEur } from '@/core/format/money/euros';
import { formatDistance, formatEtaRange } from '@/core/format/travel';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { TestBadge } from '@/services/embed/TestBadge';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import type { Restaurant } from '@/services/food/Restaurant';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  restaurant: Restaurant;
  onPress: (restaurant: Restaurant) => void;
}

/**
 * The star and the number appear only for a rating other than 0, so an unrated restaurant does not
 * look badly rated. The number has one decimal at all times: a rating of 4 reads 4.0.
 */
export function RestaurantCard({ restaurant, onPress }: Props) {
  const strings = usePack(corvEatStrings);
  const language = useLanguage();
  const { name, cover, rating, demo, open, etaMin, cuisine, city, distanceKm } = restaurant;
  const { deliveryFeeEur, minOrderEur } = restaurant;
  // compact removes falsy entries, so an absent cuisine or city leaves no hole in the line. The
  // distance is compared with undefined instead of being tested for truth: 0 km still counts as a
  // distance, and only an unknown one gives way to the city. The delivery fee is listed even when
  // it is 0, while a minimum order of 0 yields false and is dropped. With a cuisine, a distance
  // and a minimum of 10 there are four entries; with a minimum of 0 there are three.
  const details = compact([
    cuisine,
    distanceKm === undefined ? city : formatDistance(distanceKm, language),
    fill(strings.deliveryFee, { fee: formatEur(deliveryFeeEur, language) }),
    minOrderEur > 0 && fill(strings.minOrder, { n: formatEur(minOrderEur, language) }),
  ]);

  return (
    <Touchable
      pressedOpacity={0.9}
      onPress={() => onPress(restaurant)}
      style={[brand.card, !open && styles.dimmed]}
    >
      <View style={styles.cover}>
        {cover ? (
          <UIImage source={{ uri: cover }} style={StyleSheet.absoluteFill} />
        ) : (
          <Icon name="coffee" size={28} color={P.mute} />
        )}
        {demo && (
          <View style={styles.badge}>
            <TestBadge label={strings.demoBadge} />
          </View>
        )}
        {!open && (
          <View style={styles.closed}>
            <Text style={styles.closedText}>{strings.closed}</Text>
          </View>
        )}
        <View style={styles.eta}>
          <Text style={styles.etaText}>{formatEtaRange(etaMin)}</Text>
        </View>
      </View>
      <View style={styles.texts}>
        <View style={styles.title}>
          <Typography variant="heading" numberOfLines={1} style={styles.name}>
            {name}
          </Typography>
          {rating ? (
            <>
              <Icon name="star" size={14} color={P.accent} />
              <Typography variant="strong">{rating.toFixed(1)}</Typography>
            </>
          ) : null}
        </View>
        <Typography variant="caption">{dotted(...details)}</Typography>
      </View>
    </Touchable>
  );
}

/**
 * The labels are placed absolutely inside the cover and stack in the order they are rendered. The
 * veil of a closed restaurant therefore covers the picture and the demo badge, while the delivery
 * time, rendered last, stays above it. The offsets use start and end, not left and right, so they
 * switch sides in right-to-left layouts.
 */
const styles = StyleSheet.create({
  dimmed: { opacity: 0.6 },
  cover: { height: 140, alignItems: 'center', justifyContent: 'center', backgroundColor: P.surfaceAlt },
  badge: { position: 'absolute', top: 10, start: 10 },
  closed: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.backdrop,
  },
  closedText: {
    fontFamily: fonts.Anton,
    fontSize: 22,
    lineHeight: 30,
    color: P.white,
    textTransform: 'uppercase',
  },
  eta: {
    position: 'absolute',
    bottom: 10,
    end: 10,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 999,
    borderWidth: 2,
    borderColor: P.edge,
    backgroundColor: P.surface,
  },
  etaText: { fontFamily: fonts.PoppinsSemiBold, fontSize: 12 },
  texts: { gap: 2, padding: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flex: 1 },
});
