/*
 * Takes the amount of a bid and sends it. The typed text is the only state here, and the amount is
 * worked out from it on each render. A bid below the minimum is mostly stopped on the spot; the
 * rest goes to the server, whose record is handed to onPlaced, and whose refusal becomes a toast.
 */
import { useState } from 'react';

import { usePayment } from '@/core/payment/usePayment';
import { usePack } from '@/i18n/usePack';
import { cleanAmountInput, isUnclearPrice, parsePrice } from '@/lib/amount';
import { priceStrings } from '@/market/product/priceStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { Form } from '@/ui/screen/Form';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import type { Auction } from './Auction';
import { placeBid } from './auctionApi';
import { errMsg, type FormatAmount } from './auctionRules';
import type { AuctionTexts } from './auctionStr';

interface Props {
  productId: string;
  auction: Auction;
  texts: AuctionTexts;
  format: FormatAmount;
  onPlaced: (auction: Auction) => void;
  onCancel: () => void;
}

export function BidForm({ productId, auction, texts, format, onPlaced, onCancel }: Props) {
  const { nextMinBid } = auction;
  // The least bid fills the field just once, when the form mounts. If the minimum rises later, the
  // hint and the check follow it, but the buyer's text stays. A minimum of 0 leaves the field
  // empty.
  const [entry, setEntry] = useState(nextMinBid > 0 ? String(nextMinBid) : '');
  const { priceUnclear } = usePack(priceStrings);
  // Text without a readable price counts as 0, which confirmBid never sends.
  const amount = parsePrice(entry)?.toNumber() ?? 0;

  const bid = usePayment({
    what: ['auction', productId],
    toldAs: { done: texts.bidPlaced, refused: texts.errGeneric, unknown: texts.mayBeDone },
    send: () => placeBid(productId, amount),
    onDone(changed) {
      onPlaced(changed);
      toast.show(texts.bidPlaced);
    },
    onRefused: (error) => toast.show(errMsg(error, auction, texts, format)),
  });

  // With a minimum of 135, an entry of 100 brings up the toast, while 135 itself is sent. An
  // amount of 0 does nothing here.
  function confirmBid() {
    const isTooLow = amount > 0 && amount < nextMinBid;
    // An earlier try that got no answer may lead, or be outbid by now, so the server tells.
    if (isTooLow && !auction.viewerIsHighestBidder) toast.show(texts.errTooLow(format(nextMinBid)));
    else if (amount > 0) bid.pay();
  }

  return (
    <Form sending={bid}>
      <Typography color="mute" center>
        {texts.minBid(format(nextMinBid))}
      </Typography>
      <BrandInput
        accessibilityLabel={texts.yourBidPh}
        leading={<Typography variant="heading">€</Typography>}
        keyboardType="decimal-pad"
        autoFocus
        placeholder={String(nextMinBid)}
        value={entry}
        errorText={isUnclearPrice(entry) ? priceUnclear : undefined}
        onChangeText={(typed) => setEntry(cleanAmountInput(typed))}
      />
      <BrandButton title={texts.confirm} loading={bid.busy} onPress={confirmBid} />
      <BrandButton title={texts.cancel} variant="ghost" staysOpen onPress={onCancel} />
    </Form>
  );
}
