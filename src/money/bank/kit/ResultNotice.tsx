/*
 * Shows the outcome as an icon and a text in one colour, green or red. The role differs too, since
 * an alert interrupts a screen reader while a status waits its turn.
 */
import { B } from '@/money/bank/kit/B';
import { s } from '@/money/bank/kit/s';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';

/** How a payment ended. */
export const ResultNotice = ({ ok, text }: { ok: boolean; text: string }) => (
  <View role={ok ? 'status' : 'alert'} style={[styles.notice, ok && styles.ok]}>
    <Icon name={ok ? 'check' : 'alert-circle'} size={16} color={ok ? B.green : B.red} />
    <Text style={[s.small, s.grow, { color: ok ? B.green : B.red }]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    gap: 8,
    marginTop: 14,
    padding: 12,
    borderRadius: 12,
    backgroundColor: B.amberBg,
  },
  ok: { backgroundColor: B.inBg },
});
