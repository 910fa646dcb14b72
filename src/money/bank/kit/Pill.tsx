/*
 * Draws a rounded choice button, filled while active. It holds no state: the parent decides which
 * pill is active and changes that in onPress.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { B } from './B';

interface Props {
  label: string;
  active: boolean;
  onPress: () => void;
}

export function Pill({ label, active, onPress }: Props) {
  // The hit slop adds 4 on each side, so the height of 38 can be pressed over 46. The radius of 19
  // is half that minimum height, which keeps the ends round.
  return (
    <Touchable selected={active} hitSlop={4} onPress={onPress} style={[styles.pill, active && styles.active]}>
      <Text style={[styles.label, active && styles.activeLabel]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 38,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 19,
    borderColor: B.line,
    backgroundColor: B.surface,
  },
  active: { borderColor: B.accent, backgroundColor: B.accent },
  label: { fontFamily: fonts.PoppinsRegular, fontSize: 13, color: B.ink },
  activeLabel: { fontFamily: fonts.PoppinsMedium, color: B.onAccent },
});
