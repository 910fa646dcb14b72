import { useEffect, useEffectEvent } from 'react';
import {
  cancelAnimation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Icon } from '@/ui/icons/Icon';
import { AnimatedView, StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const SPRING = { duration: 300, dampingRatio: 0.6 };
const LINGER_MS = 500;

interface Props {
  /** Stays for a moment and shrinks away, where it would otherwise end at full size. */
  lingers?: boolean;
  color?: string;
  /** Does not run for a burst that was cut short. */
  onEnd: () => void;
}

/** The heart of a double tap. It plays once: give it a new `key` to start it over. */
export function HeartBurst({ lingers, color = P.red, onEnd }: Props) {
  const progress = useSharedValue(0);

  const reportEnd = useEffectEvent(onEnd);

  useEffect(() => {
    const end = () => reportEnd();
    const finish = (isFinished?: boolean) => {
      'worklet';
      if (isFinished) scheduleOnRN(end);
    };
    progress.set(
      lingers
        ? withSequence(withSpring(1, SPRING), withDelay(LINGER_MS, withSpring(0, SPRING, finish)))
        : withSpring(1, SPRING, finish),
    );
    return () => cancelAnimation(progress);
  }, [progress, lingers]);

  const burst = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 1], [0.2, 1]),
    transform: [{ scale: interpolate(progress.get(), [0, 1], [0.5, 1.2]) }],
  }));

  return (
    <AnimatedView style={[styles.layer, burst]}>
      <Icon type="Ionicons" name="heart" size={84} color={color} />
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
