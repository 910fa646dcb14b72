/*
 * Checks through the mounted hook that setting `areAlertsHeld` during a recording stops the
 * recorder once and leaves the note locked, neither sent nor dropped.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { AudioModule } from 'expo-audio';

import { areAlertsHeld } from '@/platform/heldAlerts';
import { onScreen } from '@/testing/onScreen';

import { useVoiceRecorder } from './useVoiceRecorder';

test('a voice note that the app lock covers ends, and waits to be sent', async () => {
  const stop = jest.spyOn(AudioModule.AudioRecorder.prototype, 'stop');
  const { result } = await renderHook(() => useVoiceRecorder(jest.fn()), { wrapper: onScreen });
  await act(async () => result.current.onHoldStart());
  await act(async () => areAlertsHeld.set(true));
  await waitFor(() => expect(stop).toHaveBeenCalledTimes(1));
  expect(result.current.recState.get()).toBe('locked');
  // The store belongs to its module and not to the hook, so it has to be set back by hand.
  await act(async () => areAlertsHeld.set(false));
  stop.mockRestore();
});
