import { deviceInfo } from '@/platform/deviceInfo';

import { inOrder } from './inOrder';
import { writeDate } from './intl';

const TO_THE_SECOND = {
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  second: 'numeric',
} as const;

/** Like their amounts, the money screens write dates the phone's way, whatever the app's language. */
export const phoneDate = (time: Date | string | number, options?: Intl.DateTimeFormatOptions) =>
  writeDate(time, deviceInfo.locale(), options);

/** A day without a time, such as "2026-03-01". Read at noon, it is the same everywhere. */
export const phoneDay = (day: string, options: Intl.DateTimeFormatOptions) =>
  phoneDate(`${day}T12:00:00Z`, { ...options, timeZone: 'UTC' });

/**
 * The name of a month such as "2026-12". It is a month of the Gregorian calendar also on a phone with another one, whose
 * months begin on other days.
 */
export const phoneMonth = (month: string) =>
  phoneDay(`${month}-15`, { month: 'long', year: 'numeric', calendar: 'gregory' });

export const phoneTime = (time: string) => inOrder(phoneDate(time, { hour: '2-digit', minute: '2-digit' }));

/** "2 Jan 2027, 18:05". */
export const phoneMoment = (time: Date | string) =>
  inOrder(phoneDate(time, { dateStyle: 'medium', timeStyle: 'short' }));

export const phoneDateTime = (time: Date | string, options: Intl.DateTimeFormatOptions = TO_THE_SECOND) =>
  phoneDate(time, options);
