/*
 * Drives the recorder directly, without a component, and sets the clock by mocking `Date.now`.
 * Each note starts at 0 and the clock then reads 4000, so the expected length is known exactly.
 * What reaches `onVoice` shows whether a note was sent.
 */
import { act, waitFor } from '@testing-library/react-native';
import { AudioModule } from 'expo-audio';

import { createVoiceRecorder } from './createVoiceRecorder';

afterEach(() => jest.restoreAllMocks());

test('a voice note that a call interrupts waits to be sent, as long as it was then', async () => {
  const stop = jest.spyOn(AudioModule.AudioRecorder.prototype, 'stop');
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const onVoice = jest.fn();
  const recorder = createVoiceRecorder(onVoice);
  await act(async () => recorder.onHoldStart());
  now.mockReturnValue(4000);
  await act(async () => recorder.keep());
  await waitFor(() => expect(stop).toHaveBeenCalledTimes(1));
  expect(recorder.recState.get()).toBe('locked');

  // The note waits on while the clock moves to a minute. Its length stays 4000 because
  // `finishRecording` uses the result that `keep` stored and does not stop the recorder again.
  now.mockReturnValue(60_000);
  await recorder.finishRecording(true);
  expect(onVoice).toHaveBeenCalledWith(expect.objectContaining({ durationMs: 4000 }));
  expect(stop).toHaveBeenCalledTimes(1);
});

test('a voice note that the phone could not finish, as on a full disk, is not sent', async () => {
  jest.spyOn(AudioModule.AudioRecorder.prototype, 'stop').mockResolvedValue(undefined);
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const onVoice = jest.fn();
  const recorder = createVoiceRecorder(onVoice);
  await act(async () => recorder.onHoldStart());
  // Far above the 800 ms minimum, so the length cannot be what holds the note back.
  now.mockReturnValue(4000);
  await recorder.finishRecording(true);
  expect(onVoice).not.toHaveBeenCalled();
});
