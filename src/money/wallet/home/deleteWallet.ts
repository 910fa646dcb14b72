import { noop } from 'es-toolkit';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { eraseWallet } from '@/money/keys/eraseWallet';
import { friendlyWalletError } from '@/money/keys/errors/friendlyWalletError';
import { noteWalletFacts } from '@/money/keys/noteWalletFacts';
import { myWallet } from '@/money/keys/record/phoneWallet';
import { readWalletStep, type WalletStep } from '@/money/keys/record/walletStep';
import { inWalletTurn } from '@/money/keys/record/walletTurns';
import { addressToUnbind, noteToUnbind, settleUnbinding } from '@/money/keys/unbinding';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { toast } from '@/ui/toast';

import { findMismatch } from './deviceWallet';
import { ownerStrings } from './ownerStrings';
import { payHomeStrings } from './payHomeStrings';

async function confirmTwice(hasPhrase: boolean, step: WalletStep) {
  const strings = getPack(payHomeStrings);
  const { deleteWhilePaying, deleteWhileMigrating } = getPack(ownerStrings);
  const ask = (title: string, message: string, confirmText: string) =>
    confirmAlert({ title, message, confirmText, cancelText: getStrings().cancel, destructive: true });
  const warnings = [
    step === 'paying in' && deleteWhilePaying,
    step === 'migrating' && deleteWhileMigrating,
    hasPhrase ? strings.deleteWithPhrase : strings.deleteWithoutPhrase,
  ];

  return (
    (await ask(strings.payDeleteWalletQ, warnings.filter(Boolean).join('\n\n'), strings.delete)) &&
    ask(strings.payFinalConfirmation, strings.payLastChance, strings.yesDelete)
  );
}

/** Asks twice, erases the phone's wallet and unbinds the account from it. True when the wallet is gone. */
export async function deleteWallet(hasPhrase: boolean): Promise<boolean> {
  const strings = getPack(payHomeStrings);
  const user = getCurrentUser();
  const agreedTo = await myWallet();
  const step = await readWalletStep(agreedTo);
  // Of an earlier deletion, while the server has not heard of it.
  const stillBound = user ? await addressToUnbind(user.id) : undefined;
  if (!(await confirmTwice(hasPhrase, step))) return false;
  const local = await agreedTo.readAddress();
  const bound = user?.smartAccountAddress;
  // The account may use the wallet of another phone by now, which stays linked.
  const isBoundElsewhere = Boolean(bound && findMismatch(local, bound)) && step !== 'migrating';

  try {
    await inWalletTurn(
      async () => agreedTo,
      async (wallet) => {
        // Since then a purchase or an upgrade may have begun, of which the questions said nothing.
        if ((await readWalletStep(wallet)) !== step) throw new Error('WALLET_BUSY');
        if (user) await noteToUnbind(user.id, isBoundElsewhere ? stillBound : (bound ?? stillBound));
        await eraseWallet(wallet);
      },
    );
  } catch (error) {
    if (user) await noteToUnbind(user.id, stillBound).catch(noop);
    const isBusy = error instanceof Error && error.message === 'WALLET_BUSY';
    const message = isBusy ? friendlyWalletError(error) : strings.payDeleteFailed;
    showAlert({ title: strings.payError, message });
    return false;
  }
  if (!isBoundElsewhere) await noteWalletFacts(user?.id, { smartAccountAddress: undefined });
  // The key is gone either way, and the next start tries again.
  await settleUnbinding().catch(noop);
  toast.show(strings.payWalletDeleted);
  return true;
}
