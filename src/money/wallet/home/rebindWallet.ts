import { getCurrentUser } from '@/core/store/getCurrentUser';
import { getPack } from '@/i18n/usePack';
import { friendlyWalletError } from '@/money/keys/errors/friendlyWalletError';
import { syncWalletRotated } from '@/money/keys/migration/syncWalletRotated';
import { noteWalletFacts } from '@/money/keys/noteWalletFacts';
import { isAlreadyBound, syncSmartAccountAddress } from '@/money/keys/syncSmartAccountAddress';
import { showAlert } from '@/platform/alert';
import { toast } from '@/ui/toast';

import type { BindingMismatch } from './deviceWallet';
import { payHomeStrings } from './payHomeStrings';

async function bindOrRotate({ local, remote }: BindingMismatch) {
  try {
    await syncSmartAccountAddress(local);
    return 'payBindingFixed';
  } catch (error) {
    if (!isAlreadyBound(error)) throw error;
    await syncWalletRotated({ oldAddress: remote ?? '', newAddress: local, migrationTxHashes: [] });
    return 'payBindingRotated';
  }
}

/** Binds the phone's wallet to the account, and tells the member how it went. */
export async function rebindWallet(mismatch: BindingMismatch): Promise<void> {
  const strings = getPack(payHomeStrings);
  const memberId = getCurrentUser()?.id;
  try {
    const outcome = await bindOrRotate(mismatch);
    await noteWalletFacts(memberId, { smartAccountAddress: mismatch.local });
    toast.show(strings[outcome]);
  } catch (error) {
    showAlert({ title: strings.payRebindFailed, message: friendlyWalletError(error) });
  }
}
