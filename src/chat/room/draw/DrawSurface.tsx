/*
 * Follows one finger and draws its stroke as it grows. The unfinished stroke lives in a local
 * store. Once the gesture ends it goes to `onStroke`, and the parent returns it among `strokes`.
 */
import { useState } from 'react';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Svg, { Path } from 'react-native-svg';

import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import type { Size } from '@/platform/compression';
import { StyleSheet, View } from '@/ui/primitives';

import { beginStroke, extendStroke, type Pen, PHOTO_WIDTH, type Stroke } from './Stroke';

interface Props extends Size {
  pen: Pen;
  strokes: readonly Stroke[];
  onStroke: (stroke: Stroke) => void;
}

const StrokePath = ({ stroke: { path, color, width } }: { stroke: Stroke }) => (
  <Path
    d={path}
    stroke={color}
    strokeWidth={width}
    strokeLinecap="round"
    strokeLinejoin="round"
    fill="none"
  />
);

/** Lies on the photo, as large as it is shown, and turns each drag into a stroke. */
export function DrawSurface({ width, height, pen, strokes, onStroke }: Props) {
  // A store and not plain state, so that the gesture callbacks read the latest stroke without
  // waiting for a render.
  const [live] = useState(() => createStore<Stroke | null>(null));
  const growing = useStore(live);
  const pan = usePanGesture({
    runOnJS: true,
    minDistance: 0,
    maxPointers: 1,
    // With a `minDistance` of 0 a mere touch is enough, and `beginStroke` makes a dot of it.
    onBegin: ({ x, y }) => live.set(beginStroke(pen, x, y, width)),
    onUpdate: ({ x, y }) => live.update((stroke) => stroke && extendStroke(stroke, x, y, width)),
    onFinalize: () => {
      // This runs however the gesture ends, so a drag that is cut short keeps what was drawn.
      const stroke = live.get();
      live.set(null);
      if (stroke) onStroke(stroke);
    },
  });

  // The view box puts strokes back at the shown size. On a 400 by 300 surface it is 1000 by 750,
  // and a touch at x 200 is stored as 500.
  return (
    <GestureDetector gesture={pan}>
      <View testID="drawing" collapsable={false} style={StyleSheet.absoluteFill}>
        <Svg width={width} height={height} viewBox={`0 0 ${PHOTO_WIDTH} ${(PHOTO_WIDTH * height) / width}`}>
          {strokes.map((stroke, place) => (
            <StrokePath key={place} stroke={stroke} />
          ))}
          {growing && <StrokePath stroke={growing} />}
        </Svg>
      </View>
    </GestureDetector>
  );
}
