import { bytesToUtf8, utf8ToBytes } from '@noble/ciphers/utils.js';
import { base64, base64urlnopad } from '@scure/base';

import { env } from '@/env';
import { isRecord, parseJson, readNumber, readRecord, readText, type UnknownRecord } from '@/lib/read';
import { randomBytes } from '@/platform/random';
import { secretBox } from '@/platform/secretBox';

const KEY_BYTES = 32;
const NONCE_BYTES = 24;
const TAG_BYTES = 16;
const HEAD_BYTES = NONCE_BYTES + TAG_BYTES;

const CODE_MARK = 'CVRQ1.';

export interface HiddenGroupInvite {
  /** The group's public id. */
  g: string;
  /** Its current key. */
  k: string;
  /** The token that admits. */
  t: string;
  /** The key's epoch, or 0. */
  e: number;
}

export const genGroupKey = () => base64.encode(randomBytes(KEY_BYTES));

/** The nonce and the tag, followed by the sealed bytes. */
function seal(plain: Uint8Array, key: Uint8Array): Uint8Array<ArrayBuffer> {
  const nonce = randomBytes(NONCE_BYTES);
  const { tag, sealed } = secretBox.seal(plain, key, nonce);
  const cipher = new Uint8Array(HEAD_BYTES + sealed.length);
  cipher.set(nonce);
  cipher.set(tag, NONCE_BYTES);
  cipher.set(sealed, HEAD_BYTES);
  return cipher;
}

function open(cipher: Uint8Array, key: Uint8Array): Uint8Array<ArrayBuffer> | null {
  if (cipher.length <= HEAD_BYTES) return null;
  const [nonce, tag, sealed] = [
    cipher.subarray(0, NONCE_BYTES),
    cipher.subarray(NONCE_BYTES, HEAD_BYTES),
    cipher.subarray(HEAD_BYTES),
  ];
  try {
    return secretBox.open(sealed, tag, key, nonce);
  } catch {
    return null;
  }
}

export const encryptForGroup = (key: string, content: object): string =>
  base64.encode(seal(utf8ToBytes(JSON.stringify(content)), base64.decode(key)));

/** Null for what another key sealed, or somebody altered. Never throws. */
export function decryptFromGroup(key: string, ciphertext: unknown): UnknownRecord | null {
  try {
    const plain = open(base64.decode(String(ciphertext)), base64.decode(key));
    const content = plain && parseJson(bytesToUtf8(plain));
    return isRecord(content) ? content : null;
  } catch {
    return null;
  }
}

/** Seals a file with a key of its own. */
export function encryptBytes(plain: Uint8Array): { cipher: Uint8Array<ArrayBuffer>; key: string } {
  const key = randomBytes(KEY_BYTES);
  return { cipher: seal(plain, key), key: base64.encode(key) };
}

export function decryptBytes(cipher: Uint8Array, key: string): Uint8Array<ArrayBuffer> | null {
  try {
    return open(cipher, base64.decode(key));
  } catch {
    return null;
  }
}

export const buildInviteCode = (invite: HiddenGroupInvite): string =>
  CODE_MARK + base64urlnopad.encode(utf8ToBytes(JSON.stringify(invite)));

function isKey(text: string): boolean {
  try {
    return base64.decode(text).length === KEY_BYTES;
  } catch {
    return false;
  }
}

/** Finds the code also inside a link or a message. */
export function parseInviteCode(text: string): HiddenGroupInvite | null {
  const packed = /CVRQ1\.([\w-]+)/.exec(text)?.[1];
  if (!packed) return null;
  try {
    const { g, k, t, e } = readRecord(parseJson(bytesToUtf8(base64urlnopad.decode(packed))));
    const [group, key, token] = [g, k, t].map(readText);
    const epoch = readNumber(e) ?? 0;
    if (!group || !key || !token || !isKey(key) || !Number.isInteger(epoch) || epoch < 0) return null;
    return { g: group, k: key, t: token, e: epoch };
  } catch {
    return null;
  }
}

/** The code holds the key, so it stands where a browser sends it to no server. */
export const buildInviteLink = (code: string) => `https://${env.webHost}/corvnews/join#${code}`;
