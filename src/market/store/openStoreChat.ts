import { blockErrorText } from '@/chat/embed/blockErrorText';
import { Chat } from '@/core/api/Chat';
import { reduceLink } from '@/core/format/urls';
import { getStrings } from '@/i18n/useStrings';
import { readId, readRecord } from '@/lib/read';
import type { Id } from '@/lib/sameId';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { toast } from '@/ui/toast';

import type { StoreRecord } from './StoreRecord';

type ChatStore = Pick<StoreRecord, 'id' | 'name' | 'description' | 'avatar' | 'userId'>;

/** The room where a store and one of its buyers write to each other. */
export async function fetchStoreRoom(store: ChatStore, buyerId: Id): Promise<string> {
  const avatar = /^https?:/i.test(store.avatar ?? '') ? reduceLink(store.avatar ?? '') : '';
  const answer = await Chat.CreateZibboChat({
    name: store.name,
    description: store.description ?? '',
    storeId: store.id,
    avatar,
    avatarThumb: avatar,
    storeOwnerId: store.userId ?? '',
    userId: String(buyerId),
  });
  const idRoom = readId(readRecord(readRecord(answer).data).id);
  if (!idRoom) throw new Error('the chat has no room');
  return idRoom;
}

/** Opens the chat between a store and one of its buyers, from either side. Hand a failure to `tellChatFailure`. */
export async function openStoreChat(store: ChatStore, buyerId: Id) {
  navigate(screens.chatMessages, { idRoom: await fetchStoreRoom(store, buyerId) });
}

/** Says who cannot be written to, if that is the reason. */
export const tellChatFailure = (error: unknown, otherwise = 'Please try again later') =>
  toast.show(blockErrorText(error, getStrings()) ?? otherwise);
