import { useLoadWhile } from '@/lib/useLoadWhile';
import { useIsWatched } from '@/navigation/useIsWatched';

import { Bank } from './client/Bank';
import { isAccountActive } from './client/BankStatus';

/** The state of the member's euro account; none until known. */
export function useBankStatus() {
  const status = useLoadWhile(useIsWatched(), Bank.status);
  const exists = status !== undefined && status.enabled && status.hasAccount;
  return { isKnown: status !== undefined, exists, active: exists && isAccountActive(status) };
}
