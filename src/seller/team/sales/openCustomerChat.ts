/*
 * Finds the user behind a handle, fetches the private room with them and opens it; a failure on
 * the way ends in one alert.
 */
import { openRoomOnceKnown } from '@/chat/embed/openRoomOnceKnown';
import { fetchPrivateRoom } from '@/chat/embed/roomsApi';
import { WalletTransfers } from '@/money/balance/client/WalletTransfers';
import { showAlert } from '@/platform/alert';

import { salesTexts } from './salesTexts';

const strings = salesTexts.in('en');

/** Opens a private chat with whoever has the handle, or says why it cannot. */
export async function openCustomerChat(handle: string | undefined) {
  const explain = (message: string) => showAlert({ title: strings.chatUnavailable, message });
  if (!handle) return explain(strings.noUsername);
  try {
    // Not awaited here: openRoomOnceKnown receives the pending room and does the waiting.
    const found = WalletTransfers.recipient(handle);
    await openRoomOnceKnown(found.then(({ id }) => fetchPrivateRoom(id)));
  } catch {
    explain(strings.chatFailed);
  }
}
