import { sumBy } from 'es-toolkit';

import { Banking } from '@/core/api/Banking';
import type { UserBalance } from '@/core/store/slices/bankingSlice';
import { readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

function readRow(value: unknown): UserBalance | undefined {
  const row = readRecord(value);
  const token = readText(row.token);
  return token ? { token, amount: readNumber(row.amount) ?? 0 } : undefined;
}

function readOffchainBalances(body: unknown): UserBalance[] {
  const answer = unwrapData(body);
  const { list, balances } = readRecord(answer);
  return readList(list ?? balances ?? answer, readRow);
}

/** Rejects on a failure, for callers that must not show an unknown balance as zero. */
export async function fetchOffchainBalances(): Promise<UserBalance[]> {
  return readOffchainBalances(await Banking.userBalance());
}

/** A failure reads as no balances. */
export const getOffchainBalances = (): Promise<UserBalance[]> => fetchOffchainBalances().catch(() => []);

/** A member may have several rows for one token. */
export function offchainAmountFor(rows: readonly UserBalance[], token: string): number {
  return sumBy(rows, (row) =>
    row.token.toLowerCase() === token.toLowerCase() ? (readNumber(row.amount) ?? 0) : 0,
  );
}
