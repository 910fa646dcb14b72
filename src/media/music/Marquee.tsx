import { useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { direction } from '@/platform/direction';
import { AnimatedView, StyleSheet, Text, View } from '@/ui/primitives';

const GAP = 36;
const REST_MS = 1200;
const MS_PER_POINT = 28;

interface Props {
  text: string;
  active: boolean;
  style: StyleProp<TextStyle>;
}

/** Rests, then moves by `distance`, where the text stands as it did at first. */
function slide(distance: number) {
  const slideMs = distance * MS_PER_POINT;
  const atStart = { transform: [{ translateX: 0 }] };
  return {
    animationName: {
      from: atStart,
      [REST_MS / (REST_MS + slideMs)]: atStart,
      to: { transform: [{ translateX: direction.isRTL ? distance : -distance }] },
    },
    animationDuration: REST_MS + slideMs,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as const;
}

/** One line of text that scrolls round when it does not fit. */
export function Marquee({ text, active, style }: Props) {
  const [textWidth, setTextWidth] = useState(0);
  const [boxWidth, setBoxWidth] = useState(0);
  const isStill = useReducedMotion();
  const scrolls = active && boxWidth > 0 && textWidth > boxWidth + 1;
  return (
    <View style={styles.box} onLayout={({ nativeEvent }) => setBoxWidth(nativeEvent.layout.width)}>
      <Text numberOfLines={1} style={[style, scrolls && styles.unseen]}>
        {text}
      </Text>
      <AnimatedView
        aria-hidden
        style={[styles.belt, !scrolls && styles.unseen, scrolls && !isStill && slide(textWidth + GAP)]}
      >
        <Text style={style} onLayout={({ nativeEvent }) => setTextWidth(nativeEvent.layout.width)}>
          {text}
        </Text>
        {scrolls && <Text style={style}>{text}</Text>}
      </AnimatedView>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexShrink: 1, overflow: 'hidden' },
  // Wide enough that the text takes its natural width, which is how it is measured.
  belt: { position: 'absolute', start: 0, width: 2000, flexDirection: 'row', gap: GAP },
  unseen: { opacity: 0 },
});
