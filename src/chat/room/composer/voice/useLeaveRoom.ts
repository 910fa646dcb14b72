import { goBack } from '@/navigation/navigate';
import { useMayDropRecording } from '@/ui/inUse/useMayDropRecording';

/** The way back. It asks about a voice message that is not sent yet, since that goes with the room. */
export function useLeaveRoom() {
  const mayDropRecording = useMayDropRecording();
  return async () => {
    if (await mayDropRecording()) goBack();
  };
}
