/*
 * Draws a clock sticker from its time string, either as plain large text or as a row of tiles. A
 * time of '09:41' gives four tiles with a bare colon in the middle.
 */
import { fixedDirection } from '@/platform/direction';
import { PAINT } from '@/social/stories/layers/canvas';
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { look } from './look';

export function ClockView({ layer: { time, style } }: LayerViewProps<'clock'>) {
  // Any other style, or none, falls through to the tiles.
  if (style === 'plain') return <Text style={[styles.digit, styles.plain, look.shadow]}>{time}</Text>;
  // The characters are separate texts, so the row is exposed as one image that is labelled with
  // the whole time.
  return (
    <View accessible role="img" aria-label={time} style={styles.row}>
      {time.split('').map((character, index) =>
        character === ':' ? (
          <Text key={index} style={[styles.digit, look.shadow]}>
            :
          </Text>
        ) : (
          <View key={index} style={styles.tile}>
            <Text style={[styles.digit, styles.onTile]}>{character}</Text>
            <View style={styles.rule} />
          </View>
        ),
      )}
    </View>
  );
}

/**
 * The digits are views of their own, which a right-to-left layout would put in reverse, so the
 * row's direction is fixed.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, ...fixedDirection('ltr') },
  tile: {
    width: 46,
    height: 66,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: PAINT.white,
  },
  digit: { fontFamily: fonts.Anton, fontSize: 44, color: PAINT.white },
  onTile: { color: PAINT.ink },
  plain: { fontSize: 68, paddingHorizontal: 6 },
  rule: { position: 'absolute', top: '50%', start: 0, end: 0, height: 1, backgroundColor: PAINT.mute },
});
