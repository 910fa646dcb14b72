/*
 * Draws a pressable row with an icon, a title, a line of explanation and a chevron. While loading,
 * a spinner replaces the chevron and the row can't be pressed.
 */
import { B } from '@/money/bank/kit/B';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { s } from '@/money/bank/kit/s';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';

interface Props {
  icon: IconName;
  title: string;
  sub: string;
  /**
   * Also disables and dims the row, so callers needn't pass disabled as well to prevent a second
   * press.
   */
  loading?: boolean;
  disabled?: boolean;
  /**
   * Turns only the title red. It asks for no confirmation, which is left to onPress.
   */
  danger?: boolean;
  onPress: () => void;
}

export const ActionRow = ({ icon, title, sub, loading, disabled, danger, onPress }: Props) => (
  <Touchable
    accessibilityLabel={title}
    aria-busy={loading}
    disabled={disabled || loading}
    onPress={onPress}
    style={[s.row, s.ruled, styles.row, (disabled || loading) && styles.inert]}
  >
    <IconBubble name={icon} size={36} />
    <View style={s.grow}>
      <Text style={[s.body, danger && styles.danger]}>{title}</Text>
      <Text style={s.small}>{sub}</Text>
    </View>
    {loading ? (
      <ActivityIndicator aria-hidden color={B.mute} />
    ) : (
      <Icon name="chevron-right" size={18} color={B.mute} />
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  row: { minHeight: 60, paddingHorizontal: 14, paddingVertical: 10 },
  inert: { opacity: 0.45 },
  danger: { color: B.red },
});
