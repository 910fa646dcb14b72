/*
 * Follows the consent to ad measurement from the first question to the reports that depend on it.
 * Spies on the ad kit and on the platform's analytics show what reaches them, while the simulated
 * device supplies the language, the alerts and the storage. The answer lives in module state, so
 * it is reset after each test.
 */
import { waitFor } from '@testing-library/react-native';

import { adKit, platformAnalytics } from '@/platform/adMeasurement';
import { device } from '@/testing/device';

import { hasAdConsent, setAdConsent, startAdAttribution } from './adConsent';
import { noteSignedIn } from './noteSignedIn';

// The kit can be absent, and without it there would be nothing to spy on.
if (!adKit) throw new Error('The sandbox has an ad kit');
const start = jest.spyOn(adKit, 'start');
const stop = jest.spyOn(adKit, 'stop');
const track = jest.spyOn(adKit, 'track');
const setCollectionEnabled = jest.spyOn(platformAnalytics, 'setCollectionEnabled');

const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

// The mocks are cleared last, because the refusal before them can itself call the spied functions.
afterEach(async () => {
  jest.useRealTimers();
  await setAdConsent(false);
  jest.clearAllMocks();
});

test('the first start asks in the phone’s language, and the question cannot be tapped away', async () => {
  jest.useFakeTimers();
  device.phone.locale = 'zh-Hans-CN';
  void startAdAttribution();
  // One millisecond short of the wait of 2500.
  await jest.advanceTimersByTimeAsync(2499);
  expect(device.alerts.open).toEqual([]);

  await jest.advanceTimersByTimeAsync(1);
  device.alerts.dismiss();
  device.alerts.press('同意');

  expect(hasAdConsent()).toBe(true);
  expect(device.storage.values.get('ads:consent')).toBe('1');
});

test('a refusal while the kit is starting stops it', async () => {
  const starting = Promise.withResolvers<boolean>();
  // Keeps the start pending until the test resolves it, so that the refusal arrives in between.
  start.mockReturnValueOnce(starting.promise);
  void setAdConsent(true);
  await waitFor(() => expect(start).toHaveBeenCalled());

  const refusal = setAdConsent(false);
  starting.resolve(true);
  await refusal;

  expect(stop).toHaveBeenCalledTimes(1);
  expect(setCollectionEnabled).toHaveBeenLastCalledWith(false);
});

test('each account is reported once, and only with consent', async () => {
  const newcomer = { id: '1', createdAt: minutesAgo(29) };
  // Without consent the account is not remembered either, so it can still be reported further
  // down.
  await noteSignedIn(newcomer);
  await setAdConsent(true);
  expect(track).not.toHaveBeenCalled();

  // Of two simultaneous calls the second finds the account already stored. At 29 minutes it is
  // within the 30 that make it new; the next one, at 31, is a mere login.
  await Promise.all([noteSignedIn(newcomer), noteSignedIn(newcomer)]);
  await noteSignedIn({ id: 2, created_at: minutesAgo(31) });

  expect(track.mock.calls).toEqual([['Registration'], ['Login']]);
});
