/*
 * Drives the wallet set-up through steps A to D and publishes its state in stores that a screen
 * can watch. A run obtains an address, binds it to the account, tries the token claim, then clears
 * the stored step and calls `onFinish`. Each run has an abort signal, checked around the slow
 * work, so a stopped run neither finishes nor reports an error. Step states and the creation
 * promise outlive a run, which lets a retry go on from the step that failed.
 */
import { delay, mapValues } from 'es-toolkit';

import { fetchOwnUser } from '@/accounts/profile/findEmail';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { quietStorage } from '@/core/storage/quietStorage';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { createLatest } from '@/lib/createLatest';
import { createStore } from '@/lib/createStore';
import { bindWallet } from '@/money/keys/bindWallet';
import { friendlyWalletError } from '@/money/keys/errors/friendlyWalletError';
import { createLocalWallet, WALLET_ALREADY_EXISTS, type CreatedWallet } from '@/money/keys/localWallet';
import { noteWalletFacts } from '@/money/keys/noteWalletFacts';
import { tryClaimOnboardingAirdrop } from '@/money/keys/onboardingAirdrop';
import { getCachedWalletAddress } from '@/money/keys/record/phoneWallet';
import { isAlreadyBound } from '@/money/keys/syncSmartAccountAddress';
import { crashReporter } from '@/platform/crashReporter';
import { toast } from '@/ui/toast';

import type { ResumeFrom } from './findSetupEntry';
import { initialSteps, STEP_OPERATIONS, type StepLetter, type StepState } from './setupSteps';
import { withStepLimit } from './withStepLimit';

/** Holds the step that started last, and only while a set-up is unfinished. */
export const ONBOARDING_LAST_STEP_KEY = 'corvanta.onboarding.lastStep.v1';

/**
 * B has no work to wait for, so this is how long its row is seen running.
 */
const SECURING_SHOWN_MS = 120;

