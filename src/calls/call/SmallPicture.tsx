import { useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { clamp, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SPRING } from '@/media/viewer/useZoom';
import { fixedDirection } from '@/platform/direction';
import { Touchable } from '@/ui/buttons/Touchable';
import { useStillPress } from '@/ui/buttons/useStillPress';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';

import { CallTile, type TileProps } from './CallTile';

const SIZE = { width: 110, height: 160 };
/** What it keeps clear of: the name above and the buttons below. */
const MARGIN = 16;
const TOP_BAND = 72;
const BOTTOM_BAND = 132;

interface Props extends TileProps {
  label: string;
  onPress: () => void;
}

/** The other picture of a call between two: dragged to any corner, and tapped to change places. */
export function SmallPicture({ label, onPress, ...tile }: Props) {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const top = insets.top + TOP_BAND;
  const across = width - 2 * MARGIN - SIZE.width;
  // A phone on its side has hardly any room below.
  const down = Math.max(1, height - top - SIZE.height - insets.bottom - BOTTOM_BAND);
  // Shares of the way from the top left corner, so that it keeps its corner on a foldable's other display.
  const x = useSharedValue(1);
  const y = useSharedValue(0);
  const start = useSharedValue({ x: 1, y: 0 });
  const press = useStillPress(onPress);

  const drag = usePanGesture({
    onActivate: () => {
      'worklet';
      start.set({ x: x.get(), y: y.get() });
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      x.set(start.get().x + translationX / across);
      y.set(start.get().y + translationY / down);
    },
    onDeactivate: () => {
      'worklet';
      x.set(withSpring(Math.round(clamp(x.get(), 0, 1)), SPRING));
      y.set(withSpring(Math.round(clamp(y.get(), 0, 1)), SPRING));
    },
  });
  const placed = useAnimatedStyle(() => ({
    transform: [{ translateX: MARGIN + x.get() * across }, { translateY: top + y.get() * down }],
  }));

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
  place: { position: 'absolute', top: 0, left: 0, ...SIZE },
  picture: { flex: 1, borderRadius: 14, overflow: 'hidden' },
});
