/*
 * Draws a short text in a rounded pill and reports presses on the larger target around it. The
 * look picks a pair of colour names: the fill is looked up in `P` for the pill, and the ink goes
 * to the text as a name. The caller's style lands on the pill, after the fill, so it can replace
 * it.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

const LOOKS = {
  dark: { fill: 'inkBg', ink: 'yellow' },
  yellow: { fill: 'yellow', ink: 'onYellow' },
} as const;

/** The title beside it needs the room. */
const MOST_GROWTH = 1.3;

interface Props {
  text: string;
  label: string;
  look: keyof typeof LOOKS;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A small figure in a header, inside a full-size target. */
export function HeaderPill({ text, label, look, onPress, style }: Props) {
  const { fill, ink } = LOOKS[look];
  return (
    <Touchable accessibilityLabel={label} onPress={() => onPress()} style={styles.target}>
      <View style={[styles.pill, { backgroundColor: P[fill] }, style]}>
        <Typography variant="eyebrow" color={ink} maxFontSizeMultiplier={MOST_GROWTH}>
          {text}
        </Typography>
      </View>
    </Touchable>
  );
}

/**
 * The target keeps its 44 by 44 minimum even when the pill inside is smaller.
 */
const styles = StyleSheet.create({
  target: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  pill: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: 999 },
});
