import { useState } from 'react';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Svg, { Path } from 'react-native-svg';

import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import { StyleSheet, View } from '@/ui/primitives';

import { beginStroke, extendStroke, type Pen, type Stroke } from './Stroke';

interface Props {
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

/** Fills its parent, and turns each drag into a stroke. */
export function DrawSurface({ pen, strokes, onStroke }: Props) {
  const [live] = useState(() => createStore<Stroke | null>(null));
  const growing = useStore(live);
  const pan = usePanGesture({
    runOnJS: true,
    minDistance: 0,
    onBegin: ({ x, y }) => live.set(beginStroke(pen, x, y)),
    onUpdate: ({ x, y }) => live.update((stroke) => stroke && extendStroke(stroke, x, y)),
    onFinalize: () => {
      const stroke = live.get();
      live.set(null);
      if (stroke) onStroke(stroke);
    },
  });

  return (
    <GestureDetector gesture={pan}>
      <View testID="drawing" collapsable={false} style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%">
          {strokes.map((stroke, place) => (
            <StrokePath key={place} stroke={stroke} />
          ))}
          {growing && <StrokePath stroke={growing} />}
        </Svg>
      </View>
    </GestureDetector>
  );
}
