/*
 * Lays one page per tab side by side in a row that slides sideways under a strip of tabs. The
 * selection belongs to the caller: a tap in the strip and a settled swipe both report through
 * `onSelect`, and the new `selected` comes back as the index to which `usePager` slides. Its
 * `position` is counted in pages, and the animated style turns it into pixels.
 */
import { type ReactNode, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useAnimatedStyle } from 'react-native-reanimated';

import { AnimatedView, StyleSheet, View } from '@/ui/primitives';

import { TabStrip, type TabStripProps } from './TabStrip';
import { FORWARD, usePager } from './usePager';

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
  // `findIndex` gives -1 for a key that no tab has; the pager then stands at 0.
  const index = Math.max(
    tabs.findIndex((tab) => tab.key === selected),
    0,
  );
  const [visited, setVisited] = useState([selected]);
  // Set while rendering, so React renders again before it draws, and a newly chosen page is not
  // first seen empty. The check ends the repetition.
  if (!visited.includes(selected)) setVisited([...visited, selected]);

  function selectAt(place: number) {
    const tab = tabs[place];
    if (tab && tab.key !== selected) onSelect(tab.key);
  }

  const { position, swipe } = usePager({ index, count: tabs.length, onSelect: selectAt, enabled: swipeable });
  // From left to right `FORWARD` is -1: at position 1.5 and a width of 400 the row stands at -600,
  // halfway between the second and third page.
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: position.get() * width * FORWARD }] }));

  return (
    <View style={styles.frame}>
      {tabBar === undefined ? <TabStrip {...strip} /> : tabBar}
      <GestureDetector gesture={swipe}>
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
