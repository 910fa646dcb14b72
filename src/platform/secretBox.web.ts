/*
 * Seals and opens with a JavaScript cipher that wants its input whole, so the pieces are gathered
 * and joined only in `finish`. The library puts the tag before the sealed bytes: `seal` cuts its
 * result at byte 16, and `open` begins its pieces with the tag to restore that layout.
 */
import { secretbox } from '@noble/ciphers/salsa.js';
import { concatBytes } from '@noble/ciphers/utils.js';

import type { SecretBox, SecretWork } from './secretBox';

const TAG_BYTES = 16;

function work<Result>(
  pieces: Uint8Array[],
  end: (all: Uint8Array<ArrayBuffer>) => Result,
): SecretWork<Result> {
  return {
    // Copied, so that the caller may reuse its buffer before `finish`.
    add: (piece) => void pieces.push(piece.slice()),
    finish: () => end(concatBytes(...pieces)),
  };
}

export const secretBox: SecretBox = {
  seal: (key, nonce) =>
    work([], (plain) => {
      const box = secretbox(key, nonce).seal(plain);
      return { tag: box.slice(0, TAG_BYTES), sealed: box.slice(TAG_BYTES) };
    }),
  open: (key, nonce, tag) => work([tag], (box) => secretbox(key, nonce).open(box)),
};
