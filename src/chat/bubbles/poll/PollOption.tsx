/*
 * Draws one answer of a poll as a checkbox row: a circle, the text and, where a percentage is
 * given, that number with a bar below. It has no state and knows no rules of voting; the card
 * tells it what is chosen, busy or locked and hears of a tap through onPress.
 */
import { BRAND } from '@/chat/core/BRAND';
import { chatTheme } from '@/chat/core/chatTheme';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * Worked out once, when the module loads, so it keeps the theme of that moment.
 */
const UNCHOSEN_BAR = chatTheme.isDark ? 'rgba(255,255,255,0.35)' : 'rgba(43,10,47,0.25)';

interface Props {
  text: string;
  chosen: boolean;
  /** Absent while the results are hidden. */
  percentage?: number;
  /**
   * The request for this option is on its way: a spinner takes the place of the check.
   */
  busy: boolean;
  disabled: boolean;
  fg: string;
  /**
   * Colours the border and bar of a chosen option, and the spinner of one that is not chosen. The
   * filled circle is BRAND.red whatever is passed here.
   */
  accent: string;
  onPress: () => void;
}

export function PollOption({ text, chosen, percentage, busy, disabled, fg, accent, onPress }: Props) {
  // The percentage is compared with undefined because 0 is a result too: a plain truth test would
  // lose the 0% and its empty track.
  return (
    <Touchable
      role="checkbox"
      aria-checked={chosen}
      disabled={disabled}
      onPress={onPress}
      style={styles.option}
    >
      <View style={styles.line}>
        <View style={[styles.circle, { borderColor: chosen ? accent : fg }, chosen && styles.chosen]}>
          {busy ? (
            <ActivityIndicator aria-hidden size={12} color={chosen ? P.white : accent} />
          ) : (
            chosen && <Icon name="check" size={13} color={P.white} />
          )}
        </View>
        <Text numberOfLines={3} style={[styles.text, { color: fg }]}>
          {text}
        </Text>
        {percentage !== undefined && (
          <Text style={[styles.percentage, { color: fg }]}>{`${percentage}%`}</Text>
        )}
      </View>
      {percentage !== undefined && (
        <View style={styles.track}>
          <View
            style={[styles.bar, { width: `${percentage}%`, backgroundColor: chosen ? accent : UNCHOSEN_BAR }]}
          />
        </View>
      )}
    </Touchable>
  );
}

/**
 * The track starts below the text: its margin of 28 is the circle's width of 20 and the gap of 8.
 */
const styles = StyleSheet.create({
  option: { minHeight: 36, justifyContent: 'center', gap: 5 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosen: { backgroundColor: BRAND.red },
  text: { flexGrow: 1, flexShrink: 1, fontSize: 14 },
  percentage: { fontFamily: fonts.PoppinsSemiBold, fontSize: 12 },
  track: { marginStart: 28, borderRadius: 2, backgroundColor: chatTheme.quoteBg },
  bar: { height: 4, borderRadius: 2 },
});
