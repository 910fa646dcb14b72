import { blockErrorText } from '@/chat/embed/blockErrorText';
import { Chat } from '@/core/api/Chat';
import { reduceLink } from '@/core/format/urls';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { getStrings } from '@/i18n/useStrings';
import { readId, readRecord } from '@/lib/read';
import { useSubmit } from '@/lib/useSubmit';
import { fixedTexts } from '@/market/product/fixedTexts';
import { fetchStore } from '@/market/store/fetchStore';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { toast } from '@/ui/toast';

/** Opens the buyer's chat with a store. A store record that the page lacks is asked for now. */
export function useStoreChat(storeId: string | undefined, loaded: StoreRecord | undefined) {
  const userId = readId(useCurrentUser()?.id) ?? '';

  async function onPressChat() {
    const store = loaded ?? (await fetchStore(storeId ?? ''));
    const avatar = store.avatar ? reduceLink(store.avatar) : '';
    const answer = await Chat.CreateZibboChat({
      name: store.name,
      description: store.description ?? '',
      storeId: store.id,
      avatar,
      avatarThumb: avatar,
      storeOwnerId: store.userId ?? '',
      userId,
    });
    const idRoom = readId(readRecord(readRecord(answer).data).id);
    if (idRoom) navigate(screens.chatMessages, { idRoom });
  }

  return useSubmit(onPressChat, (error) =>
    toast.show(blockErrorText(error, getStrings()) ?? fixedTexts.chatFailed),
  );
}
