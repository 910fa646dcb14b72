/*
 * Holds the text and mode of a feed search together with the stored recent terms. Adding, removing
 * and clearing terms all go through showRecents, which puts the list that the storage call
 * resolves with into the loaded data, so the screen shows what was stored.
 */
import { useState } from 'react';

import { useLoad } from '@/lib/useLoad';

import {
  addRecentSearch,
  clearRecentSearches,
  loadRecentSearches,
  removeRecentSearch,
} from './recentSearches';

export type SearchMode = 'people' | 'posts' | 'hashtag';

export function useFeedSearch() {
  const [text, setText] = useState('');
  const [mode, setMode] = useState<SearchMode>('people');
  const recents = useLoad(['recent-searches'], loadRecentSearches);

  const showRecents = (stored: Promise<string[]>) => void stored.then((terms) => recents.update(() => terms));
  const recordSearch = (term: string) => showRecents(addRecentSearch(term));

  function onPickTerm(picked: string) {
    const term = picked.trim();
    if (!term) return;
    setText(term);
    // Only the people mode gives way: picking "#cats" there switches to hashtag, while in posts
    // the mode stays.
    if (term.startsWith('#') && mode === 'people') setMode('hashtag');
    recordSearch(term);
  }

  return {
    text,
    setText,
    mode,
    setMode,
    recordSearch,
    discovery: {
      recents: recents.data ?? [],
      onPickTerm,
      onRemoveRecent: (term: string) => showRecents(removeRecentSearch(term)),
      onClearRecents: () => showRecents(clearRecentSearches()),
    },
  };
}
