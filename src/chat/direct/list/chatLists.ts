import { uniqBy } from 'es-toolkit';

import { COLLECTION } from '@/chat/core/chatKinds';
import { newestFirst } from '@/chat/direct/newestFirst';
import { type ArchivedChatDoc, type ChatEntry, isRoom, readArchivedChat } from '@/chat/documents/ChatEntry';
import { renewBlockMarks } from '@/chat/documents/chatMarks';
import { archivesPath, type ConversationKind, DIRECT, ZIBBO } from '@/chat/documents/chatPaths';
import { fetchChatProfile } from '@/chat/documents/chatProfiles';
import { type ConversationDoc, readConversation } from '@/chat/documents/ConversationDoc';
import { readRoom } from '@/chat/documents/RoomDoc';
import { useLiveQuery } from '@/chat/documents/useLiveQuery';
import { useFeature } from '@/config/appConfigStore';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useLoad } from '@/lib/useLoad';
import { useNewest } from '@/lib/useNewest';
import { useStore } from '@/lib/useStore';
import type { DocumentQuery, StoredDocument } from '@/platform/documents/Documents';
import { blockedMembers } from '@/social/safety/blockedMembers';
import { fetchBlockedIds } from '@/social/safety/safetyApi';

import { countUnread, matchesSearch } from './entryRules';

const PINNED_LIMIT = 10;
const LATEST_LIMIT = 50;
const ARCHIVE_LIMIT = 20;

const pinnedFirst = <Entry extends { id: string }>(pinned: Entry[] = [], others: Entry[] = []) =>
  uniqBy([...pinned, ...others], ({ id }) => id);

export function useGroupChats() {
  const userId = useCurrentUser()?.id ?? '';
  const listing = (field: string, limit: number): DocumentQuery | null =>
    userId ? { collection: COLLECTION.ROOMS, where: [[field, 'array-contains', userId]], limit } : null;
  const pinned = useLiveQuery(listing('pined', PINNED_LIMIT), readRoom);
  const joined = useLiveQuery(listing('members', LATEST_LIMIT), readRoom);

  const latest = newestFirst(joined.data ?? [], ({ updatedAt }) => updatedAt);
  const roomList = pinnedFirst(pinned.data, latest).filter(({ archiveIds }) => !archiveIds.includes(userId));
  return { roomList, unreadCount: countUnread(roomList, userId) };
}

/** Without those of members whom this one has blocked. Unblocked, they are back. */
function useUnblocked<Entry extends ChatEntry>(userId: string, entries: Entry[]): Entry[] {
  const newest = useNewest(entries);
  const { data: blockedIds = [] } = useLoad(entries.length > 0 ? ['blocked-ids', userId] : null, async () => {
    const before = blockedMembers.records.get();
    const ids = await fetchBlockedIds();
    // The answer does not know of a block that was set or lifted meanwhile.
    if (ids && blockedMembers.records.get() === before)
      renewBlockMarks(userId, newest(), ids).catch(console.warn);
    return ids;
  });
  const changed = useStore(blockedMembers.records);
  return entries.filter(
    (entry) =>
      isRoom(entry) ||
      !(changed[entry.id]?.fields.isGone ?? (entry.isBlocked || blockedIds.includes(entry.id))),
  );
}

function useConversations(kind: ConversationKind, userId: string, searchText: string) {
  // A peer whose profile cannot be read is listed without one.
  const join = async (side: StoredDocument) =>
    readConversation(side, kind.isZibbo, await fetchChatProfile(side.id).catch(() => undefined));
  const all = listingOf(kind, userId);
  const pinned = useLiveQuery(
    all && { ...all, where: [['pined', 'array-contains', userId]], limit: PINNED_LIMIT },
    join,
  );
  const latest = useLiveQuery(all && { ...all, limit: LATEST_LIMIT }, join);

  const merged = useUnblocked(
    userId,
    pinnedFirst(pinned.data, latest.data).filter(({ isArchived }) => !isArchived),
  );
  return {
    directChatList: merged.filter((entry) => matchesSearch(entry, searchText)),
    unreadCount: countUnread(merged, userId),
    /** Before the search. */
    total: merged.length,
    loading: latest.status === 'loading',
    failed: latest.status === 'failed',
    reload: () => Promise.all([pinned.reload(), latest.reload()]),
  };
}

const listingOf = (kind: ConversationKind, userId: string): DocumentQuery | null =>
  userId ? { collection: kind.list(userId), orderBy: { field: 'updatedAt', direction: 'desc' } } : null;

/** How many marketplace conversations have news, for the marks outside their list. */
export function useUnreadShopChats(isWanted = true): number {
  const hasShopChats = useFeature('zibboTab');
  const userId = useCurrentUser()?.id ?? '';
  const all = hasShopChats && isWanted ? listingOf(ZIBBO, userId) : null;
  const { data = [] } = useLiveQuery(all && { ...all, limit: LATEST_LIMIT }, (side) =>
    readConversation(side, true),
  );
  const open = data.filter(({ isArchived }) => !isArchived);
  return countUnread(useUnblocked(userId, open), userId);
}

/** @public The inbox lists only the marketplace's stored conversations. */
export const useDirectChats = (userId = '', searchText = '') => useConversations(DIRECT, userId, searchText);
export const useDirectChatsZibbo = (userId = '', searchText = '') =>
  useConversations(ZIBBO, userId, searchText);

const isShopChat = (entry: ArchivedChatDoc) => !isRoom(entry) && entry.isZibbo;

/** What the peer writes or edits changes only the conversation itself, and not the copy in the archive. */
function withNews(copy: ArchivedChatDoc, conversations: ConversationDoc[] = []): ArchivedChatDoc {
  const current = conversations.find(({ id }) => isShopChat(copy) && id === copy.id);
  if (isRoom(copy) || !current || Number(current.updatedAt) < Number(copy.updatedAt)) return copy;
  const { receiver, displayName, pined, archiveAt } = copy;
  return { ...current, receiver, displayName, pined, archiveAt };
}

export function useArchiveChats(userId: string, searchText = '') {
  const { data, status, reload } = useLiveQuery(
    userId ? { collection: archivesPath(userId), limit: ARCHIVE_LIMIT } : null,
    readArchivedChat,
  );
  const conversations = useLiveQuery(
    data?.some(isShopChat) ? { collection: ZIBBO.list(userId), where: [['isArchived', '==', true]] } : null,
    (side) => readConversation(side, true),
  );
  const entries = useUnblocked(
    userId,
    (data ?? []).map((copy) => withNews(copy, conversations.data)),
  );
  const found = entries.filter((entry) => matchesSearch(entry, searchText));
  return {
    list: newestFirst(found, ({ archiveAt }) => archiveAt),
    unreadCount: countUnread(entries, userId),
    total: entries.length,
    loading: status === 'loading' || conversations.status === 'loading',
    failed: status === 'failed',
    reload,
  };
}
