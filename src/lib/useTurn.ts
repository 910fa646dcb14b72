import { createContext, use, useLayoutEffect } from 'react';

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
  return turn?.isLate ?? false;
}
