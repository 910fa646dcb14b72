/*
 * Lays pages side by side in a strip that a swipe moves by one frame per page. The parent owns the
 * index: `usePager` reports a selection through `onIndexChange`, while its animated `position`
 * drives both the strip and the dots. A lone page without dots is drawn with no gesture or
 * animation at all. Either way the children lie over the pages, and the frame stops clipping while
 * it is raised.
 */
import { range } from 'es-toolkit';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { FORWARD, usePager } from '@/ui/list/usePager';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  count: number;
  index: number;
  onIndexChange: (index: number) => void;
  renderPage: (index: number) => ReactNode;
  showDots?: boolean;
  /** Lets a pinched photo grow beyond the frame. */
  isRaised?: boolean;
  /** Drawn over the pages. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Pages as wide as their frame, swiped one at a time. Most posts have a single one, which needs no swipe. */
export function MediaPager(props: Props) {
  const { count, renderPage, showDots, isRaised, children, style } = props;
  // An unset `showDots` counts as false here, though `SwipedPages` defaults it by the count. A
  // change from one page to two swaps the component, so the pages mount anew and lose their state.
  if (count !== 1 || showDots) return <SwipedPages {...props} />;
  return (
    <View style={[style, isRaised ? styles.raised : styles.clipped]}>
      <View style={styles.strip}>
        <View style={styles.page}>{renderPage(0)}</View>
      </View>
      {children}
    </View>
  );
}

function SwipedPages({
  count,
  index,
  onIndexChange,
  renderPage,
  showDots = count > 1,
  isRaised,
  children,
  style,
}: Props) {
  // Swiping is off while a photo is raised, so that fingers moving in a pinch do not turn the page
  // as well.
  const { position, swipe } = usePager({
    index,
    count,
    onSelect: onIndexChange,
    enabled: count > 1 && !isRaised,
  });
  // A percentage here refers to the strip's own width, which is `count` frames, hence the
  // division. With 4 pages, position 1 shifts a strip of 400% by 25% of itself, which is one
  // frame.
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: `${(position.get() * FORWARD * 100) / count}%` }],
  }));
  const places = range(count);

  // The current page is raised over its neighbours, since a later sibling would otherwise be drawn
  // over a photo that grows past its page. The other pages stay mounted but are hidden from screen
  // readers.
  return (
    <GestureDetector gesture={swipe}>
      <View style={[style, isRaised ? styles.raised : styles.clipped]}>
        <AnimatedView style={[styles.strip, { width: `${count * 100}%` }, slide]}>
          {places.map((place) => (
            <View
              key={place}
              aria-hidden={place !== index}
              style={[styles.page, place === index && styles.raised]}
            >
              {renderPage(place)}
            </View>
          ))}
        </AnimatedView>
        {showDots && (
          <View style={styles.dots}>
            {places.map((place) => (
              <Dot key={place} place={place} position={position} />
            ))}
          </View>
        )}
        {children}
      </View>
    </GestureDetector>
  );
}

function Dot({ place, position }: { place: number; position: SharedValue<number> }) {
  // The distance is capped at 1, so dots a page or more away all rest at the same faded look.
  // Halfway through a swipe, at position 0.5, dots 0 and 1 both have opacity 0.7 and scale 0.91.
  const emphasis = useAnimatedStyle(() => {
    const distance = Math.min(1, Math.abs(position.get() - place));
    return {
      opacity: interpolate(distance, [0, 1], [1, 0.4]),
      transform: [{ scale: interpolate(distance, [0, 1], [1, 0.82]) }],
    };
  });
  return <AnimatedView style={[styles.dot, emphasis]} />;
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  raised: { zIndex: 1 },
  strip: { flexDirection: 'row', alignItems: 'center' },
  page: { flex: 1 },
  dots: {
    position: 'absolute',
    bottom: 14,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 3,
    pointerEvents: 'none',
  },
  dot: {
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: P.white,
    boxShadow: '0 1px 3px rgba(0,0,0,0.45)',
  },
});
