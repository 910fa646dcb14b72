import { keyBy } from 'es-toolkit';
import { useState } from 'react';

import { newestFirst } from '@/chat/direct/newestFirst';
import { type ArchivedChatDoc, isRoom, readArchivedChat } from '@/chat/documents/ChatEntry';
import { archivesPath, ZIBBO } from '@/chat/documents/chatPaths';
import { createProfileReader } from '@/chat/documents/chatProfiles';
import { type ConversationDoc, readConversation } from '@/chat/documents/ConversationDoc';
import { useLiveQuery } from '@/chat/documents/useLiveQuery';
import { useNewest } from '@/lib/useNewest';

import { countUnread, matchesSearch } from './entryRules';
import { useUnblocked } from './useUnblocked';

const isShopChat = (entry: ArchivedChatDoc) => !isRoom(entry) && entry.isZibbo;

/** What the peer writes or edits changes only the conversation itself, and not the copy in the archive. */
function withNews(copy: ArchivedChatDoc, current?: ConversationDoc): ArchivedChatDoc {
  if (isRoom(copy) || !current || Number(current.updatedAt) < Number(copy.updatedAt)) return copy;
  const { receiver, displayName, pined, archiveAt } = copy;
  return { ...current, receiver, displayName, pined, archiveAt };
}

/** All that is archived: the copies hold their names, so that a long list needs no further look-ups. */
export function useArchiveChats(userId: string, searchText = '') {
  const [profileOf] = useState(createProfileReader);
  const copies = useLiveQuery(userId ? { collection: archivesPath(userId) } : null, readArchivedChat);
  const copied = new Set((copies.data ?? []).filter(isShopChat).map(({ id }) => id));
  const newestCopied = useNewest(copied);
  const marked = useLiveQuery(
    copies.data ? { collection: ZIBBO.list(userId), where: [['isArchived', '==', true]] } : null,
    async (side) =>
      readConversation(side, true, newestCopied().has(side.id) ? undefined : await profileOf(side.id)),
  );
  const conversations = keyBy(marked.data ?? [], ({ id }) => id);
  // Older versions of the app could leave one with the mark alone, which is in no other list.
  const uncopied = (marked.data ?? []).filter(({ id, receiver }) => receiver && !copied.has(id));

  const entries = useUnblocked<ArchivedChatDoc>(userId, [
    ...(copies.data ?? []).map((copy) =>
      withNews(copy, isShopChat(copy) ? conversations[copy.id] : undefined),
    ),
    ...uncopied,
  ]);
  const found = entries.filter((entry) => matchesSearch(entry, searchText));
  return {
    list: newestFirst(found, (entry) => entry.archiveAt ?? entry.updatedAt),
    unreadCount: countUnread(entries, userId),
    total: entries.length,
    loading: copies.status === 'loading' || (copied.size > 0 && marked.status === 'loading'),
    failed: copies.status === 'failed',
    reload: copies.reload,
  };
}
