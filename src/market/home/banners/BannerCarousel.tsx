/*
 * Shows stores as full-width pages to swipe through, each with its picture, a dark gradient, the
 * name and a button that opens the store. The window's width is both the page width and the step
 * handed to `useScrolledPages`, and the two must stay equal for the pages to line up. That hook
 * and the local `index` work as a pair: it is given the current page and reports a new one through
 * `setIndex`.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { useTurn } from '@/lib/useTurn';
import { homeStrings } from '@/market/home/homeStrings';
import type { StoreSummary } from '@/market/store/StoreRecord';
import { openStore } from '@/navigation/openStore';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Gradient } from '@/ui/Gradient';
import { UIImage } from '@/ui/images/UIImage';
import { useScrolledPages } from '@/ui/list/useScrolledPages';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

const GUTTER = 16;
/**
 * Darkens downwards from 10% to 75% black, because the white name and dots at the bottom must stay
 * readable on a bright picture.
 */
const SHADE = ['rgba(0,0,0,0.1)', 'rgba(0,0,0,0.75)'] as const;

interface Props {
  stores: readonly StoreSummary[];
  loading: boolean;
  hasFailed: boolean;
}

/** A few stores' banners, a page each. */
export function BannerCarousel({ stores, loading, hasFailed }: Props) {
  const strings = usePack(homeStrings);
  const { width } = useWindowDimensions();
  const [index, setIndex] = useState(0);
  const { scroller } = useScrolledPages({ size: width, index, onSelect: setIndex });
  const isLate = useTurn(loading, hasFailed);
  // Stands after the hooks, since React needs them called in the same order on each render.
  if (isLate || stores.length === 0) return null;

  return (
    <ScrollView {...scroller} horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
      {stores.map((store) => (
        <View key={store.id} role="group" aria-label={store.name} style={[styles.page, { width }]}>
          <View style={styles.banner}>
            <UIImage source={{ uri: store.image }} hideImageDefault style={StyleSheet.absoluteFill} />
            <Gradient colors={SHADE} direction="down" style={StyleSheet.absoluteFill} />
            <View style={styles.caption}>
              <Typography variant="title" color="white" numberOfLines={2} style={styles.name}>
                {store.name}
              </Typography>
              <BrandButton small title={strings.VisitStore} onPress={() => openStore(store.id)} />
            </View>
            <View aria-hidden style={styles.dots}>
              {stores.map(({ id }) => (
                <View key={id} style={[styles.dot, id === store.id && styles.currentDot]} />
              ))}
            </View>
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The dots are drawn on each page with that page's own one filled, so they move with the banner
 * and don't depend on `index`. The gutter is padding inside the page, so it adds nothing to the
 * paging width.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: GUTTER },
  banner: {
    height: 170,
    justifyContent: 'flex-end',
    gap: 8,
    padding: 12,
    borderRadius: 16,
    backgroundColor: P.black,
    overflow: 'hidden',
  },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, borderWidth: 1, borderColor: P.white },
  currentDot: { backgroundColor: P.white },
});
