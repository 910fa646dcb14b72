import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

export interface OnchainBalance {
  /** "POL" or "MATIC" for the native coin. */
  symbol?: string;
  /** Whole tokens, as decimal text. */
  balanceFormatted?: string;
  /** The smallest units, as integer text. */
  balanceWei?: string;
}

export interface IdentityWallet {
  cvq: number;
}

/** One token at the member's bound address: a `contract`, or the native coin. Null when there is nothing to show. */
export async function getOnchainBalance(
  chain = 'polygon',
  contract?: string | null,
  { native = false } = {},
): Promise<OnchainBalance | null> {
  try {
    const params = { chain, contract: contract || undefined, native: native ? '1' : undefined };
    const balance = readRecord(unwrapData(await mainApi.get('user/me/onchain-balance', { params })));
    return {
      symbol: readText(balance.symbol),
      balanceFormatted: readId(balance.balanceFormatted),
      balanceWei: readId(balance.balanceWei),
    };
  } catch (error) {
    const { status } = readFailure(error);
    if (status === 400 || status === 404) return null;
    throw error;
  }
}

/** Empty on any failure. */
export async function getIdentityWallets(): Promise<IdentityWallet[]> {
  const answer = await mainApi.get('wallet/identity-wallets').catch(() => undefined);
  return readList(readRecord(readRecord(answer).data).wallets, (wallet) => ({
    cvq: readNumber(readRecord(wallet).cvq) ?? 0,
  }));
}
