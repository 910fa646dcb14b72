import { Image } from 'expo-image';
import { useEffect } from 'react';
import {
  GestureDetector,
  useCompetingGestures,
  usePanGesture,
  useTapGesture,
} from 'react-native-gesture-handler';
import { clamp, type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { type CanvasGestures, type CanvasPinch, useCanvasPinchTarget } from '@/media/editor/canvasPinch';
import { files } from '@/platform/files';
import type { BaseTransform } from '@/social/stories/editor/BaseTransform';
import { MAX_ZOOM, MIN_ZOOM } from '@/social/stories/editor/StoryWork';
import type { CanvasSize } from '@/social/stories/editor/strokes';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';

export const PHOTO_TARGET = '__photo__';

interface Props extends CanvasSize {
  uri: string;
  base: BaseTransform;
  /** Shared with the zoom slider. */
  zoom: SharedValue<number>;
  isMovable: boolean;
  pinch: CanvasPinch;
  canvasGestures: CanvasGestures;
  onChange: (base: BaseTransform) => void;
  onTap: () => void;
}

/** The story's photo, placed as the export will place it. */
export function BasePhoto({
  uri,
  width,
  height,
  base,
  zoom,
  isMovable,
  pinch,
  canvasGestures,
  onChange,
  onTap,
}: Props) {
  const x = useSharedValue(base.x);
  const y = useSharedValue(base.y);
  const rotation = useSharedValue(base.rotation);

  useEffect(() => {
    x.set(base.x);
    y.set(base.y);
    zoom.set(base.zoom);
    rotation.set(base.rotation);
  }, [base, x, y, zoom, rotation]);

  const save = () => onChange({ x: x.get(), y: y.get(), zoom: zoom.get(), rotation: rotation.get() });
  useCanvasPinchTarget(pinch, PHOTO_TARGET, zoom, rotation, MIN_ZOOM, MAX_ZOOM, save);

  const drag = usePanGesture({
    enabled: isMovable,
    maxPointers: 1,
    simultaneousWith: [canvasGestures.pinch, canvasGestures.rotate],
    onUpdate: ({ changeX, changeY }) => {
      'worklet';
      // Some of the photo always stays within reach.
      const reach = Math.max(1, zoom.get()) / 2;
      x.set(clamp(x.get() + changeX / width, -reach, reach));
      y.set(clamp(y.get() + changeY / height, -reach, reach));
    },
    onDeactivate: () => {
      'worklet';
      scheduleOnRN(save);
    },
  });
  const tap = useTapGesture({ runOnJS: true, onActivate: () => onTap() });
  const gesture = useCompetingGestures(drag, tap);

  const placed = useAnimatedStyle(() => ({
    transform: [
      { translateX: x.get() * width },
      { translateY: y.get() * height },
      { rotate: `${rotation.get()}rad` },
      { scale: zoom.get() },
    ],
  }));

  return (
    <GestureDetector gesture={gesture}>
      <View collapsable={false} style={StyleSheet.absoluteFill}>
        <AnimatedView style={[styles.fill, placed]}>
          <Image
            source={{ uri: files.toUri(uri) }}
            accessibilityLabel=""
            draggable={false}
            contentFit="contain"
            allowDownscaling={false}
            style={styles.fill}
          />
        </AnimatedView>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
