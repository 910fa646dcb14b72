import { Chat } from '@/core/api/Chat';
import { readId, readRecord } from '@/lib/read';
import { WalletTransfers } from '@/money/balance/client/WalletTransfers';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { showAlert } from '@/platform/alert';

import { salesTexts } from './salesTexts';

const strings = salesTexts.in('en');

/** Opens a private chat with whoever has the handle, or says why it cannot. */
export async function openCustomerChat(handle: string | undefined) {
  const explain = (message: string) => showAlert({ title: strings.chatUnavailable, message });
  if (!handle) return explain(strings.noUsername);
  try {
    const { id } = await WalletTransfers.recipient(handle);
    const idRoom = readId(readRecord(readRecord(await Chat.CreateChatSingle(id)).data).id);
    if (!idRoom) throw new Error('the chat has no room');
    navigate(screens.chatMessages, { idRoom });
  } catch {
    explain(strings.chatFailed);
  }
}
