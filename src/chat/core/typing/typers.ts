/*
 * Keeps track of who is typing in each room, from socket events to a React hook. Signals add or
 * renew an entry with its own timer; a stop signal, a message from that person or the timer takes
 * it out. `entries` is the working state, and `publish` derives from it the arrays that the hook
 * reads. All of it is shared by the whole app and emptied when the last subscriber leaves or the
 * account changes.
 */
import { useSyncExternalStore } from 'react';

import { messageOfEvent } from '@/chat/core/ChatMessage';
import { CHAT_MESSAGE, CHAT_TYPING } from '@/core/socket/socketEvents';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { onAccountChange } from '@/lib/accountChange';
import { createEmitter, type Unsubscribe } from '@/lib/createEmitter';
import { readId, readRecord, readText, unwrapData } from '@/lib/read';

export interface Typer {
  userId: string;
  username?: string;
  avatarUrl?: string;
}

/**
 * Longer than the 3000 ms between the signals of steady typing, so a regular renewal arrives
 * before the entry lapses.
 */
const TYPER_EXPIRY_MS = 6000;
/**
 * One shared array, because `useSyncExternalStore` compares snapshots by identity and a new empty
 * array on each read would make it render without end.
 */
const NOBODY: readonly Typer[] = [];

const entries = new Map<string, Map<string, { typer: Typer; timer: ReturnType<typeof setTimeout> }>>();
/** Replaced only when somebody starts or stops, so that a renewed signal redraws nothing. */
const published = new Map<string, readonly Typer[]>();
const changes = createEmitter();
let subscriberCount = 0;
let socketHandlers: Unsubscribe[] = [];

/**
 * Call this after changing `entries`. A room without typers is dropped from both maps, so empty
 * rooms do not pile up.
 */
function publish(roomId: string) {
  const typers = [...(entries.get(roomId)?.values() ?? [])].map(({ typer }) => typer);
  if (typers.length > 0) published.set(roomId, typers);
  else {
    entries.delete(roomId);
    published.delete(roomId);
  }
  changes.emit();
}

/**
 * Removing somebody who is not listed does nothing and notifies nobody, so callers need not check
 * first.
 */
function removeTyper(roomId: string, userId: string) {
  clearTimeout(entries.get(roomId)?.get(userId)?.timer);
  if (entries.get(roomId)?.delete(userId)) publish(roomId);
}

function forgetTypers() {
  for (const [roomId, room] of entries) for (const userId of room.keys()) removeTyper(roomId, userId);
}

function onTyping(payload: unknown) {
  const signal = readRecord(unwrapData(payload));
  const roomId = readId(signal.conversationId);
  const userId = readId(signal.userId);
  if (!roomId || !userId) return;
  // Only an explicit false ends the typing; a signal without the field counts as a start.
  if (signal.typing === false) return removeTyper(roomId, userId);

  const known = entries.get(roomId)?.get(userId);
  // Without this the older timer would remove the typer in spite of the renewal.
  clearTimeout(known?.timer);
  const typer = {
    userId,
    username: readText(signal.username) ?? known?.typer.username,
    avatarUrl: readText(signal.avatarUrl) ?? known?.typer.avatarUrl,
  };
  const timer = setTimeout(() => removeTyper(roomId, userId), TYPER_EXPIRY_MS);
  // Setting a key that exists keeps its place in the map, so a renewal does not change the order
  // of the typers.
  entries.set(roomId, new Map(entries.get(roomId)).set(userId, { typer, timer }));
  if (!known) publish(roomId);
}

/**
 * A message ends its sender's typing at once, without waiting for a stop signal or the timer.
 */
function onMessage(payload: unknown) {
  const message = messageOfEvent(payload);
  if (message) removeTyper(message.conversationId, message.senderId);
}

/** The socket is heard only while some screen follows the typers. */
function subscribe(listener: () => void): Unsubscribe {
  if (subscriberCount++ === 0)
    socketHandlers = [SocketUtil.listen(CHAT_TYPING, onTyping), SocketUtil.listen(CHAT_MESSAGE, onMessage)];
  const unsubscribe = changes.subscribe(listener);

  return () => {
    unsubscribe();
    // Once nobody listens, no stop signal or message would be heard, so the entries are cleared
    // along with the handlers.
    if (--subscriberCount > 0) return;
    for (const stop of socketHandlers) stop();
    forgetTypers();
  };
}

onAccountChange(forgetTypers);

/** Who else is typing in a room, in the order in which they began. */
export function useTypers(roomId: string, meId: string): readonly Typer[] {
  // The filter makes a new array, so it runs on the snapshot and not inside the function that
  // reads it, and only if the member is listed.
  const typers = useSyncExternalStore(subscribe, () => published.get(roomId) ?? NOBODY);
  return typers.some(({ userId }) => userId === meId)
    ? typers.filter(({ userId }) => userId !== meId)
    : typers;
}
