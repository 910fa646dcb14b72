import { fetchPinnedRooms, fetchRooms, type RoomFilter } from '@/chat/embed/roomsApi';
import { Chat } from '@/core/api/Chat';
import { answerOr } from '@/core/sending/answerOr';
import { createChoice } from '@/core/sending/createChoice';
import { readBoolean, readRecord, unwrapData } from '@/lib/read';

import { setEphemeral, toggleMute } from './chatSettingsApi';
import { fetchRoom } from './roomChanges';

/** More than anybody has, since the service tells of these marks in its lists only. */
const ALL = 1000;

const isAmong = async (roomId: string, lists: Promise<readonly { id: string }[]>[]) =>
  (await Promise.all(lists)).flat().some(({ id }) => id === roomId);
const listOf = async (filter: RoomFilter) => (await fetchRooms(filter, ALL)).list;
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
    read: (roomId) =>
      isAmong(roomId, [fetchPinnedRooms({ isArchived: false }), fetchPinnedRooms({ isArchived: true })]),
    heldAfter: told('isPinned'),
  }),
  archived: createChoice<boolean>({
    neverTwice: true,
    send: Chat.ToggleArchieved,
    read: (roomId) => isAmong(roomId, [fetchPinnedRooms({ isArchived: true }), listOf({ isArchived: true })]),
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

const isListed = (roomId: string) =>
  isAmong(
    roomId,
    [true, false].flatMap((isArchived) => [fetchPinnedRooms({ isArchived }), listOf({ isArchived })]),
  );

/** Deletes a chat, or leaves a group. It is not repeated, since what has been written meanwhile would go as well. */
export async function removeRoom(roomId: string, leaves: boolean): Promise<void> {
  const removal = leaves ? Chat.ExistGroupChat(roomId) : Chat.DeleteChatRoom(roomId);
  // Only the lists tell.
  await answerOr(removal, async () => !(await isListed(roomId)) || undefined);
}
