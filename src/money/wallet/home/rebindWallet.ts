import { getPack } from '@/i18n/usePack';
import { bindWallet } from '@/money/keys/bindWallet';
import { friendlyWalletError } from '@/money/keys/errors/friendlyWalletError';
import { claimWallet, findUnclaimedWallet, myWallet } from '@/money/keys/record/phoneWallet';
import { showAlert } from '@/platform/alert';
import { toast } from '@/ui/toast';

import type { BindingMismatch } from './deviceWallet';
import { payHomeStrings } from './payHomeStrings';

/** Binds the phone's wallet to the account, and tells the member how it went. One that was nobody's is theirs then. */
export async function rebindWallet({ local, remote }: BindingMismatch): Promise<void> {
  const strings = getPack(payHomeStrings);
  try {
    const outcome = await bindWallet({
      address: local,
      replaces: remote,
      findWallet: async () => (await findUnclaimedWallet()) ?? myWallet(),
    });
    if (await findUnclaimedWallet()) await claimWallet();
    toast.show(outcome === 'bound' ? strings.payBindingFixed : strings.payBindingRotated);
  } catch (error) {
    showAlert({ title: strings.payRebindFailed, message: friendlyWalletError(error) });
  }
}
