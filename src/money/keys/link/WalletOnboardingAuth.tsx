/*
 * Offers to link a wallet and moves on to the creating screen as soon as a linked address is
 * known. The button only opens the link modal; its result is not read here but arrives through the
 * linked account, whose address drives the navigation. As long as the account hook reports no
 * address and no connecting state, the screen stays on its button.
 */
import { useEffect } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { onboardingStrings } from '@/money/keys/onboarding/onboardingStrings';
import { HeroMark } from '@/money/keys/views/HeroMark';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { Working } from '@/money/keys/views/Working';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { Icon } from '@/ui/icons/Icon';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { useLinkedAccount, useWalletLinkModal } from './walletLink';

export function WalletOnboardingAuth() {
  const common = useStrings();
  const strings = usePack(onboardingStrings);
  const { open } = useWalletLinkModal();
  const { address, isConnecting } = useLinkedAccount();

  // Also runs on mount, so a member whose account is already linked passes straight through
  // without pressing anything.
  useEffect(() => {
    if (address) replace(screens.walletOnboardingCreating);
  }, [address]);

  return (
    <WalletPage
      hero={
        <HeroMark>
          <Icon name="link" size={44} color={P.redText} />
        </HeroMark>
      }
      title={strings.obSignInOrCreate}
      lead={strings.obAuthMethods}
      footer={
        <Typography variant="caption" center>
          {
            "By opening this screen you accept Corvanta's Terms of Service. The wallet you are creating is entirely under your control."
          }
        </Typography>
      }
    >
      {isConnecting ? (
        <Working text={strings.obConnecting} />
      ) : (
        <BrandPrimaryButton title={common.continue} onPress={() => void open()} />
      )}
    </WalletPage>
  );
}
