/*
 * Shows the ordered products in a pager with its own row of dots, which appears from two products
 * on. The chosen page lives here, and the pager reports swipes through setPlace.
 */
import { type ComponentProps, useState } from 'react';

import type { OrderedProduct } from '@/market/orders/MarketOrder';
import { MediaPager } from '@/social/post/media/MediaPager';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { OrderedEntry } from './OrderedEntry';

/**
 * Whatever OrderedEntry takes besides its entry is taken here too and handed on to each page
 * unchanged.
 */
interface Props extends Omit<ComponentProps<typeof OrderedEntry>, 'entry'> {
  products: OrderedProduct[];
}

/** The ordered products, swiped one at a time. */
export function ProductPages({ products, ...bill }: Props) {
  const [place, setPlace] = useState(0);
  // The list can shrink while a later page is open: place 2 with two products left gives min(2, 1)
  // = 1.
  const index = Math.min(place, products.length - 1);
  return (
    <View style={styles.column}>
      <MediaPager
        count={products.length}
        index={index}
        onIndexChange={setPlace}
        showDots={false}
        renderPage={(page) => {
          const entry = products[page];
          // A page number without a product draws nothing.
          return entry && <OrderedEntry entry={entry} {...bill} />;
        }}
      />
      {products.length > 1 && (
        <View style={styles.dots}>
          {products.map(({ product, productVariantCombination }, page) => (
            <View
              key={`${product.id} ${productVariantCombination} ${page}`}
              style={[styles.dot, page === index && styles.current]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: P.mute },
  current: { backgroundColor: P.ink },
});
