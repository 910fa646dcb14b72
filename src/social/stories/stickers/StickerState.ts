/*
 * Turns untyped server answers about stickers into typed values, one field at a time. States and
 * responses are lenient and come back even when fields are missing, while an entry of an add-yours
 * chain is refused unless both its user and its story can be read.
 */
import { readUser, type User } from '@/core/user/User';
import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import { readStoryItem, type StoryItem } from '@/social/stories/StoryItem';

/** The live state of one sticker. The server sends what applies to its kind. */
export interface StickerState {
  /** Votes, by option. */
  counts?: number[];
  total?: number;
  myVote?: number;
  /** Slider answers run from 0 to 1. */
  avg?: number;
  myValue?: number;
  participants?: number;
}

export interface StickerResponse {
  user?: User;
  option?: number;
  value?: number;
}

export interface AddYoursEntry {
  storyId: string;
  thumb?: string;
  /** This story started the chain. */
  isRoot: boolean;
  user: User;
  story: StoryItem;
}

export function readStickerState(value: unknown): StickerState {
  // A count that can't be read becomes 0 and isn't left out, because the position is the option:
  // if the second of three is unreadable, the third still belongs to option 2. Without an array
  // `counts` is undefined, which keeps "not sent" apart from an empty list.
  const sent = readRecord(value);
  return {
    counts: Array.isArray(sent.counts) ? readList(sent.counts, (count) => readNumber(count) ?? 0) : undefined,
    total: readNumber(sent.total),
    myVote: readNumber(sent.myVote),
    avg: readNumber(sent.avg),
    myValue: readNumber(sent.myValue),
    participants: readNumber(sent.participants),
  };
}

export function readStickerResponse(value: unknown): StickerResponse {
  const sent = readRecord(value);
  return { user: readUser(sent.user), option: readNumber(sent.option), value: readNumber(sent.value) };
}

/**
 * Undefined means that the entry can't be shown. A missing `storyId` is no reason to refuse it, as
 * the story's own id stands in.
 */
export function readAddYoursEntry(value: unknown): AddYoursEntry | undefined {
  const sent = readRecord(value);
  const user = readUser(sent.user);
  const story = readStoryItem(sent.story);
  if (!user || !story) return undefined;
  return {
    storyId: readId(sent.storyId) ?? story.id,
    thumb: readText(sent.thumb),
    isRoot: Boolean(sent.isRoot),
    user,
    story,
  };
}
