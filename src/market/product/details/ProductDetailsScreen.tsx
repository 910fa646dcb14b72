import { useRef } from 'react';

import { useOnPayment } from '@/core/payment/useOnPayment';
import { usePolling } from '@/core/usePolling';
import { useLoad, withFields } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { ShopShortcuts } from '@/market/catalogue/list/ShopShortcuts';
import { useOrderNews } from '@/market/orders/useOrderNews';
import { winnerMustPay } from '@/market/product/auction/auctionRules';
import { fixedTexts } from '@/market/product/fixedTexts';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProduct } from '@/market/product/readProduct';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { Loaded } from '@/ui/states/Loaded';
import { toast } from '@/ui/toast';

import { fetchProductPage } from './fetchProductPage';
import { offerOf } from './offerOf';
import { ProductGallery } from './ProductGallery';
import { ProductHeading } from './ProductHeading';
import { ProductMenu } from './ProductMenu';
import { ProductView } from './ProductView';

const AUCTION_CHECK_MS = 10_000;

/** What the opener knew, shown under the loader. */
function Preview({ product }: { product: ProductRecord }) {
  const offer = offerOf(product, {});
  return (
    <>
      <ProductGallery urls={offer.gallery} />
      <View style={styles.heading}>
        <ProductHeading product={product} offer={offer} />
      </View>
    </>
  );
}

function useProductPage(productId: string, bigBuy: boolean | undefined) {
  const countedId = useRef<string>(undefined);

  const source = useLoad([productId, bigBuy], async function getProductdata() {
    const page = await fetchProductPage(productId, { bigBuy, isReload: countedId.current === productId });
    countedId.current = productId;
    return page;
  });
  // What is shown already stays, and is asked for again.
  const failure = source.status === 'failed' ? source.error : undefined;
  useOnChange(failure, () => failure !== undefined && toast.show(fixedTexts.loadFailed));
  return source;
}

export function ProductDetailsScreen() {
  const { data, bigBuy } = useRouteParams(screens.productDetails);
  const opener = readProduct(data);
  const source = useProductPage(opener?.id ?? '', bigBuy);
  // Without an answer, or after a refusal, the auction may have been won or be over.
  const auction = source.data?.details.auction;
  const reloadAuction = () => auction && source.reload();
  useOnPayment(reloadAuction);
  // Others may have bid or bought meanwhile, and the seller may have changed the price.
  useOrderNews(source.reload);
  // Of others' bids only the one who led is told. And who has won may take the server a moment after the end. The winner
  // may pay on another phone, or too late.
  const isOpen = auction !== undefined && (auction.auctionState === 'live' || winnerMustPay(auction));
  async function followAuction() {
    if (isOpen) await source.reload();
  }
  usePolling(withFields(source, { reload: followAuction }), isOpen ? AUCTION_CHECK_MS : null);

  return (
    <BrandScreen
      scroll={false}
      right={
        <>
          <ShopShortcuts />
          {source.data ? <ProductMenu product={source.data.details} /> : <View style={styles.menu} />}
        </>
      }
    >
      <Loaded
        source={source}
        skeleton={
          <>
            {opener?.name ? <Preview product={opener} /> : null}
            <CustomLoader />
          </>
        }
      >
        {(page) => (
          <ProductView
            page={page}
            opener={opener}
            bigBuy={bigBuy}
            onAuctionChanged={(auction) =>
              source.update((now) => ({ ...now, details: { ...now.details, auction } }))
            }
          />
        )}
      </Loaded>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  heading: { padding: 16 },
  // Keeps the place of the menu that comes with the product.
  menu: { width: 44 },
});
