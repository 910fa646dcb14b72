/*
 * Shows the track library with its search field, tabs and genre chips, and plays a preview of one
 * track at a time. What is searched, filtered and saved lives in the library that the parent
 * passes in, so it outlasts this view; the previewed track is the list's own state and ends with
 * it. A row reports a chosen track straight to the parent through onChosen.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { musicStrings } from '@/media/music/musicStrings';
import { type MusicTrack, playableUrlOf } from '@/media/music/MusicTrack';
import { useTrackPreview } from '@/media/music/useTrackPreview';
import { Chip } from '@/ui/buttons/Chip';
import { ChipRow } from '@/ui/list/ChipRow';
import { PagedList } from '@/ui/list/PagedList';
import { SearchInput } from '@/ui/list/SearchInput';
import { type Tab, TabStrip } from '@/ui/list/TabStrip';
import { StyleSheet } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';

import { TrackRow } from './TrackRow';
import type { LibraryTab, TrackLibrary } from './useTrackLibrary';

interface Props {
  library: TrackLibrary;
  onChosen: (track: MusicTrack) => void;
}

export function TrackList({ library, onChosen }: Props) {
  const strings = usePack(musicStrings);
  // One value for the whole list, so starting a second preview replaces the first.
  const [playing, setPlaying] = useState<MusicTrack>();
  // Without a playing track no address is passed. A failed preview clears the state, so that its
  // row goes back to showing play.
  useTrackPreview(playing && playableUrlOf(playing), { onFailed: () => setPlaying(undefined) });

  const tabs: Tab<LibraryTab>[] = [
    { key: 'default', label: strings.musicForYou },
    { key: 'trending', label: strings.musicTrending },
    { key: 'new', label: strings.musicNew },
    { key: 'saved', label: strings.musicSaved },
  ];
  // Tells an empty collection from saved tracks that the search or genre hides. Only the first
  // gets the extra line in the empty state.
  const hasSavedNothing = library.tab === 'saved' && library.savedIds.size === 0;

  // A press on the row that is playing clears the preview, and a press on another row moves it
  // there. Rows are matched by id and not by object, so the mark holds when the list is loaded
  // again with new objects.
  return (
    <>
      <SearchInput
        value={library.text}
        onChangeText={library.setText}
        placeholder={strings.musicSearch}
        style={styles.search}
      />
      <TabStrip tabs={tabs} selected={library.tab} onSelect={library.setTab} />
      <ChipRow>
        {library.genres.map((name) => (
          <Chip
            key={name}
            label={name}
            selected={name === library.genre}
            onPress={() => library.toggleGenre(name)}
          />
        ))}
      </ChipRow>
      <PagedList
        source={library.source}
        items={library.tracks}
        refreshable={false}
        keyboardDismissMode="on-drag"
        empty={
          <EmptyState
            icon="music"
            title={strings.musicNoResults}
            subtitle={hasSavedNothing ? strings.musicNoSaved : undefined}
          />
        }
        renderItem={({ item }) => (
          <TrackRow
            track={item}
            isPlaying={item.id === playing?.id}
            isSaved={library.savedIds.has(item.id)}
            onChosen={onChosen}
            onTogglePreview={() => setPlaying(playing?.id === item.id ? undefined : item)}
          />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({ search: { marginHorizontal: 16 } });
