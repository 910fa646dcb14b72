/*
 * Shows one amount with the caption that fits it: the highest bid, or the starting price while
 * there is none.
 */
import { View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { Auction } from './Auction';
import type { FormatAmount } from './auctionRules';
import type { AuctionTexts } from './auctionStr';

interface Props {
  auction: Auction;
  texts: AuctionTexts;
  format: FormatAmount;
}

/** What an auction stands at. The price of its product counts for nobody. */
export function AuctionPrice({ auction: { currentBid, startPrice }, texts, format }: Props) {
  // Both lines test for null and not for zero: null with a start price of 50 gives the starting
  // caption and 50.
  return (
    <View>
      <Typography variant="caption">{currentBid === null ? texts.startingBid : texts.currentBid}</Typography>
      <Typography variant="display">{format(currentBid ?? startPrice)}</Typography>
    </View>
  );
}
