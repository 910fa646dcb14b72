/*
 * Lays out a loaded product page: gallery, heading, auction or purchase choices, description,
 * payments, seller, reviews and related products, with one main button in the footer. What kind of
 * product it is, push plan, auction or ordinary, decides which of these parts appear. usePurchase
 * supplies the current offer, which feeds the gallery, the heading and the wishlist, and the
 * actions for cart and auction payment. The seller is loaded separately, and both the seller card
 * and the chat use the result.
 */
import { useState } from 'react';

import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { eur } from '@/core/format/money/fiat';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useHeart } from '@/market/catalogue/hearts';
import { toggleWishlist } from '@/market/catalogue/toggleWishlist';
import type { Auction } from '@/market/product/auction/Auction';
import { AuctionPanel } from '@/market/product/auction/AuctionPanel';
import { isCalledOff } from '@/market/product/auction/auctionRules';
import { fixedTexts } from '@/market/product/fixedTexts';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { isAuctionOver, isOffSale, pushPlanOf } from '@/market/product/productRules';
import { productStrings } from '@/market/product/productStrings';
import { fetchStore } from '@/market/store/fetchStore';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { InTurn } from '@/ui/layout/InTurn';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { ScreenFooter } from '@/ui/screen/ScreenFooter';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { AcceptedPayments } from './AcceptedPayments';
import { BookDetails } from './BookDetails';
import { cleanText } from './cleanText';
import type { ProductPage } from './fetchProductPage';
import { ProductGallery } from './ProductGallery';
import { ProductHeading } from './ProductHeading';
import { ProductReviews } from './ProductReviews';
import { PurchaseChoices } from './PurchaseChoices';
import { PushPackButton } from './PushPackButton';
import { RelatedProducts } from './RelatedProducts';
import { Section } from './Section';
import { SellerCard } from './SellerCard';
import { usePurchase } from './usePurchase';
import { useStoreChat } from './useStoreChat';

interface Props {
  page: ProductPage;
  /** What the screen that opened this one knew of the product. */
  opener: ProductRecord | undefined;
  /**
   * Hides the wishlist heart and is passed on to the related products.
   */
  bigBuy: boolean | undefined;
  /**
   * The auction is not kept here. A changed one goes up to the owner of the page and comes back
   * through the page prop.
   */
  onAuctionChanged: (auction: Auction) => void;
}

export function ProductView({ page: { details, related }, opener, bigBuy, onAuctionChanged }: Props) {
  const { addToCart, wishlistToggle } = useStrings();
  const strings = usePack(productStrings);
  const lang = useLanguage();
  // The opener's store wins when both name one; the loaded details are the fallback.
  const storeId = opener?.storeId ?? details.storeId;
  // A null key means nothing is loaded, so without a store id no request goes out. The empty
  // string in the loader is there for the type and is not reached.
  const seller = useLoad(storeId ? [storeId] : null, () => fetchStore(storeId ?? ''));
  const chat = useStoreChat(storeId, seller.data);
  const purchase = usePurchase(details, opener);
  const { offer } = purchase;
  // Turns true once the InTurn around the body reports that it has settled. The related products
  // wait for that.
  const [isBodySettled, setBodySettled] = useState(false);
  const { auction } = details;
  // Its seller may put away what has been won, and it waits for the payment all the same.
  const isWithdrawn =
    auction !== undefined && (isCalledOff(auction) || (isOffSale(details) && !isAuctionOver(details)));
  // Undefined for anything that is not a push plan. A plan replaces the footer button and takes
  // away both the purchase choices and the accepted payments.
  const pushPlan = pushPlanOf(details);
  // The product data is consulted only when the description is null or undefined, not when it is
  // an empty text. If nothing is left after cleaning, the whole section is dropped.
  const description = cleanText(details.description ?? details.productData?.description);
  // One condition for both the cart button and the purchase choices, so the two appear and vanish
  // together. Neither an auction nor a push plan qualifies, nor does anything while the build
  // switch is off.
  const isForCart = !auction && pushPlan === undefined && isCryptoRewardsEnabled();
  const isLiked = useHeart(details);

  // The first match wins: a push plan, then the cart, then contact with the seller. An auction
  // without a plan ends at the contact button, in its quieter variant, since bids and payment have
  // their place in the auction panel.
  function mainButton() {
    if (pushPlan !== undefined) return <PushPackButton plan={pushPlan} />;
    if (isForCart)
      return (
        <BrandButton
          title={addToCart}
          icon="shopping-cart"
          loading={purchase.addToCart.busy}
          onPress={() => purchase.addToCart.submit()}
        />
      );
    return (
      <BrandButton
        title={fixedTexts.contactSeller}
        variant={auction ? 'ghost' : 'primary'}
        icon="message-circle"
        loading={chat.busy}
        onPress={() => chat.submit()}
      />
    );
  }

  // False, and so nothing at all, if either the route or the product says big buy. The press
  // passes on the chosen token and combination, whose id is undefined while there is none.
  const heart = !bigBuy && !details.isBigBuy && (
    <IconButton
      icon={{ type: 'Ionicons', name: isLiked ? 'heart' : 'heart-outline' }}
      label={wishlistToggle}
      variant="soft"
      color={isLiked ? P.accent : P.ink}
      selected={isLiked}
      onPress={() => void toggleWishlist(details, purchase.token, offer.combination?.id)}
    />
  );

  // The gallery's key is its list of urls, so a choice that brings other pictures mounts it anew
  // at the first page, while the same pictures keep their place. For an auction the payments get
  // the highest price known: with a start price of 20 and no bid that is 20, and after a bid of 40
  // it is 40, which brings the amount into Klarna's range. The footer lies outside the scroll view
  // and stays put while the page moves.
  return (
    <>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <ProductGallery key={offer.gallery.join()} urls={offer.gallery} />
        <View style={styles.body}>
          <InTurn onSettled={setBodySettled}>
            <ProductHeading product={details} offer={offer} action={heart} />
            {auction && !isWithdrawn && (
              <AuctionPanel
                productId={details.id}
                auction={auction}
                lang={lang}
                format={eur}
                onChanged={onAuctionChanged}
                onCheckout={purchase.payAuction.submit}
              />
            )}
            {isWithdrawn && <Notice message={strings.notOnSale} />}
            {isForCart && <PurchaseChoices purchase={purchase} tokens={details.store?.acceptedToken ?? []} />}
            {description !== '' && (
              <Section title={strings.description}>
                <Typography selectable>{description}</Typography>
              </Section>
            )}
            {details.bookInfo && <BookDetails product={details} />}
            {pushPlan === undefined && (
              <AcceptedPayments price={auction ? (auction.currentBid ?? auction.startPrice) : offer.price} />
            )}
            <SellerCard
              store={seller.data}
              loading={seller.status === 'loading'}
              isOpeningChat={chat.busy}
              onChat={() => chat.submit()}
            />
            <ProductReviews reviews={details.reviews} />
          </InTurn>
        </View>
        <InTurn mayShow={isBodySettled}>
          <RelatedProducts products={related} bigBuy={bigBuy} />
        </InTurn>
      </ScrollView>
      <ScreenFooter>{mainButton()}</ScreenFooter>
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  body: { gap: 22, padding: 16 },
});
