import { useInterval } from '@/lib/useInterval';

import { loadSubtitles } from './subtitlesApi';

/** Looks again at subtitles that are being prepared, for as long as `isWaiting` holds. */
export function useSubtitlesPolling(postId: string, isWaiting: boolean, intervalMs: number) {
  useInterval(() => void loadSubtitles(postId, true), isWaiting ? intervalMs : null);
}
