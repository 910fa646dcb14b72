/*
 * Closes wallet onboarding: it confirms the wallet, says what happens to the reward, and continues
 * to the security flow. What it shows comes from the route parameters, which earlier screens fill
 * to different degrees, so the address and the transaction link appear only when given. It also
 * fills in the address on a member who has none yet.
 */
import { useEffect } from 'react';

import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { openWebUrl } from '@/core/openWebUrl';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { transactionUrl } from '@/money/keys/chain/transactionUrl';
import { noteWalletFacts } from '@/money/keys/noteWalletFacts';
import { AddressBox } from '@/money/keys/views/AddressBox';
import { HeroMark } from '@/money/keys/views/HeroMark';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, Text } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { onboardingStrings } from './onboardingStrings';

/**
 * With rewards off, the other arguments do not matter. Otherwise `skipped` wins over an amount:
 * (true, 25) tells how to claim later, (false, 25) says "Your 25 vCVQ are on the way", and a
 * missing or zero amount gives the sentence without a number.
 */
function whatHappensNext(skipped = false, cvqAmount = 0): string {
  if (!isCryptoRewardsEnabled()) return 'Your wallet is ready. You can find it any time in the Wallet tab.';
  if (skipped)
    return 'You can claim your vCVQ any time once you have a balance. Open Corvanta Pay from the menu to come back here.';
  return cvqAmount > 0
    ? `Your ${cvqAmount} vCVQ are on the way. You'll see the balance in the Wallet tab within a few seconds.`
    : "Your vCVQ balance is on the way. You'll see it in the Wallet tab within a few seconds.";
}

export function WalletOnboardingDone() {
  const common = useStrings();
  const strings = usePack(onboardingStrings);
  const user = useCurrentUser();
  const { txHash, smartAccountAddress, cvqAmount, skipped } = useRouteParams(screens.walletOnboardingDone);

  // Writes only when the member has no address, so an existing one is never replaced by a route
  // parameter. Once the store has the address, the condition is false and the effect comes to
  // rest. The member's id goes along so that the facts cannot land on somebody who signs in
  // meanwhile.
  useEffect(() => {
    if (user && smartAccountAddress && !user.smartAccountAddress)
      void noteWalletFacts(user.id, { smartAccountAddress });
  }, [user, smartAccountAddress]);

  return (
    <WalletPage
      hero={
        <HeroMark>
          <Text style={styles.tick}>✓</Text>
        </HeroMark>
      }
      title={strings.obWalletReady}
      titleSize={32}
      lead={whatHappensNext(skipped, cvqAmount)}
      footer={
        <BrandPrimaryButton
          title={common.continue}
          onPress={() => replace(screens.SecurityFlow, { email: user?.email })}
        />
      }
    >
      {smartAccountAddress ? (
        <AddressBox label={strings.obWalletAddressLabel} address={smartAccountAddress} />
      ) : null}
      {txHash ? (
        <TextButton
          role="link"
          title={strings.obViewOnPolygonScan}
          onPress={() => void openWebUrl(transactionUrl(txHash))}
        />
      ) : null}
    </WalletPage>
  );
}

/**
 * The line height exceeds the font size to leave room around the large tick.
 */
const styles = StyleSheet.create({ tick: { fontSize: 72, lineHeight: 96, color: P.red } });
