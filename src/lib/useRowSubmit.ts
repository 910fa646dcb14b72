import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

import { watchAccount } from './accountChange';
import { failedSendings, lateAnswers } from './lateAnswers';
import { beginSending, useUnderWay } from './underWay';
import { useIsMounted } from './useIsMounted';

export interface RowSubmit<Row> {
  /** Does nothing while the row is busy. */
  submit: (row: Row) => void;
  isBusy: (id: string) => boolean;
}

/**
 * `useSubmit` for the rows of a list, each with a lock of its own, also for whoever left the list and came back. `kind`
 * tells what is done to them from what is done elsewhere to records with the same ids. A failure says nothing.
 */
export function useRowSubmit<Row extends { id: string }>(
  kind: string,
  action: (row: Row) => unknown,
): RowSubmit<Row> {
  const isMounted = useIsMounted();
  const isUnderWay = useUnderWay();
  const navigation = use(NavigationContext);
  /** The page that they have opened from it meanwhile may show the same record. */
  const isCovered = () => navigation?.isFocused() === false;

  async function submit(row: Row) {
    const release = beginSending([kind, row.id]);
    if (!release) return;
    const isSameMember = watchAccount();
    try {
      await action(row);
    } catch (error) {
      if (isSameMember()) failedSendings.emit(error);
    }
    if (!isSameMember()) return;
    release();
    if (!isMounted() || isCovered()) lateAnswers.emit();
  }

  return { submit: (row: Row) => void submit(row), isBusy: (id: string) => isUnderWay([kind, id]) };
}
