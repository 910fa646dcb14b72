import { NitroModules } from 'react-native-nitro-modules';
import type { Pbkdf2 } from 'react-native-quick-crypto/lib/typescript/specs/pbkdf2.nitro';

/** PBKDF2 with SHA-512. */
export type StretchKey = (
  password: string,
  salt: string,
  iterations: number,
  byteLength: number,
) => Promise<Uint8Array<ArrayBuffer>>;

const bufferOf = (text: string) => new Uint8Array(new TextEncoder().encode(text)).buffer;

/** On a thread of its own: Hermes would hold the app for seconds. */
export const stretchKey: StretchKey = async (password, salt, iterations, byteLength) => {
  const native = NitroModules.createHybridObject<Pbkdf2>('Pbkdf2');
  return new Uint8Array(
    await native.pbkdf2(bufferOf(password), bufferOf(salt), iterations, byteLength, 'sha512'),
  );
};
