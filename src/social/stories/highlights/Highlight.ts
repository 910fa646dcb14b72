/*
 * Turns an untyped answer into a Highlight, field by field: a value without a usable id gives
 * undefined, while a missing title or story count gets a fallback.
 */
import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import { readPostFile, type PostFile } from '@/social/post/PostFile';
import { readStoryItem, type StoryItem } from '@/social/stories/StoryItem';

export const MAX_TITLE_LENGTH = 40;

export interface Highlight {
  id: string;
  title: string;
  cover?: PostFile;
  /** Absent when the owner has chosen none. */
  coverStoryId?: string;
  stories: StoryItem[];
  storyCount: number;
  /** It holds the story that the request named. */
  contains: boolean;
}

export function readHighlight(value: unknown): Highlight | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  if (!id) return undefined;
  // Read ahead of the result because their number stands in for a missing storyCount: two stories
  // and no count give 2.
  const stories = readList(sent.stories, readStoryItem);
  return {
    id,
    title: readText(sent.title) ?? '',
    cover: readPostFile(sent.cover),
    coverStoryId: readId(sent.coverStoryId),
    stories,
    storyCount: readNumber(sent.storyCount) ?? stories.length,
    contains: Boolean(sent.contains),
  };
}
