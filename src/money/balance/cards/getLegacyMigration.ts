/*
 * Loads the member's migration record and reads it field by field into a typed shape, so the card
 * does not handle the raw answer. No session or no data object gives null.
 */
import { mainApi } from '@/core/http/apiClient';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { isRecord, readList, readNumbers, readRecord, readText } from '@/lib/read';

const TIMEOUT_MS = 20_000;

/**
 * Drives the type below, the fields that are read and the order of the lines on the card.
 */
export const LEGACY_SOURCES = ['qvr', 'staking', 'saving_qvr', 'ico'] as const;

type BySource = Record<(typeof LEGACY_SOURCES)[number], number>;

/** What was carried over from the old app. */
export interface LegacyMigrationRecord {
  migrated: boolean;
  totalVcvq: number;
  /** In QVR. */
  source: BySource;
  /** In vCVQ. */
  credited: BySource;
  priorManualVcvq: number;
  stakingInterestQvr: number;
  /**
   * Can hold entries while migrated is false.
   */
  pending: { amount: number; token: string }[];
}

/** Null when there is none. */
export async function getLegacyMigration(signal?: AbortSignal): Promise<LegacyMigrationRecord | null> {
  // Without a token no request is sent.
  if (!(await getAuthTokenAsync())) return null;
  const answer = await mainApi.get('user/me/legacy-migration', { timeoutMs: TIMEOUT_MS, signal });
  const { data } = readRecord(answer);
  if (!isRecord(data)) return null;

  // Any truthy value counts as migrated, and a pending entry without a readable token gets an
  // empty one.
  return {
    ...readNumbers(data, ['totalVcvq', 'priorManualVcvq', 'stakingInterestQvr']),
    migrated: Boolean(data.migrated),
    source: readNumbers(data.source, LEGACY_SOURCES),
    credited: readNumbers(data.credited, LEGACY_SOURCES),
    pending: readList(data.pending, (item) => ({
      ...readNumbers(item, ['amount']),
      token: readText(readRecord(item).token) ?? '',
    })),
  };
}
