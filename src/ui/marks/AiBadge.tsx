/*
 * Sets the letters AI in white on a black pill, read out as one image. Height, corner radius, side
 * padding and letter size all follow from `size`: 15 gives 15, 7.5, 5 and 9.
 */
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * Font scaling stays off because the height is fixed, and larger letters would not fit.
 */
export function AiBadge({ size = 15 }: { size?: number }) {
  return (
    <View
      accessible
      role="img"
      accessibilityLabel="AI account"
      style={[
        styles.pill,
        { height: size, borderRadius: size / 2, paddingHorizontal: Math.round(size * 0.35) },
      ]}
    >
      <Text allowFontScaling={false} style={[styles.text, { fontSize: Math.round(size * 0.62) }]}>
        AI
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: P.white,
    backgroundColor: P.black,
  },
  text: { fontFamily: fonts.InterBold, letterSpacing: 0.5, color: P.white },
});
