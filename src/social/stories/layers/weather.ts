/**
 * Turns a weather code into an emoji and a Celsius temperature into text.
 */
const CLOUD = '☁️';

/**
 * Both ends count. A code between the ranges, such as 50, finds none and gets the thermometer.
 */
const ICONS_BY_RANGE: readonly [from: number, to: number, icon: string][] = [
  [3, 3, CLOUD],
  [45, 45, '🌫️'],
  [48, 48, '🌫️'],
  [51, 67, '🌧️'],
  [71, 77, '❄️'],
  [80, 82, '🌦️'],
  [85, 86, '🌨️'],
  [95, Infinity, '⛈️'],
];

/** The emoji of a WMO weather code. */
export function weatherIcon(code: number, isDay = true): string {
  if (code === 0) return isDay ? '☀️' : '🌙';
  // Clear sky has returned already, so 1 and 2 end here.
  if (code <= 2) return isDay ? '🌤️' : CLOUD;
  return ICONS_BY_RANGE.find(([from, to]) => code >= from && code <= to)?.[2] ?? '🌡️';
}

/**
 * With 'F', 20 gives 68°F; Celsius is shown unrounded.
 */
export const formatTemperature = (tempC: number, unit?: string) =>
  unit === 'F' ? `${Math.round((tempC * 9) / 5 + 32)}°F` : `${tempC}°C`;
