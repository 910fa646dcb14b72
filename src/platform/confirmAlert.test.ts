/*
 * Runs `confirmAlert` against the simulated alerts and app state of `device`. The tests cover the
 * answer for each way of closing, the wait for the app to come to the front, the order of several
 * questions, and quick taps that must not count as an answer.
 */
import { waitFor } from '@testing-library/react-native';

import { noteTap } from '@/lib/lastTap';
import { device } from '@/testing/device';

import { dropOpenAlert } from './alert';
import { confirmAlert } from './confirmAlert';

it.each([
  ['the confirming button', () => device.alerts.press('Delete'), true],
  ['the cancelling button', () => device.alerts.press('Keep'), false],
  ['the back button', () => device.alerts.dismiss(), false],
])('settles on %s', async (_name, act, expected) => {
  const answer = confirmAlert({ title: 'Delete post?', confirmText: 'Delete', cancelText: 'Keep' });
  act();
  expect(await answer).toBe(expected);
});

it('asks once the app is in front, and one question after the other', async () => {
  const ask = (title: string) => confirmAlert({ title, confirmText: 'Yes', cancelText: 'No' });
  device.app.setState('background');
  const answers = Promise.all([ask('First?'), ask('Second?')]);
  device.app.setState('active');
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'First?' }]));
  device.alerts.press('Yes');
  // No waiting here: the second question has to open within the very press that answers the first.
  expect(device.alerts.open).toMatchObject([{ title: 'Second?' }]);

  // The second question vanishes unanswered, and has to be shown again when the app next becomes
  // active.
  device.alerts.lose();
  device.app.setState('background');
  device.app.setState('active');
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Second?' }]));
  // Dropping the open alert counts as no, hence the `false` at the end.
  dropOpenAlert();
  expect(await answers).toEqual([true, false]);
});

it.each([
  ['answered', () => device.alerts.open[0]?.buttons[1]?.onPress?.(), 'Keep', false],
  ['closed', () => device.alerts.open[0]?.onDismiss?.(), 'Delete', true],
])('asks again what quick taps have %s before anybody could read it', async (_name, tap, last, expected) => {
  const ask = (title: string) => confirmAlert({ title, confirmText: 'Delete', cancelText: 'Keep' });
  noteTap();
  const answer = ask('Delete wallet?').then((isSure) => isSure && ask('Final confirmation'));
  const start = Date.now();
  for (const after of [300, 600]) {
    // Fixes the clock at 300 and then 600 ms after the question, so the test needs no real waiting
    // between the taps.
    jest.spyOn(Date, 'now').mockReturnValue(start + after);
    tap();
  }
  jest.restoreAllMocks();
  device.alerts.press('Delete');
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Final confirmation' }]));
  // The first question was answered by a double tap as well.
  tap();
  device.alerts.press(last);
  expect(await answer).toBe(expected);
});
