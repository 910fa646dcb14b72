import { TimeoutError, withTimeout } from 'es-toolkit';

import { holdsByRate } from '@/core/payment/holdsByRate';
import { paymentStrings } from '@/core/payment/paymentStrings';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { getPack } from '@/i18n/usePack';
import { createStore } from '@/lib/createStore';
import { readRecord } from '@/lib/read';
import { assertSufficientPolForGas } from '@/money/keys/chain/assertSufficientPolForGas';
import { friendlyWalletErrorRich } from '@/money/keys/errors/friendlyWalletError';
import { readBinding } from '@/money/keys/readBinding';
import { findOpenDeposit } from '@/money/keys/record/findOpenDeposit';
import { clearPendingSwap, type PendingSwap } from '@/money/keys/record/pendingSwap';
import { findUnclaimedWallet, myWallet, type PhoneWallet } from '@/money/keys/record/phoneWallet';
import { weiToHumanLocal } from '@/money/wallet/history/activityFormat';
import { toast } from '@/ui/toast';

import { checkDeposit } from './checkDeposit';
import { isDepositUnderWay, sendDeposit, settleDeposit, type Deposit } from './polDeposit';
import {
  getPolBalance,
  getSwapConfig,
  type PolBalance,
  type PolSwapResult,
  postSwapPolForCvq,
  type SwapConfig,
} from './polSwapApi';
import { type SwapErrorKind, swapErrorMessage } from './swapErrorMessage';

const CONFIG_TIMEOUT_MS = 15_000;
const NOT_LOADED = "Couldn't load swap. Tap to retry.";
const WAIT_MS = 5000;
const MAX_WAITS = 6;
const ERROR_CONTEXT = { token: 'POL', flow: 'swap' };

/** After these there is nothing left to credit. A record that stayed would bar every later deposit. */
const FINAL_KINDS = new Set<SwapErrorKind>([
  'ALREADY_SWAPPED',
  'TX_REVERTED',
  'INVALID_TX_HASH',
  'INVALID_SMART_ACCOUNT',
  'INVALID_AMOUNT',
]);

export interface PolSwapState {
  phase: 'loading' | 'ready' | 'error' | 'checking' | 'signing' | 'broadcasting' | 'polling' | 'done';
  config?: SwapConfig;
  balance?: PolBalance;
  address?: string;
  message?: string;
  result?: PolSwapResult;
}

export const isAtRest = ({ phase }: PolSwapState) => phase === 'ready' || phase === 'error';

/** Only a real shortfall stops a deposit. A node that cannot be asked does not. */
const feeShortfall = (address: string, valueWei: bigint) =>
  assertSufficientPolForGas({ address, valueWei }).then(
    () => undefined,
    (error: unknown) =>
      readRecord(error).message === 'INSUFFICIENT_POL_FOR_GAS'
        ? friendlyWalletErrorRich(error, ERROR_CONTEXT)
        : undefined,
  );

const openDeposit = async (wallet: PhoneWallet) => {
  await settleDeposit(wallet);
  return findOpenDeposit(wallet);
};

async function findPayingWallet() {
  // The account's address names the owner of a wallet that an earlier version left.
  if (await findUnclaimedWallet()) await readBinding();
  return myWallet();
}

function announce({ amountCVQ }: PolSwapResult, alreadySwapped: boolean) {
  const amount = `${weiToHumanLocal(amountCVQ)} vCVQ on-chain`;
  toast.show(
    alreadySwapped
      ? `You've already swapped this transaction (${amount}).`
      : `✅ ${amount} received in your wallet.`,
    toast.LONG,
  );
}

