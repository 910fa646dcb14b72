import { useState } from 'react';

/** A list tells that its end is reached only once, until its rows change. Whoever waits there is to find a way to go on. */
export function useEndOf(rows: unknown) {
  const [reached, setReached] = useState<unknown>();
  return { isReached: reached === rows, noteReached: () => setReached(rows) };
}
