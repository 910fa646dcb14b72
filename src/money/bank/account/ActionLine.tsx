/*
 * Draws one line of a list: an icon, a title with an optional hint under it, and a button at the
 * end that starts a download. The line keeps no state of its own. The caller passes `busy`, and
 * that one flag disables the button, marks it busy for screen readers and swaps the download icon
 * for a spinner.
 */
import { B } from '@/money/bank/kit/B';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { s } from '@/money/bank/kit/s';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

interface Props {
  icon: IconName;
  title: string;
  hint?: string;
  /** What the button fetches: "PDF" or "CSV". */
  action: string;
  /**
   * While true, the button takes no press, so a caller that ties it to its running request can't
   * start a second one from here.
   */
  busy: boolean;
  /**
   * Leaves out the rule that otherwise parts this line from the one above.
   */
  isFirst?: boolean;
  onPress: () => void;
}

/** A document that can be fetched. */
export const ActionLine = ({ icon, title, hint, action, busy, isFirst, onPress }: Props) => (
  <View style={[s.row, styles.line, !isFirst && s.ruled]}>
    <IconBubble name={icon} size={38} />
    <View style={s.grow}>
      <Text style={s.body}>{title}</Text>
      {hint ? <Text style={s.small}>{hint}</Text> : null}
    </View>
    <Touchable
      accessibilityLabel={`${title}, ${action}`}
      aria-busy={busy}
      disabled={busy}
      hitSlop={4}
      onPress={() => onPress()}
      style={styles.action}
    >
      {busy ? (
        <ActivityIndicator aria-hidden size="small" color={B.mute} />
      ) : (
        <Icon name="download" size={14} color={B.ink} />
      )}
      <Text style={styles.label}>{action}</Text>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  line: { paddingHorizontal: 14, paddingVertical: 12 },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 38,
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: B.bg,
  },
  label: { fontFamily: fonts.PoppinsMedium, fontSize: 12, color: B.ink },
});