/** Creates the wallet, binds it and claims the welcome tokens. `onFinish` gets the phrase when it is still to be backed up. */
export function createWalletSetup(
  resumeFrom: ResumeFrom,
  onFinish: (newPhrase?: string) => void,
  /** The account's earlier address, when the member has agreed to leave it. */
  replaces?: string,
) {
  const steps = createStore(initialSteps(resumeFrom));
  const errorText = createStore<string | null>(null);
  const isSlow = createStore(false);
  const runs = createLatest();
  /** Outlives its time limit, so that a retry goes on with this wallet and does not make another. */
  let creation: Promise<CreatedWallet> | undefined;

  const mark = (step: StepLetter, state: StepState) => steps.update((all) => ({ ...all, [step]: state }));

  async function record(step: StepLetter) {
    await quietStorage.setText(ONBOARDING_LAST_STEP_KEY, step);
    crashReporter.addBreadcrumb({
      category: 'onboarding',
      message: `step:${step}:start`,
      level: 'info',
      data: { resumeFrom },
    });
  }

  // Marks and records the step before its work starts, so an interrupted set-up leaves the step's
  // letter in storage. The first abort check keeps the work from starting after a cancel. The
  // second drops a result that came too late, though what the operation changed stays changed.
  async function perform<Result>(
    step: keyof typeof STEP_OPERATIONS,
    signal: AbortSignal,
    operation: () => Promise<Result>,
  ) {
    mark(step, 'running');
    await record(step);
    if (signal.aborted) throw new Error('The set-up was left');
    const result = await withStepLimit(operation(), STEP_OPERATIONS[step], isSlow.set);
    if (signal.aborted) throw new Error('The set-up was left');
    return result;
  }

  // Calls made while a creation is pending or after it has succeeded share its promise. A failure
  // clears it, so that the next try starts afresh instead of receiving the old error.
  function createOnce() {
    creation ??= createLocalWallet().catch((error: unknown) => {
      creation = undefined;
      throw error;
    });
    return creation;
  }

  async function obtainAddress(signal: AbortSignal): Promise<string> {
    // A pending A means that a wallet is to be created, so the cache is passed over and an
    // existing wallet makes the creation fail. When A is done or skipped, the cached address is
    // used; if there is none, a wallet is created after all.
    const cached = steps.get().A === 'pending' ? null : await getCachedWalletAddress();
    if (cached) return cached;

    const { address } = await perform('A', signal, createOnce);
    mark('A', 'done');
    mark('B', 'running');
    await delay(SECURING_SHOWN_MS);
    mark('B', 'done');
    return address;
  }

  async function bind(address: string, signal: AbortSignal) {
    await perform('C', signal, () => bindWallet({ address, replaces }));
    mark('C', 'done');
  }

  /** A failed claim does not stop the set-up: every start of the app tries again. */
  async function claim(address: string, signal: AbortSignal) {
    // A time-out or a cancel rejects here, and null stands for both.
    const result = await perform('D', signal, () =>
      tryClaimOnboardingAirdrop(address, getCurrentUser()?.emailVerifiedAt),
    ).catch(() => null);
    // Other refusals count as done: after 'already_claimed' or 'skipped' there is nothing for the
    // member to retry here.
    const hasFailed = !result || result.status === 'dispense_failed' || result.status === 'invalid_recipient';
    mark('D', hasFailed ? 'error' : 'done');
    if (result?.status !== 'dispensed') return;
    const { cvqToken } = result.data;
    toast.show(
      cvqToken
        ? `🎁 ${cvqToken} welcome vCVQ sent to your wallet`
        : '🎁 Your welcome vCVQ was sent to your wallet',
      toast.LONG,
    );
  }

  async function finish(signal: AbortSignal, newPhrase?: string) {
    // Returning before the removal keeps the last step in storage for a set-up that was left.
    if (signal.aborted) return;
    await quietStorage.remove(ONBOARDING_LAST_STEP_KEY);
    onFinish(newPhrase);
  }

  // An existing wallet or an address already bound to the account ends the set-up normally,
  // without a phrase. Any other error turns the running step into a failed one and shows its text,
  // which makes a retry possible.
  async function recover(error: unknown, signal: AbortSignal) {
    if (error instanceof Error && error.message === WALLET_ALREADY_EXISTS) return finish(signal);
    if (isAlreadyBound(error)) {
      // Without that address on the phone's record, the app would begin the set-up again.
      const user = await fetchOwnUser().catch(() => undefined);
      if (user) await noteWalletFacts(user.id, { smartAccountAddress: user.smartAccountAddress });
      steps.update((all) => ({ ...all, C: 'done', D: 'skipped' }));
      await record('D');
      return finish(signal);
    }
    steps.update((all) => mapValues(all, (state) => (state === 'running' ? 'error' : state)));
    errorText.set(friendlyWalletError(error));
  }

  /** Also the retry. Never rejects. */
  async function run() {
    const signal = runs.begin();
    errorText.set(null);
    // Only failed steps go back to pending. If C fails, A and B stay done, and the retry takes the
    // cached address and binds again.
    steps.update((all) => mapValues(all, (state) => (state === 'error' ? 'pending' : state)));
    try {
      const address = await obtainAddress(signal);
      if (steps.get().C !== 'skipped') await bind(address, signal);
      if (isCryptoRewardsEnabled()) await claim(address, signal);
      else mark('D', 'skipped');
      // The phrase exists only if this set-up created the wallet. Resumed at C or D with a cached
      // address, `creation` is undefined and no backup follows. After a failed binding it is still
      // held, so the retry hands the phrase over.
      await finish(signal, (await creation)?.mnemonic);
    } catch (error) {
      // Once a run is stopped, its error is dropped and the stores stay as they were.
      if (!signal.aborted) await recover(error, signal);
    }
  }

  return { steps, errorText, isSlow, run, stop: runs.cancel };
}
