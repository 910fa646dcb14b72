import { crashReporter } from '@/platform/crashReporter';
import { storage } from '@/platform/storage';

const SETUP_KEY_PREFIXES = ['corvanta.onboarding.', 'corvanta.airdrop.'];

/**
 * A new member starts their own set-up. An earlier member's wallet stays: it is theirs on record, and nobody has agreed to
 * lose what it holds.
 */
export async function wipeWalletSetup() {
  try {
    const keys = (await storage.getAllKeys()).filter((key) =>
      SETUP_KEY_PREFIXES.some((prefix) => key.startsWith(prefix)),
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
