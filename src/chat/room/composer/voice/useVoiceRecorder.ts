import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';

import { useOnUnmount } from '@/lib/useOnUnmount';
import { useStore } from '@/lib/useStore';
import { areAlertsHeld } from '@/platform/heldAlerts';
import { useInUse } from '@/ui/inUse/useInUse';

import { createVoiceRecorder, type VoiceNote } from './createVoiceRecorder';

/** A call, another screen or the lock over the chat ends the recording, which then waits there. The first `onVoice` holds. */
export function useVoiceRecorder(onVoice: (note: VoiceNote) => void) {
  const [recorder] = useState(() => createVoiceRecorder(onVoice));
  useFocusEffect(useCallback(() => () => recorder.keep(), [recorder]));
  // Back from another app, the phone would go on recording beneath it.
  useEffect(() => areAlertsHeld.subscribe((isLocked) => isLocked && recorder.keep()), [recorder]);
  useOnUnmount(() => void recorder.finishRecording(false));
  useInUse(useStore(recorder.recState) !== 'idle' && 'recording');
  return recorder;
}
