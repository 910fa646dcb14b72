/*
 * Wraps a message so that it can be swiped to reply, held or double-tapped. The gesture callbacks
 * are worklets on the UI thread: they write `offset` and `scale`, which the animated styles read
 * without a React render. Whatever must run in React's own runtime, such as haptics, handlers and
 * state, is passed over with `scheduleOnRN`. The three gestures compete, so the first to activate
 * cancels the others.
 */
import { type ReactNode, useState } from 'react';
import {
  GestureDetector,
  useCompetingGestures,
  useLongPressGesture,
  usePanGesture,
  useTapGesture,
} from 'react-native-gesture-handler';
import {
  clamp,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { direction } from '@/platform/direction';
import { hapticLongPress, hapticTick } from '@/ui/haptics';
import { Icon } from '@/ui/icons/Icon';
import { TOWARDS_END } from '@/ui/layout/TOWARDS_END';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';

/**
 * This and `MAX` are measured after `RESISTANCE`: a drag of about 75 reaches 56, and one of 112
 * reaches the stop at 84.
 */
const THRESHOLD = 56;
const MAX = 84;
const RESISTANCE = 0.75;
const LONG_PRESS_MS = 300;
const PRESSED_SCALE = 0.96;

interface Props {
  /** Whether the swipe is on. */
  enabled: boolean;
  onReply: () => void;
  onLongPress?: () => void;
  onDoubleTap?: () => void;
  iconColor: string;
  /** The side that the content keeps to, as in a left-to-right layout. */
  align?: 'left' | 'right';
  children: ReactNode;
}

export function SwipeToReply({
  enabled,
  onReply,
  onLongPress,
  onDoubleTap,
  iconColor,
  align = 'left',
  children,
}: Props) {
  // Most messages are never swiped, so the arrow is made for the first swipe.
  const [hasArrow, setHasArrow] = useState(false);
  // Holds the distance without its direction. `TOWARDS_END` is multiplied in when the finger is
  // read and again when the content is moved.
  const offset = useSharedValue(0);
  const scale = useSharedValue(1);

  // Not a worklet, so gesture callbacks must reach it through `scheduleOnRN`; the same goes for
  // `doubleTapped`.
  function held() {
    hapticLongPress();
    onLongPress?.();
  }

  function doubleTapped() {
    hapticTick();
    onDoubleTap?.();
  }

  const pan = usePanGesture({
    enabled,
    activeOffsetX: 14 * TOWARDS_END,
    failOffsetY: [-12, 12],
    onActivate: () => {
      'worklet';
      // Later swipes set the same value again, which React ignores.
      scheduleOnRN(setHasArrow, true);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      // A drag the wrong way turns negative and is held at 0. A drag of 100 gives 75, one of 120
      // gives 90 and is cut to 84.
      const next = clamp(TOWARDS_END * translationX * RESISTANCE, 0, MAX);
      // Compares with the old offset, so it must run before `set`. Going from 50 to 60 ticks, from
      // 60 to 70 does not; dragging back below the threshold arms it again.
      if (next >= THRESHOLD && offset.get() < THRESHOLD) scheduleOnRN(hapticTick);
      offset.set(next);
    },
    onDeactivate: ({ canceled }) => {
      'worklet';
      // The position at release decides, so a swipe drawn back to 40 does not reply. A cancelled
      // one merely springs back.
      if (!canceled && offset.get() >= THRESHOLD) scheduleOnRN(onReply);
      offset.set(withSpring(0, { damping: 18, stiffness: 220, mass: 1 }));
    },
  });
  const longPress = useLongPressGesture({
    enabled: onLongPress !== undefined,
    minDuration: LONG_PRESS_MS,
    maxDistance: 10,
    onBegin: () => {
      'worklet';
      // The delay keeps a quick tap from shrinking the content. 110 + 190 ms equals
      // `LONG_PRESS_MS`, so the shrinking ends just as the press activates; change them together.
      scale.set(withDelay(110, withTiming(PRESSED_SCALE, { duration: 190 })));
    },
    onActivate: () => {
      'worklet';
      scale.set(withSpring(1, { damping: 12, stiffness: 320, mass: 1 }));
      scheduleOnRN(held);
    },
    onFinalize: () => {
      'worklet';
      // Also runs when the press fails before activating, which would otherwise leave the content
      // shrunk.
      scale.set(withTiming(1, { duration: 120 }));
    },
  });
  const doubleTap = useTapGesture({
    enabled: onDoubleTap !== undefined,
    numberOfTaps: 2,
    maxDelay: 260,
    maxDistance: 24,
    onActivate: () => {
      'worklet';
      scheduleOnRN(doubleTapped);
    },
  });
  const gesture = useCompetingGestures(pan, longPress, doubleTap);

  const moved = useAnimatedStyle(() => ({
    transform:
      offset.get() === 0 && scale.get() === 1
        ? []
        : [{ translateX: TOWARDS_END * offset.get() }, { scale: scale.get() }],
  }));
  // Scaling keeps the side fixed that the content clings to. `align` is given for left-to-right,
  // so it is mirrored: 'left' stays 'left' there and becomes 'right' in a right-to-left layout.
  const transformOrigin = (align === 'right') === direction.isRTL ? 'left' : 'right';

  return (
    <View>
      {hasArrow && <ReplyArrow offset={offset} color={iconColor} />}
      <GestureDetector gesture={gesture} touchAction="pan-y">
        <AnimatedView style={[{ transformOrigin }, moved]}>{children}</AnimatedView>
      </GestureDetector>
    </View>
  );
}

/**
 * Rendered before the content and so lies beneath it, uncovered as the content slides away. An
 * offset of 28 gives opacity 0.5 and scale 0.75; 56 gives 1 for both, and 84 a scale of 1.15.
 */
function ReplyArrow({ offset, color }: { offset: SharedValue<number>; color: string }) {
  const revealed = useAnimatedStyle(() => ({
    opacity: Math.min(1, offset.get() / THRESHOLD),
    transform: [{ scale: interpolate(offset.get(), [0, THRESHOLD, MAX], [0.5, 1, 1.15], 'clamp') }],
  }));
  return (
    <AnimatedView style={[styles.arrow, revealed]}>
      <Icon name="corner-up-left" size={20} color={color} />
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    start: 14,
    top: 0,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
