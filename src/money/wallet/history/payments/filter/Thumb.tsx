/*
 * One draggable knob of the amount slider, which works in stop indexes and leaves their meaning to
 * its parent. Both a drag and a screen reader action end in `moveTo`, which keeps the index in
 * bounds and reports it. The knob does not move itself: it is drawn at the `stop` that the parent
 * passes back.
 */
import { clamp } from 'es-toolkit';
import type { AccessibilityActionEvent } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { TOWARDS_END } from '@/ui/layout/TOWARDS_END';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/**
 * The touch box of both knobs, whatever their painted size. The slider insets its rail by half of
 * this, so the rail's ends lie under the knob centres.
 */
export const THUMB_TARGET = 44;

const SPOKEN_ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

interface Props {
  name: 'low' | 'high';
  label: string;
  amount: number;
  /** Where it stands, and the stops that it may move between. */
  stop: number;
  min: number;
  max: number;
  stopWidth: number;
  onMove: (stop: number) => void;
}

export function Thumb({ name, label, amount, stop, min, max, stopWidth, onMove }: Props) {
  // Where the drag began: the stop and the finger's place on the screen. `stop` changes during a
  // drag, so counting from the current one would add the same distance again and again.
  const grabbed = useSharedValue({ stop, x: 0 });

  function moveTo(wanted: number) {
    const next = clamp(wanted, min, max);
    // Many updates fall within one stop, and only a real change is reported.
    if (next !== stop) onMove(next);
  }

  // The drag takes over after 4 points sideways, which leaves small and vertical movements to the
  // scrolling sheet.
  const drag = usePanGesture({
    activeOffsetX: [-4, 4],
    onBegin: ({ absoluteX }) => {
      'worklet';
      grabbed.set({ stop, x: absoluteX });
    },
    onUpdate: ({ absoluteX }) => {
      'worklet';
      const from = grabbed.get();
      // With stops 20 wide and a grab at stop 3, 45 points towards the end make 2.25, rounded to
      // 2, so stop 5 is wanted. The gesture runs on the UI thread, and `moveTo` has to be
      // scheduled on the React Native thread to call the parent.
      scheduleOnRN(moveTo, from.stop + Math.round((TOWARDS_END * (absoluteX - from.x)) / stopWidth));
    },
  });

  const actForScreenReader = ({ nativeEvent }: AccessibilityActionEvent) =>
    moveTo(stop + (nativeEvent.actionName === 'increment' ? 1 : -1));

  return (
    <GestureDetector gesture={drag}>
      <View
        accessible
        role="slider"
        aria-label={label}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={stop}
        aria-valuetext={String(amount)}
        accessibilityActions={SPOKEN_ACTIONS}
        onAccessibilityAction={actForScreenReader}
        style={[styles.target, { start: stop * stopWidth }]}
      >
        <View style={styles[name]} />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  target: {
    position: 'absolute',
    width: THUMB_TARGET,
    height: THUMB_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
  low: {
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 4,
    borderColor: '#EFB1B4',
    backgroundColor: P.red,
  },
  high: {
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: '#7f7f7f',
    backgroundColor: P.white,
  },
});
