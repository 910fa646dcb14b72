import { getUser, setUser } from '@/core/storage/storedUser';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { updateUser } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import type { User } from '@/core/user/User';
import { sameId } from '@/lib/sameId';

type WalletFacts = Pick<User, 'smartAccountAddress' | 'backupCompletedAt'>;

/** Updates the member for whom slow work was begun, and nobody who has signed in since. */
export async function noteWalletFacts(memberId: string | undefined, facts: WalletFacts): Promise<void> {
  if (!sameId(memberId, getCurrentUser()?.id)) return;
  store.dispatch(updateUser(facts));
  // The next start begins with the stored record.
  const stored = await getUser();
  if (stored && sameId(memberId, stored.id)) await setUser({ ...stored, ...facts });
}
