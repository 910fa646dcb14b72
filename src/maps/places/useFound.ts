import { useEffect, useEffectEvent, useState } from 'react';

interface Found<Item> {
  items: readonly Item[];
  loading: boolean;
  error?: unknown;
}

interface Answer<Item> {
  /** What the items were found for. */
  key: string | null;
  items: readonly Item[];
  error?: unknown;
}

const NOTHING = { key: null, items: [], loading: false };

/**
 * What a search finds after a pause in the typing, which counts as loading too. Only the latest `key` counts;
 * without one there is nothing to find. Earlier items stay until newer ones are there, also when the search fails.
 */
export function useFound<Item>(
  key: string | null,
  pauseMs: number,
  find: () => Promise<Item[]>,
): Found<Item> {
  const [answer, setAnswer] = useState<Answer<Item>>(NOTHING);
  const search = useEffectEvent(find);

  useEffect(() => {
    let isLatest = true;
    async function load() {
      if (key === null) return setAnswer(NOTHING);
      try {
        const items = await search();
        if (isLatest) setAnswer({ key, items });
      } catch (error) {
        if (isLatest) setAnswer(({ items }) => ({ key, items, error }));
      }
      return undefined;
    }
    const timer = setTimeout(() => void load(), pauseMs);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [key, pauseMs]);

  if (key === null) return NOTHING;
  const isAnswered = answer.key === key;
  return { items: answer.items, loading: !isAnswered, error: isAnswered ? answer.error : undefined };
}
