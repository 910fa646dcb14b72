/*
 * Draws three placeholder shelves, each with a title bar and two cards 190 wide. They borrow the
 * home's row style, and cards that run past the edge are clipped.
 */
import { rowStyles } from '@/market/home/rowStyles';
import { StyleSheet, View } from '@/ui/primitives';
import { Skeleton } from '@/ui/states/Skeleton';

/** Stands for the shelves that are still to come. */
export function ShelfSkeleton() {
  return [0, 1, 2].map((shelf) => (
    <View key={shelf} style={[rowStyles.row, styles.shelf]}>
      <Skeleton width="45%" height={28} />
      <View style={styles.cards}>
        <Skeleton width={190} height={210} radius={16} />
        <Skeleton width={190} height={210} radius={16} />
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  shelf: { paddingStart: 16, overflow: 'hidden' },
  cards: { flexDirection: 'row', gap: 12 },
});
