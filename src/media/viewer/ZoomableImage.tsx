/*
 * Draws one photo in a frame of the window's size and joins the gestures that act on it. The zoom
 * hook holds the scale and offsets as shared values, the drag hook writes to the same offsets, and
 * the animated style here reads them, so a moving finger causes no React render. Pinch, drag and
 * taps may run at the same time, but of the two taps only one can win.
 */
import { useWindowDimensions } from 'react-native';
import {
  GestureDetector,
  useExclusiveGestures,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import { useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { files } from '@/platform/files';
import { AnimatedView, Image, StyleSheet, View } from '@/ui/primitives';

import { usePhotoDrag, type PhotoDragOptions } from './usePhotoDrag';
import { TAP_MS, TAP_SLOP, useZoom } from './useZoom';

interface Props extends PhotoDragOptions {
  uri: string;
  onTap?: () => void;
}

/** A photo that fills the window. Key it by its item, so that the next one starts unzoomed. */
export function ZoomableImage({ uri, onTap, ...dragOptions }: Props) {
  const { width, height } = useWindowDimensions();
  const zoom = useZoom(width, height);
  const { scale, tx, ty } = zoom;
  const drag = usePhotoDrag(zoom, dragOptions);
  const singleTap = useTapGesture({
    maxDuration: TAP_MS,
    maxDistance: TAP_SLOP,
    // Runs on the UI thread, where `onTap` can't be called directly, so it is handed over to the
    // React Native thread.
    onActivate: () => {
      'worklet';
      if (onTap) scheduleOnRN(onTap);
    },
  });
  // The order is the priority: a single tap counts only once the double tap has failed, so `onTap`
  // comes a moment after the finger lifts.
  const taps = useExclusiveGestures(zoom.doubleTap, singleTap);
  const gestures = useSimultaneousGestures(zoom.pinch, drag, taps);
  // The translations stand before the scale, so offsets stay in screen points: at scale 2.5 a `tx`
  // of 100 moves the photo by 100, not 250. The clamping in `zoomMath` relies on this.
  const placed = useAnimatedStyle(() => ({
    transform: [{ translateX: tx.get() }, { translateY: ty.get() }, { scale: scale.get() }],
  }));

  return (
    <GestureDetector gesture={gestures}>
      <View collapsable={false} style={[styles.page, { width, height }]}>
        <AnimatedView style={[StyleSheet.absoluteFill, styles.photo, placed]}>
          <Image
            aria-hidden
            source={{ uri: files.toUri(uri) }}
            resizeMode="contain"
            style={StyleSheet.absoluteFill}
          />
        </AnimatedView>
      </View>
    </GestureDetector>
  );
}

/**
 * The photo takes no touches itself. They land on the frame, which stays still, so focal points
 * are measured against a fixed box.
 */
const styles = StyleSheet.create({
  page: { overflow: 'hidden' },
  photo: { pointerEvents: 'none' },
});
