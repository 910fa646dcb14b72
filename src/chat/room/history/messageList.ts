/** Changes to a room's list, which is newest first. A message that does not change keeps its identity. */
import { isEqual, isUndefined, omitBy, uniqBy } from 'es-toolkit';

import type { ChatMessage } from '@/chat/core/ChatMessage';

type List = readonly ChatMessage[];

/** Members see each other's client ids, so one counts only together with its sender. */
const isSame = (a: ChatMessage, b: ChatMessage) =>
  a.id === b.id || (Boolean(a.clientId) && a.clientId === b.clientId && a.senderId === b.senderId);

export const entryOf = (list: List, message: ChatMessage) => list.find((entry) => isSame(entry, message));

export const holds = (list: List, message: ChatMessage) => entryOf(list, message) !== undefined;

export const timeOf = ({ createdAt }: ChatMessage) => Date.parse(createdAt) || 0;

const isQueued = ({ localStatus }: ChatMessage) => Number(localStatus !== undefined);

const sorted = (list: List) => [...list].sort((a, b) => isQueued(b) - isQueued(a) || timeOf(b) - timeOf(a));

function replaced(entry: ChatMessage, saved: ChatMessage): ChatMessage {
  const next = entry.localUri ? { ...saved, localUri: entry.localUri } : saved;
  return isEqual(entry, next) ? entry : next;
}

export function upsert(list: List, saved: ChatMessage): List {
  const entry = entryOf(list, saved);
  if (!entry) return [saved, ...list];
  const older = list.findIndex((other) => !other.localStatus && timeOf(other) < timeOf(saved));
  if (older === -1 || older > list.indexOf(entry))
    return list.map((other) => (other === entry ? replaced(entry, saved) : other));
  // What arrived while it could not be sent was there before it.
  return list.filter((other) => other !== entry).toSpliced(older, 0, replaced(entry, saved));
}

/** Brings the queued copies up to date, each in its place. One whose saved message is there already is left out. */
export function withCopies(list: List, copies: List): List {
  const next = [
    ...copies.filter((copy) => !holds(list, copy)),
    ...list.flatMap((entry) =>
      entry.localStatus ? (copies.find(({ id }) => id === entry.id) ?? []) : entry,
    ),
  ];
  return next.length === list.length && next.every((entry, index) => entry === list[index]) ? list : next;
}

/**
 * The messages that were shown when the newest page was asked for (`knownIds`), and that it no longer holds:
 * they were deleted. It says nothing of those before its oldest, unless it is the room's only page.
 */
export function deletedSince(
  list: List,
  page: List,
  isOnlyPage: boolean,
  knownIds: ReadonlySet<string>,
): List {
  const oldest = isOnlyPage ? -Infinity : Math.min(...page.map(timeOf));
  return list.filter(
    (entry) => !entry.localStatus && knownIds.has(entry.id) && timeOf(entry) > oldest && !holds(page, entry),
  );
}

export function mergePage(list: List, page: List): List {
  const fresh = page.filter((saved) => !holds(list, saved));
  const renewed = list.map((entry) => {
    const saved = page.find((candidate) => isSame(entry, candidate));
    return saved ? replaced(entry, saved) : entry;
  });
  return sorted([...fresh, ...renewed]);
}

/** Starts again from the newest page. Only queued copies stay, and what has arrived since the page was made. */
export function restartFrom(list: List, page: List, arrivedIds: ReadonlySet<string>): List {
  const pageTime = Math.max(0, ...page.map(timeOf));
  const stays = (entry: ChatMessage) =>
    entry.localStatus || holds(page, entry) || (arrivedIds.has(entry.id) && timeOf(entry) >= pageTime);
  return mergePage(list.filter(stays), page);
}

/** Pages that are read again may hold one that belongs among those listed, and two of them the same one. */
export const addOlder = (list: List, pages: List): List =>
  sorted(uniqBy([...list, ...pages], ({ id }) => id));

/** What an edit event leaves out stays. Reactions that it names without any were all taken back. */
export function withUpdate(entry: ChatMessage, update: Partial<ChatMessage>): ChatMessage {
  return {
    ...entry,
    ...omitBy(update, isUndefined),
    ...(update.meta && { meta: { ...entry.meta, ...update.meta } }),
    ...('reactions' in update && { reactions: update.reactions }),
  };
}

export function withReaction(message: ChatMessage, userId: string, emoji: string | undefined): ChatMessage {
  const { [userId]: _own, ...others } = message.reactions ?? {};
  const reactions = emoji ? { ...others, [userId]: emoji } : others;
  return { ...message, reactions: Object.keys(reactions).length > 0 ? reactions : undefined };
}
