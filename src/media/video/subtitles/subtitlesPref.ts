/*
 * Keeps one stored on/off choice, starting from true, which components read and set as a pair and
 * other code can flip.
 */
import { createStoredFlag } from '@/core/storage/createStoredFlag';
import { useStore } from '@/lib/useStore';

const enabled = createStoredFlag('cq.subtitles.on', true);

export const setSubtitlesEnabled = enabled.set;

export const useSubtitlesEnabled = () => [useStore(enabled), setSubtitlesEnabled] as const;

/** Answers the new value. */
export function toggleSubtitles(): boolean {
  enabled.set(!enabled.get());
  return enabled.get();
}
