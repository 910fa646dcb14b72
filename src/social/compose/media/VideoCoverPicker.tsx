/*
 * Lets the member slide through a paused video and choose one frame by its time. `timeMs` is the
 * single source for the slider, the clock and the result, and `showFrame` keeps the player in step
 * with it. The slider waits until the video has loaded and its length is known. Closing without
 * Done reports nothing.
 */
import { useRef, useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import type { VideoPlayerHandle } from '@/platform/video/VideoPlayerProps';
import { composeStrings } from '@/social/compose/composeStrings';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { Slider } from '@/ui/inputs/Slider';
import { Modal, StyleSheet, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { Typography } from '@/ui/text/Typography';

const PORTRAIT_RATIO = 9 / 16;
/** There may be no frame at the very end. */
const END_MARGIN_MS = 50;

interface Props {
  uri: string;
  ratio?: number;
  /**
   * Milliseconds, as in `onPick`; the player itself counts in seconds.
   */
  initialMs?: number;
  onClose: () => void;
  onPick: (timeMs: number) => void;
}

/** As in "1:02.0". */
function clockText(ms: number): string {
  // Rounding to tenths comes before the split into minutes, so that the carry works: 59,960 ms
  // becomes 600 tenths and reads "1:00.0", never "0:60.0". The padding gives "02.0" for two
  // seconds, which keeps the width steady.
  const tenths = Math.round(ms / 100);
  return `${Math.floor(tenths / 600)}:${((tenths % 600) / 10).toFixed(1).padStart(4, '0')}`;
}

/** Chooses the frame that stands for a video. */
export function VideoCoverPicker({ uri, ratio = PORTRAIT_RATIO, initialMs = 0, onClose, onPick }: Props) {
  const common = useStrings();
  const strings = usePack(composeStrings);
  const player = useRef<VideoPlayerHandle>(null);
  const [timeMs, setTimeMs] = useState(initialMs);
  // Zero means not loaded yet and disables the slider. A video of 10,000 ms then allows up to
  // 9,950; the lower bound of 1 keeps the range from being empty before loading or for a tiny
  // clip.
  const [lengthMs, setLengthMs] = useState(0);
  const [stage, setStage] = useState({ width: 0, height: 0 });
  // The largest box of the given ratio that fits the stage. In 300 by 400, a 9:16 video gets width
  // 225 and the full height, while a 16:9 one gets width 300 and height 168.75. It is zero until
  // the first layout.
  const width = Math.min(stage.width, stage.height * ratio);

  // The player is paused, so the seek is what changes the picture; the state alone would move only
  // the slider and the clock.
  function showFrame(ms: number) {
    setTimeMs(ms);
    player.current?.seek(ms / 1000);
  }

  // Done on an untouched slider also counts as a choice and reports the starting time, 0 by
  // default.
  function pick() {
    onPick(Math.round(timeMs));
    onClose();
  }

  return (
    <Modal animationType="slide" aria-label={strings.vcTitle} onRequestClose={onClose}>
      <DarkScreen
        title={strings.vcTitle}
        onClose={onClose}
        right={<MediaChip label={common.Done} onPress={pick} />}
      >
        <View style={styles.stage} onLayout={({ nativeEvent }) => setStage(nativeEvent.layout)}>
          <VideoPlayer
            ref={player}
            uri={uri}
            paused
            muted
            mixWithOthers
            contentFit="cover"
            onLoad={({ durationSeconds }) => {
              // The starting time is sought once the video has loaded. Without this, a picker
              // opened at 5,000 ms would show "0:05.0" beside a frame that nobody had sought.
              setLengthMs(durationSeconds * 1000);
              showFrame(timeMs);
            }}
            style={[styles.frame, { width, height: width / ratio }]}
          />
        </View>
        <Typography variant="caption" color="white" center style={styles.hint}>
          {strings.vcHint}
        </Typography>
        <View style={styles.row}>
          <Typography variant="mono" color="white">
            {clockText(timeMs)}
          </Typography>
          <Slider
            label={strings.vcTitle}
            value={timeMs}
            valueText={clockText(timeMs)}
            max={Math.max(1, lengthMs - END_MARGIN_MS)}
            step={1}
            disabled={lengthMs === 0}
            onChange={showFrame}
            style={styles.slider}
          />
          <Typography variant="mono" color="white">
            {clockText(lengthMs)}
          </Typography>
        </View>
      </DarkScreen>
    </Modal>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', marginHorizontal: 24 },
  frame: { borderRadius: 16, overflow: 'hidden' },
  hint: { margin: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  slider: { flex: 1 },
});
