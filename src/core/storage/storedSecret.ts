import { createQueue } from '@/lib/createQueue';
import { secureStore } from '@/platform/secureStore';
import { storage } from '@/platform/storage';

import { quietly, quietStorage } from './quietStorage';

/** The phone has destroyed the key that a secret was under. */
export class LostSecretError extends Error {}

/**
 * A text in the secure store that older versions kept in plain storage under the same key.
 * Operations run in the order of their calls, so a slow write cannot undo a later removal.
 */
export function storedSecret(key: string) {
  const entry = { service: key };
  const inTurn = createQueue();

  async function write(secret: string) {
    await secureStore.write(entry, secret);
    await quietStorage.remove(key);
  }

  async function read() {
    const stored = await secureStore.read(entry);
    if (stored.status === 'found') return stored.secret;
    // Its key is gone for good, so there is nothing left to wait for.
    if (stored.status === 'lost') throw new LostSecretError();
    if (stored.status !== 'missing') throw new Error(`The secure store did not release "${key}"`);

    const plainCopy = await storage.getItem(key);
    if (plainCopy !== null) await quietly(`securing ${key}`, () => write(plainCopy));
    return plainCopy;
  }

  async function remove() {
    await quietStorage.remove(key);
    await secureStore.remove(entry);
  }

  return {
    read: () => inTurn(read),
    write: (secret: string) => inTurn(() => write(secret)),
    remove: () => inTurn(remove),
  };
}
