import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconSource, toGlyph } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  icon: IconSource;
  onPress: () => void;
  /** A toggle that is highlighted. */
  active?: boolean;
  /** What a screen reader says of a toggle, where the highlight means off. */
  isOn?: boolean;
  /** Hangs up. */
  danger?: boolean;
  /** Takes a call. */
  answer?: boolean;
  label: string;
}

/** A round button of a call, with its name under it. */
export function RoundBtn({ icon, onPress, active, isOn = active, danger, answer, label }: Props) {
  const look = answer ? 'answer' : danger ? 'danger' : active ? 'active' : 'plain';
  return (
    <Touchable accessibilityLabel={label} selected={isOn} onPress={onPress} style={styles.button}>
      <View style={[styles.disc, styles[look]]}>
        <Icon {...toGlyph(icon)} size={answer ? 28 : 22} color={look === 'active' ? P.black : P.white} />
      </View>
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    </Touchable>
  );
}

const GREEN = '#1E9E57';

const styles = StyleSheet.create({
  button: { flexShrink: 1, minWidth: 56, alignItems: 'center', gap: 6 },
  disc: { width: 56, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
  plain: { borderWidth: 1, borderColor: 'rgba(255,255,255,0.5)', backgroundColor: 'rgba(0,0,0,0.35)' },
  active: { backgroundColor: P.white },
  danger: { backgroundColor: P.red },
  answer: { width: 72, height: 72, borderRadius: 36, backgroundColor: GREEN },
  label: {
    fontFamily: fonts.PoppinsMedium,
    fontSize: 12,
    color: P.white,
    textShadowColor: 'rgba(0,0,0,0.7)',
    textShadowRadius: 5,
  },
});
