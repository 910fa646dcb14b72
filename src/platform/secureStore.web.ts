/*
 * Imitates the phone's store with one entry per service in the device memory. The browser does not
 * guard the secret: a flag saved with it tells `read` to show a prompt before handing it out.
 * `read` turns whatever goes wrong into a status instead of rejecting, and it has no case for
 * `lost`, as no hardware key is involved.
 */
import { deviceMemory } from './browser/deviceMemory';
import { showBiometricPrompt } from './browser/showBiometricPrompt';
import type { SecureStore } from './secureStore';

interface Entry {
  account: string;
  secret: string;
  requireAuthentication?: boolean;
}

const entryOf = (service: string) => deviceMemory<Entry>(`secure:${service}`);

/** Acts like the phone's store, prompt included, but a browser keeps no secret safely. */
export const secureStore: SecureStore = {
  // The default serves an entry that needs authentication although its reader passed no prompt.
  async read({ service, prompt = { title: 'Verify your identity' } }) {
    try {
      const entry = entryOf(service).get();
      if (!entry) return { status: 'missing' };
      if (entry.requireAuthentication) {
        const outcome = await showBiometricPrompt(prompt);
        if (outcome === 'cancelled') return { status: 'cancelled' };
        // Caught just below, so the caller gets `failed` with this error.
        if (outcome === 'failed') throw new Error('Authentication failed');
      }
      return { status: 'found', account: entry.account, secret: entry.secret };
    } catch (error) {
      return { status: 'failed', error };
    }
  },
  // Shows no prompt, even with `requireAuthentication`: only a later read asks.
  write: async ({ service, account = service, requireAuthentication }, secret) =>
    entryOf(service).set({ account, secret, requireAuthentication }),
  remove: async ({ service }) => entryOf(service).remove(),
  has: async ({ service }) => entryOf(service).get() !== null,
};
