/*
 * Shows the newest listings in a horizontal row with a hand-drawn scroll bar below it, in place of
 * the system's indicator. The scroll handler writes the distance scrolled into a shared value, and
 * the animated style turns that distance into the bar's position, so scrolling needs no React
 * render.
 */
import { useWindowDimensions } from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';

import { useNewListings } from '@/market/search/browseLists';
import { SearchSection } from '@/market/search/SearchSection';
import { searchTexts } from '@/market/search/searchTexts';
import { direction } from '@/platform/direction';
import { scrolledFromStart } from '@/platform/scrolledFromStart';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { ProductThumb, THUMB_WIDTH } from './ProductThumb';

const GAP = 16;
const BAR_WIDTH = 40;
/**
 * Transforms are not mirrored in right-to-left layouts, so the sign has to turn the bar around by
 * hand.
 */
const TOWARDS_END = direction.isRTL ? -1 : 1;

/** The newest listings, over a scroll indicator of their own. */
export function SearchBarResults() {
  const listings = useNewListings();
  const trackWidth = useWindowDimensions().width - 2 * GAP;
  // The floor of 1 keeps the division in `slide` defined when the list is empty or shorter than
  // the track.
  const scrollRange = Math.max(listings.length * (THUMB_WIDTH + GAP) - trackWidth, 1);

  const offset = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler((event) => offset.set(scrolledFromStart(event)));
  // On a 390 wide window the track is 358, so halfway through the range the bar has moved 0.5 *
  // (358 - 40) = 159.
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: TOWARDS_END * (offset.get() / scrollRange) * (trackWidth - BAR_WIDTH) }],
  }));

  return (
    <SearchSection title={searchTexts.newTitle} bleed>
      <Animated.ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={styles.cards}
      >
        {listings.map((item) => (
          <View key={item.id}>
            <ProductThumb item={item} />
          </View>
        ))}
      </Animated.ScrollView>
      <View style={styles.track}>
        <AnimatedView style={[styles.bar, slide]} />
      </View>
    </SearchSection>
  );
}

const styles = StyleSheet.create({
  cards: { gap: GAP, paddingHorizontal: GAP },
  track: { height: 4, marginHorizontal: GAP, borderRadius: 2, backgroundColor: P.line },
  bar: { width: BAR_WIDTH, height: 4, borderRadius: 2, backgroundColor: P.accent },
});
