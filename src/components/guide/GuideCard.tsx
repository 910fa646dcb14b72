/*
 * Draws the card of one guide step: a counter, a title, a text and two buttons. It holds no state;
 * its parent passes the step in and moves on or ends the guide when told to. The number of steps
 * comes from `GUIDE_STEPS`, so the counter and the last button follow that list.
 */
import { fill } from '@/i18n/fill';
import { direction, fixedDirection } from '@/platform/direction';
import { Pressable, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { isDarkTheme, P } from '@/ui/theme/P';
import { generateShadow } from '@/ui/theme/shadows';

import { GUIDE_STEPS } from './guideSteps';
import { useGuideStrings } from './guideStrings';

/**
 * Shared with the ring around the target. The ring's faint fill repeats this colour as
 * `rgba(66,133,244,…)`, so the two have to change together.
 */
export const GUIDE_ACCENT = '#4285F4';

interface Props {
  title: string;
  body: string;
  /** The step, counted from 1. */
  number: number;
  onNext: () => void;
  onFinish: () => void;
}

export function GuideCard({ title, body, number, onNext, onFinish }: Props) {
  const strings = useGuideStrings();
  // `number` counts from 1, so with seven steps the last is 7. There the second button reads as
  // done and calls `onFinish`, which keeps `onNext` from leading past the end of the list.
  const isLast = number === GUIDE_STEPS.length;

  return (
    <View style={styles.card}>
      <Text style={styles.counter}>{fill(strings.stepOf, { n: number, t: GUIDE_STEPS.length })}</Text>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.body}>{body}</Text>
      <View style={styles.buttons}>
        <Pressable role="button" onPress={onFinish} style={styles.button}>
          <Text style={styles.skip}>{strings.skip}</Text>
        </Pressable>
        <Pressable role="button" onPress={isLast ? onFinish : onNext} style={[styles.button, styles.pill]}>
          <Text style={styles.next}>{isLast ? strings.done : strings.next}</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The overlay around the card is fixed left to right for its coordinates, so the card has to set
 * the reading direction of the language again. Direction and dark theme are read once, when this
 * module loads.
 */
const styles = StyleSheet.create({
  card: {
    ...fixedDirection(direction.isRTL ? 'rtl' : 'ltr'),
    gap: 6,
    padding: 18,
    borderRadius: 16,
    backgroundColor: isDarkTheme() ? '#121c30' : '#FFFFFF',
    ...generateShadow('#000000', 0, 6, 0.3, 16, 8),
  },
  counter: { fontFamily: fonts.InterMedium, fontSize: 12, color: P.mute },
  title: { fontFamily: fonts.InterBold, fontSize: 18, color: P.ink },
  body: { fontFamily: fonts.InterRegular, fontSize: 15, lineHeight: 21, color: P.ink },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
  button: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  pill: { paddingHorizontal: 22, borderRadius: 999, backgroundColor: GUIDE_ACCENT },
  skip: { fontFamily: fonts.InterMedium, fontSize: 15, color: P.mute },
  next: { fontFamily: fonts.InterSemiBold, fontSize: 15, color: '#FFFFFF' },
});
