/*
 * Draws one entry of the rewards feed as a single accessible row: a round sign mark, the label in
 * capitals with an optional level tag, the age of the entry, and the amount on the right. The
 * amount text goes through amountOf once, and that number decides both the mark and the printed
 * figure. The row keeps no clock of its own: the caller passes now. The figure and its unit are
 * drawn only when crypto rewards are switched on, while the mark stays either way.
 */
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { phoneNumber } from '@/core/format/phoneNumber';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { formatAgo } from './formatAgo';
import { amountOf, type LedgerFeedItem } from './rewardsFeed';

export function FeedRow({ item, now }: { item: LedgerFeedItem; now: number }) {
  const amount = amountOf(item);
  // Zero counts as positive, and so does an amount that cannot be read, because amountOf turns it
  // into 0. Such a row gets the yellow plus mark.
  const isPositive = amount >= 0;
  return (
    <View accessible style={styles.row}>
      <View aria-hidden style={[styles.mark, isPositive && styles.positive]}>
        <Typography variant="heading" color={isPositive ? 'onYellow' : 'ink'}>
          {isPositive ? '+' : '–'}
        </Typography>
      </View>
      <View style={styles.texts}>
        <View style={styles.title}>
          <Typography variant="strong" style={styles.label}>
            {item.label.toUpperCase()}
          </Typography>
          {item.level !== null && <Tag label={`L${item.level}`} tone="accent" />}
        </View>
        <Typography variant="caption" numberOfLines={1}>
          {formatAgo(item.createdAt, now)}
        </Typography>
      </View>
      {isCryptoRewardsEnabled() && (
        <View style={styles.amount}>
          <AntonText size={18} style={styles.figure}>
            {`${isPositive ? '+' : ''}${phoneNumber(amount, 4)}`}
          </AntonText>
          <Typography variant="caption">vCVQ</Typography>
        </View>
      )}
    </View>
  );
}

/**
 * label may shrink so that a long text leaves room for the level tag, and figure is fixed left to
 * right so that the sign stays before the digits in a right-to-left layout.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: P.line,
  },
  mark: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: P.surfaceAlt,
  },
  positive: { backgroundColor: P.yellow },
  texts: { flex: 1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { flexShrink: 1 },
  amount: { alignItems: 'flex-end' },
  figure: { writingDirection: 'ltr' },
});
