import type { UnknownAction } from '@reduxjs/toolkit';

import { CodedError } from '@/core/http/CodedError';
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

/** Loads a list into the state store. A failure rejects, and leaves the list that is there. */
export function loadList<Item>({
  request,
  read,
  store,
  showLoader,
  onDone,
}: ListLoad<Item>): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const isSameAccount = watchAccount();
    if (showLoader) dispatch(showLoader(true));
    const [answer] = await Promise.allSettled([request()]);
    if (!isSameAccount()) return;
    if (showLoader) dispatch(showLoader(false));

    if (answer.status === 'rejected') throw answer.reason;
    const items = answer.value ? read(answer.value) : undefined;
    if (!items) throw new CodedError('The answer holds no list', { kind: 'unreadable' });
    dispatch(store(items));
    onDone?.();
  };
}
