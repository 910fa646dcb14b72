/*
 * Draws the page shown where there is no address to receive to: the network rules, a top-up button
 * and a caption. Nothing is topped up here, as the button only opens the pay home with the action
 * 'topup'. The page keeps no state and reads no wallet.
 */
import { usePack } from '@/i18n/usePack';
import { NetworkRules } from '@/money/balance/cards/NetworkRules';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { Typography } from '@/ui/text/Typography';

import { receiveStrings } from './receiveStrings';

export function AddFunds() {
  const strings = usePack(receiveStrings);
  return (
    <WalletPage
      back={<BackChevron label="" />}
      tag={strings.walletReceiveTag}
      title={strings.walletReceiveTitle}
      titleSize={36}
      lead={strings.walletReceiveNoAddress}
    >
      <NetworkRules />
      <BrandPrimaryButton
        title={strings.walletReceiveTopUp}
        onPress={() => navigate(screens.corvantaPayHome, { action: 'topup' })}
      />
      <Typography variant="caption" center>
        {strings.walletReceiveFriends}
      </Typography>
    </WalletPage>
  );
}
