/*
 * Reads the current weather for a position, first from the app's own back end and then, if that
 * fails or has no temperature, from a forecast service. Both answers are turned into the same
 * `WeatherReading`.
 */
import { mainApi } from '@/core/http/apiClient';
import { plainHttp } from '@/core/http/plainHttp';
import { env } from '@/env';
import { readNumber, readRecord, unwrapData } from '@/lib/read';

export interface WeatherReading {
  tempC: number;
  /** A WMO weather code. */
  code: number;
  isDay: boolean;
}

const TIMEOUT_MS = 8000;

/** About eleven kilometres: no finer position leaves the phone. */
const coarsen = (degrees: number) => Math.round(degrees * 10) / 10;

async function askBackEnd(lat: number, lon: number): Promise<WeatherReading | undefined> {
  const answer = await mainApi.get('story-sticker/weather', { params: { lat, lon }, timeoutMs: TIMEOUT_MS });
  const sent = readRecord(unwrapData(answer));
  const tempC = readNumber(sent.tempC);
  // Only a missing temperature voids the answer, so 0 degrees counts. A missing code becomes 0,
  // and it is day unless the answer says `false`.
  return tempC === undefined
    ? undefined
    : { tempC, code: readNumber(sent.code) ?? 0, isDay: sent.isDay !== false };
}

/**
 * The last resort, so a missing temperature throws here instead of giving `undefined`. Day is sent
 * as a number, where 0 means night.
 */
async function askForecastService(latitude: number, longitude: number): Promise<WeatherReading> {
  const { data } = await plainHttp.get<unknown>(`${env.weatherBaseUrl}v1/forecast`, {
    params: { latitude, longitude, current: 'temperature_2m,weather_code,is_day' },
    timeout: TIMEOUT_MS,
  });
  const current = readRecord(readRecord(data).current);
  const tempC = readNumber(current.temperature_2m);
  if (tempC === undefined) throw new Error('WEATHER_UNAVAILABLE');
  return {
    tempC: Math.round(tempC),
    code: readNumber(current.weather_code) ?? 0,
    isDay: current.is_day !== 0,
  };
}

export async function fetchWeather(latitude: number, longitude: number): Promise<WeatherReading> {
  // Rounded before either request: 28.6139 becomes 28.6.
  const [lat, lon] = [coarsen(latitude), coarsen(longitude)];
  // Whatever is wrong with the back end, the public service may still know.
  const reading = await askBackEnd(lat, lon).catch(() => undefined);
  return reading ?? askForecastService(lat, lon);
}
