import { useState } from 'react';

import { ONCE } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

import { getInitPage, searchEverything, tryToFollow } from './socialSearchApi';

export function useSocialSearch() {
  const [text, onSearch] = useState('');
  const discovery = useLoad([ONCE, 'social-discovery'], getInitPage);
  const results = useLoad(text ? ['social-search', text] : null, () => searchEverything(text));
  useOnReturn(useIsWatched(), discovery.reload);

  // Everybody keeps their place until the member comes back, or the next tap would meet somebody else.
  return { text, onSearch, discovery, results, onPressFollow: tryToFollow };
}
