import { resetData } from '@/core/store/resetData';
import { BUYER_MODE, switchMode } from '@/core/store/slices/modeSlice';
import { store } from '@/core/store/store';
import { notifyAccountChange } from '@/lib/accountChange';

import { clearSessionToken } from './sessionTokens';

/** Forgets a member whose session the server has ended. The socket closes when the tokens go. */
export async function endSession(reason: string) {
  await clearSessionToken(reason);
  store.dispatch(resetData());
  store.dispatch(switchMode(BUYER_MODE));
  notifyAccountChange();
}
