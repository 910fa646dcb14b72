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
    if (!isMounted()) lateAnswers.emit();
  }

  return { submit: (row: Row) => void submit(row), isBusy: (id: string) => isUnderWay([kind, id]) };
}
