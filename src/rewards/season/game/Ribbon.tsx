/*
 * Draws a title on a band with a darker tail at either side. The tails come first and the band
 * last, so the band lies over their inner ends. The direction is fixed to left-to-right, so that
 * each tail stays on the side it is drawn for, also in a right-to-left language.
 */
import { fixedDirection } from '@/platform/direction';
import { RibbonTail } from '@/rewards/season/art/RibbonTail';
import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';

interface Props {
  title: string;
  pal: SeasonPalette;
  small?: boolean;
}

/**
 * A long title shrinks to stay on its one line, starting from 22, or from 18 when small.
 */
export const Ribbon = ({ title, pal, small }: Props) => (
  <View style={[styles.ribbon, fixedDirection('ltr')]}>
    <View style={[styles.tail, styles.left]}>
      <RibbonTail side="left" color={pal.ribbonDark} />
    </View>
    <View style={[styles.tail, styles.right]}>
      <RibbonTail side="right" color={pal.ribbonDark} />
    </View>
    <View style={[styles.body, { backgroundColor: pal.ribbon, borderColor: pal.cabinetEdge }]}>
      <AntonText
        adjustsFontSizeToFit
        role="heading"
        size={small ? 18 : 22}
        numberOfLines={1}
        style={{ color: pal.ribbonText }}
      >
        {title}
      </AntonText>
    </View>
  </View>
);

/**
 * The side padding of 14 is what the tails show in: they sit at the outer edges, and the band
 * starts 14 further in.
 */
const styles = StyleSheet.create({
  ribbon: { alignSelf: 'center', maxWidth: '100%', paddingHorizontal: 14 },
  tail: { position: 'absolute', top: 6 },
  left: { left: 0 },
  right: { right: 0 },
  body: {
    minHeight: 42,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 18,
    borderWidth: 3,
    borderRadius: 6,
  },
});
