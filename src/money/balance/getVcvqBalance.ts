import { mainApi } from '@/core/http/apiClient';
import { readNumber, readNumbers, readRecord, readText, unwrapData } from '@/lib/read';

const TIMEOUT_MS = 30_000;

export interface VcvqBalance {
  total: number;
  /** What may be spent or sent. An answer without it leaves that unknown, which is not zero. */
  free: number | undefined;
  /** What is still vesting. */
  locked: number;
  unlockedRewards: number;
  pct: number;
  nextUnlockPct: number;
  nextUnlockAt: string | null;
}

export async function getVcvqBalance(signal?: AbortSignal): Promise<VcvqBalance> {
  const record = readRecord(
    unwrapData(await mainApi.get('user/me/vcvq-balance', { timeoutMs: TIMEOUT_MS, signal })),
  );
  return {
    ...readNumbers(record, ['total', 'locked', 'unlockedRewards', 'pct', 'nextUnlockPct']),
    free: readNumber(record.free),
    nextUnlockAt: readText(record.nextUnlockAt) ?? null,
  };
}
