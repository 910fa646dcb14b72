/*
 * Shows the member's rank, volumes and way to the next rank once the profile is complete.
 * `useStanding` loads the rank and the leaderboard together and writes both into a store, so
 * figures from an earlier load are kept when a later one fails. `RankProgressCard` chooses between
 * the profile gate, a spinner, the standing and a message with a refresh button, while `Standing`
 * and `NextRank` lay out what they are given.
 */
import { clamp } from 'es-toolkit';
import { useState } from 'react';

import { isProfileComplete } from '@/accounts/profile/isProfileComplete';
import { ProfileGateBlock } from '@/accounts/profile/ProfileGateBlock';
import { isCryptoRewardsEnabled, sectionTag } from '@/config/buildSwitches';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { createStore } from '@/lib/createStore';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useStore } from '@/lib/useStore';
import { getAmbassadorLeaderboard } from '@/rewards/client/getAmbassadorLeaderboard';
import { getV3Rank, type V3Rank } from '@/rewards/client/getV3Rank';
import { volumeText } from '@/rewards/volumeText';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { FigureTile } from '@/ui/FigureTile';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ProgressBar } from '@/ui/states/ProgressBar';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { RankBadge } from './RankBadge';
import { rankCardStrings } from './rankCardStrings';
import { localizeRankName, rankTierName } from './rankNames';
import { describeNextRankUnlock, localizeRankRequirement, referralsToGo } from './rankRequirement';
import { rankStrings } from './rankStrings';

/**
 * Rank ids are clamped to this for the badge, so an id of 9 would show tier 7. A longer ladder
 * needs it raised as well.
 */
const TOP_TIER = 7;

interface Known {
  rank?: V3Rank;
  /** Unknown until the leaderboard could be read. */
  activeCount?: number;
}

/**
 * The store is created once per mounted card and sits outside the load, which lets a failed half
 * fall back to its earlier value.
 */
function useStanding(isComplete: boolean) {
  const [known] = useState(() => createStore<Known>({}));
  const source = useLoad(isComplete ? ['rank-standing'] : null, async (signal) => {
    // `allSettled` waits for both, so losing one request does not throw away the other's answer.
    const results = await Promise.allSettled([getV3Rank(), getAmbassadorLeaderboard(1)]);
    const [rank, board] = results;
    // An aborted load must not write over what a later one has stored. A leaderboard that answers
    // without the member counts as 0 active; one that fails leaves the count alone.
    if (!signal.aborted)
      known.update((earlier) => ({
        rank: rank.status === 'fulfilled' ? rank.value : earlier.rank,
        activeCount:
          board.status === 'fulfilled' ? (board.value.me?.verifiedActiveCount ?? 0) : earlier.activeCount,
      }));
    // What has arrived is shown, and the rest asked for again.
    for (const result of results) if (result.status === 'rejected') throw result.reason;
  });
  return { source, known: useStore(known) };
}

function NextRank({ next, activeDownline }: { next: NonNullable<V3Rank['next']>; activeDownline: number }) {
  const strings = usePack(rankCardStrings);
  const name = localizeRankName(usePack(rankStrings), next.rank.name);
  // Keeps the bar within its ends: a figure of 120 from the service shows as 100%.
  const progress = clamp(next.progressPct, 0, 100);
  // With 5 active referrals at 20%, each percent took 0.25 of one, so the remaining 80 take 20.
  // The result is null, and the estimate hidden, with no active referrals or at 100%.
  const toGo = referralsToGo(activeDownline, progress);
  // A blank or missing rank name gives the general title.
  const title = (name ? fill(strings.mgNextLabel, { name }) : strings.mgNextRank).toUpperCase();
  return (
    <>
      <View style={styles.line}>
        <Typography variant="strong" style={styles.fill}>
          {title}
        </Typography>
        <Typography variant="strong">{`${Math.round(progress)}%`}</Typography>
      </View>
      <ProgressBar label={title} progress={progress / 100} />
      <View style={styles.step}>
        <Typography variant="eyebrow" color="accent">
          {strings.mgNextStep}
        </Typography>
        <Typography variant="strong">{localizeRankRequirement(strings, next.requirement)}</Typography>
      </View>
      <Typography color="mute">{describeNextRankUnlock(strings, next.rank.id)}</Typography>
      {toGo !== null && (
        <Typography variant="caption" style={styles.estimate}>
          {fill(toGo === 1 ? strings.mgEstimateOne : strings.mgEstimateMany, { n: toGo })}
        </Typography>
      )}
    </>
  );
}

