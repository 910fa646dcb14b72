/*
 * Lets one finger draw or erase on top of the story while the host owns the finished strokes. A
 * stroke in progress lives in a local store and reaches the host only when the finger lifts;
 * erasing reports each shortened list at once. Both paths answer with a whole new list through the
 * same callback.
 */
import { useState } from 'react';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Svg from 'react-native-svg';

import { createStore, type Store } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import { StyleSheet, View } from '@/ui/primitives';

import {
  eraseAt,
  extendStroke,
  keepInside,
  startStroke,
  type CanvasSize,
  type DrawStroke,
  type DrawTool,
  type Point,
} from './strokes';
import { StrokeView } from './StrokeView';

interface Props extends CanvasSize {
  strokes: readonly DrawStroke[];
  /** Otherwise touches pass through. */
  active: boolean;
  tool: DrawTool;
  color: string;
  size: number;
  onChange: (strokes: DrawStroke[]) => void;
}

export function DrawLayer({ strokes, width, height, active, tool, color, size, onChange }: Props) {
  const canvas = { width, height };
  // A store and not state, so that a move renders only the live stroke and not the whole drawing.
  const [live] = useState(() => createStore<DrawStroke | undefined>(undefined));
  // The eraser can move again before the host has handed back the shorter list.
  const [unerased] = useState(() => createStore(strokes));

  function erase(touch: Point) {
    const kept = eraseAt(unerased.get(), touch, canvas);
    // The eraser only removes strokes, so an equal length means that nothing was hit and the host
    // needs no call.
    if (kept.length === unerased.get().length) return;
    unerased.set(kept);
    onChange(kept);
  }

  // The callbacks use stores and React props, so they must run on the JS thread. With no minimum
  // distance, even a short touch can draw.
  const draw = usePanGesture({
    enabled: active,
    runOnJS: true,
    minDistance: 0,
    maxPointers: 1,
    onBegin: (touch) => {
      // Must come before erasing: it takes in strokes that were added or undone since the last
      // gesture.
      unerased.set(strokes);
      if (tool === 'eraser') erase(touch);
      else live.set(startStroke({ tool, color, size }, touch, canvas));
    },
    onUpdate: (event) => {
      const touch = keepInside(event, canvas);
      const stroke = live.get();
      // The live stroke is asked first, so a stroke that has begun is continued whatever the tool
      // is now.
      if (stroke) live.set(extendStroke(stroke, touch, canvas));
      else if (tool === 'eraser') erase(touch);
    },
    // Runs for a cancelled gesture too, so what was drawn until then is kept. After erasing there
    // is no live stroke, and nothing is added.
    onFinalize: () => {
      const stroke = live.get();
      live.set(undefined);
      if (stroke) onChange([...strokes, stroke]);
    },
  });

  return (
    <GestureDetector gesture={draw}>
      <View
        testID="draw-layer"
        collapsable={false}
        style={[StyleSheet.absoluteFill, !active && styles.untouchable]}
      >
        <Svg width={width} height={height} style={styles.untouchable}>
          {strokes.map((stroke) => (
            <StrokeView key={stroke.id} stroke={stroke} width={width} height={height} />
          ))}
          <LiveStroke live={live} width={width} height={height} />
        </Svg>
      </View>
    </GestureDetector>
  );
}

/**
 * A component of its own, so that the subscription to the store stays out of the layer above.
 */
function LiveStroke({ live, ...canvas }: CanvasSize & { live: Store<DrawStroke | undefined> }) {
  const stroke = useStore(live);
  return stroke ? <StrokeView stroke={stroke} {...canvas} /> : null;
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
});
