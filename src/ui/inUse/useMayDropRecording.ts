import { inUse, mayGo } from '@/navigation/inUse';
import { usePlace } from '@/navigation/usePlace';

/** For the way out of what a recording goes with: asks about one on this screen that is not sent yet. */
export function useMayDropRecording() {
  const { screenKey } = usePlace();
  return () => mayGo(inUse.get().filter((use) => use.kind === 'recording' && use.screenKey === screenKey));
}
