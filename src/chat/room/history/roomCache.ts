/*
 * Keeps the newest messages and the detail of each room in memory and, after a short delay, in the
 * phone's storage. Reads prefer memory, and a wipe empties both, with later reads from storage
 * waiting for it to end.
 */
import { omit } from 'es-toolkit';

import { type ChatMessage, readChatMessage } from '@/chat/core/ChatMessage';
import { quietly, quietStorage } from '@/core/storage/quietStorage';
import { watchAccount } from '@/lib/accountChange';
import { isRecord, readList } from '@/lib/read';
import { storage } from '@/platform/storage';

import { PAGE_SIZE } from './historyApi';
import { readRoomDetail, type RoomDetail } from './RoomDetail';

const KEY_PREFIX = 'chat:v2:room:';
const WRITE_DELAY_MS = 800;

interface CachedRoom {
  messages: ChatMessage[];
  room?: RoomDetail;
}

const entries = new Map<string, CachedRoom>();
const pendingWrites = new Map<string, ReturnType<typeof setTimeout>>();
let lastWipe: Promise<unknown> = Promise.resolve();

export async function readRoomCache(roomId: string): Promise<CachedRoom | undefined> {
  if (entries.has(roomId)) return entries.get(roomId);
  const isSameAccount = watchAccount();
  await lastWipe;
  const stored = await quietStorage.getJson(KEY_PREFIX + roomId);
  // Much can happen during the waits above: after a change of account the stored copy is no longer
  // this member's, and a write may have set a newer entry.
  if (isRecord(stored) && isSameAccount() && !entries.has(roomId))
    entries.set(roomId, {
      messages: readList(stored.messages, readChatMessage),
      room: readRoomDetail(stored.room),
    });
  return entries.get(roomId);
}

export function writeRoomCache(
  roomId: string,
  list: readonly ChatMessage[],
  room: RoomDetail | undefined,
): void {
  // Queued copies go before the cut, so they take up no place: of 60 messages with 2 queued, the
  // first 40 of the other 58 are kept.
  const messages = list
    .filter(({ localStatus }) => !localStatus)
    .slice(0, PAGE_SIZE)
    .map((message) => omit(message, ['localUri', 'uploadProgress']));
  entries.set(roomId, { messages, room });
  clearTimeout(pendingWrites.get(roomId));
  pendingWrites.set(
    roomId,
    setTimeout(() => void quietStorage.setJson(KEY_PREFIX + roomId, { messages, room }), WRITE_DELAY_MS),
  );
}

/** For a change of account: the keys name none, so nothing may be left for the next. */
export function forgetRoomCache(): void {
  // A timer left running would write the old account's room back after the wipe.
  for (const timer of pendingWrites.values()) clearTimeout(timer);
  pendingWrites.clear();
  entries.clear();
  lastWipe = quietly('removing the cached chats', async () =>
    storage.multiRemove((await storage.getAllKeys()).filter((key) => key.startsWith(KEY_PREFIX))),
  );
}
