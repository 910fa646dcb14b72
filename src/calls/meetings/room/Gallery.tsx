/*
 * Lays the people out in pages side by side and slides that row under a swipe. The page number
 * lives in local state; usePager reads it, reports a new choice through setPage, and gives back
 * the position that moves the row. Tile sizes come from the window width and the height that the
 * caller passes, so the gallery measures nothing itself. Every page stays mounted, but the ones
 * out of view are told to drop their video.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useAnimatedStyle } from 'react-native-reanimated';

import type { RoomParticipant } from '@/platform/mediaRoom/MediaRoom';
import { FORWARD, usePager } from '@/ui/list/usePager';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { PAGE_SIZE, pagesOf } from './peopleOrder';
import { Tile } from './Tile';

const GAP = 4;

interface Props {
  people: readonly RoomParticipant[];
  hands: ReadonlySet<string>;
  height: number;
}

/** Everybody, six to a page. Only the page in view draws video. */
export function Gallery({ people, hands, height }: Props) {
  const { width } = useWindowDimensions();
  // May point past the end once people leave, so the rest of the code reads the clamped page
  // below. With chosen at 2 and two pages left, page becomes 1; with no pages at all it is 0.
  const [chosen, setPage] = useState(0);
  const pages = pagesOf(people);
  // The last page may have gone with its people.
  const page = Math.min(chosen, Math.max(0, pages.length - 1));
  const isPaged = pages.length > 1;
  const { position, swipe } = usePager({
    index: page,
    count: pages.length,
    onSelect: setPage,
    enabled: isPaged,
  });
  // Position counts in pages, so it is multiplied by the width to become a distance.
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: position.get() * width * FORWARD }] }));

  // Counts everybody up to one full page, not the members of each page, so a short last page keeps
  // the tile size of the others. Seven people give a count of 6, hence 2 columns and 3 rows on
  // both pages.
  const count = Math.min(PAGE_SIZE, people.length);
  const columns = count <= 1 ? 1 : 2;
  // At least one row, because the tile height is divided by it.
  const rows = Math.max(1, Math.ceil(count / columns));
  // The 12 and 24 cover padding, gaps and the dots. At height 600 with 3 rows a tile is 576 / 3 -
  // 4 = 188 high; three of them, two gaps and the padding make 580, exactly the page's height -
  // 20. A change to GAP or to either number must keep that sum, or the rows overflow.
  const tileWidth = (width - 12) / columns - GAP;
  const tileHeight = (height - 24) / rows - GAP;

  return (
    <View style={[styles.gallery, { height }]}>
      <GestureDetector gesture={swipe}>
        <AnimatedView style={[styles.pages, { width: width * Math.max(1, pages.length) }, slide]}>
          {pages.map((members, index) => (
            <View
              key={index}
              aria-hidden={index !== page}
              style={[styles.page, { width, height: height - 20 }]}
            >
              {members.map((person) => (
                <Tile
                  key={person.identity}
                  person={person}
                  width={tileWidth}
                  height={tileHeight}
                  isHandUp={hands.has(person.identity)}
                  showsVideo={index === page}
                  marksSpeaker
                />
              ))}
            </View>
          ))}
        </AnimatedView>
      </GestureDetector>
      {isPaged && (
        <View aria-hidden style={styles.dots}>
          {pages.map((_, index) => (
            <View key={index} style={[styles.dot, index === page && styles.lit]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  gallery: { overflow: 'hidden' },
  pages: { flexDirection: 'row' },
  page: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: GAP,
    padding: GAP,
    alignContent: 'center',
    justifyContent: 'center',
  },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.35)' },
  lit: { backgroundColor: P.white },
});
