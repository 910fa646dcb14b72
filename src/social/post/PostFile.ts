import type { MediaFilter } from '@/core/media/MediaFilter';
import { readPostMusic } from '@/core/media/PostMusic';
import type { MediaFile } from '@/core/upload/MediaFile';
import { isRecord, readBoolean, readNumber, readRecord, readText } from '@/lib/read';

/** An uploaded file with what the server has added to it. */
export interface PostFile extends MediaFile {
  width?: number;
  height?: number;
  sensitive?: boolean;
  /** The video before branding, which only its owner downloads. */
  originalUrl?: string;
  /** The overlay is already part of the video. */
  branded?: boolean;
  filterApplied?: boolean;
}

/** The editor's `filter` and `music` travel back to the server as they came. */
export function readPostFile(value: unknown): PostFile | undefined {
  const file = readRecord(value);
  const url = readText(file.url);
  if (!url) return undefined;
  return {
    url,
    mimetype: readText(file.mimetype) ?? '',
    filename: readText(file.filename) ?? '',
    thumbnailUrl: readText(file.thumbnailUrl),
    width: readNumber(file.width),
    height: readNumber(file.height),
    aspectedRatio: readNumber(file.aspectedRatio)?.toString(),
    sensitive: readBoolean(file.sensitive),
    overlayUrl: readText(file.overlayUrl),
    originalUrl: readText(file.originalUrl),
    branded: readBoolean(file.branded),
    filter: isRecord(file.filter) ? (file.filter as unknown as MediaFilter) : undefined,
    filterApplied: readBoolean(file.filterApplied),
    music: readPostMusic(file.music),
    coverTimeMs: readNumber(file.coverTimeMs),
    speed: readNumber(file.speed),
  };
}

/** Whatever is not an image counts as a video, a file without a type included. */
export const isPhotoFile = (file: Pick<PostFile, 'mimetype'>) => file.mimetype.includes('image');
