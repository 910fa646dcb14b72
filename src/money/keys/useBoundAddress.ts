import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

import { requireBinding } from './readBinding';

/** Where money for the member's device wallet goes. Offer it only once it is checked. */
export function useBoundAddress() {
  const user = useCurrentUser();
  const check = useLoad(['wallet-binding', user?.id], requireBinding);
  useOnReturn(useIsWatched(), check.renew);
  return { address: user?.smartAccountAddress || undefined, isChecked: check.status !== 'loading' };
}
