import { blockErrorText } from '@/chat/embed/blockErrorText';
import { openRoomOnceKnown } from '@/chat/embed/openRoomOnceKnown';
import { Chat } from '@/core/api/Chat';
import { reduceLink } from '@/core/format/urls';
import { CodedError } from '@/core/http/CodedError';
import { readFailure } from '@/core/http/readFailure';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { getStrings } from '@/i18n/useStrings';
import { readId, readRecord } from '@/lib/read';
import { type Id, sameId } from '@/lib/sameId';
import { toast } from '@/ui/toast';

import type { StoreRecord } from './StoreRecord';

type ChatStore = Pick<StoreRecord, 'id' | 'name' | 'description' | 'avatar' | 'userId'>;

async function fetchStoreRoom(given: ChatStore | Promise<ChatStore>, buyerId: Id) {
  const store = await given;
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
  const id = readId(readRecord(readRecord(answer).data).id);
  return id ? { id } : undefined;
}

/**
 * Opens the chat between a store and one of its buyers, from either side. A store that has to be asked for first is
 * given as its request. Hand a failure to `tellChatFailure`.
 */
export async function openStoreChat(store: ChatStore | Promise<ChatStore>, buyerId: Id): Promise<void> {
  try {
    await openRoomOnceKnown(fetchStoreRoom(store, buyerId));
  } catch (error) {
    const isSeller = !sameId(buyerId, getCurrentUser()?.id);
    // The service has one code for both sides, and a seller does not write to the store.
    if (isSeller && readFailure(error).code === 'STORE_BLOCKED') throw new CodedError('USER_UNAVAILABLE');
    throw error;
  }
}

/** Says who cannot be written to, if that is the reason. */
export const tellChatFailure = (error: unknown, otherwise = 'Please try again later') =>
  toast.show(blockErrorText(error, getStrings()) ?? otherwise);
