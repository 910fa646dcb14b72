import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconSource, toGlyph } from '@/ui/icons/Icon';
import { CountBadge } from '@/ui/marks/CountBadge';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  icon?: IconSource;
  /** Drawn in place of an icon. */
  emoji?: string;
  label: string;
  /** Of what is switched off, such as a microphone. */
  off?: boolean;
  active?: boolean;
  danger?: boolean;
  badge?: number;
  /** A mark in the badge's place. */
  mark?: string;
  onPress: () => void;
}

/** A button of the meeting's bar. */
export function Ctl({ icon = 'circle', emoji, label, off, active, danger, badge = 0, mark, onPress }: Props) {
  const ink = off ? LIGHT_RED : active ? P.black : P.white;
  return (
    <Touchable
      accessibilityLabel={label}
      spoken={mark ?? badge}
      selected={off === undefined ? active : !off}
      onPress={onPress}
      style={styles.button}
    >
      <View style={[styles.disc, off && styles.off, active && styles.active, danger && styles.danger]}>
        {emoji ? (
          <Text style={styles.emoji}>{emoji}</Text>
        ) : (
          <Icon {...toGlyph(icon)} size={20} color={ink} />
        )}
      </View>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.label}>
        {label}
      </Text>
      <CountBadge count={badge} style={styles.badge} />
      {mark && <Text style={[styles.badge, styles.mark]}>{mark}</Text>}
    </Touchable>
  );
}

const LIGHT_RED = '#FF8A80';

const styles = StyleSheet.create({
  // So narrow that the host of a meeting sees the chat's badge on a small phone.
  button: { width: 60, alignItems: 'center', gap: 4 },
  disc: {
    width: 46,
    height: 46,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.14)',
  },
  off: { backgroundColor: 'rgba(255,82,82,0.16)' },
  active: { backgroundColor: P.yellow },
  danger: { backgroundColor: P.red },
  emoji: { fontSize: 20 },
  label: { fontSize: 11, textAlign: 'center', color: 'rgba(255,255,255,0.85)' },
  badge: { position: 'absolute', top: -4, end: 8 },
  mark: {
    paddingHorizontal: 4,
    borderRadius: 9,
    overflow: 'hidden',
    fontSize: 11,
    color: P.white,
    backgroundColor: '#3A3A3E',
  },
});
