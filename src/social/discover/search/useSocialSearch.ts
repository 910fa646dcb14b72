import { useState } from 'react';

import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

import { fetchPeople, getInitPage, searchEverything, tryToFollow } from './socialSearchApi';

export function useSocialSearch() {
  const [text, onSearch] = useState('');
  const discovery = useLoad(['social-discovery'], getInitPage);
  const results = useLoad(text ? ['social-search', text] : null, () => searchEverything(text));
  useOnReturn(useIsWatched(), discovery.reload);

  async function onPressFollow(userId: string) {
    if (!(await tryToFollow(userId))) return;
    // Without an answer the page keeps what it shows.
    const people = await fetchPeople().catch(() => undefined);
    discovery.update((shown) => ({ ...shown, ...people }));
  }

  return { text, onSearch, discovery, results, onPressFollow };
}
