import { NitroModules } from 'react-native-nitro-modules';
import type { CipherFactory } from 'react-native-quick-crypto/lib/typescript/specs/cipher.nitro';

/** Takes what is to be sealed or opened in pieces, because a copy of a video is large. */
export interface SecretWork<Result> {
  add: (piece: Uint8Array) => void;
  finish: () => Result;
}

export interface SealedBox {
  tag: Uint8Array<ArrayBuffer>;
  sealed: Uint8Array<ArrayBuffer>;
}

/** XSalsa20-Poly1305. */
export interface SecretBox {
  seal: (key: Uint8Array, nonce: Uint8Array) => SecretWork<SealedBox>;
  /** `finish` throws when another key sealed it, or somebody altered it. */
  open: (key: Uint8Array, nonce: Uint8Array, tag: Uint8Array) => SecretWork<Uint8Array<ArrayBuffer>>;
}

/** What is handed over natively is copied there. */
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

type Cipher = ReturnType<typeof createCipher>;

function work<Result>(cipher: Cipher, end: (length: number) => Result): SecretWork<Result> {
  let length = 0;
  return {
    add(bytes) {
      length += bytes.length;
      for (let start = 0; start < bytes.length; start += PIECE_BYTES)
        cipher.update(bufferOf(bytes.subarray(start, start + PIECE_BYTES)));
    },
    finish() {
      try {
        return end(length);
      } finally {
        // It holds a copy of all that it was given, of which the garbage collector knows nothing.
        cipher.dispose();
      }
    },
  };
}

/** The cipher of hidden groups. Hermes takes 25 times as long for it as the phone's own code. */
export const secretBox: SecretBox = {
  seal(key, nonce) {
    const cipher = createCipher(true, key, nonce);
    return work(cipher, () => {
      const sealed = new Uint8Array(cipher.final());
      return { tag: new Uint8Array(cipher.getAuthTag()), sealed };
    });
  },
  open(key, nonce, tag) {
    const cipher = createCipher(false, key, nonce);
    cipher.setAuthTag(bufferOf(tag));
    return work(cipher, (length) => {
      // The library does not look at the tag of nothing.
      if (length === 0) throw new Error('SECRET_BOX_EMPTY');
      return new Uint8Array(cipher.final());
    });
  },
};
