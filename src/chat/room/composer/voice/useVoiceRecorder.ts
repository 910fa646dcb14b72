import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { useOnUnmount } from '@/lib/useOnUnmount';
import { useStore } from '@/lib/useStore';
import { useInUse } from '@/ui/inUse/useInUse';

import { createVoiceRecorder, type VoiceNote } from './createVoiceRecorder';

/** A call or another screen over the chat ends the recording, which then waits there. The first `onVoice` holds. */
export function useVoiceRecorder(onVoice: (note: VoiceNote) => void) {
  const [recorder] = useState(() => createVoiceRecorder(onVoice));
  useFocusEffect(useCallback(() => () => recorder.keep(), [recorder]));
  useOnUnmount(() => void recorder.finishRecording(false));
  useInUse(useStore(recorder.recState) !== 'idle' && 'recording');
  return recorder;
}
