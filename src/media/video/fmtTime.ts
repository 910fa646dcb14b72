import { formatDuration } from '@/core/format/formatDuration';

/** A position in a video as "m:ss". The fraction is dropped, not rounded. */
export const fmtTime = (seconds: number) => formatDuration(Math.floor(seconds) * 1000);
