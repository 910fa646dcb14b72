import type { MediaFilter } from '@/core/media/MediaFilter';
import type { PostMusic } from '@/core/media/PostMusic';

/** An uploaded photo or video, as a post or a story carries it. */
export interface MediaFile {
  url: string;
  mimetype: string;
  filename: string;
  /** The width divided by the height, as text. */
  aspectedRatio?: string;
  filter?: MediaFilter;
  music?: PostMusic;
  coverTimeMs?: number;
  speed?: number;
  overlayUrl?: string;
  thumbnailUrl?: string;
}

const MEDIA_FILE_KEYS = [
  'url',
  'mimetype',
  'filename',
  'aspectedRatio',
  'filter',
  'music',
  'coverTimeMs',
  'speed',
  'overlayUrl',
  'thumbnailUrl',
] as const;

/** Leaves out what only the phone needs, such as local paths and the editor's state. */
export function stripInternalFileFields(file: Partial<MediaFile>): Partial<MediaFile> {
  return Object.fromEntries(
    MEDIA_FILE_KEYS.filter((key) => file[key] != null).map((key) => [key, file[key]]),
  );
}
