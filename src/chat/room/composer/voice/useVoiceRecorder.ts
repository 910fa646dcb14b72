import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { createVoiceRecorder, type VoiceNote } from './createVoiceRecorder';

/** Frees the microphone when the screen is left or covered. It keeps the first `onVoice` that it is given. */
export function useVoiceRecorder(onVoice: (note: VoiceNote) => void) {
  const [recorder] = useState(() => createVoiceRecorder(onVoice));
  useFocusEffect(useCallback(() => () => void recorder.finishRecording(false), [recorder]));
  return recorder;
}
