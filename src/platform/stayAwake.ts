import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** Those that ended when the app had no screen. The library still counts them, and keeps no new screen on meanwhile. */
const left: string[] = [];
let count = 0;

const end = (tag: string) => deactivateKeepAwake(tag).catch(() => void left.push(tag));

async function start(tag: string) {
  await Promise.all(left.splice(0).map(end));
  await activateKeepAwakeAsync(tag);
}

/** Keeps the display on until the returned function is called. */
export function stayAwake(reason: string): () => void {
  // Each has a tag of its own, or the end of one would be that of the next.
  const tag = `${reason} ${(count += 1)}`;
  const starting = start(tag).then(
    () => true,
    // A display that turns itself off is no reason to stop.
    () => false,
  );
  return () => void starting.then((isOn) => (isOn ? end(tag) : undefined));
}
