import { useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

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

/** One line of text that scrolls round when it does not fit. */
export function Marquee({ text, active, style }: Props) {
  const [textWidth, setTextWidth] = useState(0);
  const [boxWidth, setBoxWidth] = useState(0);
  const scrolls = active && boxWidth > 0 && textWidth > boxWidth + 1;
  const offset = useSharedValue(0);
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  useEffect(() => {
    const distance = textWidth + GAP;
    offset.set(0);
    if (!scrolls) return undefined;
    const slide = withTiming(direction.isRTL ? distance : -distance, {
      duration: distance * MS_PER_POINT,
      easing: Easing.linear,
    });
    offset.set(withRepeat(withDelay(REST_MS, slide), -1));
    return () => cancelAnimation(offset);
  }, [offset, scrolls, textWidth]);

  return (
    <View style={styles.box} onLayout={({ nativeEvent }) => setBoxWidth(nativeEvent.layout.width)}>
      <Text numberOfLines={1} style={[style, scrolls && styles.unseen]}>
        {text}
      </Text>
      <AnimatedView aria-hidden style={[styles.belt, !scrolls && styles.unseen, sliding]}>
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
