/*
 * Offers a buyer the two ways to act on a live auction: a bid, typed into a dialog, and a purchase
 * at the fixed price. A purchase first rereads the product and goes on to the server only if
 * mayBuy agrees. Each new record goes up through onChanged.
 */
import { costsNoMore } from '@/core/payment/costsNoMore';
import { usePayment } from '@/core/payment/usePayment';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';
import { isAuctionOver, isOffSale } from '@/market/product/productRules';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Dialog } from '@/ui/overlays/Dialog';
import { useSheet } from '@/ui/overlays/useSheet';
import { toast } from '@/ui/toast';

import type { Auction } from './Auction';
import { buyNow } from './auctionApi';
import { errMsg, type FormatAmount, winnerMustPay } from './auctionRules';
import type { AuctionTexts } from './auctionStr';
import { BidForm } from './BidForm';

interface Props {
  productId: string;
  auction: Auction;
  texts: AuctionTexts;
  format: FormatAmount;
  /**
   * Also gets the record that was reread before a purchase, even if the purchase then stops.
   */
  onChanged: (auction: Auction) => void;
  onCheckout: () => void;
}

/** What a buyer can do while the auction runs. */
export function BidActions({ productId, auction, texts, format, onChanged, onCheckout }: Props) {
  const sheet = useSheet();

  /** Somebody may have been quicker, perhaps this buyer on another phone. The call takes no price. */
  async function mayBuy() {
    const { details } = await fetchProductPage(productId, { isReload: true });
    const { auction: now } = details;
    if (now) onChanged(now);
    // The price shown is that of the render whose button was pressed, since onChanged does not
    // alter this closure. With 260 on the button and 300 in the new record, nothing is bought, and
    // the button then says 300.
    if (!isAuctionOver(details) && !isOffSale(details))
      return costsNoMore({
        shown: auction.buyNowPrice ?? undefined,
        read: async () => now?.buyNowPrice ?? undefined,
      });
    // An item that is already this buyer's gets the success text, any other the notice that the
    // auction is over. Either way false keeps the purchase from being sent.
    toast.show(now && winnerMustPay(now) ? texts.boughtOk : texts.errNotLive);
    return false;
  }

  const { pay: purchase, busy } = usePayment({
    what: ['auction', productId],
    toldAs: { done: texts.boughtOk, refused: texts.errGeneric, unknown: texts.mayBeDone },
    confirm: mayBuy,
    send: () => buyNow(productId),
    onDone(bought) {
      onChanged(bought);
      toast.show(texts.boughtOk);
      onCheckout();
    },
    onRefused: (error) => toast.show(errMsg(error, auction, texts, format)),
  });

  // The dialog closes only after an accepted bid; a refused one leaves the form open with its
  // entry.
  function showBid(changed: Auction) {
    onChanged(changed);
    sheet.close();
  }

  return (
    <>
      <BrandButton title={texts.placeBid} disabled={busy} onPress={sheet.open} />
      {auction.buyNowPrice !== null && (
        <BrandButton
          title={texts.buyNowFor(format(auction.buyNowPrice))}
          variant="secondary"
          loading={busy}
          onPress={purchase}
        />
      )}
      <Dialog {...sheet.props} title={texts.placeBid}>
        <BidForm
          productId={productId}
          auction={auction}
          texts={texts}
          format={format}
          onPlaced={showBid}
          onCancel={sheet.close}
        />
      </Dialog>
    </>
  );
}
