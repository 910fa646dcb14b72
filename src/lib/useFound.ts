import { useState } from 'react';

import { useDebouncedValue } from './useDebouncedValue';
import { useLoad } from './useLoad';
import { useOnReturn } from './useOnReturn';

/**
 * What a search finds once `key` has stood still for `pauseMs`, which counts as loading too. Without a key there is
 * nothing to find. What was found stays until the next answer, also when a search fails.
 */
export function useFound<Found>(
  key: string | null,
  pauseMs: number,
  find: (signal: AbortSignal) => Promise<Found>,
) {
  // Also the first key waits.
  const settled = useDebouncedValue(key, pauseMs, null);
  const { data, status, failure, reload } = useLoad(settled === null ? null : [settled], find);
  const [answer, setAnswer] = useState<{ key: string; found: Found }>();
  const isSettled = key === settled;
  // Typed anew before the pause was over, the same key starts no load by itself.
  useOnReturn(isSettled, () => failure !== undefined && reload());

  if (key === null) {
    if (answer) setAnswer(undefined);
  } else if (isSettled && data !== undefined && (data !== answer?.found || key !== answer.key)) {
    setAnswer({ key, found: data });
  }

  return {
    found: key === null ? undefined : answer?.found,
    /** The key that `found` answers. */
    foundFor: key === null ? undefined : answer?.key,
    loading: key !== null && (!isSettled || status === 'loading'),
    error: isSettled ? failure : undefined,
    retry: reload,
  };
}
