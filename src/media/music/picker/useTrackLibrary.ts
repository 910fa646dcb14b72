/*
 * Feeds a music picker from one of two sources: pages fetched from the server in the chosen order,
 * or the list saved on the phone. The trimmed, delayed search text and the genre go into the
 * request and also into a local filter, so saved tracks obey the same search without a request.
 */
import { useEffect, useState } from 'react';

import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { usePagedList } from '@/lib/usePagedList';
import { useStore } from '@/lib/useStore';
import { type MusicSort, fetchMusicGenres, fetchMusicTracks } from '@/media/music/musicApi';
import { matchesFilter } from '@/media/music/MusicTrack';
import { loadSavedTracks, savedTracks } from '@/media/music/savedTracks';
import { trackChanges } from '@/media/music/trackChanges';

const PAGE_SIZE = 40;
const SEARCH_DELAY_MS = 300;

/** The server's library in one of its orders, or the phone's saved tracks. */
export type LibraryTab = MusicSort | 'saved';

export function useTrackLibrary() {
  const [tab, setTab] = useState<LibraryTab>('default');
  const [text, setText] = useState('');
  const [genre, setGenre] = useState<string>();
  const filter = { q: useDebouncedValue(text.trim(), SEARCH_DELAY_MS), genre };
  const sort = tab === 'saved' ? undefined : tab;

  const genres = useLoad(['music-genres'], fetchMusicGenres);
  const saved = useStore(savedTracks) ?? [];
  useEffect(() => void loadSavedTracks(), []);

  // The pager keeps what the filter hides, so its offset counts every track received.
  const source = usePagedList(
    sort ? ['music', sort, filter] : null,
    async (_page, { offset }) => {
      const items = await fetchMusicTracks({ ...filter, sort, limit: PAGE_SIZE, offset });
      // A full page is taken to mean that more may follow: 40 items ask for another page, 39 end
      // the list. A result of exactly 80 tracks costs one more, empty request.
      return { items, hasMore: items.length === PAGE_SIZE };
    },
    trackChanges,
  );

  return {
    tab,
    setTab,
    text,
    setText,
    genre,
    genres: genres.data ?? [],
    // Choosing the genre that is already chosen clears it.
    toggleGenre: (name: string) => setGenre(name === genre ? undefined : name),
    source: sort ? source : { ...source, status: 'ready' as const },
    tracks: (sort ? source.items : saved).filter((entry) => matchesFilter(entry, filter)),
    savedIds: new Set(saved.map(({ id }) => id)),
  };
}

export type TrackLibrary = ReturnType<typeof useTrackLibrary>;
