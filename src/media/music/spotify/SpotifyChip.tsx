/*
 * Shows one chosen song as a rounded chip with its cover, name and artists, and a button to remove
 * it. It keeps no state: the caller owns the song and must take it away when onRemove is called.
 */
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import type { SpotifyTrack } from './searchSpotify';
import { SongCover } from './SongCover';

interface Props {
  /**
   * Just the fields that are drawn, so a song without an id or a link fits too.
   */
  track: Pick<SpotifyTrack, 'name' | 'artists' | 'image'>;
  onRemove: () => void;
}

export function SpotifyChip({ track, onRemove }: Props) {
  const strings = useStrings();
  return (
    <View style={styles.chip}>
      <ListRow
        leading={<SongCover uri={track.image} />}
        title={track.name}
        subtitle={dotted(track.artists, 'Spotify')}
        action={<IconButton icon="x" label={strings.remove} onPress={onRemove} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { paddingStart: 12, borderRadius: 16, backgroundColor: P.surfaceAlt },
});
