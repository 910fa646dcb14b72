import { decimalsOf } from '@/core/format/money/money';
import { isUnclearPrice, parseAmount, toDecimalText } from '@/lib/amount';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import type { BalanceToken, WalletOfflineBalances } from '@/money/balance/client/WalletOffline';
import type { VcvqBalance } from '@/money/balance/getVcvqBalance';

/** What may be sent of each token. Without a vesting record the service alone guards the locked vCVQ. */
export function sendableBalances(
  { rAVUD, vCVQ }: WalletOfflineBalances,
  vesting: Pick<VcvqBalance, 'free'> | null | undefined,
): WalletOfflineBalances {
  return { rAVUD, vCVQ: Math.max(0, Math.min(vesting?.free ?? vCVQ, vCVQ)) };
}

export const maxAmountText = (available: number, token: BalanceToken) =>
  toDecimalText(available, decimalsOf(token));

const TOO_MUCH = { vCVQ: 'walletVcvqNotEnoughFree', rAVUD: 'walletNotEnoughErr' } as const;

/**
 * The amount to send, or the text that says why not. An amount that the confirmation would round is refused. An unknown
 * balance is left to the service.
 */
export function checkAmount(typed: string, token: BalanceToken, available: number | undefined) {
  if (isUnclearPrice(typed)) return { problem: 'walletAmountDecimals' } as const;
  const amount = parseAmount(typed);
  if (!amount?.gt(0)) return {};
  if (available !== undefined && amount.gt(available)) return { problem: TOO_MUCH[token] };
  if (!parseAmount(typed, decimalsOf(token))) return { problem: 'walletWholeVcvq' } as const;
  return { amount: amount.toNumber() };
}

/** A note, and once it was sent, the movements that were known then. */
export interface TransferNote {
  text: string;
  before?: readonly string[];
}

/** A transfer that got no answer may stand among the movements by now. */
export const hasArrived = (
  { text, before }: TransferNote,
  username: string,
  moves: readonly Pick<WalletActivityRow, 'id' | 'direction' | 'counterpart' | 'note'>[],
) =>
  before !== undefined &&
  moves.some(
    ({ id, direction, counterpart, note }) =>
      direction === 'out' && counterpart === username && note === text && !before.includes(id),
  );
