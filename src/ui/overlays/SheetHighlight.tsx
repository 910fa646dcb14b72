/*
 * Draws a pressable card with an icon in a round disc, a label with an optional second line, and a
 * chevron. It keeps no state and leaves closing the sheet to its onPress.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, toGlyph, type IconSource } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';
import { generateShadow } from '@/ui/theme/shadows';

export interface SheetHighlightProps {
  icon: IconSource;
  label: string;
  sub?: string;
  onPress: () => void;
}

/** The featured yellow card at the top of an action sheet. */
export function SheetHighlight({ icon, label, sub, onPress }: SheetHighlightProps) {
  // The label alone names the card for screen readers, so `sub` should not hold anything that is
  // needed to understand the action. onPress is wrapped so that it gets no press event.
  return (
    <Touchable accessibilityLabel={label} pressedOpacity={0.85} onPress={() => onPress()} style={styles.card}>
      <View style={styles.disc}>
        <Icon {...toGlyph(icon)} size={20} />
      </View>
      <View style={styles.texts}>
        <Text style={[brand.buttonText, styles.label]}>{label}</Text>
        {sub ? <Text style={styles.sub}>{sub}</Text> : null}
      </View>
      <Icon name="chevron-right" size={20} color={P.onYellow} />
    </Touchable>
  );
}

/**
 * A radius of 19 is half of 38, which makes the disc a circle. The texts take the free width and
 * keep the chevron at the end.
 */
const styles = StyleSheet.create({
  card: {
    ...generateShadow('#000', 0, 2, 0.1, 6, 2),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 14,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: P.yellow,
  },
  disc: {
    width: 38,
    height: 38,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surface,
  },
  texts: { flex: 1 },
  label: { color: P.onYellow },
  sub: { marginTop: 1, fontSize: 12, color: P.onYellow, opacity: 0.8 },
});
