/*
 * Draws one line of the rating spread: the star label, a bar and the share in percent. The label
 * turns into a link only when a filter handler is given.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ProgressBar } from '@/ui/states/ProgressBar';
import { P } from '@/ui/theme/P';

import { reviewsStrings } from './reviewsStrings';

interface Props {
  star: number;
  /** In percent. */
  progress?: number;
  /** Without it nothing has this rating, and the label cannot be pressed. */
  onPressFilter?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The bar takes a fraction and the text a percentage, so a progress of 40 fills 0.4 of the bar and
 * reads 40%. A missing progress counts as 0.
 */
export function ReviewRow({ star, progress = 0, onPressFilter, style }: Props) {
  const { stars } = usePack(reviewsStrings);
  const label = `${star} ${stars}`;
  return (
    <View style={[styles.row, style]}>
      {onPressFilter ? (
        <Touchable hitSlop={6} onPress={() => onPressFilter()} style={styles.label}>
          <Text style={styles.link}>{label}</Text>
        </Touchable>
      ) : (
        <Text style={styles.label}>{label}</Text>
      )}
      <ProgressBar label={label} progress={progress / 100} color={P.accent} style={styles.track} />
      <Text style={styles.share}>{progress}%</Text>
    </View>
  );
}

/**
 * The three widths add up to 100%. Both forms of the label use the same width, which keeps the
 * bars of all rows aligned.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 36 },
  label: { width: '20%' },
  link: { color: P.redText, textDecorationLine: 'underline' },
  track: { width: '65%', height: 12, borderRadius: 4 },
  share: { width: '15%', textAlign: 'end' },
});
