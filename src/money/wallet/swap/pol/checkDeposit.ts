/*
 * Reads a typed POL amount as wei and decides whether it can be deposited. The checks run from the
 * email through the text and the range to the balance, and the first that fails supplies the
 * objection.
 */
import { shortenAddress } from '@/core/format/walletAddresses';
import { parseAmount, toBaseUnits, withLatinDigits } from '@/lib/amount';
import { weiToHumanLocal } from '@/money/wallet/history/activityFormat';

import type { PolBalance, SwapConfig } from './polSwapApi';

const POL_DECIMALS = 18;

interface Buyer {
  config: SwapConfig;
  balance: PolBalance | undefined;
  address: string;
  isEmailVerified: boolean;
}

export const weiToPol = (wei: bigint) => weiToHumanLocal(String(wei));

/** An empty text is 0. A comma is refused: the bounds beside the field may use it to group thousands. */
export function typedWei(typed: string): bigint | undefined {
  // Digits are converted first so that the Arabic comma is caught too: "1,5" and "1،5" are both
  // refused, not read as 15 or 1.5.
  const amount = withLatinDigits(typed).includes(',')
    ? undefined
    : parseAmount(typed.trim() || '0', POL_DECIMALS);
  // A zero amount is an object and thus truthy, so it becomes 0n; only an unreadable text stays
  // undefined.
  return amount && toBaseUnits(amount, POL_DECIMALS);
}

/** The deposit in wei, or why it cannot be made. */
export function checkDeposit(
  typed: string,
  { config, balance, address, isEmailVerified }: Buyer,
): { wei: bigint } | { objection: string } {
  const wei = typedWei(typed);
  if (!isEmailVerified)
    return {
      objection:
        'Please verify your email before buying vCVQ on-chain. Check your inbox for the confirmation link.',
    };
  if (wei === undefined) return { objection: 'Invalid amount. Enter a number (e.g. 10 or 12.5).' };
  // Both bounds are allowed amounts: with a minimum of 1 POL, "1" passes.
  if (wei < config.minPolWei || wei > config.maxPolWei)
    return {
      objection: `Amount out of range. Min: ${weiToPol(config.minPolWei)} POL, max: ${weiToPol(config.maxPolWei)} POL.`,
    };
  // An unknown balance raises no objection here.
  if (balance && balance.wei < wei)
    return {
      objection: `Insufficient POL balance (${balance.formatted} POL). Add POL to your wallet ${shortenAddress(address)} to proceed.`,
    };
  return { wei };
}
