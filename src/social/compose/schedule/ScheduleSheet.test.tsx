/*
 * Renders the sheet under one clock offset and confirms under another, to show that the phone's
 * zone is read late and not kept from the first render.
 */
import { render } from '@testing-library/react-native';

import { HOUR_MS } from '@/lib/durations';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';

import { ScheduleSheet } from './ScheduleSheet';

it('means the time on the phone, also where its clocks have changed since the composer was opened', async () => {
  const onSelect = jest.fn();
  const sheet = (visible: boolean) => (
    <ScheduleSheet visible={visible} onClose={jest.fn()} onSelectDateTime={onSelect} confirmTitle="Confirm" />
  );
  // An offset of 60 means a clock one hour behind UTC.
  const winter = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(60);
  const { rerender } = await render(sheet(false), { wrapper: onScreen });
  winter.mockRestore();
  await rerender(sheet(true));
  await press('Confirm');
  const [[instant]] = onSelect.mock.calls as [[string]];
  // The form starts an hour from now, and time spent since can only shrink that. On a phone at
  // UTC, a kept offset of -1 would make it two hours.
  expect(Date.parse(instant) - Date.now()).toBeLessThanOrEqual(HOUR_MS);
});
