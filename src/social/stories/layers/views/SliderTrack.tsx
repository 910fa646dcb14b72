/*
 * Draws a slider whose thumb is an emoji and reports a share from 0 to 1. The shared value
 * position drives both the fill and the thumb; the pan gesture writes it on the UI thread and goes
 * back to the JS thread only for start and release. A finished drag calls onInteract(true),
 * onInteract(false) and then onSlide, while a canceled one puts the thumb back on value. Screen
 * reader actions move the same position.
 */
import { use, useEffect } from 'react';
import type { AccessibilityActionEvent } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { clamp, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { fixedDirection } from '@/platform/direction';
import { type TouchPlace, useTouchAcross } from '@/platform/useTouchAcross';
import { PAINT } from '@/social/stories/layers/canvas';
import { TurningGesture } from '@/social/stories/playback/TurningGesture';
import { AnimatedView, StyleSheet, Text, View } from '@/ui/primitives';

import { FAINT_INK, look } from './look';

const TRACK_WIDTH = 220;
const THUMB_SIZE = 56;
const SPOKEN_STEP = 0.1;
const SPOKEN_ACTIONS = [{ name: 'increment' }, { name: 'decrement' }, { name: 'activate' }];

interface Props {
  label: string;
  emoji: string;
  value: number;
  average?: number;
  onInteract?: (active: boolean) => void;
  /** Without it the thumb cannot be dragged. */
  onSlide?: (value: number) => void;
}

export function SliderTrack({ label, emoji, value, average, onInteract, onSlide }: Props) {
  const position = useSharedValue(value);
  // useSharedValue takes only its first value, so a later one from the parent, such as a loaded
  // answer, has to be set here.
  useEffect(() => position.set(value), [position, value]);

  const { area, shareOf } = useTouchAcross(TRACK_WIDTH);
  const start = () => onInteract?.(true);

  // Undefined stands for a canceled drag. The test is not for a falsy answer, because 0 is the
  // left end of the track.
  function release(answer: number | undefined) {
    onInteract?.(false);
    if (answer === undefined) position.set(value);
    else onSlide?.(answer);
  }

  const follow = (touch: TouchPlace) => {
    'worklet';
    // The clamp holds the thumb on the track when the finger goes past an end.
    position.set(clamp(shareOf(touch), 0, 1));
  };

  // The gesture from the context has to wait for this one through block, and a minDistance of 0
  // lets the drag begin before the finger has travelled.
  const drag = usePanGesture({
    enabled: onSlide !== undefined,
    block: use(TurningGesture),
    minDistance: 0,
    // Follows at once, so that a touch without any movement also sets the answer that release
    // sends.
    onActivate: (event) => {
      'worklet';
      follow(event);
      scheduleOnRN(start);
    },
    onUpdate: follow,
    onDeactivate: ({ canceled }) => {
      'worklet';
      scheduleOnRN(release, canceled ? undefined : position.get());
    },
  });

  function actForScreenReader({ nativeEvent: { actionName } }: AccessibilityActionEvent) {
    // Steps only move the thumb; the answer goes out on 'activate'. From 0.12 an increment gives
    // 0.22, while two decrements give 0.02 and then 0.
    if (actionName === 'activate') onSlide?.(position.get());
    else
      position.set(clamp(position.get() + (actionName === 'increment' ? SPOKEN_STEP : -SPOKEN_STEP), 0, 1));
  }

  const fill = useAnimatedStyle(() => ({ width: position.get() * TRACK_WIDTH }));
  // The mark rests in the middle of the area, so the shift counts from there: 0 gives -110, 0.5
  // gives 0 and 1 gives 110. The scale runs from 0.75 to 1, which draws the 40 point emoji as 30
  // to 40.
  const thumb = useAnimatedStyle(() => ({
    transform: [
      { translateX: (position.get() - 0.5) * TRACK_WIDTH },
      { scale: (30 + 10 * position.get()) / 40 },
    ],
  }));

  return (
    <GestureDetector gesture={drag}>
      <View
        ref={area}
        accessible
        role="slider"
        aria-label={label}
        aria-disabled={!onSlide}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(value * 100)}
        accessibilityActions={onSlide && SPOKEN_ACTIONS}
        onAccessibilityAction={actForScreenReader}
        style={[styles.area, !onSlide && look.untouchable]}
      >
        <View style={styles.track}>
          <AnimatedView style={[styles.fill, fill]} />
        </View>
        <AnimatedView style={[styles.mark, thumb]}>
          <Text allowFontScaling={false} style={styles.thumb}>
            {emoji}
          </Text>
        </AnimatedView>
        {average !== undefined && (
          <View style={[styles.mark, { transform: [{ translateX: (average - 0.5) * TRACK_WIDTH }] }]}>
            <Text style={styles.average}>{emoji}</Text>
          </View>
        )}
      </View>
    </GestureDetector>
  );
}

/**
 * The track is fixed left to right so that the fill grows from the side where the thumb's 0 lies,
 * in right-to-left languages too.
 */
const styles = StyleSheet.create({
  area: {
    width: TRACK_WIDTH,
    height: THUMB_SIZE,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  track: {
    width: TRACK_WIDTH,
    height: 10,
    flexDirection: 'row',
    ...fixedDirection('ltr'),
    borderRadius: 5,
    backgroundColor: FAINT_INK,
  },
  fill: { borderRadius: 5, backgroundColor: PAINT.red },
  mark: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  thumb: { fontSize: 40 },
  average: { fontSize: 14 },
});
