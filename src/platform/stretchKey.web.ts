/*
 * Derives PBKDF2 bytes with the browser's own Web Crypto.
 */
import type { StretchKey } from './stretchKey';

const bytesOf = (text: string) => new TextEncoder().encode(text);

export const stretchKey: StretchKey = async (password, salt, iterations, byteLength) => {
  const key = await crypto.subtle.importKey('raw', bytesOf(password), 'PBKDF2', false, ['deriveBits']);
  const how = { name: 'PBKDF2', hash: 'SHA-512', salt: bytesOf(salt), iterations };
  // `deriveBits` counts in bits, so 32 bytes are asked for as 256.
  return new Uint8Array(await crypto.subtle.deriveBits(how, key, byteLength * 8));
};
