import { noop } from 'es-toolkit';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { deleteLocalWallet } from '@/money/keys/deleteLocalWallet';
import { noteWalletFacts } from '@/money/keys/noteWalletFacts';
import { syncSmartAccountAddress } from '@/money/keys/syncSmartAccountAddress';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { toast } from '@/ui/toast';

import { payHomeStrings } from './payHomeStrings';

async function confirmTwice(hasPhrase: boolean) {
  const strings = getPack(payHomeStrings);
  const ask = (title: string, message: string, confirmText: string) =>
    confirmAlert({ title, message, confirmText, cancelText: getStrings().cancel, destructive: true });
  const warning = hasPhrase ? strings.deleteWithPhrase : strings.deleteWithoutPhrase;

  return (
    (await ask(strings.payDeleteWalletQ, warning, strings.delete)) &&
    ask(strings.payFinalConfirmation, strings.payLastChance, strings.yesDelete)
  );
}

/** Asks twice, erases the phone's wallet and unbinds the account. True when the wallet is gone. */
export async function deleteWallet(hasPhrase: boolean): Promise<boolean> {
  const strings = getPack(payHomeStrings);
  const memberId = getCurrentUser()?.id;
  if (!(await confirmTwice(hasPhrase))) return false;

  try {
    await deleteLocalWallet();
  } catch {
    showAlert({ title: strings.payError, message: strings.payDeleteFailed });
    return false;
  }
  // The key is gone either way, and a binding that stays is replaced when the next wallet is linked.
  await syncSmartAccountAddress(null).catch(noop);
  await noteWalletFacts(memberId, { smartAccountAddress: undefined });
  toast.show(strings.payWalletDeleted);
  return true;
}
