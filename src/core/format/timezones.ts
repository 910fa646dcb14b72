import { HOUR_MS } from '@/lib/durations';

export interface TimezoneChoice {
  id: number;
  name: string;
  /** Hours east of UTC. */
  value: number;
}

const WESTMOST_OFFSET = -12;

const ZONES_FROM_WEST = [
  'International Date Line West',
  'Nome Time',
  'Hawaii Standard Time',
  'Alaska Standard Time',
  'Pacific Standard Time',
  'Mountain Standard Time',
  'Central Standard Time',
  'Eastern Standard Time',
  'Atlantic Standard Time',
  'Argentina Time',
  'Azores Time',
  'West Africa Time',
  'Greenwich Mean Time',
  'Central European Time',
  'Eastern European Time',
  'Moscow Time',
  'Armenia Time',
  'Pakistan Standard Time',
  'Omsk Time',
  'Kranoyask Time',
  'China Standard Time',
  'Japan Standard Time',
  'Eastern Australia Standard Time',
  'Sakhalin Time',
  'New Zealand Standard Time',
];

export const timezoneData: readonly TimezoneChoice[] = ZONES_FROM_WEST.map((zone, id) => {
  const value = WESTMOST_OFFSET + id;
  return { id, name: `(GMT${value < 0 ? '' : '+'}${value}) ${zone}`, value };
});

/** The device's offset in hours east of UTC. Subtracting keeps UTC itself from being -0. */
export const getCurrentUtc = (): number => 0 - new Date().getTimezoneOffset() / 60;

/** The instant at which `toOffset` shows the wall-clock time that `date` has at `fromOffset`. */
export function adjustTimezone(date: Date | string | number, fromOffset: number, toOffset: number): string {
  return new Date(new Date(date).getTime() + (fromOffset - toOffset) * HOUR_MS).toISOString();
}
