import type { PickedMedia } from '@/core/media/PickedMedia';
import type { PostMusic } from '@/core/media/PostMusic';
import { shortId } from '@/lib/phoneIds';
import { isRecord, readNumber, readRecord, readText } from '@/lib/read';
import type { BaseTransform } from '@/social/stories/editor/BaseTransform';
import type { DrawStroke } from '@/social/stories/editor/strokes';
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';

/** The editor's snapshot of an unfinished story. */
export interface StoryDraftData {
  media: PickedMedia;
  layers: StoryLayer[];
  strokes: DrawStroke[];
  music: PostMusic | null;
  caption: string;
  /** The colour of the canvas behind the photo. */
  background: string;
  tagUserIds: string[];
  base: BaseTransform;
}

export interface StoryDraft {
  id: string;
  /** In ms since the epoch. */
  createdAt: number;
  updatedAt: number;
  data: StoryDraftData;
}

export function readStoryDraft(value: unknown): StoryDraft | undefined {
  const stored = readRecord(value);
  const id = readText(stored.id);
  const data = readRecord(stored.data);
  if (!id || !isRecord(data.media)) return undefined;
  const updatedAt = readNumber(stored.updatedAt) ?? 0;
  return {
    id,
    createdAt: readNumber(stored.createdAt) ?? updatedAt,
    updatedAt,
    // Only this app writes the snapshot, so it comes back as it was saved.
    data: { ...data, layers: Array.isArray(data.layers) ? data.layers : [] } as StoryDraftData,
  };
}

export const newStoryDraftId = () => `s${shortId(5)}`;

export const storyDraftThumb = ({ data: { media } }: StoryDraft) =>
  [media.thumbnailUrl, media.originalThumbnailUrl, media.mediaType === 'image' ? media.path : undefined].find(
    Boolean,
  );
