import { useState } from 'react';

import { createSubmitState, runLocked } from './useSubmit';

/** Acts on the rows of a list, each with a lock of its own. A failure says nothing. */
export function useRowSubmit<Row extends { id: string }>(action: (row: Row) => unknown): (row: Row) => void {
  const [states] = useState(() => new Map<string, ReturnType<typeof createSubmitState>>());

  return (row) => {
    const state = states.get(row.id) ?? createSubmitState();
    states.set(row.id, state);
    void runLocked(state, () => action(row));
  };
}
