/*
 * Asks the server for the terms of buying with POL, reads the POL balance of a wallet, and reports
 * a deposit that has been sent. Answers are read field by field into typed records, with amounts
 * in wei as bigint where they are calculated with. Failures differ by call: an incomplete
 * configuration throws, an unreadable balance is undefined, and a failed report becomes an outcome
 * with a kind.
 */
import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { requireRecord } from '@/core/http/requireRecord';
import { readId, readNumber, readRecord, readText, unwrapData } from '@/lib/read';
import { getPolAt } from '@/money/keys/onchainApi';
import { readBinding } from '@/money/keys/readBinding';
import type { PendingSwap } from '@/money/keys/record/pendingSwap';

import { isSwapErrorKind, type SwapErrorKind } from './swapErrorMessage';

const REPORT_TIMEOUT_MS = 20_000;

export interface SwapConfig {
  /**
   * One POL is 10^18 wei, more than a number holds exactly, hence bigint.
   */
  minPolWei: bigint;
  maxPolWei: bigint;
  /** Tokens for one POL, as an estimate: the server decides what is credited. */
  rate: number;
  treasuryAddress: string;
}

export interface PolBalance {
  wei: bigint;
  formatted: string;
}

export interface PolSwapResult {
  /** In wei. */
  amountCVQ: string;
  swapTxHash?: string;
  burnTxHash?: string;
}

/**
 * In createPolSwap the kind of a failure decides whether the record is cleared, the report is
 * repeated or an error is shown. `data` fills the limits in the error text.
 */
type PolSwapOutcome =
  | { ok: true; result: PolSwapResult; alreadySwapped: boolean }
  | { ok: false; kind: SwapErrorKind; data: unknown; httpStatus: number };

/**
 * Takes digits only: "1500" gives 1500n, while "", "-5" and "1.5" give undefined. Without the test
 * BigInt('') would pass as 0n, and BigInt('1.5') would throw.
 */
function readWei(value: unknown): bigint | undefined {
  const text = readId(value) ?? '';
  return /^\d+$/.test(text) ? BigInt(text) : undefined;
}

export async function getSwapConfig(): Promise<SwapConfig> {
  const config = readRecord(unwrapData(await mainApi.get('wallet/swap-config')));
  const minPolWei = readWei(config.minPolWei);
  const maxPolWei = readWei(config.maxPolWei);
  const treasuryAddress = readText(config.treasuryAddress);
  if (minPolWei === undefined || maxPolWei === undefined || !treasuryAddress)
    throw new Error('The swap configuration is incomplete');
  // `||` replaces 0 as well as a missing rate, because createPolSwap divides by it.
  return { minPolWei, maxPolWei, treasuryAddress, rate: readNumber(config.rate) || 1 };
}

/** Of the wallet at `address`, from which a deposit is paid. Undefined when it cannot be read. */
export async function getPolBalance(address: string | undefined): Promise<PolBalance | undefined> {
  if (!address) return undefined;
  await readBinding();
  const balance = await getPolAt(address).catch(() => null);
  const wei = readWei(balance?.balanceWei);
  // An amount in another token, or without a symbol, counts as unread. MATIC is the former name of
  // POL.
  if (wei === undefined || !/^(POL|MATIC)$/i.test(balance?.symbol ?? '')) return undefined;
  return { wei, formatted: balance?.balanceFormatted ?? '0' };
}

/** May be repeated: the server credits a deposit once. Never rejects. */
export async function postSwapPolForCvq({
  txHash,
  amountPOLWei,
  smartAccountAddress,
}: PendingSwap): Promise<PolSwapOutcome> {
  try {
    // Despite its name, `amountPOL` is in wei.
    const body = { txHash, amountPOL: amountPOLWei, smartAccountAddress };
    const answer = await mainApi.post('wallet/swap-pol-for-cvq', body, { timeoutMs: REPORT_TIMEOUT_MS });
    const { amountCVQ, swapTxHash, burnTxHash } = requireRecord(unwrapData(answer));
    return {
      ok: true,
      result: {
        amountCVQ: readId(amountCVQ) ?? '',
        swapTxHash: readText(swapTxHash),
        burnTxHash: readText(burnTxHash),
      },
      alreadySwapped: readRecord(answer).message === 'ALREADY_SWAPPED',
    };
  } catch (error) {
    const { serverMessage: code = '', body, status = 0 } = readFailure(error);
    // A failure without a known code becomes UNKNOWN, which is not among the final kinds of
    // createPolSwap, so the deposit stays on record and can be reported again.
    return { ok: false, kind: isSwapErrorKind(code) ? code : 'UNKNOWN', data: body.data, httpStatus: status };
  }
}
