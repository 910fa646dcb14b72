/*
 * A short waiting screen between linking and claiming. Once the linked account has an address, it
 * shows it shortened and, after a pause, hands the full address to the claim screen as a
 * parameter.
 */
import { useEffect } from 'react';

import { shortenAddress } from '@/core/format/walletAddresses';
import { usePack } from '@/i18n/usePack';
import { onboardingStrings } from '@/money/keys/onboarding/onboardingStrings';
import { HeroMark } from '@/money/keys/views/HeroMark';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { ActivityIndicator } from '@/ui/primitives';

import { useLinkedAccount } from './walletLink';

/**
 * Long enough for the address to be seen before the screen changes.
 */
const PAUSE_MS = 800;

export function WalletOnboardingCreating() {
  const strings = usePack(onboardingStrings);
  const { address } = useLinkedAccount();

  useEffect(() => {
    if (!address) return undefined;
    const timer = setTimeout(
      () => replace(screens.walletOnboardingClaim, { smartAccountAddress: address }),
      PAUSE_MS,
    );
    // Leaving the screen or getting another address cancels the pending move, so the claim screen
    // cannot open late or with an outdated address.
    return () => clearTimeout(timer);
  }, [address]);

  return (
    <WalletPage
      hero={
        <HeroMark>
          <ActivityIndicator size="large" />
        </HeroMark>
      }
      title={strings.obPreparing}
      titleSize={24}
      lead={address ? shortenAddress(address, 8, 6) : strings.obConnecting}
    />
  );
}
