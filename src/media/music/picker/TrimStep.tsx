/*
 * Lets the member set which part of a track plays, and how loud, while that part is previewed. The
 * choices live in `clip`, which starts from the earlier music if there is any; the waveform, the
 * time label and the preview are all drawn from it. During a drag a separate scrub time takes over
 * the label, and letting go writes it into `clip`. Nothing leaves this step until the member
 * confirms, when toPostMusic turns `clip` into the music of the post.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { dotted } from '@/core/format/dotted';
import type { PostMusic } from '@/core/media/PostMusic';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import {
  CLIP_LENGTHS,
  type MusicClip,
  type MusicTarget,
  initialClip,
  startOf,
  toPostMusic,
} from '@/media/music/musicClip';
import { MusicCover } from '@/media/music/MusicCover';
import { fmtDuration } from '@/media/music/musicFormats';
import { musicStrings } from '@/media/music/musicStrings';
import { type MusicTrack, playableUrlOf } from '@/media/music/MusicTrack';
import { TrackCredit } from '@/media/music/TrackCredit';
import { useTrackPreview } from '@/media/music/useTrackPreview';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { pair } from '@/ui/buttons/pair';
import { Slider } from '@/ui/inputs/Slider';
import { ChipRow } from '@/ui/list/ChipRow';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { MusicWaveform } from './MusicWaveform';

/**
 * Also taken off both sides of the waveform's width, so the two stay in line: a screen of 390
 * leaves 390 - 32 = 358.
 */
const GUTTER = 16;

interface Props extends MusicTarget {
  track: MusicTrack;
  onBack: () => void;
  onDone: (music: PostMusic) => void;
}

export function TrimStep({ track, onBack, onDone, ...target }: Props) {
  const common = useStrings();
  const strings = usePack(musicStrings);
  const { width } = useWindowDimensions();
  // Worked out once, on mounting. Another track needs a fresh mount, which the picker gives by
  // going back to the list in between.
  const [clip, setClip] = useState(() => initialClip(track.id, target));
  // Set only while the strip is being dragged.
  const [scrubSec, setScrubSec] = useState<number>();
  const [progress, setProgress] = useState(0);
  // Builds on the latest state, so that two changes in quick succession do not undo each other.
  const change = (part: Partial<MusicClip>) => setClip((now) => ({ ...now, ...part }));

  const { clipSec, musicVolume, originalVolume } = clip;
  // Limits the start to what the clip length allows, but leaves the stored one as it is. In a
  // track of 60 seconds a start of 50 becomes 30 for a clip of 30 seconds, and is 50 again once 5
  // seconds are chosen.
  const startSec = startOf(track, clip);
  // `??` and not `||`, because dragging to the very start gives a valid 0.
  const shownSec = scrubSec ?? startSec;
  // Follows `startSec` and not the scrub time, so the preview does not jump with each move of the
  // finger.
  useTrackPreview(playableUrlOf(track), {
    volume: musicVolume,
    clip: { startSec, clipSec },
    onProgress: setProgress,
  });

  // Ends the drag. React applies both updates in one render, so the label does not flash back to
  // the old start.
  function settle(seconds: number) {
    setScrubSec(undefined);
    change({ startSec: seconds });
  }

  // The choice of length is for photos, as a video's clip is as long as the video, and the volume
  // of the original sound is for videos. The end time is capped at the track's length: a track of
  // 8 seconds with a clip of 15 shows 8 as its end.
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <ListRow
          leading={<MusicCover genre={track.genre} id={track.id} size={56} borderColor={P.edge} />}
          title={track.title}
          subtitle={dotted(track.artist, track.genre)}
        />
        {!target.isVideo && (
          <ChipRow>
            {CLIP_LENGTHS.map((n) => (
              <Chip
                key={n}
                label={fill(strings.musicClipLength, { n })}
                selected={n === clipSec}
                onPress={() => change({ clipSec: n })}
              />
            ))}
          </ChipRow>
        )}
        <View style={styles.waveform}>
          <MusicWaveform
            trackId={track.id}
            trackSec={track.durationSec}
            clipSec={clipSec}
            startSec={startSec}
            width={width - 2 * GUTTER}
            progress={progress}
            onScrub={setScrubSec}
            onChange={settle}
          />
        </View>
        <Typography
          variant="strong"
          center
        >{`${fmtDuration(shownSec)} – ${fmtDuration(Math.min(track.durationSec, shownSec + clipSec))}`}</Typography>
        <Typography variant="caption" center>
          {strings.musicDragHint}
        </Typography>
        <Volume
          label={strings.musicVolume}
          value={musicVolume}
          onChange={(value) => change({ musicVolume: value })}
        />
        {target.isVideo && (
          <Volume
            label={strings.musicOriginalVolume}
            value={originalVolume}
            onChange={(value) => change({ originalVolume: value })}
          />
        )}
        <TrackCredit track={track} />
      </ScrollView>
      <View style={[pair.row, styles.actions]}>
        <BrandButton variant="secondary" title={strings.musicChange} onPress={onBack} style={pair.half} />
        <BrandButton
          title={common.Done}
          onPress={() => onDone(toPostMusic(track, target.isVideo, clip))}
          style={pair.half}
        />
      </View>
    </>
  );
}

/**
 * The slider moves in steps of 0.01, so each step changes the percentage by one.
 */
function Volume(props: { label: string; value: number; onChange: (value: number) => void }) {
  return (
    <View>
      <View style={styles.volumeLine}>
        <Typography variant="strong">{props.label}</Typography>
        <Typography variant="caption">{`${Math.round(props.value * 100)}%`}</Typography>
      </View>
      <Slider {...props} step={0.01} />
    </View>
  );
}

/**
 * The actions sit outside the scrolled content and need the gutter of their own.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: GUTTER, gap: 8 },
  waveform: { paddingVertical: 12, borderRadius: 16, backgroundColor: P.black },
  volumeLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  actions: { paddingHorizontal: GUTTER, paddingTop: 12 },
});
