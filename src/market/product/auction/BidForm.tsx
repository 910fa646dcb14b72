import { useState } from 'react';

import { cleanAmountInput, parseAmount } from '@/lib/amount';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import type { FormatAmount } from './auctionRules';
import type { AuctionTexts } from './auctionStr';

interface Props {
  nextMinBid: number;
  texts: AuctionTexts;
  format: FormatAmount;
  busy: boolean;
  onBid: (amount: number) => void;
  onCancel: () => void;
}

export function BidForm({ nextMinBid, texts, format, busy, onBid, onCancel }: Props) {
  const [entry, setEntry] = useState(nextMinBid > 0 ? String(nextMinBid) : '');

  function confirmBid() {
    const amount = parseAmount(entry)?.toNumber();
    if (!amount) return;
    if (amount < nextMinBid) toast.show(texts.errTooLow(format(nextMinBid)));
    else onBid(amount);
  }

  return (
    <>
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
        onChangeText={(typed) => setEntry(cleanAmountInput(typed))}
      />
      <BrandButton title={texts.confirm} loading={busy} onPress={confirmBid} />
      <BrandButton title={texts.cancel} variant="ghost" disabled={busy} onPress={onCancel} />
    </>
  );
}
