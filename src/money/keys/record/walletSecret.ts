/*
 * Keeps one secret per service name in the secure store, and turns the outcomes of a read into a
 * value, null or a rejection.
 */
import {
  buildKeychainReadOptions,
  buildKeychainResetOptions,
  buildKeychainWriteOptions,
} from '@/accounts/saved/keychainOptions';
import { secureStore } from '@/platform/secureStore';

/**
 * The same for all entries: only the service tells them apart.
 */
const ACCOUNT_NAME = 'corvanta-eoa-v1';

export const walletSecret = (service: string) => ({
  /** Prompts. Null only when there is no entry: a cancelled prompt and a failure reject. */
  async read(promptTitle?: string): Promise<string | null> {
    const entry = await secureStore.read(buildKeychainReadOptions(service, promptTitle));
    if (entry.status === 'failed') throw entry.error;
    // Not null, or a caller would take a lost key for a wallet that was never made.
    if (entry.status === 'lost') throw new Error('WALLET_SECRET_LOST');
    if (entry.status === 'cancelled') throw new Error('PRIVATE_KEY_UNAVAILABLE');
    return entry.status === 'found' ? entry.secret : null;
  },
  write: (secret: string) =>
    secureStore.write({ ...buildKeychainWriteOptions(service), account: ACCOUNT_NAME }, secret),
  remove: () => secureStore.remove(buildKeychainResetOptions(service)),
  /** Never prompts. */
  exists: () => secureStore.has({ service }),
});
