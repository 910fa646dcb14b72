/*
 * Draws an ad as a bordered card with a square medium and one line of title, to stand in a row of
 * products. Only the first medium is shown, even of a carousel, so swiping stays with the list
 * around it. The badge and the menu lie over the medium as siblings of the pressable part.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { useWidthShare } from '@/ui/theme/scaling';

import type { AdFormProps } from './AdCard';
import { AdMenu } from './AdMenu';
import { advertiserName } from './adRules';
import { Media } from './Media';
import { Sponsored } from './Sponsored';

/** An ad among products. */
export function CardAd({ ad, active, cardWidth, onOpen }: AdFormProps) {
  // Worked out even when cardWidth is given, because a hook has to run on every render.
  const width = useWidthShare(42);
  // Also what a screen reader says for the card, so it falls back to the advertiser when there is
  // no headline.
  const title = ad.headline || advertiserName(ad);
  return (
    <View style={[styles.card, { width: cardWidth ?? width }]}>
      <Touchable accessibilityLabel={title} onPress={onOpen}>
        <Media single ad={ad} active={active} style={styles.media} />
        <Typography variant="strong" numberOfLines={1} style={styles.title}>
          {title}
        </Typography>
      </Touchable>
      <View style={styles.badge}>
        <Sponsored light />
      </View>
      <View style={styles.menu}>
        <AdMenu overMedia ad={ad} />
      </View>
    </View>
  );
}

/**
 * The hidden overflow cuts the medium to the rounded corners. The badge takes no touches, so a
 * press on it still opens the ad.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: 14,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
  media: { width: '100%', aspectRatio: 1 },
  title: { padding: 10 },
  badge: {
    position: 'absolute',
    top: 8,
    start: 8,
    maxWidth: '60%',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 999,
    backgroundColor: 'rgba(0,0,0,0.55)',
    pointerEvents: 'none',
  },
  menu: { position: 'absolute', top: 2, end: 2 },
});
