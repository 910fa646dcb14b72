/*
 * Lets the member either link a wallet found on the phone or make a new one. Linking runs through
 * `useSubmit`, whose `busy` flag also disables the other button, so that no new wallet is started
 * from here while the link is under way.
 */
import { shortenAddress } from '@/core/format/walletAddresses';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { TextButton } from '@/ui/buttons/TextButton';

import { ActionNotice } from './ActionNotice';
import { createWalletHere } from './createWalletHere';
import { ownerStrings } from './ownerStrings';
import { payHomeStrings } from './payHomeStrings';
import { rebindWallet } from './rebindWallet';

interface Props {
  address: string;
  boundAddress: string | null;
  onLinked: () => Promise<void>;
}

/** Asks whose the wallet is that an earlier version left on the phone. */
export function FoundWalletBanner({ address, boundAddress, onLinked }: Props) {
  const { rebind } = usePack(payHomeStrings);
  const strings = usePack(ownerStrings);
  const link = useSubmit(async () => {
    await rebindWallet({ local: address, remote: boundAddress });
    // `rebindWallet` catches a failed binding and shows it by itself, so this reload runs after a
    // failure as well.
    await onLinked();
  });

  return (
    <ActionNotice
      title={strings.foundTitle}
      message={fill(strings.foundBody, { address: shortenAddress(address) })}
      action={rebind}
      busy={link.busy}
      onPress={link.submit}
    >
      <TextButton
        title={strings.makeNew}
        disabled={link.busy}
        onPress={() => void createWalletHere(boundAddress)}
      />
    </ActionNotice>
  );
}
