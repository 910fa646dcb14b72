import type { UnknownAction } from '@reduxjs/toolkit';

import type { AppThunk } from '@/core/store/AppThunk';
import { watchAccount } from '@/lib/accountChange';

interface ListLoad<Item> {
  request: () => Promise<unknown>;
  /** Nothing when the answer holds no list. */
  read: (answer: unknown) => Item[] | undefined;
  store: (items: Item[]) => UnknownAction;
  showLoader?: (isLoading: boolean) => UnknownAction;
  onDone?: () => void;
}

/**
 * Loads a list into the state store, and tells whether one came. After a failure the rows keep the list that they
 * have.
 */
export function loadList<Item>({
  request,
  read,
  store,
  showLoader,
  onDone,
}: ListLoad<Item>): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    const isSameAccount = watchAccount();
    if (showLoader) dispatch(showLoader(true));
    const answer = await request().catch(() => undefined);
    if (!isSameAccount()) return false;
    if (showLoader) dispatch(showLoader(false));

    const items = answer ? read(answer) : undefined;
    if (!items) return false;
    dispatch(store(items));
    onDone?.();
    return true;
  };
}
