/*
 * Reads the live lists of group chats and one-to-one conversations and turns them into sorted rows
 * with unread counts. To stay quick, a conversation list starts from small queries for the pinned,
 * the unread and the latest, and goes over to the whole collection when a search, scrolling or a
 * short list calls for it. Results are merged by id, then stripped of archived and blocked
 * conversations, and only after that counted and searched. A lighter variant yields just the
 * number of unread marketplace conversations.
 */
import { uniqBy } from 'es-toolkit';
import { useState } from 'react';

import { COLLECTION } from '@/chat/core/chatKinds';
import { newestFirst } from '@/chat/direct/newestFirst';
import { type ConversationKind, DIRECT, ZIBBO } from '@/chat/documents/chatPaths';
import { createProfileReader } from '@/chat/documents/chatProfiles';
import { type ConversationDoc, readConversation } from '@/chat/documents/ConversationDoc';
import { readRoom } from '@/chat/documents/RoomDoc';
import { useLiveQuery } from '@/chat/documents/useLiveQuery';
import { useFeature } from '@/config/appConfigStore';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import type { DocumentQuery, StoredDocument } from '@/platform/documents/Documents';

import { countUnread, matchesSearch } from './entryRules';
import { useUnblocked } from './useUnblocked';

/**
 * Pins have a query of their own, so that one older than the latest 50 still reaches the top.
 */
const PINNED_LIMIT = 10;
const LATEST_LIMIT = 50;
/** With fewer rows there is no end of the list to scroll to. */
const SCREENFUL = 20;

/**
 * The first occurrence of an id wins, which is what lifts a pin out of its usual place: pinned B
 * with others A, B, C gives B, A, C. The defaults cover queries that have no data yet.
 */
const pinnedFirst = <Entry extends { id: string }>(pinned: Entry[] = [], others: Entry[] = []) =>
  uniqBy([...pinned, ...others], ({ id }) => id);

export function useGroupChats() {
  const userId = useCurrentUser()?.id ?? '';
  // Without a user there is no query at all, rather than one for an empty id.
  const listing = (field: string, limit: number): DocumentQuery | null =>
    userId ? { collection: COLLECTION.ROOMS, where: [[field, 'array-contains', userId]], limit } : null;
  const pinned = useLiveQuery(listing('pined', PINNED_LIMIT), readRoom);
  const joined = useLiveQuery(listing('members', LATEST_LIMIT), readRoom);

  const latest = newestFirst(joined.data ?? [], ({ updatedAt }) => updatedAt);
  // Archived rooms are dropped after the merge, so a pinned one goes as well, and none of them
  // adds to the unread count.
  const roomList = pinnedFirst(pinned.data, latest).filter(({ archiveIds }) => !archiveIds.includes(userId));
  return { roomList, unreadCount: countUnread(roomList, userId) };
}

