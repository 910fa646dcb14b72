import { clamp, difference, noop, partition, range } from 'es-toolkit';

import type { ChatMessage, MessageUpdate } from '@/chat/core/ChatMessage';
import type { MessageMeta } from '@/chat/core/MessageMeta';
import { roomChanges } from '@/chat/info/roomChanges';
import { discards } from '@/chat/room/queue/discards';
import { outbox } from '@/chat/room/queue/outbox';
import { readFailure } from '@/core/http/readFailure';
import type { Emitter } from '@/lib/createEmitter';
import { createNewest } from '@/lib/createNewest';
import { createStore } from '@/lib/createStore';
import type { Untold } from '@/lib/useUntold';
import { whenStore } from '@/lib/whenStore';

import { fetchMessagePage, fetchRoomDetail, PAGE_SIZE } from './historyApi';
import {
  addOlder,
  deletedSince,
  holds,
  mergePage,
  restartFrom,
  timeOf,
  upsert,
  withUpdate,
} from './messageList';
import { readRoomCache } from './roomCache';
import type { RoomDetail } from './RoomDetail';

interface HistoryState {
  /** Newest first. */
  messages: readonly ChatMessage[];
  detail?: RoomDetail;
  peerSeenAt?: string;
  isLoading: boolean;
  /** The newest page has never come, so an empty list says nothing about the room. */
  hasFailed: boolean;
  /** The room was deleted, or the member is no longer in it. */
  isGone: boolean;
  isLoadingOlder: boolean;
  /** The list asks only when the member gets to its end, so they ask again themselves. */
  hasOlderFailed?: boolean;
}

/** On the way back to one message: how often older pages are loaded, and how many at once, each at most. */
const MAX_STEPS_BACK = 25;
const MAX_PAGES_AT_ONCE = 5;

/** A reaction that the server is still to hear of. It is drawn over what the server tells of the message meanwhile. */
interface SentReaction {
  draw: (message: ChatMessage) => ChatMessage;
  told?: ChatMessage;
}

