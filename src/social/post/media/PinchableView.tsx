/*
 * Scales the content with a pinch and springs it back to full size on release. The gesture
 * callbacks run as worklets and write one shared value, which the animated style reads, so zooming
 * causes no React render. Reports to the owner have to cross back to the React Native thread.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { GestureDetector, usePinchGesture } from 'react-native-gesture-handler';
import { clamp, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { letsPageScroll } from '@/ui/list/letsPageScroll';
import { AnimatedView } from '@/ui/primitives';

/**
 * The lower bound is 1, so a pinch to 5 shows 4 and a pinch inwards to 0.6 leaves the content at
 * its own size.
 */
const MAX_SCALE = 4;
const SPRING_BACK = { duration: 250, dampingRatio: 1 };

interface Props {
  disabled?: boolean;
  /** True from the start of a pinch until the content is back in place. */
  onPinchChange?: (isPinched: boolean) => void;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Zooms its content in place for as long as the fingers are down. */
export function PinchableView({ disabled, onPinchChange, children, style }: Props) {
  const scale = useSharedValue(1);
  // Gives scheduleOnRN a function to call even when no onPinchChange was passed.
  const report = (isPinched: boolean) => onPinchChange?.(isPinched);

  const pinch = usePinchGesture(
    letsPageScroll({
      enabled: !disabled,
      onActivate: () => {
        'worklet';
        scheduleOnRN(report, true);
      },
      onUpdate: (event) => {
        'worklet';
        scale.set(clamp(event.scale, 1, MAX_SCALE));
      },
      onDeactivate: () => {
        'worklet';
        scale.set(
          withSpring(1, SPRING_BACK, (isBack) => {
            // The callback gets false when the spring is interrupted, for example by a new pinch
            // that sets the scale. Reporting only a finished spring keeps a late false from ending
            // that new pinch for the owner.
            if (isBack) scheduleOnRN(report, false);
          }),
        );
      },
    }),
  );
  const zoom = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  return (
    <GestureDetector gesture={pinch}>
      <AnimatedView style={[style, zoom]}>{children}</AnimatedView>
    </GestureDetector>
  );
}
