/*
 * Draws the card face that other components fill: brand and grade on top, the chip with room for
 * children, the number, then the holder and one labelled value. The number's size is worked out
 * from the window's width so that a long one fits on its line. The background is an SVG drawn
 * first and stretched over the whole face, so everything after it lies on top.
 */
import { type ReactNode, useId } from 'react';
import { useWindowDimensions } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';

import { CardShape } from '@/ui/layout/CardShape';
import { AppLogo } from '@/ui/marks/AppLogo';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { generateShadow } from '@/ui/theme/shadows';

import { FACE } from './FACE';

/**
 * The largest size, which a short number keeps on any usual width.
 */
const NUMBER_SIZE = 15;
/** Of the monospaced font, for one point of its size. */
const GLYPH_WIDTH = 0.61;
/** The gutters of the page and of the card. */
const AROUND_NUMBER = 70;

interface Labelled {
  label: string;
  value: string;
}

interface Props {
  /** Under the brand: the card's kind, or the account's grade. */
  grade: string;
  /** Beside the chip. */
  children?: ReactNode;
  /**
   * Printed as given, so any grouping is up to the caller; its spaces count towards the width.
   */
  number: string;
  /** A small text under the number. */
  code?: string;
  holder: string;
  /**
   * The label is printed in capitals, the value as it is.
   */
  end: Labelled;
}

/** The face that the account and its payment cards share. Its words are the same in every language. */
export function CardFrame({ grade, children, number, code, holder, end }: Props) {
  // Follows rotation and resizing. An IBAN of 33 characters with its spaces takes 33 × 0.61 =
  // 20.13 points per point of size: a window of 320 leaves 250 and gives about 12.4, while one of
  // 390 would allow 15.9 and is held at 15.
  const { width } = useWindowDimensions();
  // An IBAN is longer than the card of a small phone is wide.
  const numberSize = Math.min(NUMBER_SIZE, (width - AROUND_NUMBER) / (number.length * GLYPH_WIDTH));
  // `adjustsFontSizeToFit` remains as a second guard where the estimate is too wide. The code is
  // tested with a ternary because `&&` would pass on an empty string, which React Native does not
  // accept outside a Text.
  return (
    <View style={styles.face}>
      <Ground />
      <CardShape style={styles.content}>
        <View style={styles.band}>
          <View>
            <Text style={styles.brand}>ZWIVENTA</Text>
            <Text style={styles.grade}>{grade}</Text>
          </View>
          <AppLogo size={42} />
        </View>
        <View style={styles.band}>
          <Chip />
          {children}
        </View>
        <View>
          <Text adjustsFontSizeToFit numberOfLines={1} style={[styles.number, { fontSize: numberSize }]}>
            {number}
          </Text>
          {code ? <Text style={styles.label}>{code}</Text> : null}
        </View>
        <View style={[styles.band, styles.foot]}>
          <View style={styles.holder}>
            <Text style={styles.label}>CARD HOLDER</Text>
            <Text style={styles.value}>{holder.toUpperCase()}</Text>
          </View>
          <View>
            <Text style={styles.label}>{end.label.toUpperCase()}</Text>
            <Text style={[styles.value, styles.gold]}>{end.value}</Text>
          </View>
        </View>
      </CardShape>
    </View>
  );
}

/**
 * Paints the plain ground and, over it, a glow that fades out from the top right corner. Both
 * rectangles use the radius 18 of the face, so the corners have to change together.
 */
function Ground() {
  // Several faces can be on one page, and on the web their SVG ids share one document. An id for
  // each instance keeps every fill pointing at its own gradient.
  const glow = useId();
  return (
    <Svg aria-hidden width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <RadialGradient id={glow} cx="100%" cy="0%" r="80%">
          <Stop offset="0" stopColor={FACE.glow} stopOpacity={0.5} />
          <Stop offset="1" stopColor={FACE.glow} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Rect width="100%" height="100%" rx={18} fill={FACE.ground} />
      <Rect width="100%" height="100%" rx={18} fill={`url(#${glow})`} />
    </Svg>
  );
}

/**
 * Two thin lines cross on a small plate. Inside its border the plate is 42 by 31, so the line at
 * 15 has 15 above and below, and the one at 21 is centred to within a point.
 */
const Chip = () => (
  <View style={styles.chip}>
    <View style={[styles.stroke, styles.across]} />
    <View style={[styles.stroke, styles.down]} />
  </View>
);

/**
 * `as const` keeps `ltr` a literal type, which the style types ask for. That direction stops
 * numbers from being reordered in right-to-left languages.
 */
const print = { fontFamily: fonts.Mono, color: FACE.cream, writingDirection: 'ltr' } as const;

/**
 * The content's padding of 18 on both sides makes up 36 of the 70 in `AROUND_NUMBER`; change one
 * and the other must follow.
 */
const styles = StyleSheet.create({
  face: {
    borderRadius: 18,
    backgroundColor: FACE.ground,
    ...generateShadow('#000000', 0, 8, 0.3, 14, 8),
  },
  content: { gap: 6, padding: 18 },
  band: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  brand: { fontFamily: fonts.Anton, fontSize: 20, lineHeight: 27, letterSpacing: 1.5, color: FACE.cream },
  grade: { ...print, fontSize: 9, lineHeight: 13, letterSpacing: 4, color: FACE.gold },
  chip: {
    width: 44,
    height: 33,
    borderWidth: 1,
    borderRadius: 7,
    borderColor: FACE.chipEdge,
    backgroundColor: FACE.chip,
  },
  stroke: { position: 'absolute', backgroundColor: FACE.chipEdge },
  across: { top: 15, left: 0, right: 0, height: 1 },
  down: { top: 0, bottom: 0, left: 21, width: 1 },
  number: { ...print, alignSelf: 'stretch', lineHeight: 22 },
  // One below the other where large type leaves no room for both.
  foot: { flexWrap: 'wrap' },
  holder: { flexShrink: 1 },
  label: { ...print, fontSize: 9, lineHeight: 14, letterSpacing: 1, opacity: 0.7 },
  value: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13, lineHeight: 19, color: FACE.cream },
  gold: { color: FACE.gold },
});
