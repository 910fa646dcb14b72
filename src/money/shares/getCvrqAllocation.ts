/*
 * Fetches the member's allocation and turns the untyped answer into a record with known fields.
 * Values that can't be read become null instead of failing the whole read. A failed request is not
 * caught here, so the caller has to deal with it.
 */
import { mainApi } from '@/core/http/apiClient';
import { readNumber, readNumbers, readRecord, readText, unwrapData } from '@/lib/read';

/** The member's allocation of the share token. */
export interface CvrqAllocation {
  hasAllocation: boolean;
  provisionalShares: number;
  distributedShares: number;
  /**
   * Null means unknown, which `formatUsd` writes as a dash, unlike a real value of 0.
   */
  usdValue: number | null;
  /**
   * Null makes the card leave out the price.
   */
  pricePerShareUsd: number | null;
  eurValue: number | null;
  pricePerShareEur: number | null;
  walletAddress: string | null;
  source?: unknown;
  updatedAt: string | null;
}

function readAllocation(value: unknown): CvrqAllocation {
  const record = readRecord(value);
  return {
    ...readNumbers(record, ['provisionalShares', 'distributedShares']),
    hasAllocation: Boolean(record.hasAllocation),
    usdValue: readNumber(record.usdValue) ?? null,
    pricePerShareUsd: readNumber(record.pricePerShareUsd) ?? null,
    eurValue: readNumber(record.eurValue) ?? null,
    pricePerShareEur: readNumber(record.pricePerShareEur) ?? null,
    walletAddress: readText(record.walletAddress) ?? null,
    source: record.source,
    updatedAt: readText(record.updatedAt) ?? null,
  };
}

export const getCvrqAllocation = async (): Promise<CvrqAllocation> =>
  readAllocation(unwrapData(await mainApi.get('user/me/cvrq-allocation')));
