/*
 * Shows the new wallet's recovery phrase and address, and holds the transfer back until the member
 * ticks that the words are written down. The component moves nothing itself: confirming only calls
 * back to its parent.
 */
import { useState } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { AddressBox } from '@/money/keys/views/AddressBox';
import { ConsentRow } from '@/money/keys/views/ConsentRow';
import { PhraseGrid } from '@/money/keys/views/PhraseGrid';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { Typography } from '@/ui/text/Typography';

import type { NewWallet } from './startMigration';

export function MigrationPhrase({ wallet, onConfirm }: { wallet: NewWallet; onConfirm: () => void }) {
  const strings = useStrings();
  // Kept in this component alone, so showing the phrase again after a remount starts with the box
  // unticked and the button disabled.
  const [isWrittenDown, setIsWrittenDown] = useState(false);

  return (
    <>
      <Typography color="mute">
        These are the 12 words of your new wallet. Write them down on paper, in order. They are the only way
        to recover the wallet if you lose your device.
      </Typography>
      <PhraseGrid words={wallet.mnemonic.split(' ')} />
      <AddressBox label={strings.migNewAddress} address={wallet.newAddress} />
      <ConsentRow label={strings.migWroteDown} value={isWrittenDown} onValueChange={setIsWrittenDown} />
      <BrandPrimaryButton title={strings.migConfirmTransfer} disabled={!isWrittenDown} onPress={onConfirm} />
    </>
  );
}
