/*
 * Shows the reward tasks as a step of wallet onboarding and leads on to the closing screen.
 * Members without rewards or without a wallet are sent elsewhere by an effect.
 */
import { useEffect } from 'react';

import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { isAirdropClaimed } from '@/money/keys/onboardingAirdrop';
import { getCachedWalletAddress } from '@/money/keys/record/phoneWallet';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';

import { onboardingStrings } from './onboardingStrings';
import { TaskLadder } from './TaskLadder';

export function WalletOnboardingClaim() {
  const common = useStrings();
  const strings = usePack(onboardingStrings);
  const smartAccountAddress = useCurrentUser()?.smartAccountAddress;
  const { data: cachedAddress } = useLoad(['wallet-address', smartAccountAddress], getCachedWalletAddress);
  const hasRewards = isCryptoRewardsEnabled();
  // Compares with null on purpose: the address is undefined until it has loaded, and treating that
  // as no wallet would send members away too early.
  const hasNoWallet = cachedAddress === null && !smartAccountAddress;

  // The rewards switch is tested first, so with rewards off even a member without a wallet goes to
  // the closing screen.
  useEffect(() => {
    if (!hasRewards) replace(screens.walletOnboardingDone, { smartAccountAddress });
    else if (hasNoWallet) replace(screens.walletOnboardingWelcome);
  }, [hasRewards, hasNoWallet, smartAccountAddress]);

  // The claim is looked up on the press, so `skipped` reflects a claim made while this screen was
  // open.
  const proceed = useSubmit(async () => {
    replace(screens.walletOnboardingDone, { smartAccountAddress, skipped: !(await isAirdropClaimed()) });
  });

  // Nothing is drawn while the effect replaces the screen. The return must stay below the hooks,
  // which have to run on every render.
  if (!hasRewards) return null;
  return (
    <WalletPage
      tag="$vCVQ · EARN"
      title={strings.obEarnVcvq}
      titleSize={32}
      lead="Complete these tasks to earn vCVQ. Claim your rewards any time from Corvanta Pay."
      footer={<BrandPrimaryButton title={common.continue} onPress={proceed.submit} />}
    >
      <TaskLadder />
    </WalletPage>
  );
}
