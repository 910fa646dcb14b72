import { resetData } from '@/core/store/resetData';
import { BUYER_MODE, switchMode } from '@/core/store/slices/modeSlice';
import { store } from '@/core/store/store';
import { notifyAccountChange } from '@/lib/accountChange';

import { clearSessionToken } from './sessionTokens';

/** Forgets the member whose session is over. The socket closes when the tokens go. */
export async function endSession(reason: string) {
  await clearSessionToken(reason);
  store.dispatch(resetData());
  store.dispatch(switchMode(BUYER_MODE));
  notifyAccountChange();
}
