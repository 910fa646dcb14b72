/*
 * Places one text over the picture and lets the user drag, pinch and tap it. Gestures write to
 * shared values on the UI thread, and the animated style turns these into a transform without
 * rendering again. The position is held in shares of the picture rather than points, so it
 * survives a change of size.
 */
import { useState } from 'react';
import {
  GestureDetector,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import { clamp, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import type { StyledText } from '@/media/editor/overlays/AddTextModal';
import { textShadow } from '@/media/editor/overlays/textShadow';
import type { Size } from '@/platform/compression';
import { AnimatedView, StyleSheet, Text, View } from '@/ui/primitives';
import { dkBg } from '@/ui/theme/darkColors';

/**
 * Both limits hold for the user's own scaling, before `growth` is applied.
 */
const MIN_SCALE = 0.5;
const MAX_SCALE = 4;

export const onWhiteBox = (color: string) => ({ backgroundColor: dkBg('#FFFFFF'), color });

interface Props extends StyledText {
  /** Of the picture. The text keeps its place and its share of it when this changes. */
  size: Size;
  onPress: () => void;
}

/** The page's one text. A drag or a pinch anywhere on the picture moves and scales it. */
export function MovableText({ text, font, color, bg, size: { width, height }, onPress }: Props) {
  // State keeps the width of the first render, whatever comes later. If it was 400 and the picture
  // is now 200 wide, `growth` is 0.5 and the text shrinks along.
  const [firstWidth] = useState(width);
  const growth = width / firstWidth;
  /** From the middle, in shares of the picture. */
  const offset = useSharedValue({ x: 0, y: 0 });
  const scale = useSharedValue(1);
  // The scale at the start of the current pinch.
  const savedScale = useSharedValue(1);

  const pan = usePanGesture({
    testID: 'picture-text',
    maxPointers: 1,
    onUpdate: ({ changeX, changeY }) => {
      'worklet';
      // `changeX` is the step since the last event, so it is added up: 40 points on a width of 400
      // add 0.1.
      offset.set({ x: offset.get().x + changeX / width, y: offset.get().y + changeY / height });
    },
  });
  const pinch = usePinchGesture({
    onActivate: () => {
      'worklet';
      // A pinch reports its scale from 1 each time; without this base a second pinch would throw
      // away the first.
      savedScale.set(scale.get());
    },
    onUpdate: (event) => {
      'worklet';
      // From a saved 2, a pinch of 3 would give 6 and is held at 4.
      scale.set(clamp(savedScale.get() * event.scale, MIN_SCALE, MAX_SCALE));
    },
  });
  const gesture = useSimultaneousGestures(pan, pinch);
  // Runs on the JS thread, because `onPress` is an ordinary function and no worklet.
  const tap = useTapGesture({ maxDistance: 10, runOnJS: true, onActivate: onPress });

  // The moves stand before the scale, so they are not multiplied by it.
  const placement = useAnimatedStyle(() => ({
    transform: [
      { translateX: offset.get().x * width },
      { translateY: offset.get().y * height },
      { scale: growth * scale.get() },
    ],
  }));

  return (
    <GestureDetector gesture={gesture}>
      <View collapsable={false} style={styles.area}>
        <GestureDetector gesture={tap}>
          <AnimatedView style={placement}>
            <Text style={[styles.text, { fontFamily: font }, bg ? onWhiteBox(color) : { color }]}>
              {text}
            </Text>
          </AnimatedView>
        </GestureDetector>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  text: { paddingHorizontal: 12, borderRadius: 12, fontSize: 40, textAlign: 'center', ...textShadow },
});
