import { writeDate } from '@/core/format/intl';
import { adjustTimezone, getCurrentUtc, timezoneData, type TimezoneChoice } from '@/core/format/timezones';

const TWO_DIGIT_TIME = { day: 'numeric', month: 'short', hour: '2-digit', minute: '2-digit' } as const;

/** Every zone, and first the device's own when it is not a whole hour from UTC. */
export function zoneChoices(deviceOffset: number): readonly TimezoneChoice[] {
  if (timezoneData.some(({ value }) => value === deviceOffset)) return timezoneData;
  const minutes = Math.round(Math.abs(deviceOffset) * 60);
  const clock = `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
  return [
    { id: -1, value: deviceOffset, name: `(GMT${deviceOffset < 0 ? '-' : '+'}${clock})` },
    ...timezoneData,
  ];
}

/** The instant at which the clocks of `zone` show `time` on `day`, as UTC text. */
export function instantOf(day: Date, time: Date, zone: number): string {
  const local = new Date(day);
  local.setHours(time.getHours(), time.getMinutes(), time.getSeconds());
  // The device's own zone follows its clock changes; the offset of that day may not be today's.
  return zone === getCurrentUtc()
    ? local.toISOString()
    : adjustTimezone(local, -local.getTimezoneOffset() / 60, zone);
}

export function fmtWhen(
  value: string | number | undefined,
  locale: string,
  { withWeekday = true } = {},
): string {
  const date = new Date(value ?? NaN);
  if (Number.isNaN(date.getTime())) return '';
  return writeDate(date, locale, { ...TWO_DIGIT_TIME, weekday: withWeekday ? 'short' : undefined });
}
