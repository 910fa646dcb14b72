/*
 * Lists the bids of an auction in the order they were loaded, with the viewer's own set apart by
 * colour, weight and the word for "you". It loads nothing itself: the caller passes in the state
 * of the load.
 */
import type { Load } from '@/lib/useLoad';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { Bid } from './auctionApi';
import type { FormatAmount } from './auctionRules';
import type { AuctionTexts } from './auctionStr';

/**
 * Later entries are cut off without a notice, so the count on the panel's chip can be higher than
 * the number of rows.
 */
const MAX_ROWS = 30;

interface Props {
  bids: Load<Bid[]>;
  texts: AuctionTexts;
  format: FormatAmount;
}

export function BidHistory({ bids: { status, data }, texts, format }: Props) {
  // Failure comes first, since a failed load without data would otherwise spin forever. An empty
  // list is an answer, not a load in progress.
  if (status === 'failed') return <Typography color="redText">{texts.errGeneric}</Typography>;
  if (!data) return <ActivityIndicator aria-label={texts.bidHistory} />;
  if (data.length === 0) return <Typography color="mute">{texts.noBids}</Typography>;

  return (
    <View role="list" aria-label={texts.bidHistory}>
      {data.slice(0, MAX_ROWS).map(({ amount, bidder, isViewer }, place) => (
        <View key={place} role="listitem" style={styles.row}>
          <Typography
            variant={isViewer ? 'strong' : 'body'}
            color={isViewer ? 'accent' : 'mute'}
            numberOfLines={1}
            style={styles.bidder}
          >
            {isViewer ? texts.you : bidder}
          </Typography>
          <Typography variant="strong">{format(amount)}</Typography>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingVertical: 5 },
  bidder: { flexShrink: 1 },
});
