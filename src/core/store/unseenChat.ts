import { Chat } from '@/core/api/Chat';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { readNumber, readRecord } from '@/lib/read';

import type { AppThunk } from './AppThunk';
import { setUnseenChat } from './slices/appActions';

const lastRead = createAccountStore(() => 0);

/** When a chat was last marked read on this phone, in milliseconds; 0 until one is. */
export const lastChatReadAt = lastRead.get;

export const noteChatRead = () => lastRead.set(Date.now());

export function getUnseenCountChat(): AppThunk {
  return async (dispatch) => {
    const startedAt = Date.now();
    const isSameMember = watchAccount();
    // After a failure the badge keeps its count until the next refresh.
    const body = await Chat.GetUnseenCount().catch(() => undefined);
    const count = readNumber(readRecord(body).data);
    // The answer may still count a chat that was read while it was on its way.
    if (count !== undefined && isSameMember() && lastChatReadAt() <= startedAt)
      dispatch(setUnseenChat(count));
  };
}
