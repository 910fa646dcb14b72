/*
 * Stands in for the native crypto objects in tests, with Node's PBKDF2 and a JavaScript
 * XSalsa20-Poly1305. Code asks `createHybridObject` for an object by name and gets it from
 * `HYBRID_OBJECTS`. A cipher is fed through `update` and answers in `final`; the tag travels
 * separately, read after sealing and set before opening.
 */
import { pbkdf2 } from 'node:crypto';
import { promisify } from 'node:util';

import { secretbox } from '@noble/ciphers/salsa.js';
import { concatBytes } from '@noble/ciphers/utils.js';
import type { Pbkdf2 } from 'react-native-quick-crypto/lib/typescript/specs/pbkdf2.nitro';

const TAG_BYTES = 16;

interface CipherArgs {
  isCipher: boolean;
  cipherType: string;
  cipherKey: ArrayBuffer;
  iv: ArrayBuffer;
}

/** As the native cipher: it gathers what it is fed, and does all of the work at the end. */
function createCipher({ isCipher, cipherType, cipherKey, iv }: CipherArgs) {
  if (cipherType !== 'xsalsa20-poly1305') throw new Error(`Unknown cipher: ${cipherType}`);
  const box = secretbox(new Uint8Array(cipherKey), new Uint8Array(iv));
  const fed: Uint8Array[] = [];
  // Shared by both directions: `final` fills it when sealing, `setAuthTag` before opening.
  let tag = new Uint8Array(TAG_BYTES);

  return {
    update(data: ArrayBuffer) {
      fed.push(new Uint8Array(data));
      // Empty, because the whole result comes from `final`.
      return new ArrayBuffer(0);
    },
    final(): ArrayBuffer {
      const data = concatBytes(...fed);
      // `secretbox` expects the tag in front of the ciphertext, so it is joined on again. `slice`
      // copies the result, so that `.buffer` holds those bytes and nothing around them.
      if (!isCipher) return data.length === 0 ? data.buffer : box.open(concatBytes(tag, data)).slice().buffer;
      const sealed = box.seal(data);
      tag = sealed.slice(0, TAG_BYTES);
      // A message of 100 bytes seals to 116: the first 16 are the tag, the other 100 are returned.
      return sealed.slice(TAG_BYTES).buffer;
    },
    dispose: () => void fed.splice(0),
    getAuthTag: () => tag.buffer,
    setAuthTag(given: ArrayBuffer) {
      tag = new Uint8Array(given);
      return true;
    },
  };
}

const stretch = promisify(pbkdf2);

const HYBRID_OBJECTS: Record<string, object> = {
  CipherFactory: { createCipher },
  Pbkdf2: {
    async pbkdf2(...[password, salt, iterations, length, digest]: Parameters<Pbkdf2['pbkdf2']>) {
      const key = await stretch(new Uint8Array(password), new Uint8Array(salt), iterations, length, digest);
      // Node's `Buffer` can be a view into a larger block; the copy has a buffer of exactly the
      // key's length.
      return new Uint8Array(key).buffer;
    },
  },
};

export const fakeCiphers = {
  controls: {},
  // Nothing to wipe, since each cipher keeps its own state.
  reset: () => undefined,
  modules: {
    'react-native-nitro-modules': {
      NitroModules: {
        createHybridObject(name: string) {
          const object = HYBRID_OBJECTS[name];
          if (!object) throw new Error(`No such native object: ${name}`);
          return object;
        },
      },
    },
  },
};
