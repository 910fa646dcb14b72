import { createContext, use, useLayoutEffect, useState } from 'react';

interface Turn {
  /** Keeps the rows below waiting until the returned function is called. */
  hold: () => () => void;
  /** What this row has failed to load comes too late for this visit. */
  giveUp: () => void;
  isLate: boolean;
}

export const TurnContext = createContext<Turn | undefined>(undefined);

/**
 * While `isLoading`, the rows below this one in an `InTurn` wait for it. True when they had to go first, as after it
 * `hasFailed` and is repeated: what this row adds now would push them away from under a finger, so it leaves that for the
 * next visit.
 */
export function useTurn(isLoading: boolean, hasFailed = false): boolean {
  const turn = use(TurnContext);
  const hold = turn?.hold;
  const giveUp = turn?.giveUp;
  useLayoutEffect(() => (isLoading ? hold?.() : undefined), [isLoading, hold]);
  useLayoutEffect(() => (hasFailed ? giveUp?.() : undefined), [hasFailed, giveUp]);

  // What the row had loaded by then, or loads later for a sheet, is not late.
  const isRowLate = turn?.isLate ?? false;
  const [isLate, setLate] = useState(false);
  if (isRowLate ? (isLoading || hasFailed) && !isLate : isLate) setLate(isRowLate);
  return isLate;
}
