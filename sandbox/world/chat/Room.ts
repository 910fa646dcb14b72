/*
 * Defines the stored shape of chats and messages, and the small helpers that the chat code builds
 * on. A Room owns its seats, one for each member, and its messages. buildRoom and appendMessage
 * fill in defaults and draw the ids, and callers override through details. The other helpers read
 * a room or draft without changing it.
 */
import type { ConversationTypeEnum } from '@/chat/core/chatKinds';
import type { ChatPoll } from '@/chat/core/ChatPoll';
import type { GroupRules, MemberRestriction } from '@/chat/core/GroupPermissions';

import { createIds } from '../../kit/state.ts';
import { fromNow, now } from '../../kit/time.ts';

/** What a room is to one of its members. */
export interface Seat extends Partial<MemberRestriction> {
  seenAt?: string;
  /** The id of the last message that the member has seen. */
  seenId: number;
  /** Messages up to this id went when the member deleted the chat. */
  clearedId?: number;
  isPinned?: boolean;
  isArchived?: boolean;
  isMuted?: boolean;
  wallpaper?: string;
}

export interface Draft {
  content?: string;
  mediaType?: string;
  clientId?: string;
  replyToId?: number;
  mentionIds?: number[];
  file?: string;
  fileThumb?: string;
  meta?: Record<string, unknown> & { poll?: ChatPoll };
  /**
   * Such a message never gets an expiry of its own in appendMessage, and deliver sends no push for
   * it.
   */
  isBotMessage?: boolean;
}

export interface Message extends Draft {
  id: number;
  senderId: number;
  content: string;
  mediaType: string;
  createdAt: string;
  updatedAt: string;
  /** When a disappearing message goes. */
  expiresAt?: string;
  isPinned: boolean;
  deleteType?: 'all' | 'me';
  deleteForUserIds: number[];
  reactions: Record<number, string>;
  /** The options that each member chose. */
  votes: Record<number, number[]>;
  starredBy: number[];
  openedBy: number[];
}

export interface Room {
  id: number;
  type: ConversationTypeEnum;
  createdAt: string;
  seats: Map<number, Seat>;
  /** Oldest first. */
  messages: Message[];
  name?: string;
  description?: string;
  avatar?: string;
  ownerId?: number;
  storeId?: number;
  isSaved?: boolean;
  ephemeralSeconds?: number;
  inviteCode?: string;
  adminIds: number[];
  bannedIds: number[];
  rules: Partial<GroupRules>;
}

const nextRoomId = createIds(501);
const nextMessageId = createIds(9001);

export function buildRoom(type: Room['type'], memberIds: number[], details: Partial<Room> = {}): Room {
  // Everyone starts with seenId 0, below any message id, so nothing counts as seen yet.
  const seats = new Map<number, Seat>(memberIds.map((id) => [id, { seenId: 0 }]));
  return {
    id: nextRoomId(),
    type,
    createdAt: now(),
    seats,
    messages: [],
    adminIds: [],
    bannedIds: [],
    rules: {},
    ...details,
  };
}

export function appendMessage(room: Room, senderId: number, details: Partial<Message>): Message {
  // Taken out first so that updatedAt starts equal to createdAt, also when the caller gives a date
  // in the past.
  const { createdAt = now() } = details;
  // Bot messages stay even in a disappearing chat, and 0 seconds means no expiry, like an unset
  // value.
  const seconds = details.isBotMessage ? undefined : room.ephemeralSeconds;
  const message: Message = {
    id: nextMessageId(),
    senderId,
    content: '',
    mediaType: 'Text',
    createdAt,
    updatedAt: createdAt,
    expiresAt: seconds ? fromNow({ seconds }) : undefined,
    isPinned: false,
    deleteForUserIds: [],
    reactions: {},
    votes: {},
    starredBy: [],
    openedBy: [],
    ...details,
  };
  // Adding at the end keeps the list oldest first, which findLast and at(-1) elsewhere depend on.
  room.messages.push(message);
  return message;
}

/**
 * Media types are stored in mixed case, such as Text and MEETING, so comparisons must go through
 * this.
 */
export const kindOf = ({ mediaType = 'Text' }: Draft) => mediaType.toUpperCase();

export const hasLink = ({ content = '' }: Draft) => /https?:\/\//i.test(content);

/**
 * The owner counts as an admin without being listed in adminIds.
 */
export const isAdmin = (room: Room, memberId: number) =>
  room.ownerId === memberId || room.adminIds.includes(memberId);

export const othersIn = (room: Room, memberId: number) =>
  [...room.seats.keys()].filter((id) => id !== memberId);

/** The other member of a private or shop chat. */
export const peerIn = (room: Room, memberId: number) =>
  room.type === 'GROUP' ? undefined : othersIn(room, memberId)[0];

/**
 * Returns a new array and leaves the old one alone, so the caller must store the result: [3, 5]
 * with 5 gives [3], and with 7 gives [3, 5, 7].
 */
export const toggled = (ids: number[], id: number) =>
  ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id];
