import { useState } from 'react';

import { ONCE } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';

import { getInitPage, searchEverything, tryToFollow } from './socialSearchApi';

export function useSocialSearch() {
  const [text, onSearch] = useState('');
  const term = text.trim();
  // Never anew: the server takes out whoever is followed, and the next tap would meet somebody else.
  const discovery = useLoad([ONCE, 'social-discovery'], getInitPage);
  const results = useLoad(term ? ['social-search', term] : null, () => searchEverything(term));

  return { text, onSearch, discovery, results, onPressFollow: tryToFollow };
}
