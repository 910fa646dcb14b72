/*
 * Fetches the weather at the device's position and keeps the outcome in one state value, which
 * also decides what the next request does. A stored reading is returned without asking again,
 * "loading" turns the caller away, and "off" lets a later call try afresh.
 */
import { useState } from 'react';

import { getPack } from '@/i18n/usePack';
import { explainLocationOff, requirePosition } from '@/maps/places/devicePosition';
import { LocationOffError } from '@/maps/places/LocationDeniedError';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { fetchWeather, type WeatherReading } from '@/social/stories/stickers/fetchWeather';
import type { WeatherState } from '@/social/stories/stickers/sheet/TimeAndWeather';
import { toast } from '@/ui/toast';

function explainFailure(error: unknown) {
  const strings = getPack(storyEditorStrings);
  if (error instanceof LocationOffError)
    explainLocationOff(error, { title: strings.seWeatherOffTitle, message: strings.seWeatherOffText });
  else toast.show(strings.seWeatherError);
}

/** The position is read only when the member asks for the sticker, and one reading serves the whole story. */
export function useWeather() {
  const [weather, setWeather] = useState<WeatherState>();

  // Failures do not reject: they are explained to the member here and come back as undefined, so
  // callers need only test the result.
  async function askForWeather(): Promise<WeatherReading | undefined> {
    // The other states are strings or undefined, so an object can only be a reading.
    if (typeof weather === 'object') return weather;
    if (weather === 'loading') return undefined;
    setWeather('loading');
    try {
      const { lat, lng } = await requirePosition();
      const reading = await fetchWeather(lat, lng);
      setWeather(reading);
      return reading;
    } catch (error) {
      setWeather('off');
      explainFailure(error);
      return undefined;
    }
  }

  return { weather, askForWeather };
}
