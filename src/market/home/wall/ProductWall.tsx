/*
 * Draws the page as a single list: the rows above come in as its header, and the products follow
 * in columns. `layOutWall` has chosen the cells' order and which of them carry an ad, counting on
 * cell i being in column i mod 3. The list is therefore told not to rearrange items by height,
 * which would break the ads' turns.
 */
import type { ReactNode } from 'react';

import { AdSlot } from '@/ads/embed/AdSlot';
import { HomeProductCard } from '@/market/home/page/HomeProductCard';
import { productKeyOf } from '@/market/product/productRules';
import { FlashList, type FlashListProps } from '@/platform/FlashList';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { StyleSheet, View } from '@/ui/primitives';

import { WALL_COLUMNS, type WallCell } from './layOutWall';

const GAP = 6;
/**
 * The list's padding of 13 and a cell's own 3 put the outer cards 16 from the edge. Two
 * neighbours' paddings, 3 + 3, make up the gap of 6.
 */
const EDGE = 16 - GAP / 2;

interface Props extends Pick<FlashListProps<WallCell>, 'refreshControl'> {
  cells: WallCell[];
  /** The rest of the page, above the wall and as wide as the screen. */
  children: ReactNode;
}

/**
 * Kept outside the component, so that the list gets the same function at every render. The ad is
 * part of its product's cell and doesn't shift the cells after it.
 */
const renderCell = ({ item: { product, adSlot } }: { item: WallCell }) => (
  <View style={styles.cell}>
    <HomeProductCard compact product={product} />
    {adSlot !== undefined && <AdSlot placement="marketplace" slot={adSlot} variant="card" cardWidth="100%" />}
  </View>
);

/** The home's one vertical list. */
export function ProductWall({ cells, children, refreshControl }: Props) {
  // Lets the last cells scroll clear of the tab bar, with 16 to spare.
  const paddingBottom = useBottomTabBarClearance() + 16;
  return (
    <FlashList
      masonry
      optimizeItemArrangement={false}
      numColumns={WALL_COLUMNS}
      data={cells}
      keyExtractor={({ product }) => productKeyOf(product)}
      renderItem={renderCell}
      ListHeaderComponent={<View style={styles.header}>{children}</View>}
      refreshControl={refreshControl}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingHorizontal: EDGE, paddingBottom }}
    />
  );
}

/**
 * The header's negative margin undoes the list's side padding, so the rows above reach both edges
 * of the screen. It has to change along with `EDGE`.
 */
const styles = StyleSheet.create({
  header: { gap: 20, marginHorizontal: -EDGE, paddingTop: 12 },
  cell: { gap: GAP, padding: GAP / 2 },
});
