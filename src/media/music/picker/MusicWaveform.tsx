/*
 * Draws a track as a strip of bars that slides under a fixed window, where the window covers the
 * part that will play. The drag moves the shared value `start`, in seconds, on the UI thread, and
 * the strip's position is worked out from it without a React render. The parent hears of each move
 * through onScrub and of the final place through onChange.
 */
import { useEffect, useEffectEvent } from 'react';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { clamp, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';

import { waveformBars } from '@/media/music/waveformBars';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

const HEIGHT = 64;
const BAR_PITCH = 4;
const BAR_WIDTH = 2.5;
/**
 * The window takes this share of the width, so that some of the track shows on both sides of it.
 */
const WINDOW_SHARE = 0.62;

interface Props {
  trackId: number;
  trackSec: number;
  clipSec: number;
  startSec: number;
  width: number;
  /** From 0 to 1 across the clip. */
  progress?: number;
  color?: string;
  accent?: string;
  onScrub?: (startSec: number) => void;
  onChange: (startSec: number) => void;
}

function barsPath(trackId: number, stripWidth: number): string {
  return waveformBars(trackId, Math.ceil(stripWidth / BAR_PITCH))
    .map((level, index) => {
      // A quiet bar keeps a height of 4 so that it stays visible. A level of 0.5 gives 28, and (64
      // - 28) / 2 = 18 above it centres the bar.
      const height = Math.max(4, 56 * level);
      return `M${index * BAR_PITCH} ${((HEIGHT - height) / 2).toFixed(1)}h${BAR_WIDTH}v${height.toFixed(1)}h${-BAR_WIDTH}z`;
    })
    .join('');
}

/** A track as bars, which the member drags along under a fixed window. */
export function MusicWaveform({
  trackId,
  trackSec,
  clipSec,
  startSec,
  width,
  progress,
  color = 'rgba(245,240,232,0.55)',
  accent = '#FABE00',
  onScrub,
  onChange,
}: Props) {
  // At least one second, because a track of unknown length has 0 and the scale below divides by
  // the window's seconds.
  const totalSec = Math.max(1, trackSec);
  const windowSec = clamp(clipSec, 1, totalSec);
  const latestStart = totalSec - windowSec;
  const windowWidth = Math.round(width * WINDOW_SHARE);
  // The window always spans the whole clip, so a shorter clip stretches the strip. With a width of
  // 358 the window is 222 wide; 15 seconds then give 14.8 points a second, and a track of 60
  // seconds a strip of 888.
  const pointsPerSec = windowWidth / windowSec;
  const stripWidth = Math.max(windowWidth, Math.round(totalSec * pointsPerSec));
  const start = useSharedValue(Math.min(startSec, latestStart));

  // A new `startSec` alone is the echo of a drag, and must not move the strip.
  const placeStrip = useEffectEvent(() => start.set(Math.min(startSec, latestStart)));
  // Placed anew for another track, clip length or width, as each changes the scale or the latest
  // start. The effect event reads the current `startSec` without making it a dependency.
  useEffect(() => placeStrip(), [trackId, windowSec, width]);

  // A clip as long as the track leaves nowhere to drag to, so the gesture is off.
  const drag = usePanGesture({
    enabled: latestStart > 0,
    minDistance: 2,
    onUpdate: ({ changeX }) => {
      'worklet';
      // Dragging left goes forward in the track: at 14.8 points a second, 29.6 points to the left
      // add 2 seconds.
      start.set(clamp(start.get() - changeX / pointsPerSec, 0, latestStart));
      // Worklets run on the UI thread, so the parent's callbacks have to be scheduled on the React
      // Native one.
      if (onScrub) scheduleOnRN(onScrub, start.get());
    },
    onDeactivate: () => {
      'worklet';
      scheduleOnRN(onChange, start.get());
    },
  });

  // Everything is placed from the centre, so that time runs left to right in every language.
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateX: (stripWidth - windowWidth) / 2 - start.get() * pointsPerSec }],
  }));

  // The marker is placed from the centre as well: a progress of 0.5 leaves it in the middle, and
  // the 4 points taken off keep it inside the window at 0 and 1.
  return (
    <GestureDetector gesture={drag}>
      <View style={[styles.frame, { width }]}>
        <AnimatedView style={sliding}>
          <Svg width={stripWidth} height={HEIGHT}>
            <Path d={barsPath(trackId, stripWidth)} fill={color} />
          </Svg>
        </AnimatedView>
        <View
          style={[
            styles.window,
            { width: windowWidth, borderColor: accent, backgroundColor: withAlpha(accent, 0.18) },
          ]}
        />
        {progress !== undefined && (
          <View
            style={[
              styles.marker,
              { transform: [{ translateX: (clamp(progress, 0, 1) - 0.5) * (windowWidth - 4) }] },
            ]}
          />
        )}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  frame: { height: HEIGHT, alignItems: 'center', overflow: 'hidden' },
  window: { position: 'absolute', height: HEIGHT, borderWidth: 2.5, borderRadius: 4 },
  marker: { position: 'absolute', width: 2, height: HEIGHT, backgroundColor: P.white },
});