/** A room's messages and detail. A load that fails is silent: the list keeps what it shows. */
export function createHistory(roomId: string, failures: Emitter<Untold>, onNewestLoaded: () => void) {
  const state = createStore<HistoryState>({
    messages: [],
    isLoading: true,
    hasFailed: false,
    isGone: false,
    isLoadingOlder: false,
  });
  const patch = (fields: Partial<HistoryState>) => state.update((now) => ({ ...now, ...fields }));
  const find = (id: string) => state.get().messages.find((message) => message.id === id);
  function changeList(change: (list: readonly ChatMessage[]) => readonly ChatMessage[]) {
    const { messages } = state.get();
    const changed = change(messages);
    if (changed !== messages) patch({ messages: changed });
  }
  /** As the server told it last. What has been changed since lies over it. */
  let toldDetail: RoomDetail | undefined;
  function showDetail(told = toldDetail) {
    toldDetail = told;
    if (told) patch({ detail: roomChanges.latest(told) });
  }
  const newestDetail = createNewest<RoomDetail | undefined>(showDetail);
  let isRefreshing = false;
  /** What has changed while the newest page is under way, which may have been read before. */
  let changes: ((list: readonly ChatMessage[]) => readonly ChatMessage[])[] = [];
  /** Those that the server is still to hear of. A page that is read meanwhile does not know of them. */
  const sentChanges = new Set<(typeof changes)[number]>();
  function changeMessage(id: string, change: (message: ChatMessage) => ChatMessage) {
    const apply = (list: readonly ChatMessage[]) =>
      list.map((entry) => (entry.id === id ? change(entry) : entry));
    if (isRefreshing) changes.push(apply);
    changeList(apply);
    return apply;
  }

  /** The member's newest, by message. */
  const sentReactions = new Map<string, SentReaction>();
  function withSentReaction(told: ChatMessage): ChatMessage {
    const reaction = sentReactions.get(told.id);
    if (!reaction) return told;
    reaction.told = told;
    return reaction.draw(told);
  }

  /** How often an event has told of a field, by message. */
  const updates = new Map<string, number>();
  const updateKey = (id: string, field: string) => `${id}/${field}`;
  const updatesOf = (id: string, field: keyof ChatMessage) => updates.get(updateKey(id, field)) ?? 0;

  /** Absent until the server has answered once. */
  let cursor: { current: number; last: number } | undefined;
  /** The messages that came one by one since the newest page was last loaded. */
  const arrivedIds = new Set<string>();
  let isAskedAgain = false;
  /** How many places the older pages have moved up since the last of them was read. */
  let movedUp = 0;
  /** What was deleted one by one. A page that was under way, or an answer to its sending, may still hold it. */
  const deletedIds = new Set<string>();
  /** The list tells of its end only once, and may do so while it shows what was kept on the phone. */
  let isOlderWanted = false;
  const hasOlder = () => cursor !== undefined && (cursor.current < cursor.last || movedUp > 0);

  function removeMessages(ids: readonly string[]) {
    const [removed, messages] = partition(state.get().messages, ({ id }) => ids.includes(id));
    movedUp += removed.filter(({ localStatus }) => !localStatus).length;
    patch({ messages });
  }

  const isDeleted = (message: ChatMessage) => deletedIds.has(message.id) || discards.catches(message, roomId);

  async function readPage(number: number) {
    const [page] = await Promise.all([fetchMessagePage(roomId, number), discards.load()]);
    return { ...page, list: page.list.filter((message) => !isDeleted(message)).map(withSentReaction) };
  }

  async function showCached() {
    const cached = await readRoomCache(roomId);
    if (!cached) return;
    showDetail(toldDetail ?? cached.room);
    const { messages, isLoading } = state.get();
    patch({
      messages: cursor
        ? messages
        : mergePage(
            messages,
            cached.messages.filter((message) => !holds(messages, message)),
          ),
      isLoading: isLoading && cached.messages.length === 0,
    });
  }

  async function loadLatest() {
    const wasGone = state.get().isGone;
    changes = [...sentChanges];
    const knownIds = new Set(state.get().messages.map(({ id }) => id));
    const page = await readPage(1).catch((error: unknown) => {
      if (readFailure(error).status === 404) patch({ isGone: true });
      // No event tells of the messages that came while the line was down.
      failures.emit({ error, repeat: refreshLatest });
    });
    if (!page) return patch({ isLoading: false, hasFailed: !cursor });

    let { messages } = state.get();
    const paged = messages.filter(({ id, localStatus }) => !localStatus && !arrivedIds.has(id));
    // A page that shares nothing with the list may have a gap behind it.
    if (cursor && (page.list.length === 0 || page.list.some((message) => holds(paged, message)))) {
      cursor.last = page.lastPage ?? cursor.last;
      removeMessages(deletedSince(messages, page.list, cursor.last <= 1, knownIds).map(({ id }) => id));
      messages = mergePage(state.get().messages, page.list);
    } else {
      movedUp = 0;
      cursor = { current: 1, last: page.lastPage ?? 1 };
      messages = restartFrom(messages, page.list, new Set(difference([...arrivedIds], [...knownIds])));
    }
    arrivedIds.clear();
    for (const apply of changes) messages = apply(messages);
    // A room that was deleted meanwhile was still there when the page was read.
    const isGone = state.get().isGone && !wasGone;
    patch({ messages, peerSeenAt: page.peerSeenAt, isLoading: false, hasFailed: false, isGone });
    page.list.forEach(outbox.noteArrived);
    onNewestLoaded();
    if (isOlderWanted) void loadMore();
  }

  async function refreshLatest(): Promise<void> {
    isAskedAgain = isRefreshing;
    if (isRefreshing) return;
    isRefreshing = true;
    await loadLatest();
    isRefreshing = false;
    // What is new since a reconnection may have come too late for the page that was under way.
    if (isAskedAgain) await refreshLatest();
  }

  /** No event says that the peer has read: only a page of messages does. */
  async function refreshPeerSeen() {
    const page = await fetchMessagePage(roomId, 1).catch(noop);
    if (page) patch({ peerSeenAt: page.peerSeenAt });
  }

  const loadMore = () => loadPages(1);

  async function loadPages(wanted: number): Promise<void> {
    const from = cursor;
    isOlderWanted = !from;
    if (!from || state.get().isLoadingOlder || !hasOlder()) return;
    patch({ isLoadingOlder: true, hasOlderFailed: false });
    // Deletions moved older messages up, onto pages that were read before.
    const gap = movedUp;
    const again = Math.min(from.current, Math.ceil(gap / PAGE_SIZE));
    const count = clamp(from.last - from.current, 1, wanted);
    const next = from.current + 1;
    const pages = await Promise.all(range(next - again, next + count).map(readPage)).catch(noop);
    const page = pages?.at(-1);
    if (!pages || !page || cursor !== from)
      return patch({ isLoadingOlder: false, hasOlderFailed: !pages && hasOlder() });
    // What came or was deleted meanwhile may have moved a message out of these pages, from one to the next.
    const isTorn = wanted > 1 && pages.some(({ total }) => total !== page.total);
    if (isTorn || movedUp !== gap) {
      patch({ isLoadingOlder: false });
      return loadMore();
    }

    movedUp -= gap;
    from.current += count;
    from.last = page.lastPage ?? from.last;
    const before = state.get().messages;
    const messages = addOlder(
      before,
      pages.flatMap(({ list }) => list),
    );
    patch({ messages, isLoadingOlder: false });
    // New messages pushed a whole page down. The list did not grow, so it would not ask again.
    if (page.list.length > 0 && messages.length === before.length) await loadMore();
  }

  /** Loads the older pages down to a message that was written at `time`, while it is wanted. Tells whether it is there. */
  async function loadBackTo(id: string, time: number, isWanted = () => true): Promise<boolean> {
    await whenStore(state, ({ hasFailed }) => cursor !== undefined || hasFailed);
    for (let count = 0; count < MAX_STEPS_BACK && isWanted(); count += 1) {
      await whenStore(state, ({ isLoadingOlder }) => !isLoadingOlder);
      const { messages, hasOlderFailed } = state.get();
      const oldest = messages.at(-1);
      if (find(id) || !oldest || timeOf(oldest) < time || !hasOlder() || (count > 0 && hasOlderFailed)) break;
      // Most are near, and on a bad line each further page may fail.
      await loadPages(Math.min(count + 1, MAX_PAGES_AT_ONCE));
    }
    return find(id) !== undefined;
  }

  return {
    state,
    patch,
    changeList,
    changeMessage,
    /** For what is being sent, until the returned function is called. */
    changeWhileSent(id: string, change: (message: ChatMessage) => ChatMessage) {
      const apply = changeMessage(id, change);
      sentChanges.add(apply);
      return () => sentChanges.delete(apply);
    },
    showCached,
    refreshLatest,
    refreshPeerSeen,
    loadMore,
    loadBackTo,
    applyUpdate(update: MessageUpdate) {
      for (const field of Object.keys(update)) {
        const key = updateKey(update.id, field);
        updates.set(key, (updates.get(key) ?? 0) + 1);
      }
      changeMessage(update.id, (entry) => {
        const changed = withUpdate(entry, update);
        return 'reactions' in update ? withSentReaction(changed) : changed;
      });
    },
    /** The returned function ends it, and gives the message as the server has last told of it, if it has. */
    holdReaction(id: string, draw: SentReaction['draw']) {
      const reaction: SentReaction = { draw };
      sentReactions.set(id, reaction);
      changeMessage(id, draw);
      return () => {
        if (sentReactions.get(id) === reaction) sentReactions.delete(id);
        return reaction.told;
      };
    },
    /** Afterwards the returned function tells whether the server has spoken of the field: that holds. */
    listenFor(id: string, field: keyof ChatMessage) {
      const countAtStart = updatesOf(id, field);
      return () => updatesOf(id, field) !== countAtStart;
    },
    find,
    /** The returned function is for the moment at which the server has deleted it as well. */
    removeMessage(id: string) {
      deletedIds.add(id);
      removeMessages([id]);
      const from = cursor;
      const page = from?.current ?? 1;
      return () => {
        // Of the pages that were read since, some may still have counted it, and others not.
        const readSince = (cursor?.current ?? 1) - (cursor === from ? page : 1);
        movedUp += 1 + readSince * PAGE_SIZE;
        if (readSince > 0) void loadMore();
      };
    },
    /** For one that could not be deleted. If it is gone after all, the newest page tells. */
    putBack(message: ChatMessage) {
      deletedIds.delete(message.id);
      movedUp = Math.max(0, movedUp - 1);
      patch({ hasOlderFailed: state.get().hasOlderFailed && hasOlder() });
      changeList((list) => (holds(list, message) ? list : mergePage(list, [message])));
      return refreshLatest();
    },
    patchMeta: (id: string, fields: MessageMeta) =>
      changeMessage(id, (message) => ({ ...message, meta: { ...message.meta, ...fields } })),
    upsertMessage(saved: ChatMessage) {
      if (isDeleted(saved)) return;
      arrivedIds.add(saved.id);
      changeList((list) => upsert(list, saved));
      outbox.noteArrived(saved);
    },
    /** Rejects on a failure. `reloadDetail` of the extras has it repeated. */
    async loadDetail() {
      const hear = roomChanges.ask();
      await newestDetail.look(async () => {
        const detail = await fetchRoomDetail(roomId);
        if (detail) hear([detail]);
        return detail;
      });
      return state.get().detail;
    },
    /** Shows what is changed on other screens, or told by an event, until the returned function is called. */
    followDetail() {
      const fieldsNow = () => roomChanges.records.get()[roomId]?.fields;
      let shown = fieldsNow();
      showDetail();
      return roomChanges.records.subscribe(() => {
        if (fieldsNow() === shown) return;
        shown = fieldsNow();
        showDetail();
      });
    },
  };
}
