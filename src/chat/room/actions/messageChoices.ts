import { reactToMessage } from '@/chat/core/chatApi';
import { fetchStarred, toggleStar } from '@/chat/info/chatSettingsApi';
import { findMessage, requirePinned } from '@/chat/room/history/historyApi';
import { Chat } from '@/core/api/Chat';
import { requireList } from '@/core/http/requireRecord';
import { createChoice } from '@/core/sending/createChoice';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { getCurrentUser } from '@/core/store/getCurrentUser';

export const NO_EMOJI = '';

export const messageKey = (roomId: string, messageId: string) => `${roomId}/${messageId}`;
export const idsIn = (key: string) => key.split('/') as [roomId: string, messageId: string];

/** As the server has it. `writtenAt` spares the rest of the chat, should it be gone. */
export function readMessage(key: string, writtenAt?: number) {
  const [roomId, messageId] = idsIn(key);
  return findMessage(roomId, ({ id }) => id === messageId, writtenAt);
}

/** What the member decides about a message. */
export const messageChoices = {
  content: createChoice<string>({
    send: (key, content) => Chat.UpdateMessage(...idsIn(key), { content }),
    read: async (key) => (await readMessage(key))?.content,
  }),
  /** The member's own. The server takes it back when it gets the same again. */
  emoji: createChoice<string>({
    neverTwice: true,
    send: (key, emoji, held = NO_EMOJI) => reactToMessage(...idsIn(key), emoji || held),
    async read(key) {
      const message = await readMessage(key);
      return message && (message.reactions?.[getCurrentUser()?.id ?? ''] ?? NO_EMOJI);
    },
    outlastsBreaks: createKeptEntries('messageReactions', String),
  }),
  starred: createChoice<boolean>({
    neverTwice: true,
    send: (key) => toggleStar(...idsIn(key)),
    async read(key) {
      const [roomId, messageId] = idsIn(key);
      return (await fetchStarred(roomId, requireList)).some(({ id }) => id === messageId);
    },
  }),
  pinned: createChoice<boolean>({
    neverTwice: true,
    send: (key) => Chat.UpdatePinMessage(...idsIn(key)),
    async read(key) {
      const [roomId, messageId] = idsIn(key);
      return (await requirePinned(roomId)).some(({ id }) => id === messageId);
    },
  }),
};

/** An open room hears of it from the server. */
export const resumeMessageReactions = () => messageChoices.emoji.resume(messageChoices.emoji.choose);
