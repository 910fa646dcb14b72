import { readId, readIfRecord, readNumber, readRecord, readText, type UnknownRecord } from '@/lib/read';

import { v3Request } from './v3Request';

/** A rank as the service names it, in English. */
export interface V3RankName {
  id: number;
  name: string;
}

export interface V3Rank {
  rank?: V3RankName;
  attainedAt?: string;
  /** The volumes are decimal texts: the group's and the member's own. */
  metrics?: { activeDownline: number; gv: string; pv: string };
  /** Missing at the top of the ladder. */
  next?: {
    rank: V3RankName;
    requirement: string;
    /** From 0 to 100. */
    progressPct: number;
  };
}

export const readRankName = (value: unknown) =>
  readIfRecord(value, ({ id, name }): V3RankName => ({
    id: readNumber(id) ?? 0,
    name: readText(name) ?? '',
  }));

const readMetrics = ({ activeDownline, gv, pv }: UnknownRecord) => ({
  activeDownline: readNumber(activeDownline) ?? 0,
  gv: readId(gv) ?? '0',
  pv: readId(pv) ?? '0',
});

const readNext = ({ rank, requirement, progressPct }: UnknownRecord) => ({
  rank: readRankName(rank) ?? { id: 0, name: '' },
  requirement: readText(requirement) ?? '',
  progressPct: readNumber(progressPct) ?? 0,
});

export function readRank(value: unknown): V3Rank {
  const { rank, attainedAt, metrics, next } = readRecord(value);
  return {
    rank: readRankName(rank),
    attainedAt: readText(attainedAt),
    metrics: readIfRecord(metrics, readMetrics),
    next: readIfRecord(next, readNext),
  };
}

export const getV3Rank = async () => readRank(await v3Request('me/rank'));
