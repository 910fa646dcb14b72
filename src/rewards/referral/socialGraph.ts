import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { readId, readNumber, readNumbers, readRecord, readText, unwrapData } from '@/lib/read';

import type { RankMetrics } from './rankLadder';

const NOT_FOUND = 404;
const LEVELS = ['1', '2', '3', '4', '5', '6', '7'] as const;

type PerLevel = Record<number, number>;

/** The group as the main API counts it: older than the rewards API's figures, and there when those are not. */
export interface SocialGraphSnapshot {
  rankTier: number;
  /** Earned so far, a decimal text. */
  cumRewardsCvq: string;
  group: {
    perLevel: PerLevel;
    activePerLevel: PerLevel;
    totalMembers: number;
    totalActive: number;
  };
  metrics: RankMetrics;
  computedAt: string;
}

/** Every figure is there, whatever came. */
export function adaptSocialGraphSnapshot(value: unknown): SocialGraphSnapshot {
  const answer = readRecord(value);
  const metrics = readRecord(answer.metrics);
  const totalActive = readNumber(answer.total_active) ?? 0;
  return {
    rankTier: readNumber(answer.rankTier) ?? 0,
    cumRewardsCvq: readId(answer.cumRewardsCvq) ?? '0',
    group: {
      perLevel: readNumbers(answer.by_level, LEVELS),
      activePerLevel: readNumbers(answer.active_by_level, LEVELS),
      totalMembers: readNumber(answer.total_network) ?? 0,
      totalActive,
    },
    metrics: {
      ...readNumbers(metrics, ['cumContributionUsd', 'lpUsd', 'volumeUsd']),
      activeRefsCount: readNumber(metrics.activeRefsCount) ?? totalActive,
    },
    computedAt: readText(answer.computedAt) ?? new Date().toISOString(),
  };
}

export const emptySocialGraphSnapshot = () => adaptSocialGraphSnapshot(null);

/** Null when the main API knows no group of the member's. */
export async function getSocialGraphSnapshot(): Promise<SocialGraphSnapshot | null> {
  try {
    return adaptSocialGraphSnapshot(unwrapData(await mainApi.get('user/me/social-graph')));
  } catch (error) {
    if (readFailure(error).status === NOT_FOUND) return null;
    throw error;
  }
}
