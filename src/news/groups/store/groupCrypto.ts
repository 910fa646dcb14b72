import { bytesToUtf8, concatBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { base64, base64urlnopad } from '@scure/base';

import { env } from '@/env';
import { isRecord, parseJson, readNumber, readRecord, readText, type UnknownRecord } from '@/lib/read';
import { files } from '@/platform/files';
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

/** What is sealed goes out as the nonce and the tag, followed by the sealed bytes. */
function startSealing(key: Uint8Array) {
  const nonce = randomBytes(NONCE_BYTES);
  const { add, finish } = secretBox.seal(key, nonce);
  return {
    add,
    finish() {
      const { tag, sealed } = finish();
      return [nonce, tag, sealed];
    },
  };
}

function startOpening(key: Uint8Array, start: Uint8Array) {
  const opening = secretBox.open(
    key,
    start.subarray(0, NONCE_BYTES),
    start.subarray(NONCE_BYTES, HEAD_BYTES),
  );
  opening.add(start.subarray(HEAD_BYTES));
  return opening;
}

export function encryptForGroup(key: string, content: object): string {
  const { add, finish } = startSealing(base64.decode(key));
  add(utf8ToBytes(JSON.stringify(content)));
  return base64.encode(concatBytes(...finish()));
}

/** Null for what another key sealed, or somebody altered. Never throws. */
export function decryptFromGroup(key: string, ciphertext: unknown): UnknownRecord | null {
  try {
    const plain = startOpening(base64.decode(key), base64.decode(String(ciphertext))).finish();
    const content = parseJson(bytesToUtf8(plain));
    return isRecord(content) ? content : null;
  } catch {
    return null;
  }
}

/** Seals a file into another one, and answers the key, which is its own. */
export async function sealFile(plainUri: string, sealedUri: string): Promise<string> {
  const key = randomBytes(KEY_BYTES);
  const { add, finish } = startSealing(key);
  await files.readPieces(plainUri, (piece) => {
    add(piece);
    piece.fill(0);
  });
  await files.writeParts(sealedUri, finish());
  return base64.encode(key);
}

/** Null for a file that another key sealed, or somebody altered. */
export async function openFile(sealedUri: string, key: string): Promise<Uint8Array<ArrayBuffer> | null> {
  let opening: ReturnType<typeof startOpening> | undefined;
  try {
    await files.readPieces(sealedUri, (piece) => {
      if (opening) opening.add(piece);
      else opening = startOpening(base64.decode(key), piece);
    });
    return opening?.finish() ?? null;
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
