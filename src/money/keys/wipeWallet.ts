/*
 * Deletes the local wallet, then the stored keys under three prefixes, and leaves a breadcrumb
 * with their count. An error in these steps is reported and not rethrown, so a caller cannot tell
 * from the promise that the wipe failed.
 */
import { crashReporter } from '@/platform/crashReporter';
import { storage } from '@/platform/storage';

import { deleteLocalWallet } from './deleteLocalWallet';

const WALLET_KEY_PREFIXES = ['corvanta.wallet.', 'corvanta.onboarding.', 'corvanta.airdrop.'];

/** A new member must not find the wallet that an earlier account left on the phone. */
export async function wipeWallet() {
  try {
    // Runs first: if it throws, no stored key is removed.
    await deleteLocalWallet();
    const keys = (await storage.getAllKeys()).filter((key) =>
      WALLET_KEY_PREFIXES.some((prefix) => key.startsWith(prefix)),
    );
    if (keys.length > 0) await storage.multiRemove(keys);
    crashReporter.addBreadcrumb({
      category: 'auth',
      message: 'wallet cache wiped on signup',
      level: 'info',
      data: { keysWiped: keys.length },
    });
  } catch (error) {
    crashReporter.captureException(error, { tags: { phase: 'signup-wallet-wipe' } });
  }
}
