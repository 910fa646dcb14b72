/*
 * Reads the reactions of a post from raw data and works out how they change when the member's vote
 * moves. The functions build new states and leave their input as it was, so a result can be shown
 * ahead of the server's answer and dropped again.
 */
import { orderBy } from 'es-toolkit';

import { readList, readNumber, readRecord, readText } from '@/lib/read';

/** The plain like. */
export const HEART = '❤️';
export const POST_EMOJIS = [HEART, '😂', '😢', '🔥', '🙃'] as const;

const TOP_SIZE = 3;

export interface EmojiCount {
  emoji: string;
  count: number;
}

export interface PostEmojiState {
  mine: string | null;
  /** Most used first. */
  top: EmojiCount[];
}

export const NO_REACTIONS: PostEmojiState = { mine: null, top: [] };

/**
 * An entry without an emoji, or with a count that is missing, zero or negative, reads as
 * undefined.
 */
function readEmojiCount(value: unknown): EmojiCount | undefined {
  const emoji = readText(readRecord(value).emoji);
  const count = readNumber(readRecord(value).count) ?? 0;
  return emoji && count > 0 ? { emoji, count } : undefined;
}

export function readPostEmojiState(value: unknown): PostEmojiState {
  const { mine, top } = readRecord(value);
  return { mine: readText(mine) ?? null, top: readList(top, readEmojiCount) };
}

/**
 * Takes a vote from one emoji and gives it to another. Moving from 😢 at 1 to 😂 at 3 leaves 😂 at 4
 * and drops 😢 at 0. For a listed emoji, equal `from` and `to` cancel out.
 */
function moveVote(top: readonly EmojiCount[], from: string | null, to: string | null): EmojiCount[] {
  const isNew = to !== null && !top.some(({ emoji }) => emoji === to);
  return top
    .map(({ emoji, count }) => ({ emoji, count: count + Number(emoji === to) - Number(emoji === from) }))
    .concat(isNew ? { emoji: to, count: 1 } : [])
    .filter(({ count }) => count > 0);
}

/**
 * Sorting is stable, so equal counts keep their order. A new emoji with one vote behind three
 * listed ones is cut from `top`, but `mine` still names it.
 */
export function withReaction({ mine, top }: PostEmojiState, wanted: string | null): PostEmojiState {
  const ranked = orderBy(moveVote(top, mine, wanted), ['count'], ['desc']);
  return { mine: wanted, top: ranked.slice(0, TOP_SIZE) };
}

/** Picking one's own reaction again, or the heart over another, goes back to a plain like. */
export const reactionAfterPick = (mine: string | null, picked: string) =>
  mine !== null && (picked === mine || picked === HEART) ? null : picked;

export const topEmojis = ({ top }: PostEmojiState) =>
  top
    .map(({ emoji }) => emoji)
    .filter((emoji) => emoji !== HEART)
    .slice(0, TOP_SIZE)
    .join('');
