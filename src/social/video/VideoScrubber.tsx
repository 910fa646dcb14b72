/*
 * Draws the seek bar of a video and turns drags and screen reader actions into positions in
 * seconds. The shared value `progress`, a share from 0 to 1, is what the bar shows; `setProgress`,
 * the pan gesture and the accessibility actions all write it. `heldAt` is React state beside it:
 * while it is set, the bubble and knob show and playback updates are ignored. Both ways of seeking
 * end in `onScrubEnd`, but only a drag calls `onScrubStart` first.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import type { AccessibilityActionEvent } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { clamp, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { usePack } from '@/i18n/usePack';
import { fmtTime } from '@/media/video/fmtTime';
import { videoStrings } from '@/media/video/videoStrings';
import { direction } from '@/platform/direction';
import { AnimatedView, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { horizontalScale } from '@/ui/theme/scaling';

/**
 * Also sets the touch area's height: two margins plus the 5 of the track at its thickest, so the
 * finger has room above and below the thin bar.
 */
const MARGIN = horizontalScale(10);
const KNOB_SIZE = horizontalScale(14);

const SPOKEN_ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];
const SPOKEN_STEPS = 20;

export interface VideoScrubberHandle {
  setProgress: (seconds: number) => void;
}

interface Props {
  /**
   * Receives `setProgress`, which expects seconds, not a share.
   */
  ref: Ref<VideoScrubberHandle>;
  /** In seconds. */
  duration: number;
  bottomInset: number;
  onScrubStart: () => void;
  onScrubEnd: (seconds: number) => void;
}

/**
 * Progress comes in through the handle and moves an animated value, so playback draws nothing again but what a screen
 * reader says, once for each of its steps.
 */
export function VideoScrubber({ ref, duration, bottomInset, onScrubStart, onScrubEnd }: Props) {
  const strings = usePack(videoStrings);
  const progress = useSharedValue(0);
  const trackWidth = useSharedValue(0);
  /** The second under the finger, while there is one. */
  const [heldAt, setHeldAt] = useState<number | null>(null);
  // Compared with null because 0 is a valid held second, at the very start of the track.
  const isScrubbing = heldAt !== null;
  const [spokenAt, setSpokenAt] = useState(0);
  // A twentieth of the video, but at least a second: 3 s for a video of 60 s, 1 s for one of 10 s.
  // It is both the distance between spoken updates and the jump of one accessibility action.
  const spokenStep = Math.max(1, duration / SPOKEN_STEPS);
  const second = heldAt ?? Math.floor(spokenAt);
  const { isRTL } = direction;

  // Has no dependency list, so each render makes a new handle whose `setProgress` sees the current
  // `isScrubbing` and `spokenAt`.
  useImperativeHandle(ref, () => ({
    setProgress(seconds) {
      // Without this, playback would pull the bar away from the finger.
      if (isScrubbing) return;
      progress.set(clamp(seconds / duration, 0, 1));
      if (Math.abs(seconds - spokenAt) >= spokenStep) setSpokenAt(seconds);
    },
  }));

  const follow = ({ x }: { x: number }) => {
    'worklet';
    // The width is 0 until the first layout, and dividing by it would give no usable share. The
    // clamp holds a finger that slides past either end at 0 or 1.
    const share = trackWidth.get() > 0 ? clamp(x / trackWidth.get(), 0, 1) : 0;
    // `x` counts from the left, while the bar fills from the right in RTL: a touch at a quarter of
    // the width means 0.75 there.
    progress.set(isRTL ? 1 - share : share);
    // Whole seconds keep React from rendering for each small movement, since setting the same
    // number again changes nothing.
    scheduleOnRN(setHeldAt, Math.floor(progress.get() * duration));
  };
  const scrub = usePanGesture({
    minDistance: 0,
    onBegin: (event) => {
      'worklet';
      scheduleOnRN(onScrubStart);
      follow(event);
    },
    onUpdate: follow,
    // Runs for a cancelled gesture too, so each `onScrubStart` is followed by an `onScrubEnd`. The
    // position passed on is the exact one, not the floored second in the bubble.
    onFinalize: () => {
      'worklet';
      scheduleOnRN(setHeldAt, null);
      scheduleOnRN(onScrubEnd, progress.get() * duration);
    },
  });
  function actForScreenReader({ nativeEvent: { actionName } }: AccessibilityActionEvent) {
    const step = actionName === 'increment' ? spokenStep : -spokenStep;
    // At half of a 100 s video one increment gives 50 + 5 = 55 s. The clamp stops at either end.
    const seconds = clamp(progress.get() * duration + step, 0, duration);
    progress.set(seconds / duration);
    // Updates the spoken value at once; playback alone would do so only after a full step.
    setSpokenAt(seconds);
    onScrubEnd(seconds);
  }
  const filled = useAnimatedStyle(() => ({ width: `${Math.round(progress.get() * 100)}%` }));

  return (
    <GestureDetector gesture={scrub}>
      <View
        accessible
        role="slider"
        aria-label={strings.position}
        aria-valuemin={0}
        aria-valuemax={Math.floor(duration)}
        aria-valuenow={second}
        aria-valuetext={fmtTime(second)}
        accessibilityActions={SPOKEN_ACTIONS}
        onAccessibilityAction={actForScreenReader}
        onLayout={({ nativeEvent }) => trackWidth.set(nativeEvent.layout.width)}
        style={[styles.area, { bottom: bottomInset }]}
      >
        {isScrubbing && (
          <Text style={styles.bubble}>
            {fmtTime(heldAt)} <Text style={styles.total}>{`/ ${fmtTime(duration)}`}</Text>
          </Text>
        )}
        <View style={[styles.track, { height: isScrubbing ? 5 : 3 }]}>
          <AnimatedView style={[styles.fill, filled]}>
            {isScrubbing && <View style={styles.knob} />}
          </AnimatedView>
        </View>
      </View>
    </GestureDetector>
  );
}

/**
 * The knob hangs half its own size beyond the end of the fill, which centres it on the current
 * position.
 */
const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    start: MARGIN,
    end: MARGIN,
    height: 2 * MARGIN + 5,
    justifyContent: 'center',
  },
  track: { borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.3)' },
  fill: { height: '100%', justifyContent: 'center', borderRadius: 3, backgroundColor: P.white },
  knob: {
    position: 'absolute',
    end: -KNOB_SIZE / 2,
    width: KNOB_SIZE,
    height: KNOB_SIZE,
    borderRadius: KNOB_SIZE / 2,
    backgroundColor: P.white,
  },
  bubble: {
    position: 'absolute',
    bottom: 40,
    alignSelf: 'center',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 12,
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 18,
    writingDirection: 'ltr',
    color: P.white,
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
  total: { color: 'rgba(255,255,255,0.6)' },
});
