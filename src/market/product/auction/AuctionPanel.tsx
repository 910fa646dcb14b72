/*
 * Draws the card of one auction from the record that its parent hands in; of its own it keeps just
 * the bid history and whether that is open. The auction's state picks the parts: a countdown while
 * it is live, a payment box for a winner who has not paid, nothing at all once it is called off. A
 * buyer's actions run in BidActions, whose answers go up through onChanged and come back down as a
 * new auction, so that price, count and buttons change together.
 */
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { Auction } from './Auction';
import { AuctionPrice } from './AuctionPrice';
import { type FormatAmount, isCalledOff, winnerMustPay } from './auctionRules';
import { auctionStr } from './auctionStr';
import { BidActions } from './BidActions';
import { BidHistory } from './BidHistory';
import { Countdown } from './Countdown';
import { useBidHistory } from './useBidHistory';

interface Props {
  productId: string;
  auction: Auction;
  lang: string;
  format: FormatAmount;
  /** Gets the server's record after a bid or a buy-now. */
  onChanged: (auction: Auction) => void;
  /** Starts the payment of the won item. */
  onCheckout: () => void;
}

/**
 * The language is split off because everything else in props goes on to BidActions as it is, with
 * the texts already looked up in its place.
 */
export function AuctionPanel({ lang, ...props }: Props) {
  const { productId, auction, format, onCheckout } = props;
  const texts = auctionStr(lang);
  // This has to stay above the early return. React wants the same hooks on each render, and an
  // auction can turn "unpaid" while its panel is on screen.
  const history = useBidHistory(productId, auction.bidCount);
  if (isCalledOff(auction)) return null;
  // Every other state that gets this far reads as ended. A "sold" auction thus shows the ended
  // label and, for its winner, the payment box as well.
  const isLive = auction.auctionState === 'live';
  const bidsCount = texts.bidsCount(auction.bidCount);

  return (
    <Card bold style={styles.panel}>
      <View style={styles.spread}>
        <Tag label={texts.auction.toUpperCase()} icon="trending-up" tone="accent" />
        {isLive ? (
          <View style={styles.line}>
            <Icon name="clock" size={15} color={P.mute} />
            <Countdown dueAt={auction.auctionEndsAt} describe={(time) => `${texts.timeLeft}: ${time}`} />
          </View>
        ) : (
          <Typography color="mute">{texts.auctionEnded}</Typography>
        )}
      </View>

      <View style={styles.spread}>
        <AuctionPrice auction={auction} texts={texts} format={format} />
        <Chip
          label={bidsCount}
          trailingIcon={history.isOpen ? 'chevron-up' : 'chevron-down'}
          aria-expanded={history.isOpen}
          onPress={history.toggle}
        />
      </View>

      {isLive && auction.viewerIsHighestBidder && (
        <View style={styles.line}>
          <Icon name="check-circle" size={16} color={P.success} />
          <Typography variant="strong" color="success">
            {texts.youAreHighest}
          </Typography>
        </View>
      )}
      {history.isOpen && <BidHistory bids={history.bids} texts={texts} format={format} />}

      {winnerMustPay(auction) && (
        <View style={styles.won}>
          <Typography variant="heading">{`🎉 ${texts.youWon}`}</Typography>
          {auction.paymentDueAt && <Countdown dueAt={auction.paymentDueAt} describe={texts.payWithin} />}
          <BrandButton title={texts.payNow} onPress={() => onCheckout()} />
        </View>
      )}
      {isLive &&
        (auction.viewerIsSeller ? (
          <Typography color="mute">{`${texts.auction} · ${bidsCount}`}</Typography>
        ) : (
          <BidActions {...props} texts={texts} />
        ))}
    </Card>
  );
}

/**
 * The two spread rows may wrap, so a long price pushes the chip onto a line of its own instead of
 * squeezing it.
 */
const styles = StyleSheet.create({
  panel: { gap: 12 },
  spread: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  won: { gap: 8, padding: 14, borderRadius: 14, backgroundColor: P.successSoft },
});
