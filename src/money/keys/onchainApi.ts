import Big from 'big.js';

import { sameAddress } from '@/core/format/walletAddresses';
import { mainApi } from '@/core/http/apiClient';
import { isVerdict, readFailure } from '@/core/http/readFailure';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { toDecimalText } from '@/lib/amount';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

import { loadChain } from './chain/loadChain';

const WEI_PER_POL = 1e18;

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

/**
 * The POL of the wallet at `address`. The server tells only of the one that is bound to the account, which may be on
 * another phone.
 */
export async function getPolAt(address: string | undefined): Promise<OnchainBalance | null> {
  if (!address || sameAddress(address, getCurrentUser()?.smartAccountAddress))
    return getOnchainBalance('polygon', null, { native: true });
  const { createChainReader } = await loadChain();
  const wei = String(await createChainReader().getPolBalance(address));
  return { symbol: 'POL', balanceWei: wei, balanceFormatted: toDecimalText(new Big(wei).div(WEI_PER_POL)) };
}

/** Whom the server refuses has none. */
export async function getIdentityWallets(): Promise<IdentityWallet[]> {
  const answer = await mainApi.get('wallet/identity-wallets').catch((error: unknown) => {
    if (!isVerdict(error)) throw error;
  });
  return readList(readRecord(readRecord(answer).data).wallets, (wallet) => ({
    cvq: readNumber(readRecord(wallet).cvq) ?? 0,
  }));
}
