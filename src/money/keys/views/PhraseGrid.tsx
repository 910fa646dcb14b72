import { chunk } from 'es-toolkit';
import { PixelRatio, useWindowDimensions } from 'react-native';

import { fixedDirection } from '@/platform/direction';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/** For letters of the usual size. Below it, three words of eight letters do not fit side by side. */
const WIDE_ENOUGH = 380;

export function PhraseGrid({ words }: { words: readonly string[] }) {
  const room = useWindowDimensions().width / PixelRatio.getFontScale();
  const wordsPerRow = room < WIDE_ENOUGH ? 2 : 3;
  const cells = words.map((word, index) => ({ word, number: index + 1 }));

  return (
    <View role="list" style={styles.grid}>
      {chunk(cells, wordsPerRow).map((row) => (
        <View key={row[0]?.number} style={styles.row}>
          {row.map(({ word, number }) => (
            <View key={number} role="listitem" accessible style={styles.cell}>
              <Text style={styles.number}>{number}</Text>
              <Text numberOfLines={1} adjustsFontSizeToFit style={styles.word}>
                {word}
              </Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // The words are English and are copied down from left to right in every language.
  grid: { gap: 8, ...fixedDirection('ltr') },
  row: { flexDirection: 'row', gap: 8 },
  cell: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 12,
    backgroundColor: P.surface,
  },
  number: { minWidth: 15, fontFamily: fonts.Mono, fontSize: 11, color: P.mute },
  word: { flexShrink: 1, fontFamily: fonts.Mono, fontSize: 14 },
});
