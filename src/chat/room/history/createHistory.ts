import { noop } from 'es-toolkit';

import type { ChatMessage } from '@/chat/core/ChatMessage';
import type { MessageMeta } from '@/chat/core/MessageMeta';
import { createStore } from '@/lib/createStore';

import { fetchMessagePage, fetchRoomDetail } from './historyApi';
import { appendOlder, holds, mergePage, restartFrom, upsert } from './messageList';
import { readRoomCache } from './roomCache';
import type { RoomDetail } from './RoomDetail';

interface HistoryState {
  /** Newest first. */
  messages: readonly ChatMessage[];
  detail?: RoomDetail;
  peerSeenAt?: string;
  isPeerOnline: boolean;
  isLoading: boolean;
  /** The newest page has never come, so an empty list says nothing about the room. */
  hasFailed: boolean;
  isLoadingOlder: boolean;
}

/** A room's messages and detail. A load that fails is silent: the list keeps what it shows. */
export function createHistory(roomId: string, onNewestLoaded: () => void) {
  const state = createStore<HistoryState>({
    messages: [],
    isPeerOnline: false,
    isLoading: true,
    hasFailed: false,
    isLoadingOlder: false,
  });
  const patch = (fields: Partial<HistoryState>) => state.update((now) => ({ ...now, ...fields }));
  const changeList = (change: (list: readonly ChatMessage[]) => readonly ChatMessage[]) =>
    patch({ messages: change(state.get().messages) });
  const changeMessage = (id: string, change: (message: ChatMessage) => ChatMessage) =>
    changeList((list) => list.map((entry) => (entry.id === id ? change(entry) : entry)));

  /** Absent until the server has answered once. */
  let cursor: { current: number; last: number } | undefined;
  /** The messages that came one by one since the newest page was last loaded. */
  const arrivedIds = new Set<string>();
  let isRefreshing = false;

  async function showCached() {
    const cached = await readRoomCache(roomId);
    if (!cached) return;
    const { messages, detail, isLoading } = state.get();
    patch({
      messages: cursor
        ? messages
        : mergePage(
            messages,
            cached.messages.filter((message) => !holds(messages, message)),
          ),
      detail: detail ?? cached.room,
      isLoading: isLoading && cached.messages.length === 0,
    });
  }

  async function refreshLatest() {
    if (isRefreshing) return;
    isRefreshing = true;
    const page = await fetchMessagePage(roomId, 1).catch(noop);
    isRefreshing = false;
    if (!page) return patch({ isLoading: false, hasFailed: !cursor });

    let { messages } = state.get();
    const paged = messages.filter(({ id, localStatus }) => !localStatus && !arrivedIds.has(id));
    // A page that shares nothing with the list may have a gap behind it.
    if (cursor && (page.list.length === 0 || page.list.some((message) => holds(paged, message)))) {
      cursor.last = page.lastPage ?? cursor.last;
      messages = mergePage(messages, page.list);
    } else {
      cursor = { current: 1, last: page.lastPage ?? 1 };
      messages = restartFrom(messages, page.list, arrivedIds);
    }
    arrivedIds.clear();
    patch({ messages, peerSeenAt: page.peerSeenAt, isLoading: false, hasFailed: false });
    onNewestLoaded();
  }

  /** No event says that the peer has read: only a page of messages does. */
  async function refreshPeerSeen() {
    const page = await fetchMessagePage(roomId, 1).catch(noop);
    if (page) patch({ peerSeenAt: page.peerSeenAt });
  }

  async function loadMore(): Promise<void> {
    const from = cursor;
    if (!from || from.current >= from.last || state.get().isLoadingOlder) return;
    patch({ isLoadingOlder: true });
    const page = await fetchMessagePage(roomId, from.current + 1).catch(noop);
    if (!page || cursor !== from) return patch({ isLoadingOlder: false });

    from.current += 1;
    from.last = page.lastPage ?? from.last;
    const before = state.get().messages;
    const messages = appendOlder(before, page.list);
    patch({ messages, isLoadingOlder: false });
    // New messages pushed a whole page down. The list did not grow, so it would not ask again.
    if (page.list.length > 0 && messages.length === before.length) await loadMore();
  }

  return {
    state,
    patch,
    changeList,
    changeMessage,
    showCached,
    refreshLatest,
    refreshPeerSeen,
    loadMore,
    find: (id: string) => state.get().messages.find((message) => message.id === id),
    removeMessage: (id: string) => changeList((list) => list.filter((message) => message.id !== id)),
    patchMeta: (id: string, fields: MessageMeta) =>
      changeMessage(id, (message) => ({ ...message, meta: { ...message.meta, ...fields } })),
    upsertMessage(saved: ChatMessage) {
      arrivedIds.add(saved.id);
      changeList((list) => upsert(list, saved));
    },
    async reloadDetail() {
      const detail = await fetchRoomDetail(roomId).catch(noop);
      if (detail) patch({ detail });
    },
  };
}
