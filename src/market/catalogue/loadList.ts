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

/** Loads a list into the state store. A failure shows nothing: the rows keep the list that they have. */
export function loadList<Item>({ request, read, store, showLoader, onDone }: ListLoad<Item>): AppThunk {
  return async (dispatch) => {
    const isSameAccount = watchAccount();
    if (showLoader) dispatch(showLoader(true));
    const answer = await request().catch(() => undefined);
    if (!isSameAccount()) return;
    if (showLoader) dispatch(showLoader(false));

    const items = answer ? read(answer) : undefined;
    if (!items) return;
    dispatch(store(items));
    onDone?.();
  };
}
