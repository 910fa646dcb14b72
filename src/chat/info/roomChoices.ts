import { noop, withTimeout } from 'es-toolkit';

import { requireEveryRoom, requirePinnedRooms, requireRooms } from '@/chat/embed/roomsApi';
import { createTray } from '@/chat/room/attachments/createTray';
import { forgettingDraft } from '@/chat/room/composer/createDraft';
import { outbox } from '@/chat/room/queue/outbox';
import { cancelAllLeft, fetchPending } from '@/chat/room/scheduled/scheduling';
import { Chat } from '@/core/api/Chat';
import { untilGone } from '@/core/http/isGone';
import { isRefusal } from '@/core/http/readFailure';
import { requireList } from '@/core/http/requireRecord';
import { answerOrGone } from '@/core/sending/answerOr';
import { createChoice } from '@/core/sending/createChoice';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { watchAccount } from '@/lib/accountChange';
import { readBoolean, readRecord, unwrapData } from '@/lib/read';
import { stopSharingIn } from '@/maps/liveLocation/liveSharing';

import { setEphemeral, toggleMute } from './chatSettingsApi';
import { fetchRoom } from './roomChanges';

const told = (name: string) => (answer: unknown) => readBoolean(readRecord(unwrapData(answer))[name]);

/** What the member decides about a chat, and its admins about its members. */
export const roomChoices = {
  muted: createChoice<boolean>({
    neverTwice: true,
    send: toggleMute,
    read: async (roomId) => (await fetchRoom(roomId)).isMuted,
    heldAfter: told('isMuted'),
  }),
  pinned: createChoice<boolean>({
    neverTwice: true,
    send: Chat.TogglePin,
    // The service tells of it in its lists only.
    read: async (roomId) =>
      (await Promise.all([false, true].map(requirePinnedRooms))).flat().some(({ id }) => id === roomId),
    heldAfter: told('isPinned'),
  }),
  archived: createChoice<boolean>({
    neverTwice: true,
    send: Chat.ToggleArchieved,
    read: async (roomId) => (await requireRooms(true)).some(({ id }) => id === roomId),
    heldAfter: told('isArchived'),
  }),
  /** In seconds. */
  ephemeral: createChoice<number>({
    send: setEphemeral,
    read: async (roomId) => (await fetchRoom(roomId)).ephemeralSeconds,
  }),
  /** By room and member. */
  admin: createChoice<boolean>({
    neverTwice: true,
    send(key) {
      const [roomId = '', userId = ''] = key.split('/');
      return Chat.ToggleGroupAdmin(roomId, { userId });
    },
    async read(key) {
      const [roomId = '', userId = ''] = key.split('/');
      return (await fetchRoom(roomId)).adminIds.includes(userId);
    },
  }),
};

/** How long a last word may take, and a look at what is to follow. A film takes minutes. */
const LAST_WORD_MS = 10_000;

/** Deletes a chat, or leaves a group. It is not repeated, since what has been written meanwhile would go as well. */
export async function removeRoom(roomId: string, leaves: boolean): Promise<void> {
  // Where no socket gets through, nothing else would end it. The chat does not wait for that.
  const stopping = stopSharingIn(roomId);
  stopping.catch(noop);
  const written = outbox.copiesIn(roomId);
  const forgettingText = forgettingDraft(roomId);
  const tray = createTray(roomId, getCurrentUser()?.id ?? '');
  const picked = tray.state.get().items;
  const isSameMember = watchAccount();
  const inTime = <Result>(work: () => Promise<Result>) =>
    withTimeout(work, LAST_WORD_MS).catch(() => undefined);
  const [scheduled] = await Promise.all([
    inTime(() => fetchPending(roomId, requireList)),
    // The others still hear whoever says goodbye and goes.
    inTime(() => outbox.whenStill(roomId)),
  ]);
  if (!isSameMember()) return new Promise<never>(noop);
  const removal = leaves ? Chat.ExistGroupChat(roomId) : Chat.DeleteChatRoom(roomId);
  // What is scheduled is not cancelled before: it would be lost from a chat that stays.
  const cancel = (isGone: boolean) => void cancelAllLeft(roomId, isGone, scheduled).catch(noop);
  await answerOrGone(untilGone(removal), roomId, requireEveryRoom).catch((error: unknown) => {
    if (!isRefusal(error)) cancel(false);
    throw error;
  });
  cancel(true);
  // What has not been sent yet would bring the chat back.
  const unsentIds = outbox.copiesIn(roomId).map(({ id }) => id);
  for (const { id } of written) if (unsentIds.includes(id)) outbox.discard(id);
  (await forgettingText)();
  tray.clear(picked);
  // No card is left to end it by.
  stopping.catch(() => stopSharingIn(roomId)).catch(noop);
}
