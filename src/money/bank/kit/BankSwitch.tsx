/*
 * Draws a switch that keeps no state of its own: a press reports the opposite of `value`, and the
 * thumb moves only once the parent passes the new value back.
 */
import { direction } from '@/platform/direction';
import { Pressable, StyleSheet, View } from '@/ui/primitives';

import { B } from './B';

interface Props {
  /** What a screen reader says. */
  label: string;
  value: boolean;
  disabled?: boolean;
  onChange: (value: boolean) => void;
}

/** The kit's switch in the bank's ink. */
export const BankSwitch = ({ label, value, disabled, onChange }: Props) => (
  <Pressable
    role="switch"
    aria-checked={value}
    accessibilityLabel={label}
    disabled={disabled}
    hitSlop={8}
    onPress={() => onChange(!value)}
    style={[styles.track, value && styles.on, disabled && styles.inert]}
  >
    <View style={[styles.thumb, value && styles.thumbOn]} />
  </Pressable>
);

/**
 * The thumb travels 18, which is the width of 46 less two paddings of 3 and the thumb's 22. A
 * transform is not mirrored in a right-to-left layout, hence the negative sign there. Change these
 * sizes together.
 */
const styles = StyleSheet.create({
  track: {
    width: 46,
    height: 28,
    padding: 3,
    borderRadius: 14,
    backgroundColor: B.line,
  },
  on: { backgroundColor: B.accent },
  thumb: { width: 22, height: 22, borderRadius: 11, backgroundColor: B.mute },
  thumbOn: { backgroundColor: B.onAccent, transform: [{ translateX: direction.isRTL ? -18 : 18 }] },
  inert: { opacity: 0.45 },
});
