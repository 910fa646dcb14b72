/*
 * Checks that date formatters are kept between calls and made anew once the app returns from the
 * background.
 */
import { device } from '@/testing/device';

import { writeDate } from './intl';

it('writes the hour of the place to which the member has travelled', () => {
  const Formatter = Intl.DateTimeFormat;
  let timeZone = 'Europe/Rome';
  // The fake supplies the current `timeZone` when a formatter is made, so a kept one stays in the
  // old zone.
  const make = jest
    .spyOn(Intl, 'DateTimeFormat')
    .mockImplementation((locale, options) => new Formatter(locale, { timeZone, ...options }));
  const write = () => writeDate('2026-12-24T17:05:00Z', 'en-GB', { hour: '2-digit', minute: '2-digit' });
  expect([write(), write()]).toEqual(['18:05', '18:05']);
  expect(make).toHaveBeenCalledTimes(1);

  device.app.setState('background');
  timeZone = 'Asia/Tokyo';
  device.app.setState('active');
  // 17:05 UTC is 18:05 in Rome in winter and 02:05 the next day in Tokyo.
  expect(write()).toBe('02:05');
});
