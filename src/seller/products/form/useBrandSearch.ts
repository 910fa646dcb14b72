import { useState } from 'react';

import { Brand } from '@/core/api/Brand';
import { readId, readList, readRecord, readText, unwrapData } from '@/lib/read';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';

const PAUSE_MS = 250;
const MAX_SHOWN = 20;

function readBrand(value: unknown) {
  const raw = readRecord(value);
  const name = readText(raw.name);
  return name ? { id: readId(raw.id) ?? name, name } : undefined;
}

/** The known brands for what is being typed, once the seller pauses. Without an answer there are none. */
export function useBrandSearch() {
  const [query, setQuery] = useState('');
  const [isOpen, setOpen] = useState(false);
  const asked = useDebouncedValue(query.trim(), PAUSE_MS);
  const { data = [], status } = useLoad(isOpen ? ['brands', asked] : null, async (signal) =>
    readList(unwrapData(await Brand.search(asked, signal)), readBrand),
  );
  const typed = query.trim();

  return {
    query,
    setQuery,
    isOpen,
    setOpen,
    isLoading: status === 'loading' || asked !== typed,
    brands: data.slice(0, MAX_SHOWN),
    /** What was typed, when no brand has that name. */
    other: data.some(({ name }) => name.toLowerCase() === typed.toLowerCase()) ? '' : typed,
  };
}
