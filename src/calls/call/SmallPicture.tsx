import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SPRING } from '@/media/viewer/useZoom';
import { fixedDirection } from '@/platform/direction';
import { Touchable } from '@/ui/buttons/Touchable';
import { useStillPress } from '@/ui/buttons/useStillPress';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';

import { CallTile, type TileProps } from './CallTile';
import { type Corner, cornersOf, nearestCorner, SMALL } from './corners';

interface Props extends TileProps {
  label: string;
  onPress: () => void;
}

/** The other picture of a call between two: dragged to any corner, and tapped to change places. */
export function SmallPicture({ label, onPress, ...tile }: Props) {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const corners = cornersOf(width, height, insets);
  const [home] = useState<Corner>(() => corners[1]);
  const x = useSharedValue(home.x);
  const y = useSharedValue(home.y);
  const start = useSharedValue(home);
  const press = useStillPress(onPress);

  const drag = usePanGesture({
    onActivate: () => {
      'worklet';
      start.set({ x: x.get(), y: y.get() });
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      x.set(start.get().x + translationX);
      y.set(start.get().y + translationY);
    },
    onDeactivate: () => {
      'worklet';
      const corner = nearestCorner(corners, { x: x.get(), y: y.get() });
      x.set(withSpring(corner.x, SPRING));
      y.set(withSpring(corner.y, SPRING));
    },
  });
  const placed = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }, { translateY: y.get() }] }));

  return (
    <View style={styles.screen}>
      <GestureDetector gesture={drag}>
        <AnimatedView style={[styles.place, placed]}>
          <Touchable {...press} accessibilityLabel={label} style={styles.picture}>
            <CallTile {...tile} onTop />
          </Touchable>
        </AnimatedView>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  // Corners are measured from the left in every language.
  screen: { ...StyleSheet.absoluteFill, ...fixedDirection('ltr'), pointerEvents: 'box-none' },
  place: { position: 'absolute', top: 0, left: 0, ...SMALL },
  picture: { flex: 1, borderRadius: 14, overflow: 'hidden' },
});
