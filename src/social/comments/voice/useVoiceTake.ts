import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { useIsMounted } from '@/lib/useIsMounted';
import { useSubmit } from '@/lib/useSubmit';
import { areAlertsHeld } from '@/platform/heldAlerts';
import { audioSessionGuard } from '@/platform/video/audioSessionGuard';
import { askToLeave } from '@/ui/inUse/askToLeave';
import { useInUse } from '@/ui/inUse/useInUse';

import { startVoice, type VoiceRecording, type VoiceTake } from './startVoice';

/** One recording at a time, which never outlives the component that started it. */
export function useVoiceTake(onDone: (recording: VoiceRecording) => void) {
  const [take, setTake] = useState<VoiceTake>();
  const isMounted = useIsMounted();
  const navigation = use(NavigationContext);
  useEffect(() => take?.cancel, [take]);
  useInUse(take && 'recording', async () => {
    // The minute could run out beneath the question, and what is to be thrown away be posted.
    take?.pause();
    const mayGo = await askToLeave('recording');
    if (!mayGo) take?.resume();
    return mayGo;
  });
  // It sends by itself in the end, and nobody wants their call in a comment, or what is said on another screen or
  // beneath the lock.
  useEffect(() => {
    if (!take) return undefined;
    const stops = [
      audioSessionGuard.subscribe((isCallOpen) => isCallOpen && take.keep()),
      areAlertsHeld.subscribe((isLocked) => isLocked && take.keep()),
      navigation?.addListener('blur', take.keep),
    ];
    return () => stops.forEach((stop) => stop?.());
  }, [take, navigation]);

  const start = useSubmit(async () => {
    Keyboard.dismiss();
    const started = await startVoice();
    // The permission prompt can outlast the sheet.
    if (isMounted()) setTake(started);
    else started?.cancel();
  });

  const finish = useSubmit(async () => {
    const recording = await take?.finish();
    setTake(undefined);
    if (recording) onDone(recording);
  });

  return { take, start: start.submit, finish: finish.submit, cancel: () => setTake(undefined) };
}
