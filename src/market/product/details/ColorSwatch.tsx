/*
 * Draws a colour as a round disc inside a ring that turns red when selected. The selection is held
 * by the caller, which learns of a press through onPress.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  /**
   * Serves as the disc's background and is also what a screen reader says.
   */
  color: string;
  selected: boolean;
  onPress: () => void;
}

export function ColorSwatch({ color, selected, onPress }: Props) {
  return (
    <Touchable
      accessibilityLabel={color}
      selected={selected}
      onPress={onPress}
      style={[styles.ring, selected && styles.selected]}
    >
      <View style={[styles.disc, { backgroundColor: color }]} />
    </Touchable>
  );
}

/**
 * The ring keeps a transparent border when unselected, so selecting shifts nothing: 44 less two
 * borders of 2 leaves 40 around the 32 disc.
 */
const styles = StyleSheet.create({
  ring: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: 22,
  },
  selected: { borderColor: P.red },
  disc: { width: 32, height: 32, borderWidth: 1, borderColor: P.line, borderRadius: 16 },
});
