/*
 * Draws the top of a sound's page: the cover, which doubles as the preview button, beside the
 * title, artist and track details. The play state lives here and decides whether `useTrackPreview`
 * is given a URL.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { dotted } from '@/core/format/dotted';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { MusicCover } from '@/media/music/MusicCover';
import { fmtDuration } from '@/media/music/musicFormats';
import { musicStrings } from '@/media/music/musicStrings';
import { type MusicTrack, playableUrlOf } from '@/media/music/MusicTrack';
import { useTrackPreview } from '@/media/music/useTrackPreview';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  id: number | undefined;
  track: MusicTrack | null | undefined;
  /** Shown until the track has loaded. */
  title: string;
  artist?: string;
}

export function SoundHead({ id, track, ...known }: Props) {
  const strings = usePack(musicStrings);
  const isFocused = useIsFocused();
  const [isPlaying, setPlaying] = useState(false);
  // Setting state while rendering makes React render again at once with the new value. Because the
  // state itself is reset, the preview does not start again by itself when the member returns to
  // the screen.
  if (isPlaying && !isFocused) setPlaying(false);

  // Stays undefined until a track is there. Without a URL the cover cannot be pressed and carries
  // no play badge.
  const url = track ? playableUrlOf(track) : undefined;
  // A failed preview turns the button back to play.
  useTrackPreview(isPlaying ? url : undefined, { onFailed: () => setPlaying(false) });

  // `||` lets an empty title or artist fall back to the known one too, which `??` would not.
  const title = track?.title || known.title;
  const artist = track?.artist || known.artist;
  const action = isPlaying ? 'pause' : 'play';

  return (
    <View style={styles.head}>
      <Touchable
        accessibilityLabel={fill(isPlaying ? strings.musicPause : strings.musicPlay, { title })}
        disabled={!url}
        onPress={() => setPlaying(!isPlaying)}
      >
        <MusicCover
          genre={track?.genre}
          id={id}
          size={112}
          borderColor={P.edge}
          badge={url ? action : undefined}
        />
      </Touchable>
      <View style={styles.texts}>
        <Typography variant="eyebrow">{strings.soundEyebrow}</Typography>
        <Typography variant="title" numberOfLines={2}>
          {title}
        </Typography>
        {artist ? <Typography variant="strong">{artist}</Typography> : null}
        {track && (
          <Typography variant="caption">{dotted(track.genre, fmtDuration(track.durationSec))}</Typography>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  texts: { flex: 1, gap: 2 },
});
