import { getCurrentUser } from '@/core/store/getCurrentUser';
import { watchAccount } from '@/lib/accountChange';

import { syncWalletRotated } from './migration/syncWalletRotated';
import { noteWalletFacts } from './noteWalletFacts';
import { myWallet, type PhoneWallet } from './record/phoneWallet';
import { isAlreadyBound, syncSmartAccountAddress } from './syncSmartAccountAddress';
import { addressToUnbind, inBindingTurn, noteToUnbind } from './unbinding';

interface Binding {
  address: string;
  /** The address that the member has agreed to leave. Without one, another that the server holds is a refusal. */
  replaces?: string | null;
  /** Whose key signs. The member's own, unless they are claiming one that was nobody's. */
  findWallet?: () => Promise<PhoneWallet>;
}

async function rotate(oldAddress: string | null, { address, findWallet = myWallet }: Binding) {
  const { key } = await findWallet();
  const privateKey = await key.read('Conferma per ri-associare il tuo wallet');
  if (!privateKey) throw new Error('REBIND_KEY_UNAVAILABLE');
  await syncWalletRotated(
    { oldAddress: oldAddress ?? '', newAddress: address, migrationTxHashes: [] },
    privateKey,
  );
}

async function bind(binding: Binding, isSameMember: () => boolean): Promise<'bound' | 'rotated'> {
  const memberId = getCurrentUser()?.id ?? '';
  const deleted = await addressToUnbind(memberId);
  const { address, replaces = deleted } = binding;
  // Their wallet must not end up with whoever has signed in since.
  if (!isSameMember()) throw new Error('MIGRATION_OF_ANOTHER_MEMBER');
  let outcome: 'bound' | 'rotated' = 'bound';
  try {
    await syncSmartAccountAddress(address);
  } catch (error) {
    if (replaces === undefined || !isAlreadyBound(error)) throw error;
    await rotate(replaces, binding);
    outcome = 'rotated';
  }
  if (deleted) await noteToUnbind(memberId, undefined);
  await noteWalletFacts(memberId, { smartAccountAddress: address });
  return outcome;
}

/** Binds the phone's wallet to the signed-in member. Tells whether it took the place of another. */
export function bindWallet(binding: Binding): Promise<'bound' | 'rotated'> {
  const isSameMember = watchAccount();
  return inBindingTurn(() => bind(binding, isSameMember));
}
