/*
 * Shows a room's video track in a clipped frame and lets the member scale and shift it. Pinch and
 * double tap come from `useZoom`, while the drag is built here and moves the `tx` and `ty` which
 * that hook hands out. The animated style reads these shared values and places the layer around
 * the video, without a React render.
 */
import { useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture, useSimultaneousGestures } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { useZoom } from '@/media/viewer/useZoom';
import { clampOffset } from '@/media/viewer/zoomMath';
import { RoomVideo } from '@/platform/mediaRoom';
import type { VideoTrack } from '@/platform/mediaRoom/MediaRoom';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';

interface Props {
  track: VideoTrack;
  fit: 'cover' | 'contain';
  mirror?: boolean;
  maxScale?: number;
  doubleTapScale?: number;
}

/** A video that fills its place, to be pinched, moved within its edges and tapped twice. */
export function ZoomableVideo({ track, fit, mirror, ...limits }: Props) {
  const { width, height } = useWindowDimensions();
  const { scale, savedScale, tx, ty, pinch, doubleTap } = useZoom(width, height, limits);
  const start = useSharedValue({ x: 0, y: 0 });
  const pan = usePanGesture({
    averageTouches: true,
    onActivate: () => {
      'worklet';
      // The translation of a drag counts from its beginning, so the offset of that moment is kept:
      // from 40, a drag of 25 asks for 65, before the clamp.
      start.set({ x: tx.get(), y: ty.get() });
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      if (savedScale.get() <= 1) return;
      tx.set(clampOffset(start.get().x + translationX, width, savedScale.get()));
      ty.set(clampOffset(start.get().y + translationY, height, savedScale.get()));
    },
  });
  const gestures = useSimultaneousGestures(pinch, pan, doubleTap);
  // Shifting stands before scaling, so an offset is in screen points: 50 stays 50 at scale 2,
  // where the other order would make it 100.
  const placed = useAnimatedStyle(() => ({
    transform: [{ translateX: tx.get() }, { translateY: ty.get() }, { scale: scale.get() }],
  }));

  return (
    <GestureDetector gesture={gestures}>
      <View collapsable={false} style={styles.frame}>
        <AnimatedView style={[StyleSheet.absoluteFill, styles.picture, placed]}>
          <RoomVideo track={track} fit={fit} mirror={mirror} style={StyleSheet.absoluteFill} />
        </AnimatedView>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  picture: { pointerEvents: 'none' },
});
