/*
 * Draws the emoji, label, date and weather stickers. None of them reads live, so they offer no
 * action. Labels, dates and temperatures share the white word style, and each view then turns it
 * to ink on yellow or adds a shadow where nothing is painted behind the words.
 */
import { PAINT } from '@/social/stories/layers/canvas';
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { formatTemperature, weatherIcon } from '@/social/stories/layers/weather';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { look } from './look';

export function EmojiView({ layer }: LayerViewProps<'emoji'>) {
  return <Text style={styles.emoji}>{layer.text}</Text>;
}

export function LabelView({ layer: { text, tone } }: LayerViewProps<'label'>) {
  // Only these two tones are looked up in PAINT; any other, or none, falls to yellow with ink
  // words.
  const isDark = tone === 'red' || tone === 'ink';
  return (
    <View style={[styles.box, { backgroundColor: isDark ? PAINT[tone] : PAINT.yellow }]}>
      <Text style={[styles.word, !isDark && styles.ink]}>{text}</Text>
    </View>
  );
}

/**
 * A 'stamp' has a white edge and 'yellow' a filled box; any other style leaves just the shadowed
 * words.
 */
export function DateView({ layer: { label, style = 'stamp' } }: LayerViewProps<'date'>) {
  const isYellow = style === 'yellow';
  return (
    <View
      style={[styles.box, style === 'stamp' && styles.stamp, isYellow && { backgroundColor: PAINT.yellow }]}
    >
      <Text style={[styles.word, styles.date, isYellow ? styles.ink : look.shadow]}>{label}</Text>
    </View>
  );
}

/**
 * The layer keeps its temperature in Celsius whatever the unit; the conversion happens only as it
 * is drawn.
 */
export function WeatherView({ layer }: LayerViewProps<'weather'>) {
  return (
    <View style={styles.weather}>
      <Text style={styles.large}>{weatherIcon(layer.code, layer.isDay)}</Text>
      <Text style={[styles.word, styles.large, look.shadow]}>
        {formatTemperature(layer.tempC, layer.unit)}
      </Text>
    </View>
  );
}

/**
 * The last entry of a style list wins, so the order in the views matters: date takes word from 32
 * down to 26, large takes it up to 46, and ink replaces its white.
 */
const styles = StyleSheet.create({
  emoji: { fontSize: 84, lineHeight: 104 },
  box: { paddingHorizontal: 16, paddingVertical: 4, borderRadius: 8 },
  word: { fontFamily: fonts.Anton, fontSize: 32, letterSpacing: 1, color: PAINT.white, textAlign: 'center' },
  ink: { color: PAINT.ink },
  stamp: { borderWidth: 3, borderRadius: 8, borderColor: PAINT.white },
  date: { fontSize: 26, textTransform: 'uppercase' },
  weather: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 6 },
  large: { fontSize: 46 },
});
