import { NitroModules } from 'react-native-nitro-modules';
import type { CipherFactory } from 'react-native-quick-crypto/lib/typescript/specs/cipher.nitro';

export interface SecretBox {
  /** XSalsa20-Poly1305. The tag and the sealed bytes are handed over apart, because a copy of a video is large. */
  seal: (plain: Uint8Array, key: Uint8Array, nonce: Uint8Array) => { tag: Uint8Array; sealed: Uint8Array };
  /** Throws when another key sealed it, or somebody altered it. */
  open: (sealed: Uint8Array, tag: Uint8Array, key: Uint8Array, nonce: Uint8Array) => Uint8Array<ArrayBuffer>;
}

/** What is handed over natively is copied there, so a large file goes in pieces. */
const PIECE_BYTES = 1024 * 1024;

const bufferOf = (bytes: Uint8Array) => new Uint8Array(bytes).buffer;

function createCipher(isCipher: boolean, key: Uint8Array, nonce: Uint8Array) {
  const factory = NitroModules.createHybridObject<CipherFactory>('CipherFactory');
  return factory.createCipher({
    isCipher,
    cipherType: 'xsalsa20-poly1305',
    cipherKey: bufferOf(key),
    iv: bufferOf(nonce),
    authTagLen: 16,
  });
}

function feed(cipher: ReturnType<typeof createCipher>, bytes: Uint8Array) {
  for (let start = 0; start < bytes.length; start += PIECE_BYTES)
    cipher.update(bufferOf(bytes.subarray(start, start + PIECE_BYTES)));
}

/** The cipher of hidden groups. Hermes takes 25 times as long for it as the phone's own code. */
export const secretBox: SecretBox = {
  seal(plain, key, nonce) {
    const cipher = createCipher(true, key, nonce);
    feed(cipher, plain);
    const sealed = new Uint8Array(cipher.final());
    return { tag: new Uint8Array(cipher.getAuthTag()), sealed };
  },
  open(sealed, tag, key, nonce) {
    // The library does not look at the tag of nothing.
    if (sealed.length === 0) throw new Error('SECRET_BOX_EMPTY');
    const cipher = createCipher(false, key, nonce);
    cipher.setAuthTag(bufferOf(tag));
    feed(cipher, sealed);
    return new Uint8Array(cipher.final());
  },
};
