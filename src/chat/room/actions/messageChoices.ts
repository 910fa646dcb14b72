import { reactToMessage } from '@/chat/core/chatApi';
import { fetchStarred, toggleStar } from '@/chat/info/chatSettingsApi';
import { fetchMessagePage, requirePinned } from '@/chat/room/history/historyApi';
import { Chat } from '@/core/api/Chat';
import { requireList } from '@/core/http/requireRecord';
import { createChoice } from '@/core/sending/createChoice';
import { getCurrentUser } from '@/core/store/getCurrentUser';

export const NO_EMOJI = '';

export const messageKey = (roomId: string, messageId: string) => `${roomId}/${messageId}`;
const idsIn = (key: string) => key.split('/') as [roomId: string, messageId: string];

/** As the server has it. Nothing for one that is not on the newest `pages`. */
export async function findMessage(key: string, pages = 1) {
  const [roomId, messageId] = idsIn(key);
  for (let page = 1, last = 1; page <= last; page++) {
    const { list, lastPage = 1 } = await fetchMessagePage(roomId, page);
    const found = list.find(({ id }) => id === messageId);
    if (found) return found;
    last = Math.min(pages, lastPage);
  }
  return undefined;
}

/** What the member decides about a message. */
export const messageChoices = {
  content: createChoice<string>({
    send: (key, content) => Chat.UpdateMessage(...idsIn(key), { content }),
    read: async (key) => (await findMessage(key))?.content,
  }),
  /** The member's own. The server takes it back when it gets the same again. */
  emoji: createChoice<string>({
    neverTwice: true,
    send: (key, emoji) => reactToMessage(...idsIn(key), emoji),
    async read(key) {
      const message = await findMessage(key);
      return message && (message.reactions?.[getCurrentUser()?.id ?? ''] ?? NO_EMOJI);
    },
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
