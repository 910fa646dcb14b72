/*
 * Checks that the phone stays in call mode while a screen holds its sound, and returns to normal
 * after it closes.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { audioPlayback } from '@/platform/audio/audioPlayback';
import { device } from '@/testing/device';

import { useCallAudio } from './useRtcAudioSession';

it('leaves the phone in the sound of films, also where a voice message was at the ear when the call came', async () => {
  await audioPlayback.setEarpiece(true);
  const { result, unmount } = await renderHook(() => useCallAudio(true));
  await waitFor(() => expect(result.current).toBe(true));
  // Arrives while the screen holds the guard, so the mode below must still be the call's.
  await audioPlayback.setEarpiece(false);
  expect(device.room.audioMode).toBe('inCommunication');
  await unmount();
  await waitFor(() => expect(device.room.hasCallAudio).toBe(false));
  await waitFor(() => expect(device.room.audioMode).toBe('normal'));
});
