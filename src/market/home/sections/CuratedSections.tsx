/*
 * Puts together the home's chosen product rows from two sources: the sections, and the big buys
 * that the caller passes in. Each row is a `ProductSection` with the same card, loading state and
 * empty text. The first two rows hold their place while the sections load, and the others join
 * once their lists have products.
 */
import { useAds } from '@/ads/embed/useAds';
import { usePack } from '@/i18n/usePack';
import { useTurn } from '@/lib/useTurn';
import { homeStrings } from '@/market/home/homeStrings';
import { renderCard } from '@/market/home/page/HomeProductCard';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { openSection } from './openSection';
import { ProductSection } from './ProductSection';
import type { HomeSections } from './useHomeSections';

interface Props {
  sections: HomeSections | null;
  /**
   * Is about the sections alone; the products have a flag of their own.
   */
  loading: boolean;
  /** While the products load, it is open whether they are big buys. */
  loadingProducts: boolean;
  /**
   * Don't come with the sections, so their row can show even when those failed.
   */
  bigBuyProducts: ProductRecord[];
}

/** Best sellers and new arrivals show unless they failed to load; the other rows only when they have something. */
export function CuratedSections({ sections, loading, loadingProducts, bigBuyProducts }: Props) {
  const strings = usePack(homeStrings);
  // Without sections each list is empty. During a load that makes the first two rows draw their
  // placeholders, and it keeps the other rows out.
  const { bestSellers = [], newArrivals = [], christmas = [], international = [] } = sections ?? {};
  // Both loads count as one here. The result is not used, so unlike `FollowedStoresRow` these rows
  // are not hidden by it.
  useTurn(loading || loadingProducts);
  // One that came only now would push the products aside.
  useAds('marketplace');
  // Sections at hand outweigh a failed refresh: the rows go only when there is nothing to show and
  // no load is running.
  const hasFailed = !sections && !loading;
  // Spread first in each row, so that a row's own props would win over these.
  const shared = { loading, renderCard, emptyText: strings.sectionEmpty };

  return (
    <>
      {!hasFailed && (
        <>
          <ProductSection
            {...shared}
            title={strings.bestsellers}
            icon="bestseller"
            data={bestSellers}
            adSlot={0}
            onViewAll={() => openSection(bestSellers, { type: 'bestseller', value: strings.bestsellers })}
          />
          <ProductSection
            {...shared}
            title={strings.newArrivals}
            icon="newarrival"
            data={newArrivals}
            onViewAll={() => openSection(newArrivals, { type: 'new_arrival', value: strings.newArrivals })}
          />
        </>
      )}
      {christmas.length > 0 && (
        <ProductSection {...shared} title={strings.christmas} icon="christmas" data={christmas} />
      )}
      {international.length > 0 && (
        <ProductSection {...shared} title={strings.international} icon="travel" data={international} />
      )}
      {bigBuyProducts.length > 0 && (
        <ProductSection
          {...shared}
          title={strings.bigBuy}
          icon="bag"
          data={bigBuyProducts}
          onViewAll={() => navigate(screens.ViewAllProdcuttScreen, { data: bigBuyProducts, bigBuy: true })}
        />
      )}
    </>
  );
}
