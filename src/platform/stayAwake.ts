import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let count = 0;

/** Keeps the display on until the returned function is called. */
export function stayAwake(reason: string): () => void {
  // Each has a tag of its own, or the end of one would be that of the next.
  const tag = `${reason} ${(count += 1)}`;
  // A display that turns itself off is no reason to stop.
  const starting = activateKeepAwakeAsync(tag).catch(() => undefined);
  return () => void starting.then(() => deactivateKeepAwake(tag)).catch(() => undefined);
}
