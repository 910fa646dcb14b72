import { inUse, mayGo } from '@/navigation/inUse';
import { goBack } from '@/navigation/navigate';
import { usePlace } from '@/navigation/usePlace';

/** The way back. It asks about a voice message that is not sent yet, since that goes with the room. */
export function useLeaveRoom() {
  const { screenKey } = usePlace();
  return async () => {
    const recordings = inUse.get().filter((use) => use.kind === 'recording' && use.screenKey === screenKey);
    if (await mayGo(recordings)) goBack();
  };
}
