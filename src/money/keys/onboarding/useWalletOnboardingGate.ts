/*
 * Looks up where the set-up of a signed-in member without a bound address should go on, and
 * navigates there once the answer is in.
 */
import { useEffect } from 'react';

import { isOfflineWalletEnabled } from '@/config/buildSwitches';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useLoad } from '@/lib/useLoad';
import { useUnbinding } from '@/money/keys/unbinding';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { findSetupEntry } from './findSetupEntry';

/** Sends a member who has no bound wallet to the right step of the set-up. Never prompts. */
export function useWalletOnboardingGate(): void {
  const user = useCurrentUser();
  const needsWallet = !isOfflineWalletEnabled() && user && !user.smartAccountAddress;
  // The user's id is part of the key, which keeps the answers of two accounts apart.
  const { data: resumeFrom } = useLoad(needsWallet ? ['wallet-gate', user.id] : null, () =>
    findSetupEntry(false),
  );

  useUnbinding();

  useEffect(() => {
    // Null is an answer, while undefined means none yet and navigates nowhere. 'none' must be
    // tested before the general case, which it would also satisfy.
    if (resumeFrom === null) navigate(screens.corvantaPayHome);
    else if (resumeFrom === 'none') navigate(screens.walletOnboardingWelcome);
    else if (resumeFrom) navigate(screens.walletOnboardingProgress, { resumeFrom });
  }, [resumeFrom]);
}
