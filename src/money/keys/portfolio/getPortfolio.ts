/*
 * Turns raw balances and coin prices into the five assets of the portfolio and their total value.
 * `readBalances` supplies the amounts, falling back on the last known ones, and `holding` gives
 * each asset its common fields. The off-chain or on-chain fields are then laid over these, and
 * `priced` adds a value for POL and USDC. An unread balance (undefined) is kept apart from one
 * with nothing to show (null), because only the first makes the total unknown.
 */
import { sum, sumBy } from 'es-toolkit';

import { isVTokenSwapLive } from '@/config/buildSwitches';
import { formatPoints, formatTokenAmount } from '@/core/format/money/tokenAmounts';
import type { CoinPrice } from '@/core/store/slices/bankingSlice';
import { env } from '@/env';
import { readNumber } from '@/lib/read';
import { offchainAmountFor } from '@/money/balance/offchainBalances';
import type { OnchainBalance } from '@/money/keys/onchainApi';

import type { AssetId, Portfolio, PortfolioAsset } from './PortfolioAsset';
import { type Balances, readBalances } from './readBalances';

/** The first positive price among the codes, tried in turn. */
function rateFor(prices: readonly CoinPrice[], ...codes: string[]): number | null {
  // A missing price counts as 0 and is passed over. With POL at 0 and MATIC at 0.4, the result is
  // 0.4. The wanted codes must be in upper case, since only the listed ones are converted.
  const rates = codes.map((wanted) => prices.find(({ code }) => code.toUpperCase() === wanted)?.rate ?? 0);
  return rates.find((rate) => rate > 0) ?? null;
}

/**
 * These are defaults: fields spread or written after them win, as with the voucher's own balance
 * format and the swappable flag of rAVUD.
 */
function holding(id: AssetId, name: string, balanceNumber: number, available: boolean) {
  return {
    id,
    symbol: id,
    name,
    balanceNumber,
    balance: formatTokenAmount(balanceNumber),
    available,
    priceUsd: null,
    fiatValue: null,
    swappable: false,
  };
}

const OFF_CHAIN = { kind: 'offchain', fiatState: 'offchain', sendable: true, receivable: false } as const;
const ON_CHAIN = { kind: 'onchain', chain: 'polygon', sendable: false, receivable: true } as const;

/**
 * 12.5 tokens at 0.4 are worth 5. Without a price the value is null, and so it is after a failed
 * read, so that an unknown amount is not shown as worth 0.
 */
function priced(
  asset: ReturnType<typeof holding>,
  contract: string | null,
  priceUsd: number | null,
  hasFailed: boolean,
): PortfolioAsset {
  return {
    ...asset,
    ...ON_CHAIN,
    contract,
    fiatState: 'priced',
    priceUsd,
    fiatValue: hasFailed ? null : priceUsd && asset.balanceNumber * priceUsd,
  };
}

/**
 * Gives 0 for an unread balance too, so callers must pass on separately whether the amount is
 * known.
 */
const amountOf = (balance: OnchainBalance | null | undefined) => readNumber(balance?.balanceFormatted) ?? 0;

interface PortfolioQuery {
  prices?: readonly CoinPrice[];
  hasSmartAccount: boolean;
  /** Of the same wallets. Each stands until it can be read again. */
  last?: Balances;
}

/** Never rejects: a balance that was never read leaves its asset at zero, not `available` and without a value. */
export async function getPortfolio({
  prices = [],
  hasSmartAccount,
  last,
}: PortfolioQuery): Promise<Portfolio> {
  const { balances, failures } = await readBalances(hasSmartAccount, last);
  const { voucher, cvq, pol, usdc, identities, offchainRows } = balances;
  const offchain = (token: string) => offchainAmountFor(offchainRows ?? [], token);
  // USDC is the sum of an on-chain and an off-chain part, and its value is known only when both
  // have been read. A null on-chain part counts as read.
  const isUsdcKnown = usdc !== undefined && offchainRows !== undefined;
  const hasIdentities = identities !== undefined && identities.length > 0;
  // Identity wallets take precedence over the bound address and the two are not added: wallets of
  // 3 and 4.5 give 7.5, whatever `cvq` says. An empty or unread list falls back on the chain.
  const cvqAmount = hasIdentities ? sumBy(identities, (wallet) => wallet.cvq) : amountOf(cvq);

  const assets: PortfolioAsset[] = [
    {
      ...holding('vCVQ', 'Corvanta Voucher', readNumber(voucher?.qvrToken) ?? 0, voucher !== undefined),
      ...OFF_CHAIN,
      balance: formatPoints(voucher?.qvrToken),
    },
    {
      ...holding('rAVUD', 'Corvanta USD-C', offchain('rAVUD'), offchainRows !== undefined),
      ...OFF_CHAIN,
      swappable: isVTokenSwapLive(),
    },
    {
      ...holding('CVQ', 'Corvanta', cvqAmount, hasIdentities || (identities !== undefined && Boolean(cvq))),
      ...ON_CHAIN,
      contract: env.cvqTokenAddress,
      fiatState: 'listed_at_launch',
    },
    priced(
      holding('POL', 'Polygon', amountOf(pol), Boolean(pol)),
      null,
      rateFor(prices, 'POL', 'MATIC'),
      pol === undefined,
    ),
    priced(
      holding(
        'USDC',
        'USD Coin',
        amountOf(usdc) + offchain('USDC'),
        // Half of it is no balance.
        offchainRows !== undefined && (Boolean(usdc) || offchain('USDC') > 0),
      ),
      env.usdcTokenAddress,
      rateFor(prices, 'USDC'),
      !isUsdcKnown,
    ),
  ];
  // Drops only null, so a priced asset with a zero balance stays in and can make a known total of
  // 0.
  const values = assets.map((asset) => asset.fiatValue).filter((value) => value !== null);
  // With POL worth 5 and USDC 12.5, the total is 17.5. If USDC could not be read it is null, not
  // 5, which would pass for the whole.
  const isTotalKnown = values.length > 0 && pol !== undefined && isUsdcKnown;
  return { assets, totalFiat: isTotalKnown ? sum(values) : null, hasSmartAccount, balances, failures };
}
