import { getRandomValues, randomUUID } from 'expo-crypto';

/** A version 4 UUID from the system's secure random source. */
export function randomUuid(): string {
  return randomUUID();
}

/** From the system's secure random source. */
export const randomBytes = (length: number) => getRandomValues(new Uint8Array(length));

/** Hermes has no `crypto`, which the cipher and chain libraries draw their randomness from. */
export function installRandomSource(): void {
  if (typeof globalThis.crypto?.getRandomValues === 'function') return;
  Object.assign(globalThis, { crypto: { getRandomValues, randomUUID } });
}
