import type { StoryFile } from '@/social/stories/StoryItem';

export interface StoredStory {
  id: number;
  createByUserId: number;
  content: string;
  createdAt: string;
  /** Kept whole, as the editor sent it. */
  file: StoryFile;
  tagUserIds: number[];
  viewerIds: number[];
  reactorIds: number[];
  reporterIds: number[];
  /** A vote's option or a slider's value, one for each member and sticker. */
  answers: { stickerId: string; memberId: number; value: number }[];
}
