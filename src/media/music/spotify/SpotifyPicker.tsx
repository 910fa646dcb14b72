/*
 * Shows a sheet in which a Spotify song is searched and picked. Typed text is trimmed and delayed
 * into a query, the query is the key of the load, and the load's outcome decides between rows, a
 * hint and an error with Retry. A picked song goes to the caller before the sheet asks to be
 * closed.
 */
import { useState } from 'react';

import { dotted } from '@/core/format/dotted';
import { formatDuration } from '@/core/format/formatDuration';
import { usePack } from '@/i18n/usePack';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { FlashList } from '@/platform/FlashList';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { ErrorState } from '@/ui/states/ErrorState';
import { Typography } from '@/ui/text/Typography';

import { type SpotifyTrack, searchFailureKey, searchSpotify } from './searchSpotify';
import { SongCover, SpotifyBadge } from './SongCover';
import { spotifyStrings } from './spotifyStrings';

const MIN_QUERY_LENGTH = 2;
const SEARCH_DELAY_MS = 350;

interface Props {
  visible: boolean;
  onPick: (track: SpotifyTrack) => void;
  onClose: () => void;
}

export function SpotifyPicker({ visible, onPick, onClose }: Props) {
  const strings = usePack(spotifyStrings);

  function pick(song: SpotifyTrack) {
    onPick(song);
    onClose();
  }

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      leading={<SpotifyBadge />}
      title={strings.spTitle}
      scroll={false}
    >
      <SongSearch onPick={pick} />
    </Sheet>
  );
}

function SongSearch({ onPick }: Pick<Props, 'onPick'>) {
  const strings = usePack(spotifyStrings);
  const [text, setText] = useState('');
  const query = useDebouncedValue(text.trim(), SEARCH_DELAY_MS);
  // Both the settled query and the text now in the box must be long enough. When "updraft" is cut
  // to "u", the query stays "updraft" for 350 ms, but min(7, 1) is 1, so the search is dropped at
  // once. While "up" is fresh, the query is still empty and nothing is sent.
  const isSearchable = Math.min(query.length, text.trim().length) >= MIN_QUERY_LENGTH;
  const songs = useLoad(isSearchable ? ['spotify', query] : null, () => searchSpotify(query));
  // Shared by the Retry button and the keyboard's submit key.
  const retry = () => void songs.reload();

  const hint = (message: string) => (
    <Typography color="mute" center style={styles.hint}>
      {message}
    </Typography>
  );
  // Stands in for the rows when the list is empty. The list is given no rows after an error, so a
  // failure is not hidden behind older results. Loading draws nothing here, because the search box
  // already shows that it is busy.
  const placeholder = songs.error ? (
    <ErrorState
      title={strings[searchFailureKey(songs.error)]}
      message=""
      retryLabel={strings.obRetry}
      onRetry={retry}
    />
  ) : (
    { idle: hint(strings.spTypeHint), ready: hint(strings.spNoResults), loading: null, failed: null }[
      songs.status
    ]
  );

  return (
    <View style={styles.body}>
      <SearchInput
        autoFocus
        autoCorrect={false}
        submitBehavior="submit"
        placeholder={strings.spSearchPh}
        value={text}
        busy={songs.status === 'loading'}
        onChangeText={setText}
        onSubmitEditing={retry}
      />
      <FlashList
        data={songs.error ? [] : songs.data}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        ListEmptyComponent={placeholder}
        renderItem={({ item }) => (
          <ListRow
            leading={<SongCover uri={item.image} />}
            title={item.explicit ? `🅴 ${item.name}` : item.name}
            subtitle={dotted(item.artists, item.album)}
            value={formatDuration(item.durationMs)}
            onPress={() => onPick(item)}
          />
        )}
      />
      <Typography variant="caption" center>
        {strings.spNote}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, gap: 8, paddingHorizontal: 16 },
  hint: { paddingVertical: 32 },
});
