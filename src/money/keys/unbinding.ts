import { noop } from 'es-toolkit';
import { useEffect } from 'react';

import { fetchOwnUser } from '@/accounts/profile/findEmail';
import { sameAddress } from '@/core/format/walletAddresses';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';

import { finishErasing } from './eraseWallet';
import { noteWalletFacts } from './noteWalletFacts';
import { getCachedWalletAddress } from './record/phoneWallet';
import { readWalletRecord, updateWalletRecord } from './record/walletRecord';
import { syncSmartAccountAddress } from './syncSmartAccountAddress';

/** Call it before the key goes, since the app may be closed right after. */
export const noteToUnbind = (memberId: string, address: string | undefined) =>
  updateWalletRecord((record) => ({ ...record, toUnbind: { ...record.toUnbind, [memberId]: address } }));

/** The address of the member's deleted wallet, while the server may still hold it for them. */
export async function addressToUnbind(memberId: string): Promise<string | undefined> {
  const address = (await readWalletRecord()).toUnbind?.[memberId];
  // The deletion failed, or the same wallet is back.
  return address && sameAddress(await getCachedWalletAddress(), address) ? undefined : address;
}

/** One after the other. With the account go the turns, because a request that a switch overtakes never settles. */
const turns = createAccountStore(createQueue);
export const inBindingTurn = <Result>(task: () => Promise<Result>) => turns.get()(task);

/** Tells the server of a deletion that it has not heard of. Until it has, the address is kept from the member's record. */
export const settleUnbinding = () => inBindingTurn(unbind);

async function unbind(): Promise<void> {
  await finishErasing().catch(noop);
  const memberId = getCurrentUser()?.id;
  const address = memberId && (await addressToUnbind(memberId));
  if (!address) return;
  if (sameAddress(getCurrentUser()?.smartAccountAddress, address))
    await noteWalletFacts(memberId, { smartAccountAddress: undefined });

  const user = await fetchOwnUser();
  if (!user) throw new Error('The member could not be read');
  // Another phone may have bound a new wallet since.
  if (sameAddress(user.smartAccountAddress, address)) await syncSmartAccountAddress(null);
  await noteToUnbind(memberId, undefined);
}

/** At the start, and whenever the member's record comes with the address again. */
export function useUnbinding() {
  const user = useCurrentUser();
  const [memberId, address] = [user?.id, user?.smartAccountAddress];
  useEffect(() => {
    // It is tried again the next time.
    if (memberId) settleUnbinding().catch(() => undefined);
  }, [memberId, address]);
}
