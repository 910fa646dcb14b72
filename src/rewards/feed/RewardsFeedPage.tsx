/*
 * Shows the member's ledger entries as a feed, under a card with the total and three counts. One
 * load supplies everything: its entries are counted for the card and then handed to Rows, which
 * gives each FeedRow the same current time. A pull to refresh and a return to the screen both run
 * that load again. A failure is told in a notice above the content, so rows that are already
 * loaded can stay visible below it.
 */
import { useEffect } from 'react';

import { track } from '@/config/analytics/track';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { phoneNumber } from '@/core/format/phoneNumber';
import { serverNow } from '@/core/http/serverClock';
import { isAuthFailure } from '@/core/session/AuthFailureError';
import { usePack } from '@/i18n/usePack';
import { MINUTE_MS } from '@/lib/durations';
import { useLoad } from '@/lib/useLoad';
import { useNow } from '@/lib/useNow';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { InkCard } from '@/rewards/InkCard';
import { toldOnPage } from '@/ui/list/useRefreshControl';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { FeedRow } from './FeedRow';
import { feedStrings } from './feedStrings';
import { amountOf, getLedgerRewardsFeed, type LedgerFeedItem } from './rewardsFeed';

function Count({ label, count }: { label: string; count: number }) {
  return (
    <View accessible style={styles.count}>
      <AntonText size={22} style={styles.figure}>
        {count}
      </AntonText>
      <Typography variant="eyebrow" color="onInkBg" style={styles.countLabel}>
        {label}
      </Typography>
    </View>
  );
}

function Rows({ items }: { items: LedgerFeedItem[] }) {
  // One clock serves all rows, so their ages are measured from the same instant. It reads server
  // time, so a wrong device clock does not shift the ages, and a minute is the finest step that
  // formatAgo shows.
  const now = useNow(MINUTE_MS, serverNow);
  return (
    <View>
      {items.map((item) => (
        <FeedRow key={item.id} item={item} now={now} />
      ))}
    </View>
  );
}

export function RewardsFeedPage() {
  const strings = usePack(feedStrings);
  const feed = useLoad(['rewards-feed'], () => getLedgerRewardsFeed());
  // Until there is data the page works with an empty feed, so the card can be drawn at once with
  // zeros.
  const { items, totalEarned } = feed.data ?? { items: [], totalEarned: '0' };
  useOnReturn(useIsWatched(), feed.reload);
  // The empty dependency list ties the event to the opening of the page. Reloads do not send it
  // again.
  useEffect(() => track('REWARDS_FEED_INIT'), []);

  // An entry of 0 is neither a reward nor an adjustment but is still an event: amounts of 5, -6
  // and abc give the counts 1, 1 and 3. The large loading state is left out during a refresh, so
  // the rows stay in place. The empty state also needs the error to be absent, or a failed load
  // would read as a member without activity.
  return (
    <BrandScreen
      eyebrow={strings.tag}
      title={strings.title}
      refresh={toldOnPage(feed)}
      contentStyle={styles.page}
    >
      {feed.error !== undefined && (
        <Notice tone="warning" message={isAuthFailure(feed.error) ? strings.signedOut : strings.failed} />
      )}
      <Typography color="mute">{strings.subtitle}</Typography>
      <InkCard
        tag={strings.ambassador}
        {...(isCryptoRewardsEnabled() && { amount: phoneNumber(totalEarned, 2), unit: 'vCVQ' })}
      >
        <View style={styles.counts}>
          <Count label={strings.rewards} count={items.filter((item) => amountOf(item) > 0).length} />
          <View style={styles.divider} />
          <Count label={strings.adjustments} count={items.filter((item) => amountOf(item) < 0).length} />
          <View style={styles.divider} />
          <Count label={strings.events} count={items.length} />
        </View>
      </InkCard>
      {feed.status === 'loading' && !feed.refreshing ? (
        <View>
          <LoadingState color={P.red} />
          <Typography center color="mute">
            {strings.loading}
          </Typography>
        </View>
      ) : items.length > 0 ? (
        <Rows items={items} />
      ) : feed.error === undefined ? (
        <EmptyState icon="activity" title={strings.empty} subtitle={strings.emptyText} />
      ) : null}
      <Typography variant="caption">{strings.foot}</Typography>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 14 },
  counts: { flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  count: { flex: 1, alignItems: 'center' },
  countLabel: { fontSize: 10, letterSpacing: 0.6 },
  figure: { color: P.onInkBg },
  divider: { width: 1, height: 28, backgroundColor: P.mute },
});