function useConversations(kind: ConversationKind, userId: string, searchText: string) {
  // Kept in state so that one reader serves all renders and all the queries below; passing the
  // function itself delays the call to the first render.
  const [profileOf] = useState(createProfileReader);
  // Archived sides skip the profile look-up, because isOpen removes them from this list anyway.
  const join = async (side: StoredDocument) =>
    readConversation(
      side,
      kind.isZibbo,
      side.data.isArchived === true ? undefined : await profileOf(side.id),
    );
  const all = listingOf(kind, userId);
  const pinned = useLiveQuery(
    all && { ...all, where: [['pined', 'array-contains', userId]], limit: PINNED_LIMIT },
    join,
  );
  // Finds unread conversations older than the latest 50, which would otherwise be missing from the
  // count.
  const unread = useLiveQuery(unreadOf(kind, userId), join);
  const latest = useLiveQuery(all && { ...all, limit: LATEST_LIMIT }, join);
  // Goes from false to true and never back, so clearing the search keeps the whole list loaded.
  const [needsAll, setNeedsAll] = useState(false);
  // In no order, which would leave out what has no time.
  const whole = useLiveQuery(all && needsAll ? { collection: all.collection } : null, join);

  // Once the whole collection has arrived it replaces the latest and unread results; until then
  // those keep the list filled.
  const known = whole.data ?? latestOf(latest.data, unread.data);
  // Pins are held back until the latest have arrived, so they do not appear alone at first.
  // Filtering after the merge removes archived pins too.
  const open = pinnedFirst(latest.data && pinned.data, newestFirst(known, timeOf)).filter(isOpen);
  const merged = useUnblocked(userId, open);
  // Counted after archived and blocked conversations are gone: if 35 of the latest 50 are
  // archived, 15 remain, fewer than 20, and the whole collection is fetched. Waiting for the ready
  // status keeps a list that is still loading from passing for a short one.
  const isShort = latest.status === 'ready' && merged.length < SCREENFUL;
  // A search runs over the entries in memory, so it needs them all. State is set during rendering
  // here, and the check of needsAll is what stops that from repeating endlessly.
  if (!needsAll && (isShort || searchText.trim())) setNeedsAll(true);

  // Only the latest and the whole query count as loading or failed; trouble with the pins or the
  // unread ones does not replace the list with an error.
  return {
    directChatList: merged.filter((entry) => matchesSearch(entry, searchText)),
    unreadCount: countUnread(merged, userId),
    /** Before the search. */
    total: merged.length,
    loading: [latest, whole].some(({ status }) => status === 'loading'),
    failed: [latest, whole].some(({ status }) => status === 'failed'),
    // Retries the pinned and unread queries too, although their failures are not reported.
    reload: () => Promise.all([pinned, unread, latest, whole].map(({ reload }) => reload())),
    loadMore: () => setNeedsAll(true),
  };
}

const timeOf = ({ updatedAt }: ConversationDoc) => updatedAt;
const isOpen = ({ isArchived }: ConversationDoc) => !isArchived;

/**
 * Ordering by updatedAt leaves out documents that lack the field; the unordered query for the
 * whole collection brings those in.
 */
const listingOf = (kind: ConversationKind, userId: string): DocumentQuery | null =>
  userId ? { collection: kind.list(userId), orderBy: { field: 'updatedAt', direction: 'desc' } } : null;

/** Nobody but its owner is noted on a side as having seen it. */
const unreadOf = (kind: ConversationKind, userId: string): DocumentQuery | null =>
  userId ? { collection: kind.list(userId), where: [['seenBy', '==', []]] } : null;

/** None before the latest are known: whose block marks are looked after is decided by what is there at first. */
const latestOf = (latest?: ConversationDoc[], unread: ConversationDoc[] = []) =>
  latest ? uniqBy([...latest, ...unread], ({ id }) => id) : [];

/** How many marketplace conversations have news, for the marks outside their list. */
export function useUnreadShopChats(isWanted = true): number {
  const hasShopChats = useFeature('zibboTab');
  const userId = useCurrentUser()?.id ?? '';
  // Hooks cannot be called conditionally, so an unwanted count is switched off by an empty id,
  // which makes both queries null and the result 0.
  const ownerId = hasShopChats && isWanted ? userId : '';
  // No profile is fetched, as only a number comes out of this.
  const read = (side: StoredDocument) => readConversation(side, true);
  const all = listingOf(ZIBBO, ownerId);
  const latest = useLiveQuery(all && { ...all, limit: LATEST_LIMIT }, read);
  const unread = useLiveQuery(unreadOf(ZIBBO, ownerId), read);
  const open = latestOf(latest.data, unread.data).filter(isOpen);
  // Archived and blocked conversations are left out before counting, as in the list itself, so
  // that the mark does not announce news the list would not show.
  return countUnread(useUnblocked(userId, open), userId);
}

/** @public The inbox lists only the marketplace's stored conversations. */
export const useDirectChats = (userId = '', searchText = '') => useConversations(DIRECT, userId, searchText);
export const useDirectChatsZibbo = (userId = '', searchText = '') =>
  useConversations(ZIBBO, userId, searchText);
