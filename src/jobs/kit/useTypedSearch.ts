import { useState } from 'react';

import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';

interface Options {
  /** How long the text has to stand still. */
  pauseMs: number;
  minLength?: number;
}

/**
 * Searches while the member types. What was found stays until the next answer replaces it, or until the text
 * is too short to search for.
 */
export function useTypedSearch<Found>(
  text: string,
  search: (term: string, signal: AbortSignal) => Promise<Found>,
  { pauseMs, minLength = 1 }: Options,
) {
  const typed = text.trim();
  const term = typed.length < minLength ? '' : typed;
  // Also the first text waits, such as a name that comes back when its page is unlinked.
  const settled = useDebouncedValue(term, pauseMs, '');
  const { data, status, reload } = useLoad(term && settled ? [settled] : null, (signal) =>
    search(settled, signal),
  );
  const [answer, setAnswer] = useState<{ term: string; found: Found }>();

  if (!term) {
    if (answer) setAnswer(undefined);
  } else if (term === settled && data !== undefined && data !== answer?.found) {
    setAnswer({ term, found: data });
  }

  return {
    /** With the text that it was found for. */
    answer: term ? answer : undefined,
    searching: term !== '' && (term !== settled || status === 'loading'),
    failed: term === settled && status === 'failed',
    retry: reload,
  };
}
