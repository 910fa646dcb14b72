import { once } from 'es-toolkit';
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
  return once(() => void starting.then((isOn) => (isOn ? end(tag) : undefined)));
}

/** A line that has died may take an hour to tell. */
const LONGEST_UPLOAD_MS = 15 * 60_000;

/**
 * Soon after the display has turned off, Android puts the phone to sleep and cuts its line. Nobody touches it while a
 * large file is made smaller or goes out.
 */
export function stayAwakeFor<Answer>(work: Promise<Answer>): Promise<Answer> {
  const letSleep = stayAwake('upload');
  const timer = setTimeout(letSleep, LONGEST_UPLOAD_MS);
  return work.finally(() => {
    clearTimeout(timer);
    letSleep();
  });
}
