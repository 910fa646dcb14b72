/*
 * Draws the crop frame over the picture and turns drags into new edges. A drag remembers the frame
 * and the touch point at its start, and `dragFrame` works out each update from these and the whole
 * distance moved since. Everything is kept in fractions of the picture, and `width` and `height`
 * convert from and to layout units.
 */
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import type { Size } from '@/platform/compression';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { type CropFrame, WHOLE_PICTURE, dragFrame } from './cropFrame';

/**
 * How far inside an edge a touch still grabs it, in layout units. On a picture 320 wide that is a
 * fraction of 0.1.
 */
const REACH = 32;

/** The frame over a picture: its edges resize it, and its middle moves it. */
export function CropWindow({ frame, width, height }: Size & { frame: SharedValue<CropFrame> }) {
  const start = useSharedValue({ frame: WHOLE_PICTURE, x: 0, y: 0 });

  const drag = usePanGesture({
    minDistance: 0,
    onBegin: ({ x, y }) => {
      'worklet';
      // Updates build on this snapshot and not on the last frame, so movement cut off at a limit
      // does not pile up.
      start.set({ frame: frame.get(), x: x / width, y: y / height });
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      const shift = { x: translationX / width, y: translationY / height };
      // On a width of 320, a touch at x 16 is 0.05 and within reach of a left edge at 0; a drag of
      // 64 then moves that edge to 0.2.
      frame.set(dragFrame(start.get().frame, start.get(), shift, { x: REACH / width, y: REACH / height }));
    },
  });

  // The area centres the window, so the shift is counted from the middle of the picture. With left
  // 0.2 and right 1 on a width of 320, the window is 256 wide and moves 32 to the right, which
  // puts its left edge at 64.
  const placement = useAnimatedStyle(() => {
    const { left, top, right, bottom } = frame.get();
    return {
      width: (right - left) * width,
      height: (bottom - top) * height,
      transform: [
        { translateX: ((left + right - 1) * width) / 2 },
        { translateY: ((top + bottom - 1) * height) / 2 },
      ],
    };
  });

  return (
    <GestureDetector gesture={drag}>
      <View collapsable={false} style={styles.area}>
        <AnimatedView style={[styles.window, placement]}>
          <View style={styles.columns} />
          <View style={styles.rows} />
        </AnimatedView>
      </View>
    </GestureDetector>
  );
}

const GUIDE = { position: 'absolute', borderColor: 'rgba(255,255,255,0.5)' } as const;

/**
 * The wide shadow darkens all that lies outside the window, and the area's `overflow` cuts it off
 * at the picture's edge.
 */
const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  window: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 1,
    borderColor: P.white,
    boxShadow: '0 0 0 1000px rgba(0,0,0,0.6)',
  },
  columns: { ...GUIDE, width: '33%', height: '100%', borderStartWidth: 1, borderEndWidth: 1 },
  rows: { ...GUIDE, width: '100%', height: '33%', borderTopWidth: 1, borderBottomWidth: 1 },
});
