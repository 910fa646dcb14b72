import { useEffect } from 'react';
import {
  cancelAnimation,
  interpolate,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { createStore } from '@/lib/createStore';
import { QUAD } from '@/ui/motion/useLoop';
import { AnimatedView, StyleSheet } from '@/ui/primitives';

import { CORVAI_BOX, CORVAI_SPARK_BOX, CorvAiIcon } from './CorvAiIcon';

/** Once per start of the app, whichever button is the first to show. */
const hasTwinkled = createStore(false);

const { x, y, w, h } = CORVAI_SPARK_BOX;
/** The drawing is taller than wide, and centred in its square. */
const SIDE = CORVAI_BOX.h;
const MARGIN = (SIDE - CORVAI_BOX.w) / 2;
const MIDDLE = [
  `${((x + w / 2 - CORVAI_BOX.x + MARGIN) / SIDE) * 100}%`,
  `${((y + h / 2 - CORVAI_BOX.y) / SIDE) * 100}%`,
  0,
];

/** The mark's red star, over the rest of the mark. */
export function CorvAiSpark({ size }: { size: number }) {
  const isStill = useReducedMotion();
  const progress = useSharedValue(hasTwinkled.get() ? 1 : 0);

  useEffect(() => {
    if (hasTwinkled.get()) return;
    hasTwinkled.set(true);
    progress.set(isStill ? 1 : withDelay(700, withTiming(1, { duration: 1100, easing: QUAD })));
    return () => cancelAnimation(progress);
  }, [progress, isStill]);

  const twinkle = useAnimatedStyle(() => ({
    transform: [
      { scale: interpolate(progress.get(), [0, 0.3, 0.6, 1], [1, 1.5, 0.9, 1]) },
      { rotate: `${interpolate(progress.get(), [0, 0.3, 1], [0, 18, 0])}deg` },
    ],
  }));

  return (
    <AnimatedView style={[StyleSheet.absoluteFill, { transformOrigin: MIDDLE }, twinkle]}>
      <CorvAiIcon part="spark" size={size} />
    </AnimatedView>
  );
}
