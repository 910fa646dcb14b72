/*
 * Draws the top of a restaurant's page: a cover picture with a back button on it, and a card of
 * facts that overlaps its lower edge. The head takes whatever is known of the restaurant, so it
 * can be drawn before anything has loaded and again as more arrives. The card is left out until
 * there is a restaurant, while the cover and the way back are there from the start.
 */
import { compact } from 'es-toolkit';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { formatEur } from '@/core/format/money/euros';
import { formatDistance, formatEtaRange } from '@/core/format/travel';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { TestBadge } from '@/services/embed/TestBadge';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import type { Restaurant, RestaurantDetail } from '@/services/food/Restaurant';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandBackButton } from '@/ui/screen/BrandBackButton';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  /** What the list knew of it, until its own page has loaded. */
  restaurant?: Restaurant & Partial<RestaurantDetail>;
}

function InfoCard({ restaurant }: Required<Props>) {
  const strings = usePack(corvEatStrings);
  const language = useLanguage();
  const { demo, name, cuisine, city, distanceKm, etaMin, deliveryFeeEur, minOrderEur, open } = restaurant;
  const { openFrom: from, openTo: to } = restaurant;
  // `compact` drops falsy entries, so a condition that fails leaves no tag. A minimum order of 0
  // gives `false` and vanishes, while a delivery fee of 0 still gets its tag. Hours need both
  // ends.
  const facts = compact([
    formatEtaRange(etaMin),
    fill(strings.deliveryFee, { fee: formatEur(deliveryFeeEur, language) }),
    minOrderEur > 0 && fill(strings.minOrder, { n: formatEur(minOrderEur, language) }),
    from && to && fill(strings.hours, { from, to }),
  ]);

  // The distance is compared with `undefined`, not tested for truth, so 0 km is still shown.
  return (
    <FramedCard style={styles.card}>
      {demo && <TestBadge label={strings.demoBadge} />}
      <Typography role="heading" variant="title">
        {name}
      </Typography>
      <Typography variant="caption">
        {compact([cuisine, city, distanceKm !== undefined && formatDistance(distanceKm, language)]).join(
          ' · ',
        )}
      </Typography>
      <View style={styles.facts}>
        {facts.map((fact) => (
          <Tag key={fact} label={fact} />
        ))}
        {!open && <Tag tone="danger" label={strings.closed} />}
      </View>
      {demo && <Typography variant="caption">{strings.testOrderExplain}</Typography>}
    </FramedCard>
  );
}

export function RestaurantHead({ restaurant }: Props) {
  const { top } = useSafeAreaInsets();
  // The back button lies 8 below the top inset: with an inset of 47 it sits at 55.
  return (
    <View style={styles.head}>
      <View style={styles.cover}>
        {restaurant?.cover ? (
          <UIImage source={{ uri: restaurant.cover }} style={StyleSheet.absoluteFill} />
        ) : (
          <Icon name="coffee" size={36} color={P.mute} />
        )}
        <View style={[styles.back, { top: top + 8 }]}>
          <BrandBackButton />
        </View>
      </View>
      {restaurant && <InfoCard restaurant={restaurant} />}
    </View>
  );
}

/**
 * The cover's margin of -16 cancels the list's side padding of 16, so the two must change
 * together. The card's -36 pulls it over the cover, from 184 of its 220.
 */
const styles = StyleSheet.create({
  head: { marginBottom: 8 },
  cover: {
    height: 220,
    marginHorizontal: -16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  back: {
    position: 'absolute',
    start: 16,
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 12,
    backgroundColor: P.surface,
  },
  card: { gap: 6, marginTop: -36 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginVertical: 4 },
});
