import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import { readTime } from '@/lib/readTime';

import { readPlatform, type SocialPlatform } from './platforms';

export interface ImportedMedia {
  type: 'image' | 'video';
  url?: string;
  thumbnailUrl?: string;
  durationSec: number;
}

/** An outside post that the server has copied and not yet published. */
export interface ImportPreview {
  /** Goes back to the server as it came. */
  importId: string | number;
  platform: SocialPlatform;
  author: string;
  /** The author is not one of the member's verified accounts. */
  authorMismatch: boolean;
  caption: string;
  originalAt?: string;
  media: ImportedMedia[];
}

function readMedia(value: unknown): ImportedMedia {
  const { type, url, thumbnailUrl, durationSec } = readRecord(value);
  return {
    type: type === 'video' ? 'video' : 'image',
    url: readText(url),
    thumbnailUrl: readText(thumbnailUrl),
    durationSec: readNumber(durationSec) ?? 0,
  };
}

export function readImportPreview(value: unknown): ImportPreview | undefined {
  const preview = readRecord(value);
  const importId = typeof preview.importId === 'number' ? preview.importId : readId(preview.importId);
  const platform = readPlatform(preview.platform);
  if (importId === undefined || !platform) return undefined;
  return {
    importId,
    platform,
    author: readText(preview.author) ?? '',
    authorMismatch: preview.authorMismatch === true,
    caption: readText(preview.caption) ?? '',
    originalAt: readTime(preview.originalAt),
    media: readList(preview.media, readMedia),
  };
}
