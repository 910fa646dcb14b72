import { useEffect, useEffectEvent } from 'react';

import { line } from './line';

/** Calls `load` each time that `isActive` turns true, and when the line is back meanwhile. For loads that tell of no failure. */
export function useOnLine(isActive: boolean, load: () => unknown) {
  const run = useEffectEvent(load);
  useEffect(() => {
    if (!isActive) return undefined;
    run();
    return line.onReturn(() => run());
  }, [isActive]);
}
