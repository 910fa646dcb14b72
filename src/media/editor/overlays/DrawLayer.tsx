import { useState } from 'react';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import Svg, { Polyline } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';

import type { Size } from '@/platform/compression';
import { StyleSheet, View } from '@/ui/primitives';

import type { DrawStroke } from './OverlayItem';

export type Brush = Omit<DrawStroke, 'points'>;

interface Props extends Size {
  strokes: DrawStroke[];
  /** While one is given, a finger draws. */
  brush?: Brush;
  onStroke: (stroke: DrawStroke) => void;
}

export function DrawLayer({ strokes, brush, width, height, onStroke }: Props) {
  const [livePoints, setLivePoints] = useState<DrawStroke['points']>([]);
  const trail = useSharedValue<DrawStroke['points']>([]);

  function finish(points: DrawStroke['points']) {
    if (brush && points.length > 0) onStroke({ ...brush, points });
    setLivePoints([]);
  }

  const draw = usePanGesture({
    enabled: brush !== undefined,
    minDistance: 0,
    maxPointers: 1,
    onBegin: ({ x, y }) => {
      'worklet';
      // Twice, so that a tap leaves a dot.
      trail.set([
        [x / width, y / height],
        [x / width, y / height],
      ]);
    },
    onUpdate: ({ x, y }) => {
      'worklet';
      trail.set([...trail.get(), [x / width, y / height]]);
      scheduleOnRN(setLivePoints, trail.get());
    },
    onFinalize: () => {
      'worklet';
      scheduleOnRN(finish, trail.get());
      trail.set([]);
    },
  });

  const shown = brush ? [...strokes, { ...brush, points: livePoints }] : strokes;
  return (
    <GestureDetector gesture={draw}>
      <View collapsable={false} style={StyleSheet.absoluteFill}>
        <Svg width={width} height={height}>
          {shown.map((stroke, index) => (
            <Polyline
              key={index}
              points={stroke.points.flatMap(([x, y]) => [x * width, y * height])}
              fill="none"
              stroke={stroke.color}
              strokeWidth={stroke.width * width}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          ))}
        </Svg>
      </View>
    </GestureDetector>
  );
}
