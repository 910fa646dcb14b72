/*
 * Runs `ensureAuth` against a simulated phone and a clock that the tests move by hand. The time of
 * the last success and the sensor's answer live in the `authLock` module, so they carry over from
 * test to test and the order of the tests matters.
 */
import { waitFor } from '@testing-library/react-native';

import { biometrics } from '@/platform/biometrics';
import { device } from '@/testing/device';

import { ensureAuth, markAuthenticated } from './authLock';

const WINDOW_MS = 30_000;
const ask = () => ensureAuth(WINDOW_MS, 'Send');

let now = 0;
beforeEach(() => {
  // A step of 1,000,000 ms is far beyond the 30,000 ms window, so a success in one test cannot
  // answer for the next.
  now += 1_000_000;
  jest.spyOn(Date, 'now').mockImplementation(() => now);
});
afterEach(() => jest.restoreAllMocks());

// First, because the sensor's first real answer is kept for the life of the process.
test('a failing sensor is a refusal, and is asked again', async () => {
  // The rejection comes before `hasSensor` is assigned, so the next `ask` reads the sensor again.
  jest.spyOn(biometrics, 'sensor').mockRejectedValueOnce(new Error('busy'));
  expect(await ask()).toBe(false);

  // After this rejection the sensor is read once more and is still there, so the error counts as a
  // refusal and no dialog opens.
  jest.spyOn(biometrics, 'prompt').mockRejectedValueOnce(new Error('busy'));
  expect(await ask()).toBe(false);
  expect(device.alerts.open).toEqual([]);
  expect(await ask()).toBe(true);
});

test('requests at the same moment share one prompt', async () => {
  device.phone.biometricOutcome = 'user_cancel';
  expect(await Promise.all([ask(), ask()])).toEqual([false, false]);
  expect(device.phone.biometricPrompts).toEqual(['Send']);
});

test.each([
  [29_999, 0],
  [30_000, 1],
  [-1, 1],
])('%i ms after a success there are %i prompts', async (laterMs, prompts) => {
  markAuthenticated();
  now += laterMs;
  await ask();
  expect(device.phone.biometricPrompts).toHaveLength(prompts);
});

test('whoever has removed their fingers from the phone since is asked without them', async () => {
  // The prompt rejects and the second sensor reading gives null, so `askForProof` goes on to the
  // dialog, whose 'Confirm' counts as the proof.
  jest.spyOn(biometrics, 'prompt').mockRejectedValueOnce(new Error('not_enrolled'));
  jest.spyOn(biometrics, 'sensor').mockResolvedValueOnce(null);
  const answer = ask();
  await waitFor(() => device.alerts.press('Confirm'));
  expect(await answer).toBe(true);
});
