/*
 * Draws a round icon with a one-line caption below it and a count in the upper corner, all within
 * one touchable. The count goes to the touchable as well as to the badge, beside the label for
 * accessibility.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { CountBadge } from '@/ui/marks/CountBadge';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  icon: IconName;
  label: string;
  badge?: number;
  onPress: () => void;
}

export function QuickBtn({ icon, label, badge = 0, onPress }: Props) {
  return (
    <Touchable accessibilityLabel={label} spoken={badge} onPress={onPress} style={styles.button}>
      <View style={styles.circle}>
        <Icon name={icon} size={22} color={P.ink} />
      </View>
      <Typography variant="caption" center numberOfLines={1}>
        {label}
      </Typography>
      <CountBadge count={badge} max={9} style={styles.badge} />
    </Touchable>
  );
}

/**
 * The radius of 28 is half of 56, which makes the square a circle. The badge is placed by end and
 * not by right, so it changes sides in a right-to-left layout.
 */
const styles = StyleSheet.create({
  button: { minWidth: 62, alignItems: 'center', gap: 4 },
  circle: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 28,
    backgroundColor: P.surface,
  },
  badge: { position: 'absolute', top: 0, end: 0 },
});
