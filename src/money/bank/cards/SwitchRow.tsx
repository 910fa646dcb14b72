/*
 * Draws a row with an icon, two texts and a switch whose position comes from the parent alone.
 * While loading, a spinner takes the switch's place, so it can't be pressed again.
 */
import { B } from '@/money/bank/kit/B';
import { BankSwitch } from '@/money/bank/kit/BankSwitch';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { s } from '@/money/bank/kit/s';
import type { IconName } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';

interface Props {
  icon: IconName;
  title: string;
  sub: string;
  value: boolean;
  loading: boolean;
  disabled: boolean;
  /**
   * True when left out, so a row standing alone gets no dividing line.
   */
  isFirst?: boolean;
  /**
   * Receives the wanted value; the switch moves once the parent passes it back as `value`.
   */
  onChange: (value: boolean) => void;
}

/** A switch that the bank has to agree to. It shows what the bank says, never what was pressed. */
export const SwitchRow = ({ icon, title, sub, loading, isFirst = true, ...toggle }: Props) => (
  <View style={[s.row, styles.row, !isFirst && s.ruled]}>
    <IconBubble name={icon} size={36} />
    <View style={s.grow}>
      <Text style={s.body}>{title}</Text>
      <Text style={s.small}>{sub}</Text>
    </View>
    {loading ? <ActivityIndicator color={B.mute} /> : <BankSwitch label={title} {...toggle} />}
  </View>
);

const styles = StyleSheet.create({
  row: { minHeight: 60, paddingHorizontal: 14, paddingVertical: 10 },
});
