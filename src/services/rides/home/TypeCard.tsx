/*
 * Draws a ride type as a radio card: an icon tile, the texts and, at the end, a price or a
 * spinner. It keeps no state; the parent says whether it is selected and hands in the price. While
 * `loading` is set the spinner replaces the price, so an outdated one does not stay in view.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconSource, toGlyph } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { hardShadow } from '@/ui/theme/shadows';

interface Props {
  icon: IconSource;
  title: string;
  sub: string;
  /** The waiting time, and how many drivers there are. */
  meta?: string;
  /**
   * Left out by the form for types that are not chosen; the text at the end is then empty.
   */
  price?: string;
  selected: boolean;
  /**
   * Independent of `selected`: a card can be both, and is then yellow at half opacity and takes no
   * press.
   */
  disabled: boolean;
  /** The price is on its way. */
  loading: boolean;
  onPress: () => void;
}

/** One way to be driven, to choose from. */
export function TypeCard({ icon, title, sub, meta, price, selected, disabled, loading, onPress }: Props) {
  // Undefined leaves the colour to `Typography`; on the yellow of a selected card the texts need
  // their own.
  const color = selected ? 'onYellow' : undefined;
  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      disabled={disabled}
      onPress={onPress}
      style={[styles.card, selected && styles.selected, disabled && styles.disabled]}
    >
      <View style={[styles.tile, selected && styles.selectedTile]}>
        <Icon {...toGlyph(icon)} size={26} color={P.ink} />
      </View>
      <View style={styles.middle}>
        <View style={styles.texts}>
          <Typography variant="heading" color={color}>
            {title}
          </Typography>
          <Typography variant="caption" color={color} numberOfLines={2}>
            {sub}
          </Typography>
          {meta ? (
            <Typography variant="mono" color={color}>
              {meta}
            </Typography>
          ) : null}
        </View>
        {loading ? (
          <ActivityIndicator aria-hidden color={selected ? P.onYellow : P.red} />
        ) : (
          <Typography variant="strong" color={color}>
            {price}
          </Typography>
        )}
      </View>
    </Touchable>
  );
}

/**
 * In the card's style list the later entry wins, so `selected` replaces border and background, and
 * `disabled` adds its opacity to either look. In `middle` the texts claim half the width: of 200
 * points they take 100 and the gap 12, so a price wider than 88 moves to the next line, at its
 * right end.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  selected: { ...hardShadow(3), borderWidth: 2, borderColor: P.edge, backgroundColor: P.yellow },
  disabled: { opacity: 0.5 },
  tile: {
    width: 48,
    height: 48,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  selectedTile: { backgroundColor: P.surface },
  // The price goes below the texts where it would break their words.
  middle: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 12,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: '50%' },
});
