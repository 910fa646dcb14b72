/*
 * Draws one titled row of products in one of three states: the cards, placeholders while a load
 * runs, or a text that says there are none. Only reviewed products count, for the state as well as
 * for the cards. The caller decides how a card looks through `renderCard`, and may have one ad
 * placed among the first cards.
 */
import type { ReactElement } from 'react';

import { AdSlot } from '@/ads/embed/AdSlot';
import { usePack } from '@/i18n/usePack';
import { CategoryIcon } from '@/market/catalogue/categories/CategoryIcon';
import { SideScroller } from '@/market/catalogue/rows/SideScroller';
import { homeStrings } from '@/market/home/homeStrings';
import { RowHeader } from '@/market/home/RowHeader';
import { rowStyles } from '@/market/home/rowStyles';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { isReviewed, productKeyOf } from '@/market/product/productRules';
import { StyleSheet, View } from '@/ui/primitives';
import { Skeleton } from '@/ui/states/Skeleton';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * The ad stands after this many products, or after the last one in a shorter row.
 */
const PRODUCTS_BEFORE_AD = 2;
/**
 * Goes to the ad's card alone; `renderCard` is not told of it.
 */
const PRODUCT_WIDTH = 190;

interface Props {
  title: string;
  /** The key of a category drawing. */
  icon: string;
  /**
   * May hold products that are not reviewed; they are left out below.
   */
  data: readonly ProductRecord[];
  /**
   * Matters only while there is no product to show, so a refresh leaves the cards on screen.
   */
  loading?: boolean;
  /**
   * The link to it is left out while the row is empty, whatever the caller passes.
   */
  onViewAll?: () => void;
  /**
   * The index counts the reviewed products, not the places in `data`.
   */
  renderCard: (item: ProductRecord, index: number) => ReactElement;
  emptyText?: string;
  /**
   * Undefined means no ad. 0 is a slot like the others, so test it against undefined and not for
   * truth.
   */
  adSlot?: number;
}

export function ProductSection({
  title,
  icon,
  data,
  loading,
  onViewAll,
  renderCard,
  emptyText,
  adSlot,
}: Props) {
  const strings = usePack(homeStrings);
  const products = data.filter(isReviewed);
  const isEmpty = products.length === 0;
  // The product whose cell takes the ad: with five products min(2, 5) - 1 = 1, the second; with a
  // single one 0, the first. With none it is -1, which no index equals.
  const adIndex = Math.min(PRODUCTS_BEFORE_AD, products.length) - 1;

  return (
    <View role="region" aria-label={title} style={rowStyles.row}>
      <RowHeader
        gradient
        title={title}
        leading={
          <View style={[rowStyles.card, styles.badge]}>
            <CategoryIcon icon={icon} size={22} />
          </View>
        }
        link={onViewAll && !isEmpty ? { label: strings.zibboViewAll, onPress: onViewAll } : undefined}
      />
      {!isEmpty && (
        <SideScroller
          data={products}
          keyExtractor={productKeyOf}
          // The ad shares a product's cell, so that a slot without an ad leaves no gap.
          renderItem={({ item, index }) => (
            <View style={styles.cell}>
              {renderCard(item, index)}
              {adSlot !== undefined && index === adIndex && (
                <AdSlot placement="marketplace" slot={adSlot} variant="card" cardWidth={PRODUCT_WIDTH} />
              )}
            </View>
          )}
        />
      )}
      {isEmpty && loading && (
        <View style={[styles.cell, styles.placeholders]}>
          {[0, 1, 2].map((place) => (
            <Skeleton key={place} width={150} height={210} radius={14} />
          ))}
        </View>
      )}
      {isEmpty && !loading && (
        <View style={[rowStyles.gutter, styles.empty]}>
          <Typography color="mute" center>
            {emptyText}
          </Typography>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { width: 36, height: 36, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  cell: { flexDirection: 'row', gap: 12 },
  placeholders: { paddingStart: 16, overflow: 'hidden' },
  empty: { padding: 28, borderWidth: 1, borderStyle: 'dashed', borderColor: P.edge, borderRadius: 16 },
});
