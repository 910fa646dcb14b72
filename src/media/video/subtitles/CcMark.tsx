/*
 * Draws the letters CC in a box of the same colour, hidden from screen readers, so a label has to
 * come from around it.
 */
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

export function CcMark({ color }: { color: string }) {
  return (
    <Text aria-hidden style={[styles.mark, { color, borderColor: color }]}>
      CC
    </Text>
  );
}

const styles = StyleSheet.create({
  mark: {
    paddingHorizontal: 3,
    borderWidth: 1.5,
    borderRadius: 4,
    fontFamily: fonts.PoppinsBold,
    fontSize: 10,
    lineHeight: 14,
  },
});
