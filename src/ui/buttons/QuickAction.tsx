/*
 * Stacks a disc with an icon over a text and makes the whole column one button. `active` is told
 * to Touchable as `selected`, and also turns the disc dark and the icon yellow.
 */
import { Icon, toGlyph, type IconSource } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { labelFit } from '@/ui/text/labelFit';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { Touchable } from './Touchable';

export interface QuickActionProps {
  icon: IconSource;
  label: string;
  onPress: () => void;
  active?: boolean;
}

/** A round icon over its label. Several in a row share the width equally. */
export function QuickAction({ icon, label, onPress, active }: QuickActionProps) {
  // `onPress` is wrapped so that the handler is called without the touch event, as its type
  // promises.
  return (
    <Touchable
      accessibilityLabel={label}
      selected={active}
      pressedOpacity={0.75}
      onPress={() => onPress()}
      style={styles.action}
    >
      <View style={[styles.disc, active && styles.discActive]}>
        <Icon {...toGlyph(icon)} size={20} color={active ? P.yellow : P.ink} />
      </View>
      <Text {...labelFit(label)} style={styles.label}>
        {label}
      </Text>
    </Touchable>
  );
}

/**
 * `flex: 1` starts each action from no width of its own, so a long label does not widen its
 * column: three in a row of 360 without gaps get 120 each. The disc's radius is half of its 46,
 * which makes it a circle.
 */
const styles = StyleSheet.create({
  action: { flex: 1, alignItems: 'center' },
  disc: {
    width: 46,
    height: 46,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  discActive: { backgroundColor: P.inkBg },
  label: { marginTop: 6, fontFamily: fonts.PoppinsMedium, fontSize: 12, textAlign: 'center' },
});
