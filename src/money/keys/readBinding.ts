import { noop } from 'es-toolkit';

import { fetchOwnUser } from '@/accounts/profile/findEmail';
import { sameAddress } from '@/core/format/walletAddresses';
import { keepNewerFields } from '@/core/user/keepNewerFields';

import { noteWalletFacts } from './noteWalletFacts';
import { addressToUnbind } from './unbinding';

/**
 * Brings the phone's record of the address that the account is bound to up to date: another phone may have replaced it,
 * and have erased its key. Without an answer it rejects, and what is known stays.
 */
export async function requireBinding(): Promise<void> {
  const keepNewer = keepNewerFields();
  const answer = await fetchOwnUser();
  if (!answer || !('smartAccountAddress' in answer)) return;
  const { id, smartAccountAddress } = keepNewer(answer);
  // The server may not have heard yet of a deletion on this phone.
  if (sameAddress(smartAccountAddress, await addressToUnbind(id))) return;
  await noteWalletFacts(id, { smartAccountAddress });
}

/** The same for whoever goes on with what is known. */
export const readBinding = () => requireBinding().catch(noop);
