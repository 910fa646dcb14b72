import { secretbox } from '@noble/ciphers/salsa.js';

import type { SecretBox } from './secretBox';

const TAG_BYTES = 16;

export const secretBox: SecretBox = {
  seal(plain, key, nonce) {
    const box = secretbox(key, nonce).seal(plain);
    return { tag: box.subarray(0, TAG_BYTES), sealed: box.subarray(TAG_BYTES) };
  },
  open(sealed, tag, key, nonce) {
    const box = new Uint8Array(TAG_BYTES + sealed.length);
    box.set(tag);
    box.set(sealed, TAG_BYTES);
    return secretbox(key, nonce).open(box);
  },
};
