/*
 * Turns a video into the description that a cast device is given, telling an HLS playlist from an
 * MP4 file by the address alone.
 */
import type { CastMedia } from '@/platform/cast/Cast';

export interface CastVideo {
  url: string;
  title?: string;
  subtitle?: string;
  poster?: string;
  durationSec?: number;
  kind: 'movie' | 'generic';
}

/**
 * A query may follow the extension: "a.m3u8?x=1" matches, "a.m3u8.mp4" does not.
 */
export const isHls = (url: string) => /\.m3u8(\?|$)/i.test(url);

export function castMediaInfo({ url, title, subtitle, poster, durationSec, kind }: CastVideo): CastMedia {
  return {
    contentUrl: url,
    contentType: isHls(url) ? 'application/x-mpegURL' : 'video/mp4',
    hlsSegmentFormat: isHls(url) ? 'TS' : undefined,
    streamDuration: durationSec || undefined,
    metadata: { type: kind, title, subtitle, images: poster ? [{ url: poster }] : [] },
  };
}
