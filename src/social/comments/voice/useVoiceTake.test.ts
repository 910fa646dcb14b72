/*
 * Drives the voice recording hook with a mocked `Date.now`, so a recording lasts as long as the
 * clock value a test sets and nothing really waits. Each flow starts a take and then finishes it,
 * has it cut off by a guard, or leaves the component. The outcome is read from `onDone`, from the
 * toasts or from calls to the recorder's `stop`. The guards are shared module state, so the test
 * that sets one also clears it.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { AudioModule } from 'expo-audio';

import { inUse, mayGo } from '@/navigation/inUse';
import { areAlertsHeld } from '@/platform/heldAlerts';
import { audioSessionGuard } from '@/platform/video/audioSessionGuard';
import { device } from '@/testing/device';

import { useVoiceTake } from './useVoiceTake';

afterEach(() => jest.restoreAllMocks());

async function recordFor(durationMs: number) {
  const onDone = jest.fn();
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const { result } = await renderHook(() => useVoiceTake(onDone));
  await act(async () => result.current.start());
  await waitFor(() => expect(result.current.take).toBeDefined());

  now.mockReturnValue(durationMs);
  // Both calls come from the same render, so the second cannot see that the first has already
  // begun.
  await act(async () => {
    result.current.finish();
    result.current.finish();
  });
  await waitFor(() => expect(result.current.take).toBeUndefined());
  return onDone;
}

test('half a second is too short', async () => {
  expect(await recordFor(500)).not.toHaveBeenCalled();
  expect(device.toasts).toEqual(['Too short: record at least 1 second']);
});

test('a longer recording is handed over once', async () => {
  // Matching the whole list of calls also fixes its length, so a second hand-over after the double
  // `finish` would fail here.
  expect((await recordFor(900)).mock.calls).toMatchObject([[{ durationMs: 900 }]]);
});

test('a recorder that starts after the sheet has closed is stopped', async () => {
  const { promise: ready, resolve } = Promise.withResolvers<void>();
  // Holding back the preparation keeps `start` pending until the component is gone.
  jest.spyOn(AudioModule.AudioRecorder.prototype, 'prepareToRecordAsync').mockReturnValue(ready);
  const stop = jest.spyOn(AudioModule.AudioRecorder.prototype, 'stop');
  const { result, unmount } = await renderHook(() => useVoiceTake(jest.fn()));
  await act(async () => result.current.start());
  await unmount();

  resolve();
  await waitFor(() => expect(stop).toHaveBeenCalledTimes(1));
});

test.each([
  ['a call that comes in', audioSessionGuard],
  ['the app lock', areAlertsHeld],
])('%s ends the recording, which can still be sent', async (_, guard) => {
  const stop = jest.spyOn(AudioModule.AudioRecorder.prototype, 'stop');
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const onDone = jest.fn();
  const { result } = await renderHook(() => useVoiceTake(onDone));
  await act(async () => result.current.start());
  await waitFor(() => expect(result.current.take).toBeDefined());
  now.mockReturnValue(5000);
  await act(async () => guard.set(true));
  // The guard ended the take at 5000, so the 85 seconds up to this point must not count, nor may
  // `finish` stop the recorder again.
  now.mockReturnValue(90_000);
  await act(async () => guard.set(false));
  await act(async () => result.current.finish());
  await waitFor(() => expect(onDone).toHaveBeenCalledWith(expect.objectContaining({ durationMs: 5000 })));
  expect(stop).toHaveBeenCalledTimes(1);
});

test('a recording stands still while the member is asked whether it may go, or it would be sent by itself', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const onDone = jest.fn();
  const { result } = await renderHook(() => useVoiceTake(onDone));
  await act(async () => result.current.start());
  await waitFor(() => expect(result.current.take).toBeDefined());
  now.mockReturnValue(5000);
  const leaving = mayGo(inUse.get());
  now.mockReturnValue(90_000);
  await act(async () => device.alerts.press('Stay'));
  expect(await leaving).toBe(false);
  // 5 seconds before the question and 2 after it make 7000, while the 85 seconds spent on the
  // alert are left out.
  now.mockReturnValue(92_000);
  await act(async () => result.current.finish());
  await waitFor(() => expect(onDone).toHaveBeenCalledWith(expect.objectContaining({ durationMs: 7000 })));
});
