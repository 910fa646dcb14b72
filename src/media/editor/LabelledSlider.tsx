/*
 * Puts a centred white caption above a slider and passes the slider's own props through.
 */
import { Slider, type SliderProps } from '@/ui/inputs/Slider';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/** A slider under its caption, for a dark panel. */
export function LabelledSlider({ caption, ...slider }: SliderProps & { caption: string }) {
  // `step` stands before the spread, so a caller's own step wins over 0.01, as the 0.001 of
  // `DrawPanel` does.
  return (
    <View style={styles.frame}>
      <Text style={styles.caption}>{caption}</Text>
      <Slider step={0.01} {...slider} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { paddingHorizontal: 16 },
  caption: { fontFamily: fonts.PoppinsMedium, fontSize: 12, textAlign: 'center', color: P.white },
});