function Standing({
  rank,
  activeCount,
}: {
  /**
   * `rank` and `metrics` may be missing from an answer, so the caller must have checked both.
   */
  rank: Required<Pick<V3Rank, 'rank' | 'metrics'>> & V3Rank;
  activeCount: number;
}) {
  const strings = usePack(rankCardStrings);
  const names = usePack(rankStrings);
  const unit = isCryptoRewardsEnabled() ? 'vCVQ' : undefined;
  // The first tile shows the leaderboard's count, while the estimate in `NextRank` works from
  // `activeDownline` in the rank answer, so the two need not agree.
  return (
    <>
      <RankBadge tier={clamp(rank.rank.id, 0, TOP_TIER)} />
      <View style={styles.metrics}>
        <FigureTile label={strings.mgVerifiedActive} value={String(activeCount)} />
        <FigureTile label={strings.mgGroupVol} value={volumeText(rank.metrics.gv)} unit={unit} />
        <FigureTile label={strings.mgPersonalVol} value={volumeText(rank.metrics.pv)} unit={unit} />
      </View>
      {rank.next ? (
        <NextRank next={rank.next} activeDownline={rank.metrics.activeDownline} />
      ) : (
        <Typography variant="strong" color="accent">
          {`◆ ${rankTierName(names, TOP_TIER).toUpperCase()} — ${strings.mgTopOfLadder}`}
        </Typography>
      )}
    </>
  );
}

/** Where the member stands on the ladder, and what the next rank takes. Reads again when `refreshes` grows. */
export function RankProgressCard({ refreshes }: { refreshes: number }) {
  const strings = usePack(rankCardStrings);
  const isComplete = isProfileComplete(useCurrentUser());
  const { source, known } = useStanding(isComplete);
  useOnChange(refreshes, source.reload);
  // This return has to stay below the hooks: the profile can become complete while the card is
  // mounted, and React needs the same hooks in the same order on each render.
  if (!isComplete) return <ProfileGateBlock compact />;

  const { rank, activeCount } = known;
  // Undefined is not 0: until the leaderboard has been read, the text says loading rather than no
  // rank.
  const hasNone = activeCount === 0;
  function content() {
    // A known rank stays on screen during a plain load; only `refreshing` replaces it with the
    // spinner.
    if (source.refreshing || (source.status === 'loading' && !rank))
      return <ActivityIndicator color={P.red} />;
    if (rank?.rank && rank.metrics)
      return (
        <Standing rank={{ ...rank, rank: rank.rank, metrics: rank.metrics }} activeCount={activeCount ?? 0} />
      );
    return (
      <>
        <AntonText size={20}>{hasNone ? strings.mgNoRankYet : strings.mgRankLoading}</AntonText>
        <Typography color="mute">{hasNone ? strings.mgNoRankYetBody : strings.mgRankLoadingBody}</Typography>
        <BrandButton
          small
          variant="ghost"
          title={strings.mgRefresh}
          accessibilityLabel={strings.mgRetryRankA11y}
          onPress={() => void source.refresh()}
        />
      </>
    );
  }

  return (
    <Card style={styles.card}>
      <Typography variant="eyebrow" color="redText">
        {sectionTag(strings.mgRank)}
      </Typography>
      {content()}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  metrics: { flexDirection: 'row', gap: 8 },
  line: { flexDirection: 'row', gap: 12 },
  fill: { flex: 1 },
  step: { gap: 2, padding: 12, borderRadius: 12, backgroundColor: P.surfaceAlt },
  estimate: { fontStyle: 'italic' },
});