/** One visit to the swap screen. A deposit on record is always reported before another can be made. */
export function createPolSwap() {
  const state = createStore<PolSwapState>({ phase: 'loading' });
  const patch = (change: Partial<PolSwapState>) => state.update((now) => ({ ...now, ...change }));
  const fail = (message: string) => patch({ phase: 'error', message });
  /** Of the member who opened the page, whoever signs in meanwhile. */
  let wallet: PhoneWallet | undefined;
  let isOpen = false;
  let waits = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function report(from: PhoneWallet, swap: PendingSwap) {
    patch({ phase: 'polling' });
    const outcome = await postSwapPolForCvq(swap);
    if (outcome.ok || FINAL_KINDS.has(outcome.kind)) await clearPendingSwap(from, swap.txHash);
    if (!isOpen) return;

    if (outcome.ok) {
      patch({ phase: 'done', result: outcome.result, message: undefined });
      announce(outcome.result, outcome.alreadySwapped);
    } else if (outcome.kind === 'TX_NOT_FOUND_YET' && waits < MAX_WAITS) {
      waits += 1;
      patch({ message: `Waiting for on-chain confirmation (attempt ${waits}/${MAX_WAITS})…` });
      timer = setTimeout(() => void report(from, swap), WAIT_MS);
    } else {
      fail(swapErrorMessage(outcome.kind, outcome.data));
    }
  }

  function resume(from: PhoneWallet, swap: PendingSwap) {
    patch({ message: 'Resuming your previous swap…' });
    return report(from, swap);
  }

  async function load() {
    isOpen = true;
    patch({ phase: 'loading', message: undefined });
    try {
      const [config, own] = await withTimeout(
        () => Promise.all([getSwapConfig(), findPayingWallet()]),
        CONFIG_TIMEOUT_MS,
      );
      wallet = own;
      // Only the key can pay, and that of the account's wallet may be on another phone, perhaps a lost one.
      const hasKey = await own.key.exists();
      const address = hasKey
        ? ((await own.readAddress()) ?? getCurrentUser()?.smartAccountAddress)
        : undefined;
      patch({ config, address, balance: await getPolBalance(address) });
      if (isDepositUnderWay(own)) patch({ phase: 'broadcasting' });
      const pending = await openDeposit(own);
      if (pending && isOpen) await resume(own, pending);
      else patch({ phase: 'ready' });
    } catch (error) {
      fail(error instanceof TimeoutError ? 'Swap config timed out. Tap to retry.' : NOT_LOADED);
    }
  }

  /** Whoever lacks POL or a wallet leaves to get it. */
  async function readBalance() {
    const { address } = state.get();
    if (!address && isAtRest(state.get())) return load();
    const balance = await getPolBalance(address);
    if (balance && isAtRest(state.get())) patch({ balance });
  }

  async function deposit(from: PhoneWallet, order: Deposit) {
    patch({ phase: 'signing' });
    try {
      const swap = await sendDeposit(from, order);
      // Another visit may have taken it up already.
      if (isOpen) await report(from, swap);
    } catch (error) {
      fail(friendlyWalletErrorRich(error, ERROR_CONTEXT).body);
    }
  }

  async function proceed(typed: string) {
    const { config, address, balance } = state.get();
    if (!config || !address || !wallet || !isAtRest(state.get())) return;
    patch({ phase: 'checking', message: undefined });

    const pending = await openDeposit(wallet);
    if (pending) return resume(wallet, pending);

    // The page may have stood open for hours, and nobody gives back what went to a former treasury.
    const now = await getSwapConfig().catch(() => undefined);
    if (!now) return fail(NOT_LOADED);
    patch({ config: now });
    if (!holdsByRate(1 / now.rate, 1 / config.rate)) return fail(getPack(paymentStrings).priceChanged);

    waits = 0;
    const isEmailVerified = Boolean(getCurrentUser()?.emailVerifiedAt);
    const checked = checkDeposit(typed, { config: now, balance, address, isEmailVerified });
    if ('objection' in checked) return fail(checked.objection);

    const shortfall = await feeShortfall(address, checked.wei);
    if (shortfall) return fail(`${shortfall.title}: ${shortfall.body}`);
    if (isOpen) await deposit(wallet, { treasury: now.treasuryAddress, address, wei: checked.wei });
  }

  /** A report already sent still settles the record. */
  function close() {
    isOpen = false;
    clearTimeout(timer);
  }

  return { state, load, readBalance, proceed, close };
}
