import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Dialog } from '@/ui/overlays/Dialog';
import { useSheet } from '@/ui/overlays/useSheet';
import { toast } from '@/ui/toast';

import type { Auction } from './Auction';
import { buyNow, placeBid } from './auctionApi';
import { errMsg, type FormatAmount } from './auctionRules';
import type { AuctionTexts } from './auctionStr';
import { BidForm } from './BidForm';

interface Props {
  productId: string;
  auction: Auction;
  texts: AuctionTexts;
  format: FormatAmount;
  onChanged: (auction: Auction) => void;
  onCheckout: () => void;
}

/** What a buyer can do while the auction runs. */
export function BidActions({ productId, auction, texts, format, onChanged, onCheckout }: Props) {
  const sheet = useSheet();
  const { submit, busy } = useSubmit(
    (action: () => Promise<void>) => action(),
    (error) => toast.show(errMsg(error, auction, texts, format)),
  );

  async function bid(amount: number) {
    onChanged(await placeBid(productId, amount));
    sheet.close();
    toast.show(texts.bidPlaced);
  }

  async function onBuyNow() {
    onChanged(await buyNow(productId));
    toast.show(texts.boughtOk);
    onCheckout();
  }

  return (
    <>
      <BrandButton title={texts.placeBid} disabled={busy} onPress={sheet.open} />
      {auction.buyNowPrice !== null && (
        <BrandButton
          title={texts.buyNowFor(format(auction.buyNowPrice))}
          variant="secondary"
          loading={busy}
          onPress={() => submit(onBuyNow)}
        />
      )}
      <Dialog {...sheet.props} title={texts.placeBid}>
        <BidForm
          nextMinBid={auction.nextMinBid}
          texts={texts}
          format={format}
          busy={busy}
          onBid={(amount) => submit(() => bid(amount))}
          onCancel={sheet.close}
        />
      </Dialog>
    </>
  );
}
