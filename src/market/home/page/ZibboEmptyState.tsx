/*
 * Draws a card with a tag, a heading, a short text and one button, closed by a line of small text
 * between two rules. It keeps no state and takes its words from the home's string pack. A press
 * goes straight to `onBecomeSeller`, so the caller decides what follows.
 */
import { usePack } from '@/i18n/usePack';
import { homeStrings } from '@/market/home/homeStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** Shown while the marketplace has no listings. */
export function ZibboEmptyState({ onBecomeSeller }: { onBecomeSeller: () => void }) {
  const strings = usePack(homeStrings);
  return (
    <Card bold style={styles.card}>
      <Tag label={strings.emptyPill} tone="accent" />
      <Typography testID="empty-state" role="heading" variant="display">
        {strings.emptyTitle}
      </Typography>
      <Typography color="mute">{strings.emptyBody}</Typography>
      <BrandButton title={strings.emptyAction} onPress={onBecomeSeller} />
      <View style={styles.footer}>
        <View style={styles.rule} />
        <Typography variant="eyebrow" center style={styles.motto}>
          {strings.emptyFooter}
        </Typography>
        <View style={styles.rule} />
      </View>
    </Card>
  );
}

/**
 * The two rules grow to share the width that the motto leaves, while the motto may shrink and wrap
 * when a translation is long.
 */
const styles = StyleSheet.create({
  card: { gap: 12, marginHorizontal: 16 },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  motto: { flexShrink: 1 },
  rule: { flexGrow: 1, height: 1, backgroundColor: P.line },
});
