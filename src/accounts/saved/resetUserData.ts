import { ACCOUNT_SWITCH_RESET, bumpAccountEpoch } from '@/core/session/accountEpoch';
import { store } from '@/core/store/store';
import { notifyAccountChange } from '@/lib/accountChange';

/** Forgets all that belongs to the account being left, the query cache and the account stores included. */
export function resetUserData() {
  bumpAccountEpoch();
  notifyAccountChange();
  store.dispatch({ type: ACCOUNT_SWITCH_RESET });
}
