import { act, renderHook, waitFor } from '@testing-library/react-native';

import { callAudio } from '@/platform/callAudio';
import { audioSessionGuard } from '@/platform/video/audioSessionGuard';

import { useCallAudio } from './useRtcAudioSession';

it('leaves the sound to films and voice messages only once the call has given it back', async () => {
  const given = Promise.withResolvers<void>();
  const stop = jest.spyOn(callAudio, 'stop').mockReturnValue(given.promise);
  const { result, unmount } = await renderHook(() => useCallAudio(true));
  await waitFor(() => expect(result.current).toBe(true));
  await unmount();
  await waitFor(() => expect(stop).toHaveBeenCalled());
  expect(audioSessionGuard.get()).toBe(true);
  await act(async () => given.resolve());
  expect(audioSessionGuard.get()).toBe(false);
});
