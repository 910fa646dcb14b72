/*
 * Turns raw explore posts, stored items and reels into the one shape that the grid shows.
 * `readReelItem` rearranges a reel's fields and passes them through `readExploreItem`, so both
 * kinds get the same defaults and checks. A value without a readable id gives undefined.
 */
import { readId, readNumber, readRecord, readText } from '@/lib/read';
import { isVideoFile } from '@/social/profile/grid/tileMedia';

export interface ExploreItem {
  id: string;
  content: string;
  file: { url?: string; thumbnailUrl?: string; mimetype: string; sensitive: boolean };
  views: number;
}

/** Reads an explore post, or an item of the stored copy. */
export function readExploreItem(value: unknown): ExploreItem | undefined {
  const sent = readRecord(value);
  const file = readRecord(sent.file);
  const id = readId(sent.id);
  if (!id) return undefined;
  // A stored item already has `views`, which is why that name is tried before the server's
  // `numberOfViews`; missing both, it counts 0.
  return {
    id,
    content: readText(sent.content) ?? '',
    file: {
      url: readText(file.url),
      thumbnailUrl: readText(file.thumbnailUrl),
      mimetype: readText(file.mimetype) ?? '',
      sensitive: file.sensitive === true,
    },
    views: readNumber(sent.views ?? sent.numberOfViews) ?? 0,
  };
}

/**
 * For a video without a thumbnail this is the address of the video itself.
 */
export const pictureOf = ({ file }: ExploreItem) => file.thumbnailUrl ?? file.url;

/** A reel has no view count, so its tile shows its likes. */
export function readReelItem(value: unknown): ExploreItem | undefined {
  const { id, videoUrl, thumbnailUrl, numberOfLikes } = readRecord(value);
  const item = readExploreItem({
    id,
    file: { url: videoUrl, thumbnailUrl, mimetype: 'video/mp4' },
    views: numberOfLikes,
  });
  // A reel with neither thumbnail nor video is dropped, as its tile would have nothing to show.
  return item && pictureOf(item) ? item : undefined;
}

export const hasVideo = ({ file }: ExploreItem) => isVideoFile(file);
