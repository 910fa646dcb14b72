import { act, renderHook } from '@testing-library/react-native';

import { audioSessionGuard } from '@/platform/video/audioSessionGuard';
import { device } from '@/testing/device';

import { useVoicePlayer } from './useVoicePlayer';

it('stops a voice message when a call opens over it', async () => {
  const { result } = await renderHook(() => useVoicePlayer('1', 'note.m4a', 5000));
  await act(async () => result.current.toggle());
  expect(device.players.audio.at(-1)?.playing).toBe(true);
  await act(async () => audioSessionGuard.set(true));
  expect(device.players.audio.at(-1)?.playing).toBe(false);
  expect(result.current.isPlaying).toBe(false);
  audioSessionGuard.set(false);
});
