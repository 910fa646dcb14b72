import { Stores } from '@/core/api/Stores';
import { enterSellerMode } from '@/core/store/switchSide';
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
import { useHomeRow } from '@/market/home/useHomeRow';
import { PartnerShowcase } from '@/market/partner/home/PartnerShowcase';
import { EbookShelf } from '@/market/product/digital/EbookShelf';
import { readStores } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { ErrorState } from '@/ui/states/ErrorState';

import { renderCard } from './HomeProductCard';
import type { HomeListings } from './useHomeListings';
import { ZibboEmptyState } from './ZibboEmptyState';

const BANNERS = 5;
const STORES = 50;

const fetchTopStores = async () => readStores(await Stores.getTopSellers(STORES));

interface Props {
  listings: HomeListings;
  categoryId: string | undefined;
  onCategory: (category: Category) => void;
}

/** The rows above the wall, from top to bottom. */
export function Storefront({ listings, categoryId, onCategory }: Props) {
  const { isEmpty, hasFailed, categories, sections, bigBuyProducts } = listings;
  const stores = useHomeRow(fetchTopStores) ?? [];
  const bannerStores = stores.filter(({ image }) => image).slice(0, BANNERS);

  const nothingForSale = hasFailed ? (
    <ErrorState onRetry={listings.refresh} />
  ) : (
    <ZibboEmptyState onBecomeSeller={enterSellerMode} />
  );

  return (
    <>
      {isEmpty ? nothingForSale : <BannerCarousel stores={bannerStores} />}
      <SponsoredStoresRow />
      {!isEmpty && (
        <>
          <CategoryStrip
            categories={categories.filter(({ name }) => name !== 'All')}
            selectedId={categoryId}
            onPress={onCategory}
            onAll={() => navigate(screens.AllCategory)}
          />
          <CuratedSections
            key={categoryId}
            sections={sections.data}
            loading={sections.loading}
            bigBuyProducts={bigBuyProducts}
          />
        </>
      )}
      <BlackFridayShowcase renderCard={renderCard} isPulled={listings.refreshing} />
      <AllShopsRow />
      <PartnerShowcase />
      <FollowedStoresRow among={stores} />
      <GiftCardStoreBanner />
      <PartnerShopsRow />
      <AffiliateStoresRow />
      <VcvqStoreBanner />
      <EbookShelf />
    </>
  );
}
