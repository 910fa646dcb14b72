/*
 * Runs the choice of music in a sheet with two steps: a list of library tracks, then the trimming
 * of the chosen one. Steps holds the chosen track, and its presence alone decides which step
 * shows. A finished clip, or null for no music, goes up through onFinish to `finish`, which tells
 * the parent and closes the sheet.
 */
import { useState } from 'react';

import type { PostMusic } from '@/core/media/PostMusic';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { fetchMusicTrack } from '@/media/music/musicApi';
import type { MusicTarget } from '@/media/music/musicClip';
import { MusicCover } from '@/media/music/MusicCover';
import { musicStrings } from '@/media/music/musicStrings';
import type { MusicTrack } from '@/media/music/MusicTrack';
import { trackChanges } from '@/media/music/trackChanges';
import { IconButton } from '@/ui/buttons/IconButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import { TrackList } from './TrackList';
import { TrimStep } from './TrimStep';
import { useTrackLibrary } from './useTrackLibrary';

interface Props extends MusicTarget {
  visible: boolean;
  onClose: () => void;
  /** Null takes the music off. The sheet then calls `onClose` itself. */
  onSelect: (music: PostMusic | null) => void;
}

/** Chooses a library track for a photo or a video, and the part of it that plays. */
export function MusicPicker({ visible, onClose, onSelect, ...target }: Props) {
  const strings = usePack(musicStrings);

  function finish(music: PostMusic | null) {
    // Once the parent has set `visible` to false, a further call, such as a second tap on the
    // button, reports nothing and does not close twice.
    if (!visible) return;
    onSelect(music);
    onClose();
  }

  return (
    <Sheet visible={visible} onClose={onClose} title={strings.musicTitle} scroll={false} height="86%">
      <Steps {...target} onFinish={finish} />
    </Sheet>
  );
}

function Steps({ onFinish, ...target }: MusicTarget & { onFinish: Props['onSelect'] }) {
  const strings = usePack(musicStrings);
  // Held here and not in TrackList, which goes away during the trim step. The search, tab and
  // genre are therefore still there on the way back.
  const library = useTrackLibrary();
  const [chosen, setChosen] = useState<MusicTrack>();
  const { initial } = target;
  // Reads the track of the earlier music, as PostMusic lacks the address and length that trimming
  // needs. The key is null without such music, and `?? 0` merely satisfies the type.
  const current = useLoad(
    initial ? ['music-track', initial.trackId] : null,
    () => fetchMusicTrack(initial?.trackId ?? 0),
    trackChanges,
  ).data;

  // Must stay below the hooks, which have to run in the same order on each render.
  if (chosen)
    return <TrimStep {...target} track={chosen} onBack={() => setChosen(undefined)} onDone={onFinish} />;
  // The earlier music can be trimmed again once its track has loaded and is not locked. Until then
  // its row shows the saved title and does nothing when pressed, but the music can still be
  // removed.
  return (
    <>
      {initial && (
        <View style={styles.current}>
          <ListRow
            leading={<MusicCover genre={current?.genre} id={initial.trackId} borderColor={P.yellow} />}
            title={initial.title ?? strings.soundEyebrow}
            subtitle={strings.musicTrimTitle}
            onPress={current && !current.locked ? () => setChosen(current) : undefined}
            action={<IconButton icon="trash-2" label={strings.musicRemove} onPress={() => onFinish(null)} />}
          />
        </View>
      )}
      <TrackList library={library} onChosen={setChosen} />
    </>
  );
}

const styles = StyleSheet.create({ current: { paddingHorizontal: 16 } });
