import type { Cue } from './PostSubtitles';

const covers = (cue: Cue | undefined, seconds: number) =>
  cue !== undefined && cue.s <= seconds && seconds < cue.e;

/** The index of the cue that covers a time, or -1. Playback rarely gets past `hint` or the cue after it. */
export function findCue(cues: readonly Cue[], seconds: number, hint: number): number {
  if (covers(cues[hint], seconds)) return hint;
  if (covers(cues[hint + 1], seconds)) return hint + 1;

  let low = 0;
  let high = cues.length - 1;
  while (low <= high) {
    const middle = Math.floor((low + high) / 2);
    const cue = cues[middle];
    if (covers(cue, seconds)) return middle;
    if (cue && seconds < cue.s) high = middle - 1;
    else low = middle + 1;
  }
  return -1;
}
