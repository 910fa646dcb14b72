import { clamp, sumBy } from 'es-toolkit';

import { isCryptoRewardsEnabled, isNetworkV3Enabled } from '@/config/buildSwitches';
import { phoneNumber } from '@/core/format/phoneNumber';
import { isAuthFailure } from '@/core/session/AuthFailureError';
import { getV3Network, type V3Network } from '@/rewards/client/getV3Network';
import { getV3Rank, type V3Rank } from '@/rewards/client/getV3Rank';
import { getV3Referrals, type V3Referrals } from '@/rewards/client/getV3Referrals';
import { getV3Vcvq, type V3VcvqBalance } from '@/rewards/client/getV3Vcvq';
import { distanceToNextRank, RANK_LADDER } from '@/rewards/referral/rankLadder';
import {
  emptySocialGraphSnapshot,
  getSocialGraphSnapshot,
  type SocialGraphSnapshot,
} from '@/rewards/referral/socialGraph';
import { volumeText } from '@/rewards/volumeText';

/** What has arrived so far, from the rewards API and from the main API's older count. */
export interface DashboardAnswers {
  graph?: SocialGraphSnapshot;
  rank?: V3Rank;
  referrals?: V3Referrals;
  network?: V3Network;
  vcvq?: V3VcvqBalance;
  /** Why some of it could not be read. The older count that stands in for it may be far off. */
  missed?: Error;
}

const valueOf = <T>(result: PromiseSettledResult<T>) =>
  result.status === 'fulfilled' ? result.value : undefined;

/** Keeps the earlier answer of each call that fails, and all of them once the session has ended. */
export async function readDashboard(earlier: DashboardAnswers): Promise<DashboardAnswers> {
  const ifOn = async <T>(call: () => Promise<T>) => (isNetworkV3Enabled() ? call() : undefined);
  const [graph, ...results] = await Promise.allSettled([
    getSocialGraphSnapshot(),
    ifOn(getV3Rank),
    ifOn(getV3Referrals),
    ifOn(getV3Network),
    ifOn(getV3Vcvq),
  ]);
  if (results.some((result) => result.status === 'rejected' && isAuthFailure(result.reason))) return earlier;

  const [rank, referrals, network, vcvq] = results;
  // The two count the same people, so they only change together.
  const group = { referrals: valueOf(referrals), network: valueOf(network) };
  const [missed] = [graph, ...results].flatMap((result) => ('reason' in result ? [result.reason] : []));
  return {
    ...earlier,
    ...(group.referrals && group.network ? group : undefined),
    graph: valueOf(graph) ?? earlier.graph,
    rank: valueOf(rank) ?? earlier.rank,
    vcvq: valueOf(vcvq) ?? earlier.vcvq,
    missed,
  };
}

function nextRank(rank: V3Rank | undefined, graph: SocialGraphSnapshot) {
  // Without a rank, having no next one is not the top.
  if (rank?.rank) return rank.next && { name: rank.next.rank.name, needs: rank.next.requirement };
  const { next, gap } = distanceToNextRank(graph.metrics);
  if (next === null) return undefined;
  return {
    name: RANK_LADDER[next]?.name ?? '',
    needs: gap && `${gap.trigger.toUpperCase()} · ${phoneNumber(gap.have)} / ${phoneNumber(gap.need)}`,
  };
}

/** The figures as they stand on the screen: the rewards API's where there are any, else the older ones. */
export function dashboardFigures({ graph: counted, rank, referrals, network, vcvq }: DashboardAnswers) {
  const graph = counted ?? emptySocialGraphSnapshot();
  const hasTokens = isCryptoRewardsEnabled();
  const earned = vcvq?.lifetimeEarned ?? counted?.cumRewardsCvq;
  const dollars = (amount: number) => `${hasTokens ? '$' : ''}${phoneNumber(amount)}`;
  const volume = (amount: string) => `${volumeText(amount)}${hasTokens ? ' vCVQ' : ''}`;
  const levels = network?.levels;

  return {
    earned: earned === undefined ? '—' : phoneNumber(earned, 2),
    tier: rank?.rank ? clamp(rank.rank.id, 0, 7) : graph.rankTier,
    next: nextRank(rank, graph),
    groupSize: phoneNumber(levels ? sumBy(levels, ({ count }) => count) : graph.group.totalMembers),
    active: phoneNumber(levels ? sumBy(levels, ({ activeCount }) => activeCount) : graph.group.totalActive),
    directs: phoneNumber(referrals?.directs?.length ?? graph.group.perLevel[1]),
    downline: phoneNumber(rank?.metrics?.activeDownline ?? graph.group.totalActive),
    groupVolume: rank?.metrics ? volume(rank.metrics.gv) : dollars(graph.metrics.lpUsd),
    personalVolume: rank?.metrics ? volume(rank.metrics.pv) : dollars(graph.metrics.volumeUsd),
  };
}
