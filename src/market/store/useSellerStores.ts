import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { type Load, useLoad, withFields } from '@/lib/useLoad';

import { loadOwnStores } from './ownStores';
import type { StoreRecord } from './StoreRecord';

/**
 * The member's own stores, for `Loaded` or a picker. Those of the last visit show at once. Each screen keeps its own
 * choice among them.
 */
export function useSellerStores(): Omit<Load<StoreRecord[]>, 'update'> {
  const dispatch = useAppDispatch();
  const userId = useCurrentUser()?.id;
  const stores = useAppSelector((state) => state.storeReducer.allStores);
  const load = useLoad<unknown>(['own-stores', userId], () => dispatch(loadOwnStores()));
  const isKnown = load.status === 'ready' || stores.length > 0;

  return withFields(load, { status: isKnown ? 'ready' : load.status, data: isKnown ? stores : undefined });
}
