/*
 * Sets a one-line label, with an optional icon before it, in a yellow pill. The outer row is there
 * for width: placed straight in a column, the pill would stretch across it.
 */
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** A few capitals on yellow, above a card's title or beside a name. */
export function EyebrowPill({ label, icon }: { label: string; icon?: IconName }) {
  return (
    <View style={styles.line}>
      <View style={styles.pill}>
        {icon && <Icon name={icon} size={11} color={P.onYellow} />}
        <Typography variant="eyebrow" color="onYellow" numberOfLines={1} style={styles.label}>
          {label}
        </Typography>
      </View>
    </View>
  );
}

/**
 * The radius is far above half the pill's height, so the ends stay fully round whatever the text
 * size.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 1,
    borderRadius: 999,
    backgroundColor: P.yellow,
  },
  label: { flexShrink: 1, fontSize: 10, letterSpacing: 0.8 },
});
