/*
 * Shows the finished strokes and, while a brush is given, records a new one from a single finger.
 * The growing line sits in a small store outside React's state, so each move renders the live
 * stroke and not the whole layer. When the gesture ends the store is emptied and the stroke goes
 * to the caller, who must add it to `strokes` for it to stay visible.
 */
import { memo, useState } from 'react';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Svg, { Polyline } from 'react-native-svg';

import { createStore, type Store } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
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
  // The initialiser function makes the store once, and the same one serves every later render.
  const [livePoints] = useState(() => createStore<DrawStroke['points']>([]));

  const draw = usePanGesture({
    testID: 'pen',
    enabled: brush !== undefined,
    runOnJS: true,
    minDistance: 0,
    maxPointers: 1,
    // Twice, so that a tap leaves a dot.
    onBegin: ({ x, y }) =>
      livePoints.set([
        [x / width, y / height],
        [x / width, y / height],
      ]),
    // Positions are divided by the layer's size but not clamped, so a finger that leaves the layer
    // gives fractions below 0 or above 1.
    onUpdate: ({ x, y }) => livePoints.update((points) => [...points, [x / width, y / height]]),
    // The points are read before the store is cleared, or the stroke would be lost. If the gesture
    // never began, the list is empty and nothing is reported.
    onFinalize: () => {
      const points = livePoints.get();
      livePoints.set([]);
      if (brush && points.length > 0) onStroke({ ...brush, points });
    },
  });

  return (
    <GestureDetector gesture={draw}>
      <View collapsable={false} style={StyleSheet.absoluteFill}>
        <Svg width={width} height={height}>
          {strokes.map((stroke, index) => (
            <StrokeLine key={index} stroke={stroke} width={width} height={height} />
          ))}
          {brush && <LiveStroke brush={brush} livePoints={livePoints} width={width} height={height} />}
        </Svg>
      </View>
    </GestureDetector>
  );
}

interface LiveProps extends Size {
  brush: Brush;
  livePoints: Store<DrawStroke['points']>;
}

/** The only one that is drawn anew as the finger moves. */
function LiveStroke({ brush, livePoints, ...size }: LiveProps) {
  const points = useStore(livePoints);
  return <StrokeLine stroke={{ ...brush, points }} {...size} />;
}

// Memoised by hand: the compiler does not keep the items of a list.
const StrokeLine = memo(function StrokeLine({ stroke, width, height }: Size & { stroke: DrawStroke }) {
  // The line takes a flat list of x, y, x, y. Its thickness follows the layer's width alone: 0.02
  // on a layer 400 wide is 8. Round caps turn two equal points into a dot.
  return (
    <Polyline
      points={stroke.points.flatMap(([x, y]) => [x * width, y * height])}
      fill="none"
      stroke={stroke.color}
      strokeWidth={stroke.width * width}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  );
});
