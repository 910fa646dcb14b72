/*
 * Draws a coloured circle holding a glyph, or a gift icon when there is none, hidden from screen
 * readers because the row beside it names the balance.
 */
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

interface Props {
  disc: string;
  ink: string;
  /** A gift without one. */
  glyph?: string;
}

/** The mark of a balance to pay from. */
export const TokenDisc = ({ disc, ink, glyph }: Props) => (
  <View aria-hidden style={[styles.disc, { backgroundColor: disc }]}>
    {glyph ? (
      <Text style={[styles.glyph, { color: ink }]}>{glyph}</Text>
    ) : (
      <Icon name="gift" size={20} color={ink} />
    )}
  </View>
);

/**
 * The radius of 20 is half of 40, which makes the square a circle.
 */
const styles = StyleSheet.create({
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  glyph: { fontFamily: fonts.Anton, fontSize: 20 },
});
