/*
 * Turns a request body into a Draft and decides whether its sender may write it in a given room.
 * readDraft checks the content itself, including polls and forwards; requireMayWrite then applies
 * blocks, supervision and group rules. Every failure ends in a refusal with its own code.
 */
import type { ChatPoll } from '@/chat/core/ChatPoll';

import type { Fields } from '../../kit/fields.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { now } from '../../kit/time.ts';
import { isSupervised, requireApproved } from '../family/supervision.ts';
import { type Draft, hasLink, isAdmin, kindOf, peerIn, type Room } from './Room.ts';
import { messagesFor, requireOnTerms, requireReachable, roomsOf, seatOf } from './rooms.ts';

const MAX_CONTENT_LENGTH = 4000;

function readPoll(poll: Fields): ChatPoll {
  // A question of nothing but spaces is trimmed to empty text and refused like a missing one.
  const question = poll.optional.text('question')?.trim() || refuse(400, 'POLL_INVALID_QUESTION');
  const options = poll.optional.texts('options') ?? [];
  if (options.length < 2 || options.length > 12) refuse(400, 'POLL_INVALID_OPTIONS');
  // The Set drops repeats, so a smaller size means that two options are the same text.
  if (new Set(options).size < options.length) refuse(400, 'POLL_DUPLICATE_OPTIONS');
  return {
    question,
    options,
    multi: poll.optional.flag('multi'),
    anonymous: poll.optional.flag('anonymous'),
    closed: false,
  };
}

/** A forward names its original, and the server copies the rest. */
function forwarded(senderId: number, forwardedFromId: number): Draft {
  // Searching only what the sender can see in their own rooms stops them from forwarding a message
  // by guessing its id.
  const seen = roomsOf(senderId).flatMap((room) => messagesFor(room, senderId));
  const { file, fileThumb, meta } = found(
    seen.find(({ id }) => id === forwardedFromId),
    'MESSAGE_NOT_FOUND',
  );
  if (meta?.viewOnce) refuse(400, 'VIEW_ONCE_INVALID');
  // The clone keeps the forward's meta apart from the original's, so changing one later doesn't
  // change the other.
  return { file, fileThumb, meta: { ...structuredClone(meta), forwardedFromId } };
}

/**
 * The forwarded parts are spread last and replace any file or meta from the body. A poll in the
 * meta is rebuilt by readPoll, so its other fields are dropped.
 */
export function readDraft(senderId: number, { optional: body }: Fields): Draft {
  const meta = body.record('meta');
  const poll = meta?.optional.record('poll');
  const originalId = meta?.optional.number('forwardedFromId');
  const draft = {
    content: body.text('content') ?? '',
    mediaType: body.text('mediaType') ?? 'Text',
    clientId: body.text('clientId'),
    replyToId: body.number('replyToId'),
    mentionIds: body.numbers('mentionIds'),
    file: body.text('file'),
    fileThumb: body.text('fileThumb'),
    meta: poll ? { poll: readPoll(poll) } : meta?.raw,
    ...(originalId && forwarded(senderId, originalId)),
  };
  // Exactly 4000 passes.
  if (draft.content.length > MAX_CONTENT_LENGTH) refuse(400, 'MESSAGE_TOO_LONG');
  if (meta?.raw.viewOnce && !['IMAGE', 'VIDEO'].includes(kindOf(draft))) refuse(400, 'VIEW_ONCE_INVALID');
  return draft;
}

function groupRefusal(room: Room, senderId: number, draft: Draft): string | undefined {
  const { mutedUntil = '', textOnly } = seatOf(room, senderId);
  const { adminsOnly, sendMedia, sendVoice, sendLinks, slowModeSeconds = 0 } = room.rules;
  const kind = kindOf(draft);
  const isText = kind === 'TEXT' || kind === 'POLL';
  const previous = room.messages.findLast((message) => message.senderId === senderId);
  // With slow mode at 30 seconds and the last message 12.5 seconds ago, 17.5 rounds up to 18 and
  // the code becomes CHAT_SLOW_MODE:18. A first message never waits.
  const waitSeconds = previous
    ? Math.ceil(slowModeSeconds - (Date.now() - Date.parse(previous.createdAt)) / 1000)
    : 0;

  // The order is the priority: the first broken rule from the top is the one reported. Voice has a
  // switch of its own, so sendMedia leaves audio alone, and a poll counts as text.
  const broken = {
    CHAT_MUTED: mutedUntil > now(),
    CHAT_ADMINS_ONLY: adminsOnly,
    CHAT_TEXT_ONLY: textOnly && (!isText || hasLink(draft)),
    CHAT_NO_VOICE: sendVoice === false && kind === 'AUDIO',
    CHAT_NO_MEDIA: sendMedia === false && !isText && kind !== 'AUDIO',
    CHAT_NO_LINKS: sendLinks === false && hasLink(draft),
    [`CHAT_SLOW_MODE:${waitSeconds}`]: waitSeconds > 0,
  };
  return Object.entries(broken).find(([, isBroken]) => isBroken)?.[0];
}

const blockedCodeOf = ({ type }: Room) => (type === 'ZIBBO' ? 'STORE_BLOCKED' : 'CHAT_BLOCKED');

export function requireUnblocked(room: Room, senderId: number): void {
  // A group has no single peer, so nothing is checked there.
  const peerId = peerIn(room, senderId);
  if (peerId) requireReachable(senderId, peerId, blockedCodeOf(room));
}

export function requireMayWrite(room: Room, senderId: number, draft: Draft): void {
  const peerId = peerIn(room, senderId);
  if (peerId && isSupervised(peerId)) {
    requireOnTerms(senderId, peerId, blockedCodeOf(room));
    requireApproved(peerId, senderId, draft.content);
  }
  requireUnblocked(room, senderId);
  // Owners and admins skip the group rules altogether, their own mute and slow mode included.
  const code = room.type === 'GROUP' && !isAdmin(room, senderId) && groupRefusal(room, senderId, draft);
  if (code) refuse(403, code);
}
