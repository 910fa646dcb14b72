/*
 * Offers the clock, the weather and the date as three cells, the first two side by side. The clock
 * and a known weather reading are previewed with the views for story layers, shrunk to fit. A
 * press reports only the key of the cell, not the value on display.
 */
import { usePack } from '@/i18n/usePack';
import { PAINT } from '@/social/stories/layers/canvas';
import { ClockView } from '@/social/stories/layers/views/ClockView';
import { WeatherView } from '@/social/stories/layers/views/stamps';
import type { WeatherReading } from '@/social/stories/stickers/fetchWeather';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { withAlpha } from '@/ui/theme/rgb';

import type { StickerAction } from './stickerCatalogue';

/**
 * The fields shared by the preview layers. The scale stays 1 here because the shrinking is done by
 * the `preview` style.
 */
const PREVIEW = { id: 'p', x: 0, y: 0, scale: 1, rotation: 0 };

/**
 * An object is a reading to preview. `undefined` and 'off' look the same: both invite the member
 * to ask for the weather.
 */
export type WeatherState = WeatherReading | 'loading' | 'off' | undefined;

export interface TimeAndWeatherProps {
  clockTime: string;
  dateLabel: string;
  weather?: WeatherState;
  onAction: (key: StickerAction) => void;
}

export function TimeAndWeather({ clockTime, dateLabel, weather, onAction }: TimeAndWeatherProps) {
  const strings = usePack(stickerStrings);
  // One of the three weather branches applies at a time. The cell's label is the same in all of
  // them, and the spinner is hidden from screen readers.
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <Touchable onPress={() => onAction('clock')} style={[styles.cell, styles.half]}>
          <View style={styles.preview}>
            <ClockView layer={{ ...PREVIEW, kind: 'clock', time: clockTime }} />
          </View>
        </Touchable>
        <Touchable
          aria-label={strings.seWeatherAsk}
          onPress={() => onAction('weather')}
          style={[styles.cell, styles.half]}
        >
          {typeof weather === 'object' && (
            <View style={styles.preview}>
              <WeatherView layer={{ ...PREVIEW, kind: 'weather', ...weather }} />
            </View>
          )}
          {weather === 'loading' && <ActivityIndicator aria-hidden color={PAINT.yellow} />}
          {(!weather || weather === 'off') && (
            <>
              <Icon name="sun" size={20} color={PAINT.yellow} />
              <Text style={styles.text}>{strings.seWeatherAsk}</Text>
            </>
          )}
        </Touchable>
      </View>
      <Touchable onPress={() => onAction('date')} style={[styles.cell, styles.row]}>
        <Icon name="calendar" size={16} color={PAINT.yellow} />
        <Text style={styles.text}>{dateLabel}</Text>
      </Touchable>
    </View>
  );
}

/**
 * A transform does not change layout: the preview is laid out 260 wide and drawn at 260 × 0.62,
 * about 161. The cell cuts off what still reaches past its edge. The date cell combines `cell`
 * with `row`, and the later style wins, so its gap is 8 and not 4.
 */
const styles = StyleSheet.create({
  section: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  // The stamps are white, so their cells are dark in every theme.
  cell: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: withAlpha(PAINT.white, 0.12),
    backgroundColor: withAlpha(PAINT.ink, 0.85),
    overflow: 'hidden',
  },
  half: { flex: 1, height: 76 },
  preview: { width: 260, alignItems: 'center', transform: [{ scale: 0.62 }] },
  text: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14, color: PAINT.white },
});
