/*
 * Reads the voucher, chain, identity and off-chain balances at the same time and returns them with
 * the errors that occurred. Each failure is caught on its own, so one failing source does not cost
 * the answers of the others.
 */
import { env } from '@/env';
import { fetchOffchainBalances } from '@/money/balance/offchainBalances';
import { getIdentityWallets, getOnchainBalance, type OnchainBalance } from '@/money/keys/onchainApi';
import { type CvqClaimStatus, getCvqClaimStatus } from '@/money/keys/voucherApi';

/** What each read has answered, and `undefined` until it does. Null: there is nothing to show. */
export interface Balances {
  voucher?: CvqClaimStatus | null | undefined;
  cvq?: OnchainBalance | null | undefined;
  pol?: OnchainBalance | null | undefined;
  usdc?: OnchainBalance | null | undefined;
  identities?: Awaited<ReturnType<typeof getIdentityWallets>> | undefined;
  offchainRows?: Awaited<ReturnType<typeof fetchOffchainBalances>> | undefined;
}

/** Reads all at once. What fails stays as it was `last`. */
export async function readBalances(hasSmartAccount: boolean, last: Balances = {}) {
  const failures: unknown[] = [];
  // If `cvq` was read before and now fails, the earlier balance is returned and the error is
  // collected. With nothing known, the result stays undefined.
  const readOr = <Result>(known: Result | undefined, read: Promise<Result>) =>
    read.catch((error: unknown) => {
      failures.push(error);
      return known;
    });
  // Without a smart account the answer is null and not the last balance, so no request is made and
  // no old amount lingers.
  const readChain = async (known: Balances['pol'], contract: string | null) =>
    hasSmartAccount
      ? readOr(known, getOnchainBalance('polygon', contract, { native: contract === null }))
      : null;

  // Results are matched by position, so the names and the reads must keep the same order.
  const [voucher, cvq, pol, usdc, identities, offchainRows] = await Promise.all([
    readOr(last.voucher, getCvqClaimStatus()),
    readChain(last.cvq, env.cvqTokenAddress),
    readChain(last.pol, null),
    readChain(last.usdc, env.usdcTokenAddress),
    readOr(last.identities, getIdentityWallets()),
    readOr(last.offchainRows, fetchOffchainBalances()),
  ]);
  const balances: Balances = { voucher, cvq, pol, usdc, identities, offchainRows };
  return { balances, failures };
}
