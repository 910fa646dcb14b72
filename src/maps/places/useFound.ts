import { useEffect, useEffectEvent, useState } from 'react';

interface Found<Item> {
  items: readonly Item[];
  loading: boolean;
  error?: unknown;
}

const NOTHING = { items: [], loading: false };

/**
 * What a search finds after a pause in the typing. Only the latest `key` counts; without one there is nothing
 * to find. Earlier items stay until newer ones are there, also when the search fails.
 */
export function useFound<Item>(
  key: string | null,
  pauseMs: number,
  find: () => Promise<Item[]>,
): Found<Item> {
  const [found, setFound] = useState<Found<Item>>(NOTHING);
  const search = useEffectEvent(find);

  useEffect(() => {
    let isLatest = true;
    async function load() {
      if (key === null) return setFound(NOTHING);
      setFound(({ items }) => ({ items, loading: true }));
      try {
        const items = await search();
        if (isLatest) setFound({ items, loading: false });
      } catch (error) {
        if (isLatest) setFound(({ items }) => ({ items, loading: false, error }));
      }
      return undefined;
    }
    const timer = setTimeout(() => void load(), pauseMs);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [key, pauseMs]);

  return key === null ? NOTHING : found;
}
