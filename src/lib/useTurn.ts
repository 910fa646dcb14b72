import { createContext, use, useLayoutEffect, useState } from 'react';

interface Turn {
  /** Keeps the rows below waiting until the returned function is called. */
  hold: () => () => void;
  isLate: boolean;
}

export const TurnContext = createContext<Turn | undefined>(undefined);

/**
 * While `isLoading`, the rows below this one in an `InTurn` wait for it. True when they had to go first: what this
 * row adds now would push them away from under a finger, so it leaves that for the next visit.
 */
export function useTurn(isLoading: boolean): boolean {
  const turn = use(TurnContext);
  const hold = turn?.hold;
  useLayoutEffect(() => (isLoading ? hold?.() : undefined), [isLoading, hold]);

  // What the row had loaded by then, or loads later for a sheet, is not late.
  const isRowLate = turn?.isLate ?? false;
  const [isLate, setLate] = useState(false);
  if (isRowLate ? isLoading && !isLate : isLate) setLate(isRowLate);
  return isLate;
}
