/*
 * Stacks the rows of the home page inside `InTurn`, which gets one skeleton and the `onSettled`
 * callback. Two sources feed them: `listings`, handed in by the parent, and a list of top stores
 * loaded here and shared by the banner carousel and the followed stores row. Whether the
 * marketplace is empty decides the first slot and whether the category strip and curated rows
 * appear. The other rows are drawn in every case, and most of them take no props from here.
 */
import { Stores } from '@/core/api/Stores';
import { enterSellerMode } from '@/core/store/switchSide';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import type { Category } from '@/market/catalogue/Category';
import { AffiliateStoresRow } from '@/market/home/affiliate/AffiliateStoresRow';
import { BannerCarousel } from '@/market/home/banners/BannerCarousel';
import { GiftCardStoreBanner } from '@/market/home/banners/GiftCardStoreBanner';
import { VcvqStoreBanner } from '@/market/home/banners/VcvqStoreBanner';
import { PartnerShopsRow } from '@/market/home/partners/PartnerShopsRow';
import { BlackFridayShowcase } from '@/market/home/sale/BlackFridayShowcase';
import { CategoryStrip } from '@/market/home/sections/CategoryStrip';
import { CuratedSections } from '@/market/home/sections/CuratedSections';
import { AllShopsRow } from '@/market/home/shops/AllShopsRow';
import { FollowedStoresRow } from '@/market/home/shops/FollowedStoresRow';
import { SponsoredStoresRow } from '@/market/home/sponsored/SponsoredStoresRow';
import { PartnerShowcase } from '@/market/partner/home/PartnerShowcase';
import { EbookShelf } from '@/market/product/digital/EbookShelf';
import { readStores } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { InTurn } from '@/ui/layout/InTurn';
import { ErrorState } from '@/ui/states/ErrorState';

import { renderCard } from './HomeProductCard';
import { ShelfSkeleton } from './ShelfSkeleton';
import type { HomeListings } from './useHomeListings';
import { ZibboEmptyState } from './ZibboEmptyState';

/**
 * The limit applies after stores without an image are dropped: if 8 of the 50 have one, the
 * carousel gets the first 5 of those 8.
 */
const BANNERS = 5;
/**
 * More than the carousel needs, because many may lack an image and because the followed stores row
 * is given the whole list.
 */
const STORES = 50;

const fetchTopStores = async () => readStores(await Stores.getTopSellers(STORES));

interface Props {
  listings: HomeListings;
  /**
   * Has to be the category that `listings` was built for, or the strip would mark one category
   * while the rows show another.
   */
  categoryId: string | undefined;
  onCategory: (category: Category) => void;
  onSettled: (isSettled: boolean) => void;
}

/** The rows above the wall, from top to bottom. */
export function Storefront({ listings, categoryId, onCategory, onSettled }: Props) {
  // `isEmpty` has three values: true, false, and undefined while that is still open. Test it with
  // care, since `!isEmpty` also holds for undefined.
  const { isEmpty, isLoading, hasFailed, categories, sections, bigBuyProducts } = listings;
  const topStores = useLoad([], fetchTopStores);
  useOnReturn(useIsWatched(), topStores.reload);
  // The empty list only stands in for missing data. Rows must look at the status as well to tell
  // "none" from "not yet" or "failed".
  const stores = topStores.data ?? [];
  const loadingStores = topStores.status === 'loading';

  // Used only when `isEmpty` is true. A failure while there are products to show leaves the rows
  // in place, so this error never covers them.
  const nothingForSale = hasFailed ? (
    <ErrorState onRetry={listings.refresh} />
  ) : (
    <ZibboEmptyState onBecomeSeller={enterSellerMode} />
  );

  // While `isEmpty` is undefined the carousel holds the first slot in its loading form, and the
  // strip and curated rows are drawn too. The name 'All' is filtered out of the strip because
  // `onAll` covers it. The key on `CuratedSections` remounts it when the category changes, so
  // state kept inside it for one category does not carry over to the next.
  return (
    <InTurn skeleton={<ShelfSkeleton />} onSettled={onSettled}>
      {isEmpty ? (
        nothingForSale
      ) : (
        <BannerCarousel
          stores={stores.filter(({ image }) => image).slice(0, BANNERS)}
          loading={loadingStores || isEmpty === undefined}
          hasFailed={topStores.status === 'failed'}
        />
      )}
      <SponsoredStoresRow />
      {!isEmpty && (
        <CategoryStrip
          categories={categories.filter(({ name }) => name !== 'All')}
          selectedId={categoryId}
          onPress={onCategory}
          onAll={() => navigate(screens.AllCategory)}
        />
      )}
      {!isEmpty && (
        <CuratedSections
          key={categoryId}
          sections={sections.data}
          loading={sections.loading}
          loadingProducts={isLoading}
          bigBuyProducts={bigBuyProducts}
        />
      )}
      <BlackFridayShowcase renderCard={renderCard} isPulled={listings.refreshing} />
      <AllShopsRow />
      <PartnerShowcase />
      <FollowedStoresRow among={stores} loading={loadingStores} hasFailed={topStores.status === 'failed'} />
      <GiftCardStoreBanner />
      <PartnerShopsRow />
      <AffiliateStoresRow />
      <VcvqStoreBanner />
      <EbookShelf />
    </InTurn>
  );
}
