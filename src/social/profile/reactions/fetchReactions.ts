/*
 * Reads one page of the people who reacted to a post and works out whether another page follows.
 */
import { Fennik } from '@/core/api/Fennik';
import { type Member, readMember } from '@/core/user/Member';
import type { Page } from '@/lib/createPager';
import { type UnknownRecord, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

/**
 * Ends in the selector for the coloured form. Reactions are compared as plain strings, so a heart
 * without it would count as a different emoji.
 */
const HEART = '\u2764\uFE0F';

export interface Reactor extends Member {
  reaction: string;
}

/** A plain like counts as the heart. */
const reactionOf = (entry: UnknownRecord) => readText(entry.reaction) ?? HEART;

function readReactor(value: unknown): Reactor | undefined {
  const member = readMember(value);
  const entry = readRecord(value);
  // Must follow the spread: this answer tells the follow state in isFollowing, and anything but
  // true counts as not followed.
  return member && { ...member, isFollowed: entry.isFollowing === true, reaction: reactionOf(entry) };
}

export async function fetchReactions(postId: string, offset: number): Promise<Page<Reactor>> {
  const { list, pagination } = readRecord(unwrapData(await Fennik.getPostLikedUsers(postId, offset)));
  const items = readList(list, readReactor);
  // Without a total, paging goes on until a page comes back empty.
  const total = readNumber(readRecord(pagination).total) ?? Infinity;
  return { items, hasMore: items.length > 0 && offset + items.length < total };
}
