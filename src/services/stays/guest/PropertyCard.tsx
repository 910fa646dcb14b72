/*
 * Shows one property as a card that opens its page when pressed. Only the id travels with the
 * navigation, so the page loads the property itself instead of relying on what the list held. The
 * price is that of one night, written for the current language.
 */
import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { StayProperty } from '@/services/stays/StayProperty';
import { staysStrings } from '@/services/stays/staysStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { usePlaceLine } from './usePlaceLine';

export function PropertyCard({ property }: { property: StayProperty }) {
  const strings = usePack(staysStrings);
  const language = useLanguage();
  const placeLine = usePlaceLine(property);
  // Only the first photo is used. With an empty list `photos[0]` is undefined, and the icon takes
  // its place.
  const { id, name, pricePerNightEur, photos } = property;

  return (
    <Touchable
      pressedOpacity={0.9}
      onPress={() => navigate(screens.staysProperty, { id })}
      style={brand.card}
    >
      <View style={styles.cover}>
        {photos[0] ? (
          <UIImage source={{ uri: photos[0] }} style={StyleSheet.absoluteFill} />
        ) : (
          <Icon name="home" size={28} color={P.mute} />
        )}
      </View>
      <View style={styles.texts}>
        <Typography variant="heading" numberOfLines={1}>
          {name}
        </Typography>
        <Typography variant="caption">{placeLine}</Typography>
        <Typography variant="strong">
          {fill(strings.perNight, { price: formatEur(pricePerNightEur, language) })}
        </Typography>
      </View>
    </Touchable>
  );
}

/**
 * The fixed cover height keeps cards with and without a photo equally tall, as the image is laid
 * over the cover and gives it no height.
 */
const styles = StyleSheet.create({
  cover: { height: 150, alignItems: 'center', justifyContent: 'center', backgroundColor: P.surfaceAlt },
  texts: { gap: 2, padding: 12 },
});
