import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useSubmit } from '@/lib/useSubmit';
import { fetchStore } from '@/market/store/fetchStore';
import { openStoreChat, tellChatFailure } from '@/market/store/openStoreChat';
import type { StoreRecord } from '@/market/store/StoreRecord';

/** Opens the buyer's chat with a store. A store record that the page lacks is asked for now. */
export function useStoreChat(storeId: string | undefined, loaded: StoreRecord | undefined) {
  const userId = useCurrentUser()?.id ?? '';

  return useSubmit(
    () => openStoreChat(loaded ?? fetchStore(storeId ?? ''), userId),
    (error) => tellChatFailure(error),
  );
}
