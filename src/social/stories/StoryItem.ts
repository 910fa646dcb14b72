import { readUser, type User } from '@/core/user/User';
import { isRecord, readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import { readPostFile, type PostFile } from '@/social/post/PostFile';

import { readSticker } from './layers/readSticker';
import type { StoryLayer } from './layers/StoryLayer';

export interface StoryCanvas {
  /** The width of the media rectangle divided by its height. */
  aspect?: number;
  /** One of the stickers names the music. */
  musicLabel?: boolean;
}

export interface StoryFile extends PostFile {
  canvas?: StoryCanvas;
  /** In drawing order. */
  stickers?: StoryLayer[];
}

export interface StoryItem {
  id: string;
  /** The caption. */
  content: string;
  createdAt?: string;
  createByUserId?: string;
  /** Only the first is shown. */
  files: StoryFile[];
  /** Told to the owner only. */
  viewedUsers: User[];
  viewedUsersCount: number;
  isHighlight: boolean;
}

function readStoryFile(value: unknown): StoryFile | undefined {
  const file = readPostFile(value);
  const { canvas, stickers } = readRecord(value);
  return (
    file && {
      ...file,
      canvas: isRecord(canvas)
        ? { aspect: readNumber(canvas.aspect), musicLabel: Boolean(canvas.musicLabel) }
        : undefined,
      stickers: Array.isArray(stickers) ? readList(stickers, readSticker) : undefined,
    }
  );
}

export function readStoryItem(value: unknown): StoryItem | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  if (!id) return undefined;
  const viewedUsers = readList(sent.viewedUsers, readUser);
  return {
    id,
    content: readText(sent.content) ?? '',
    createdAt: readText(sent.createdAt),
    createByUserId: readId(sent.createByUserId),
    files: readList(sent.files, readStoryFile),
    viewedUsers,
    viewedUsersCount: readNumber(sent.viewedUsersCount) ?? viewedUsers.length,
    isHighlight: Boolean(sent.isHighlight),
  };
}

export const isVideoStory = ({ files: [file] }: StoryItem) => file?.mimetype.includes('video') ?? false;

export const storyPoster = ({ files: [file] }: StoryItem) => file?.thumbnailUrl ?? file?.url;

/** A story that names no owner counts as the member's own. */
export const isStoryOf = (userId: string | undefined, story?: StoryItem) =>
  !story?.createByUserId || !userId || story.createByUserId === userId;
