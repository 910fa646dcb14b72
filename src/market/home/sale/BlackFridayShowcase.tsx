/*
 * Draws the sale as a black and gold card: the head with its clock and days, category chips, a
 * scroller of products and a legal note. `useShowcase` holds the data and the chosen day and
 * category, and a press on a chip calls its setters. The states without a sale are settled first,
 * so the drawing code below can rely on an active showcase with an event.
 */
import type { ReactElement } from 'react';

import { blackFridayStrings } from '@/config/season/blackFridayStrings';
import { BLACK_FRIDAY_BLACK, BLACK_FRIDAY_GOLD } from '@/config/season/season';
import { usePack } from '@/i18n/usePack';
import { useTurn } from '@/lib/useTurn';
import { SideScroller } from '@/market/catalogue/rows/SideScroller';
import { rowStyles } from '@/market/home/rowStyles';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { isReviewed } from '@/market/product/productRules';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { SaleChip } from './SaleChip';
import { SaleHead } from './SaleHead';
import { useShowcase } from './useShowcase';

interface Props {
  /**
   * The index counts the items left after filtering, not those the server sent.
   */
  renderCard: (item: ProductRecord, index: number) => ReactElement;
  initialDay?: string;
  /** The page around it is being pulled to refresh. */
  isPulled: boolean;
  /** Drawn in its place when there is no sale to show. Without it, a failure draws nothing either. */
  fallback?: ReactElement;
}

export function BlackFridayShowcase({ renderCard, initialDay, isPulled, fallback }: Props) {
  const strings = usePack(blackFridayStrings);
  const { showcase, status, hasFailed, reload, day, setDay, categoryId, setCategoryId } = useShowcase(
    initialDay,
    isPulled,
  );
  // Counts as waiting only while there is no showcase at all, so a reload over existing data does
  // not report it. The hook has to stay above the early returns, because hooks must run on every
  // render.
  const isLate = useTurn(!showcase && status === 'loading');
  if (isLate) return null;
  // Loading is checked before failure, so neither the error nor the fallback appears while an
  // answer is pending. After that, an inactive sale gives the fallback, and a failure gives the
  // retry view only where a fallback was passed.
  if (!showcase?.active || !showcase.event) {
    if (status === 'loading') return null;
    return hasFailed && fallback ? <ErrorState onRetry={() => void reload()} /> : fallback;
  }

  // This filter can empty a list that the server filled; the text for an empty category then takes
  // the scroller's place.
  const items = showcase.items.filter(isReviewed);
  // The first chip has an undefined id, which stands for no category filter. The others carry the
  // server's count, as in "Shoes · 12", and that number is not adjusted for items filtered out
  // above.
  const categories = [
    { id: undefined, label: strings.allCategories },
    ...showcase.categories.map(({ id, name, count }) => ({ id, label: `${name} · ${count}` })),
  ];

  // The chips need at least two categories, as a single one would add little to the "all" chip.
  // The undefined id becomes an empty string for the key alone; `setCategoryId` still receives
  // undefined.
  return (
    <View
      role="region"
      aria-label={strings.eventName}
      style={[styles.card, { backgroundColor: BLACK_FRIDAY_BLACK, borderColor: BLACK_FRIDAY_GOLD }]}
    >
      <SaleHead event={showcase.event} day={day} onChooseDay={setDay} />
      {showcase.categories.length > 1 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.categories}
        >
          {categories.map(({ id, label }) => (
            <SaleChip
              key={id ?? ''}
              label={label}
              tint={P.white}
              selected={id === categoryId}
              onPress={() => setCategoryId(id)}
            />
          ))}
        </ScrollView>
      )}
      {items.length > 0 ? (
        <SideScroller
          data={items}
          keyExtractor={({ id }) => id}
          renderItem={({ item, index }) => renderCard(item, index)}
        />
      ) : (
        <Typography color="white" center style={styles.empty}>
          {strings.emptyCategory}
        </Typography>
      )}
      <Typography variant="caption" color="white" style={[rowStyles.gutter, styles.note]}>
        {strings.omnibusNote}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 16,
    borderWidth: 1,
    borderRadius: 20,
    overflow: 'hidden',
  },
  categories: { gap: 8, paddingHorizontal: 16 },
  empty: { padding: 24 },
  note: { opacity: 0.7 },
});
