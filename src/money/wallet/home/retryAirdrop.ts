/*
 * Claims the welcome tokens for an address and turns the resulting status into a message: a toast
 * when they were sent now or earlier, an alert otherwise.
 */
import { shortenAddress } from '@/core/format/walletAddresses';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { tryClaimOnboardingAirdrop } from '@/money/keys/onboardingAirdrop';
import { showAlert } from '@/platform/alert';
import { toast } from '@/ui/toast';

import { payHomeStrings } from './payHomeStrings';

/**
 * Each status maps to the string keys of a title and a message, in that order. `as const` keeps
 * the keys literal, so the compiler can check them against the pack.
 */
const ALERTS = {
  email_not_verified: ['payEmailNotVerified', 'verifyEmailFirst'],
  dispense_failed: ['payDispenserUnavailable', 'payDispenserRetry'],
  invalid_recipient: ['payNotAvailable', 'payCannotClaimNow'],
  skipped: ['payNotAvailable', 'payCannotClaimNow'],
} as const;

/** Claims the welcome tokens and tells the member how it went. True when they were sent. */
export async function retryAirdrop(address: string): Promise<boolean> {
  const strings = getPack(payHomeStrings);
  toast.show(strings.payClaimingWelcome);
  const { status } = await tryClaimOnboardingAirdrop(address, getCurrentUser()?.emailVerifiedAt);

  if (status === 'dispensed') {
    toast.show(fill(strings.welcomeSent, { address: shortenAddress(address) }), toast.LONG);
  } else if (status === 'already_claimed') {
    toast.show(strings.payAlreadyClaimed, toast.LONG);
  } else {
    const [title, message] = ALERTS[status];
    showAlert({ title: strings[title], message: strings[message] });
  }
  // Tokens claimed earlier give false too, since nothing new has arrived for the caller to load.
  return status === 'dispensed';
}
