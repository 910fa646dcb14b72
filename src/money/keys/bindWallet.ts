import { getCurrentUser } from '@/core/store/getCurrentUser';

import { syncWalletRotated } from './migration/syncWalletRotated';
import { noteWalletFacts } from './noteWalletFacts';
import type { PhoneWallet } from './record/phoneWallet';
import { isAlreadyBound, syncSmartAccountAddress } from './syncSmartAccountAddress';
import { addressToUnbind, inBindingTurn, noteToUnbind } from './unbinding';

interface Binding {
  wallet: PhoneWallet;
  address: string;
  /** The address that the member has agreed to leave. Without one, another that the server holds is a refusal. */
  replaces?: string | null;
}

async function rotate({ wallet, address, replaces }: Binding) {
  const privateKey = await wallet.key.read('Conferma per ri-associare il tuo wallet');
  if (!privateKey) throw new Error('REBIND_KEY_UNAVAILABLE');
  await syncWalletRotated(
    { oldAddress: replaces ?? '', newAddress: address, migrationTxHashes: [] },
    privateKey,
  );
}

async function bind(binding: Binding): Promise<'bound' | 'rotated'> {
  const memberId = getCurrentUser()?.id ?? '';
  const deleted = await addressToUnbind(memberId);
  const replaces = binding.replaces === undefined ? deleted : binding.replaces;
  let outcome: 'bound' | 'rotated' = 'bound';
  try {
    await syncSmartAccountAddress(binding.address);
  } catch (error) {
    if (replaces === undefined || !isAlreadyBound(error)) throw error;
    await rotate({ ...binding, replaces });
    outcome = 'rotated';
  }
  if (deleted) await noteToUnbind(memberId, undefined);
  await noteWalletFacts(memberId, { smartAccountAddress: binding.address });
  return outcome;
}

/** Binds the phone's wallet to the signed-in member. Tells whether it took the place of another. */
export const bindWallet = (binding: Binding) => inBindingTurn(() => bind(binding));
