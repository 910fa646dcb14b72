/*
 * Puts the gift card store together from its page and two sheets. `useGiftStore` supplies the
 * catalog, the member's cards and one `reload`, which the parts call after a change. Tapping a
 * product leads through `useOffer` to `setOffer`, which opens the purchase sheet; that sheet can
 * hand over a bank order, which opens the other one.
 */
import { type ComponentRef, useRef, useState } from 'react';

import { usePack } from '@/i18n/usePack';
import type { GiftBankOrder } from '@/money/giftCards/GiftPurchase';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { MyCards } from '@/money/giftCards/mine/MyCards';
import { RedeemSection } from '@/money/giftCards/mine/RedeemSection';
import { useRates } from '@/money/region/useRates';
import { View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import type { FormScrollView } from '@/ui/screen/FormScrollView';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { BankOrderSheet } from './BankOrderSheet';
import { PurchaseSheet } from './PurchaseSheet';
import { StorePage } from './StorePage';
import { useGiftStore } from './useGiftStore';
import { type Offer, useOffer } from './useOffer';

/** Sells the app's own gift cards, and holds the member's. */
export function GiftCardsScreen() {
  const s = usePack(giftStrings);
  const rates = useRates();
  const store = useGiftStore();
  // The purchase sheet gets its offer from here. A change of `payWith` only updates an offer that
  // is still there, so it can't bring back one that was closed.
  const [offer, setOffer] = useState<Offer>();
  // Held apart from the offer, so that closing the purchase sheet does not take the bank order
  // with it.
  const [order, setOrder] = useState<GiftBankOrder>();
  const asking = useOffer(store, setOffer);
  const page = useRef<ComponentRef<typeof FormScrollView>>(null);
  // Where the member's cards begin on the page, noted at each layout. It is a ref because nothing
  // drawn depends on it.
  const cardsTop = useRef(0);
  const { catalog, mine } = store;

  // Closes the purchase sheet and brings the cards into view. The page is mounted only once
  // catalog and cards are there, hence the optional call.
  function showCards() {
    setOffer(undefined);
    page.current?.scrollTo({ y: cardsTop.current, animated: true });
  }

  return (
    <BrandScreen title={s.title} scroll={false}>
      {store.isLoading && <LoadingState />}
      {store.hasFailed && <ErrorState onRetry={store.reload} />}
      {catalog && mine && (
        <StorePage page={page} store={store} catalog={catalog} mine={mine} rates={rates} asking={asking}>
          <View onLayout={({ nativeEvent }) => void (cardsTop.current = nativeEvent.layout.y)}>
            <MyCards cards={mine.cards} rates={rates} onChanged={store.reload} />
          </View>
          <RedeemSection onClaimed={store.reload} />
        </StorePage>
      )}
      <PurchaseSheet
        offer={offer}
        balances={store.balances}
        rates={rates}
        onPayWith={(payWith) => setOffer((shown) => shown && { ...shown, payWith })}
        onClose={() => setOffer(undefined)}
        onShowCards={showCards}
        onChanged={store.reload}
        onBankOrder={setOrder}
      />
      <BankOrderSheet order={order} onClose={() => setOrder(undefined)} />
    </BrandScreen>
  );
}
