/*
 * Turns a stored row into a message by opening its ciphertext and passing the fields of the
 * envelope through readers. A reader answers null, undefined or a default for a value of the wrong
 * type, so a bad field costs that field and not the message. A row that does not open still
 * becomes a message, with `decrypted` false and its id kept.
 */
import { cutText } from '@/lib/cutText';
import { isRecord, readBoolean, readList, readOneOf, readText } from '@/lib/read';
import { readTime } from '@/lib/readTime';

import { decryptFromGroup } from './groupCrypto';
import type {
  HiddenGroupEvent,
  HiddenGroupMedia,
  HiddenGroupMessage,
  HiddenGroupPoll,
  HiddenGroupRow,
  MessageKind,
} from './HiddenGroup';

const KINDS: readonly MessageKind[] = ['text', 'media', 'event', 'rsvp', 'react', 'pin', 'poll', 'vote'];
/**
 * Options past the tenth are dropped, and a vote for index 10 or more then counts for nothing in
 * `foldMessages`.
 */
const MAX_OPTIONS = 10;
const MAX_ID_LENGTH = 32;

/**
 * Zero passes, since 0 is the vote for a poll's first option. `JSON.parse` turns 1e999 into
 * Infinity, which the type check alone would let through.
 */
const readNumberOrNull = (value: unknown) =>
  typeof value === 'number' && Number.isFinite(value) ? value : null;

const readPositive = (value: unknown) => {
  const number = readNumberOrNull(value);
  return number !== null && number > 0 ? number : undefined;
};

/**
 * Trims before it cuts, so leading spaces use up none of the length. Text of spaces alone becomes
 * null.
 */
function cut(value: unknown, length: number): string | null {
  return (typeof value === 'string' && cutText(value.trim(), length)) || null;
}

// A message comes from a stranger's phone, so nothing of it reaches the screen unread.

function readMedia(value: unknown): HiddenGroupMedia | null {
  if (!isRecord(value)) return null;
  const [blob, key, thumb] = [value.blob, value.key, value.thumb].map(readText);
  // Without the blob's id there is nothing to fetch, and without the key nothing to open it with.
  if (!blob || !key) return null;
  return {
    blob,
    key,
    kind: value.kind === 'video' ? 'video' : 'image',
    mime: readText(value.mime) ?? '',
    name: readText(value.name) ?? '',
    size: readPositive(value.size),
    w: readPositive(value.w),
    h: readPositive(value.h),
    dur: readPositive(value.dur),
    // A web address would tell its owner who reads this group.
    thumb: thumb?.startsWith('data:image/') ? thumb : undefined,
  };
}

function readEvent(value: unknown): HiddenGroupEvent | null {
  if (!isRecord(value)) return null;
  const title = readText(value.title);
  const start = typeof value.start === 'string' ? readTime(value.start) : undefined;
  if (!title || !start) return null;
  return {
    title,
    start,
    end: (typeof value.end === 'string' && readTime(value.end)) || null,
    place: readText(value.place) ?? null,
    desc: readText(value.desc) ?? null,
  };
}

function readPoll(value: unknown): HiddenGroupPoll | null {
  if (!isRecord(value) || typeof value.q !== 'string' || !Array.isArray(value.o)) return null;
  // What is no string is left out and later options move up: in ['a', {}, 'b'], 'b' gets index 1.
  const options = readList(value.o, (option) => (typeof option === 'string' ? option : undefined));
  return { q: value.q, o: options.slice(0, MAX_OPTIONS) };
}

/** `key` is the one that the phone holds for the row's epoch, if any. */
export function decodeRow(row: HiddenGroupRow, key: string | undefined): HiddenGroupMessage {
  const opened = key === undefined ? null : decryptFromGroup(key, row.ciphertext);
  // Without a key, or after a failed opening, the readers run on an empty object and give their
  // defaults.
  const sent = opened ?? {};
  return {
    id: row.id,
    createdAt: row.createdAt,
    decrypted: opened !== null,
    kind: readOneOf(sent.k, KINDS) ?? 'text',
    text: readText(sent.text) ?? '',
    alias: cut(sent.alias, 40),
    sentAt: readNumberOrNull(sent.sentAt),
    country: readText(sent.c) ?? null,
    city: cut(sent.city, 60),
    author: cut(sent.me, MAX_ID_LENGTH),
    replyTo: cut(sent.re, MAX_ID_LENGTH),
    target: cut(sent.t, MAX_ID_LENGTH),
    media: readMedia(sent.media),
    event: readEvent(sent.ev),
    answer: readOneOf(sent.a, ['yes', 'maybe', 'no'] as const) ?? null,
    emoji: cut(sent.e, 8),
    pinOn: readBoolean(sent.on) ?? null,
    poll: readPoll(sent.poll),
    vote: readNumberOrNull(sent.i),
  };
}
