/*
 * Draws the dark invitation card: a yellow bar beside a column of text, where a fixed headline
 * stands between two translated lines.
 */
import { useStrings } from '@/i18n/useStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

// The card is dark in every theme, like the logo above it.
const CARD_COLOR = '#141210';

export function InviteCard() {
  const strings = useStrings();
  return (
    <View style={[styles.card, { backgroundColor: CARD_COLOR }]}>
      <View style={styles.bar} />
      <View style={styles.body}>
        <Typography variant="eyebrow" color="yellow">
          {strings.entryJoinUs}
        </Typography>
        <AntonText role="heading" size={48} style={styles.headline}>
          {'YOUR\nNETWORK.'}
        </AntonText>
        <Typography variant="caption" color="onInkBg">
          {strings.entryHeroConnect}
        </Typography>
      </View>
    </View>
  );
}

/**
 * The row stretches the bar to the height of the text, so it needs no height of its own, and the
 * hidden overflow cuts its square corners to the card's rounded ones.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', borderRadius: 16, overflow: 'hidden' },
  bar: { width: 8, backgroundColor: P.yellow },
  body: { flex: 1, gap: 6, padding: 20 },
  headline: { color: P.white },
});
