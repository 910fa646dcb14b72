/*
 * Shows a row of pages as a cube that the member turns by swiping sideways. `position` is the page
 * in front as a fraction, shared by the faces: a drag moves it directly, and a change of `page`
 * animates it. The parent owns `page`, so a completed swipe only reports its target, and the turn
 * is finished by the effect once the parent has passed the new page back. The gesture is also put
 * in context, so that content inside a page can relate its own gestures to it.
 */
import { useEffect, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { TurningGesture } from '@/social/stories/playback/TurningGesture';
import { TOWARDS_END } from '@/ui/layout/TOWARDS_END';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';

const TURN = { duration: 320 };
/** A swipe turns the page when it has come this share of the width, counting where its speed would carry it. */
const TURNING_SHARE = 0.3;
const COAST_SECONDS = 0.15;

interface Props {
  /** A change of it turns the cube. */
  page: number;
  count: number;
  renderPage: (page: number) => ReactNode;
  callBackAfterSwipe: (page: number) => void;
  onSwiping: (isSwiping: boolean) => void;
}

/** Pages as the faces of a cube. Only the one in front and its neighbours are mounted. */
export function CubePager({ page, count, renderPage, callBackAfterSwipe, onSwiping }: Props) {
  const { width } = useWindowDimensions();
  const position = useSharedValue(page);

  useEffect(() => {
    position.set(withTiming(page, TURN));
  }, [page, position]);

  const swipe = usePanGesture({
    maxPointers: 1,
    activeOffsetX: [-20, 20],
    failOffsetY: [-20, 20],
    onActivate: () => {
      'worklet';
      scheduleOnRN(onSwiping, true);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      // Clamped to the first and last page, so the cube does not turn past either end.
      position.set(Math.min(count - 1, Math.max(0, page - (TOWARDS_END * translationX) / width)));
    },
    onDeactivate: ({ translationX, velocityX, canceled }) => {
      'worklet';
      // With a width of 400 and `TOWARDS_END` at 1, a drag of -80 released at -400 per second
      // gives (80 + 60) / 400 = 0.35, which is over the share and turns one page. `Math.sign`
      // limits even a fast swipe to one page.
      const travel = (-TOWARDS_END * (translationX + velocityX * COAST_SECONDS)) / width;
      const target = !canceled && Math.abs(travel) > TURNING_SHARE ? page + Math.sign(travel) : page;
      // No animation starts here for an accepted target: `position` stays where the finger left it
      // until the new `page` arrives.
      if (target !== page && target >= 0 && target < count) scheduleOnRN(callBackAfterSwipe, target);
      else position.set(withTiming(page, TURN));
      scheduleOnRN(onSwiping, false);
    },
  });

  return (
    <TurningGesture value={swipe}>
      <GestureDetector gesture={swipe}>
        <View collapsable={false} style={styles.cube}>
          {[page - 1, page, page + 1]
            .filter((index) => index >= 0 && index < count)
            .map((index) => (
              <Face key={index} index={index} position={position} width={width} isInFront={index === page}>
                {renderPage(index)}
              </Face>
            ))}
        </View>
      </GestureDetector>
    </TurningGesture>
  );
}

interface FaceProps {
  index: number;
  position: SharedValue<number>;
  width: number;
  isInFront: boolean;
  children: ReactNode;
}

function Face({ index, position, width, isInFront, children }: FaceProps) {
  const turned = useAnimatedStyle(() => {
    // Half way to the next page `offset` is 0.5 if `TOWARDS_END` is 1: the face turns 45 degrees
    // about its left edge, which then lies in the middle of the screen. At a whole page away it is
    // edge-on and gets opacity 0.
    const offset = TOWARDS_END * (index - position.get());
    // A face turns about the edge that it shares with its neighbour.
    const hinge = offset > 0 ? -width / 2 : width / 2;
    return {
      opacity: Math.abs(offset) < 1 ? 1 : 0,
      transform: [
        { perspective: 2.5 * width },
        { translateX: offset * width + hinge },
        { rotateY: `${offset * 90}deg` },
        { translateX: -hinge },
      ],
    };
  });
  return (
    <AnimatedView
      aria-hidden={!isInFront}
      style={[StyleSheet.absoluteFill, !isInFront && styles.aside, turned]}
    >
      {children}
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  cube: { flex: 1, overflow: 'hidden' },
  aside: { pointerEvents: 'none' },
});
