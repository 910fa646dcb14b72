/*
 * Draws the Halloween cover of a gift card from shapes and text, without loading a picture. The
 * cover measures its own width after layout, and from that and the length of the amount it works
 * out a font size. The web, pumpkin, brand and bonus badge are placed absolutely, so only the
 * amount takes part in the layout, at the bottom.
 */
import { useState } from 'react';
import Svg, { Path } from 'react-native-svg';

import { PumpkinGlyph } from '@/components/seasonal/PumpkinGlyph';
import { HALLOWEEN_ORANGE } from '@/config/season/season';
import { Gradient } from '@/ui/Gradient';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { COVER_RATIO } from './GiftCardCover';

/**
 * Three straight threads run from the top left corner, and two curves join them. Each path also
 * serves as its React key, so no two may be equal.
 */
const WEB = ['M0 0 L52 10', 'M0 0 L36 32', 'M0 0 L10 52', 'M14 3 Q16 16 3 14', 'M30 7 Q34 34 7 30'];

/**
 * The upper limit of the font size. The lower one is 0.4 of it, 17.6, which is rounded to 18.
 */
const LARGEST = 44;
/** Of the cover's width. */
const AMOUNT_SHARE = 0.6;
/** Of the font's size. */
const GLYPH_WIDTH = 0.48;

interface Props {
  /** As it is to be read. */
  amount: string;
  bonusPercent?: number;
  radius?: number;
}

/** A tile is narrow: a long amount is written smaller, also where text can't shrink by itself. */
const sizeFor = (amount: string, width: number) =>
  Math.round(
    Math.min(LARGEST, Math.max(LARGEST * 0.4, (width * AMOUNT_SHARE) / (amount.length * GLYPH_WIDTH))),
  );

export function HalloweenGiftCover({ amount, bonusPercent = 0, radius = 12 }: Props) {
  // The width is 0 until the first layout, so the first render uses the largest size, and
  // `onLayout` then brings the fitted one.
  const [width, setWidth] = useState(0);
  // Seven characters on a width of 120 give 72 / 3.36, so 21. Three characters on 160 would give
  // 67 and are held at 44. An empty amount divides by zero, and the upper limit turns that
  // infinity into 44 as well.
  const fontSize = width > 0 ? sizeFor(amount, width) : LARGEST;
  // The badge is tested with `!== 0` because a bare 0 before `&&` would be rendered as text
  // outside a `Text`, which React Native does not allow.
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.cover, { borderRadius: radius }]}
    >
      <Gradient colors={['#3C1E42', '#160A1A']} direction="diagonal" style={StyleSheet.absoluteFill} />
      <Svg aria-hidden width={60} height={60} style={styles.web}>
        {WEB.map((thread) => (
          <Path key={thread} d={thread} fill="none" stroke="#C9A7D6" strokeWidth={1} strokeLinecap="round" />
        ))}
      </Svg>
      <View style={styles.pumpkin}>
        <PumpkinGlyph size={68} />
      </View>
      <Text numberOfLines={1} style={styles.brand}>
        CORVANTA 🎃
      </Text>
      <Text numberOfLines={1} style={[styles.amount, { fontSize, lineHeight: fontSize * 1.35 }]}>
        {amount}
      </Text>
      {bonusPercent !== 0 && (
        <View style={styles.bonus}>
          <Text style={styles.bonusText}>{`+${bonusPercent}%`}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * The amount stays within 66% of the width to leave the pumpkin visible, and the brand ends 64
 * from the right to make room for the badge. Hidden overflow cuts the web off at the rounded
 * corner.
 */
const styles = StyleSheet.create({
  cover: {
    aspectRatio: COVER_RATIO,
    justifyContent: 'flex-end',
    padding: 12,
    borderWidth: 2,
    borderColor: P.edge,
    overflow: 'hidden',
  },
  web: { position: 'absolute', top: 0, left: 0, opacity: 0.55 },
  pumpkin: { position: 'absolute', right: 6, bottom: 2 },
  brand: {
    position: 'absolute',
    top: 10,
    left: 12,
    right: 64,
    fontFamily: fonts.Mono,
    fontSize: 9,
    letterSpacing: 1,
    color: '#F6D9C0',
  },
  amount: {
    maxWidth: '66%',
    fontFamily: fonts.Anton,
    letterSpacing: 0.5,
    color: P.white,
  },
  bonus: {
    position: 'absolute',
    top: 10,
    right: 10,
    paddingHorizontal: 8,
    borderWidth: 1.5,
    borderRadius: 999,
    borderColor: P.edge,
    backgroundColor: HALLOWEEN_ORANGE,
  },
  bonusText: { fontFamily: fonts.Anton, fontSize: 13, lineHeight: 20, color: P.white },
});
