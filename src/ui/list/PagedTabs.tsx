import { type ReactNode, useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { clamp, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { direction } from '@/platform/direction';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';

import { TabStrip, type TabStripProps } from './TabStrip';

const SLIDE = { duration: 220 };
/** How far ahead a fling is followed to choose its page. */
const FLING_SECONDS = 0.2;
/** The way the pages move on screen to bring the next one in. */
const FORWARD = direction.isRTL ? 1 : -1;

interface PagedTabsProps<Key extends string> extends TabStripProps<Key> {
  renderPage: (key: Key) => ReactNode;
  /** Replaces the standard `TabStrip`. */
  tabBar?: ReactNode;
  /** Switch off where the rows themselves are swiped. */
  swipeable?: boolean;
}

/** Tabs over pages as wide as the window. A page mounts when first chosen, and then keeps its state. */
export function PagedTabs<Key extends string>({
  renderPage,
  tabBar,
  swipeable = true,
  ...strip
}: PagedTabsProps<Key>) {
  const { tabs, selected, onSelect } = strip;
  const { width } = useWindowDimensions();
  const index = Math.max(
    tabs.findIndex((tab) => tab.key === selected),
    0,
  );
  const lastIndex = tabs.length - 1;
  const position = useSharedValue(index);
  const [visited, setVisited] = useState([selected]);
  if (!visited.includes(selected)) setVisited([...visited, selected]);

  useEffect(() => position.set(withTiming(index, SLIDE)), [position, index]);

  function selectAt(place: number) {
    const tab = tabs[place];
    if (tab && tab.key !== selected) onSelect(tab.key);
  }

  function positionAfter(distance: number) {
    'worklet';
    return clamp(index + clamp((distance * FORWARD) / width, -1, 1), 0, lastIndex);
  }

  const swipe = usePanGesture({
    enabled: swipeable,
    activeOffsetX: [-20, 20],
    failOffsetY: [-12, 12],
    onUpdate: ({ translationX }) => {
      'worklet';
      position.set(positionAfter(translationX));
    },
    onDeactivate: ({ translationX, velocityX }) => {
      'worklet';
      const target = Math.round(positionAfter(translationX + velocityX * FLING_SECONDS));
      position.set(withTiming(target, SLIDE));
      scheduleOnRN(selectAt, target);
    },
  });
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: position.get() * width * FORWARD }] }));

  return (
    <View style={styles.frame}>
      {tabBar === undefined ? <TabStrip {...strip} /> : tabBar}
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <AnimatedView style={[styles.pages, { width: width * tabs.length }, slide]}>
          {tabs.map(({ key }) => (
            <View key={key} aria-hidden={key !== selected} style={{ width }}>
              {visited.includes(key) && renderPage(key)}
            </View>
          ))}
        </AnimatedView>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  pages: { flex: 1, flexDirection: 'row' },
});
