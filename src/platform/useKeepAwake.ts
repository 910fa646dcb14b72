import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect } from 'react';

/** Keeps the display on while the component is mounted. */
export function useKeepAwake(tag: string) {
  useEffect(() => {
    // A display that turns itself off is no reason to stop.
    const starting = activateKeepAwakeAsync(tag).catch(() => undefined);
    return () => void starting.then(() => deactivateKeepAwake(tag)).catch(() => undefined);
  }, [tag]);
}
