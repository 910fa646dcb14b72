import { clamp, sumBy } from 'es-toolkit';
import { useState } from 'react';
import { PixelRatio, useWindowDimensions, type StyleProp, type TextStyle } from 'react-native';

import { StyleSheet, Text, View } from '@/ui/primitives';
import { GradientText } from '@/ui/text/GradientText';
import { brand } from '@/ui/theme/brand';

// The display face has no Cyrillic, and the system face that stands in for it is half as wide again.
const CYRILLIC = /[\u0400-\u04FF]/;
const ARABIC = /[\u0600-\u06FF]/;
const ARABIC_LETTER_WIDTH = 13.5;
/** Of the display face's capitals. */
const LETTER_WIDTH = 13;
const WIDE_LETTER_WIDTH = 19.5;
const NARROW_LETTER_WIDTH = 6;
/** In small lines, as a share of their size. */
const SMALL_LETTER = 0.55;
const CYRILLIC_LETTER = 0.72;
const SMALL_SIZES = [13, 18] as const;
/** In a line. With fewer it is a column of letters, which says nothing. */
const LEAST_LETTERS = 4;
/** The gutters and the back button, and a header's usual action. */
const BESIDE = 66;
const ACTION = 90;

function widthOf(letter: string) {
  if (/[mw]/i.test(letter)) return WIDE_LETTER_WIDTH;
  return /[i\s]/i.test(letter) ? NARROW_LETTER_WIDTH : LETTER_WIDTH;
}

interface Props {
  title?: string;
  eyebrow?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Buttons follow it. */
  hasActions?: boolean;
}

/** The middle of a header: it takes the width that the controls leave, and sets a title that is too long for it in small lines. */
export function HeaderTitle({ title = '', eyebrow, titleStyle, hasActions }: Props) {
  const usual = useWindowDimensions().width - BESIDE - (hasActions ? ACTION : 0);
  // Less where a header has several buttons, or wide ones.
  const [measured, setMeasured] = useState(usual);
  const letters = ARABIC.test(title) ? title.length * ARABIC_LETTER_WIDTH : sumBy(Array.from(title), widthOf);
  const width = letters * PixelRatio.getFontScale();
  const isCyrillic = CYRILLIC.test(title);
  const isSmall = isCyrillic || width > Math.min(usual, measured);
  // No word is broken over two lines, as long as it can be read.
  const longest = Math.max(...title.split(/\s/).map((word) => word.length));
  const share = (isCyrillic ? CYRILLIC_LETTER : SMALL_LETTER) * PixelRatio.getFontScale();
  const fontSize = clamp(Math.floor(measured / (longest * share)), ...SMALL_SIZES);
  const hasRoom = measured >= LEAST_LETTERS * share * SMALL_SIZES[0];
  return (
    <View style={styles.block} onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}>
      {eyebrow ? (
        <Text numberOfLines={2} style={brand.eyebrow}>
          {eyebrow}
        </Text>
      ) : null}
      {title && hasRoom ? (
        <GradientText
          role="heading"
          numberOfLines={isSmall ? 3 : 1}
          style={[brand.headerTitle, titleStyle, isSmall && [styles.small, { fontSize }]]}
        >
          {title}
        </GradientText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flex: 1, minHeight: 44, alignItems: 'flex-start', justifyContent: 'center' },
  small: { lineHeight: 22, letterSpacing: 0 },
});
