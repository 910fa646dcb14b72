/*
 * Defines the records of family supervision and reads them from whatever the server sends. Each
 * reader picks the fields it knows and replaces unreadable ones with a default or leaves them out.
 * Where a record cannot be used without its id or code, the reader gives undefined for the whole
 * of it, so callers have to expect that. Unknown statuses fall back to a fixed value, which
 * differs from record to record.
 */
import {
  readBoolean,
  readId,
  readIfRecord,
  readList,
  readNumber,
  readNumbers,
  readOneOf,
  readRecord,
  readText,
} from '@/lib/read';
import { readTime } from '@/lib/readTime';

/** A member as supervision names them. */
export interface Account {
  /**
   * Empty if the server sent no readable id, so it cannot be relied on as a key.
   */
  id: string;
  username?: string;
}

/** "pending" until the team has verified the parent, "disputed" while it looks into a child's report. */
export type LinkStatus = 'pending' | 'active' | 'disputed';

export interface ChildLink {
  linkId: string;
  child: Account;
  age?: number;
  status: LinkStatus;
  /**
   * 0 also when the server sent no readable number.
   */
  pendingRequests: number;
}

export interface ParentLink {
  linkId: string;
  parent: Account;
  status: LinkStatus;
}

export interface FamilyMe {
  children: ChildLink[];
  supervisedBy: ParentLink[];
}

export interface LinkCode {
  code: string;
  /** What the QR code holds. */
  link: string;
  /**
   * Whole span from the creation in minutes, not a point in time; 0 if it was unreadable.
   */
  expiresInMin: number;
}

export interface ChildOverview {
  username?: string;
  counts: Record<'followers' | 'following' | 'chats' | 'pendingRequests', number>;
  /**
   * Stays undefined if unreadable, so it can be told apart from 0 posts.
   */
  postsLast7d?: number;
}

/** Somebody wrote to the child without being an approved contact. */
export interface ContactRequest {
  id: string;
  fromUserId: string;
  username?: string;
  name?: string;
  /** The message, which the child never got. */
  preview?: string;
  status: 'pending' | 'accepted' | 'declined';
}

export interface ChildContact {
  userId: string;
  username?: string;
  name?: string;
  status: 'approved' | 'blocked';
}

export interface ChildConversation {
  id: string;
  name?: string;
  members: Account[];
}

export interface ChildMessage {
  id: string;
  senderId: string;
  username?: string;
  /**
   * Tells the child's own messages from those of others; false if the server does not say.
   */
  fromChild: boolean;
  createdAt?: string;
  content: string;
  hasFile: boolean;
  mediaType?: string;
}

/** One look of a parent into a child's account. */
export interface AccessLogEntry {
  createdAt?: string;
  username?: string;
  action: string;
}

const readAccount = (value: unknown): Account => {
  const { id, username } = readRecord(value);
  return { id: readId(id) ?? '', username: readText(username) };
};

// Whatever else the server may say is not verified yet.
const readStatus = (value: unknown): LinkStatus => readOneOf(value, ['active', 'disputed']) ?? 'pending';

/**
 * A missing linkId or child does not drop the link: it is kept with empty ids, so a supervised
 * child does not vanish from the list.
 */
const readChild = (value: unknown) =>
  readIfRecord(value, (sent): ChildLink => ({
    linkId: readId(sent.linkId) ?? '',
    child: readAccount(sent.child),
    age: readNumber(sent.age),
    status: readStatus(sent.status),
    pendingRequests: readNumber(sent.pendingRequests) ?? 0,
  }));

const readParent = (value: unknown) =>
  readIfRecord(value, (sent): ParentLink => ({
    linkId: readId(sent.linkId) ?? '',
    parent: readAccount(sent.parent),
    status: readStatus(sent.status),
  }));

/** Without either list it is no answer, and nobody may read it as "not supervised". */
export const readFamilyMe = (value: unknown) =>
  readIfRecord(value, ({ children, supervisedBy }): FamilyMe | undefined =>
    Array.isArray(children) || Array.isArray(supervisedBy)
      ? { children: readList(children, readChild), supervisedBy: readList(supervisedBy, readParent) }
      : undefined,
  );

/**
 * Without a code there is nothing to show, so the result is undefined. If only the link is
 * missing, the code itself goes into the QR code, which codeFromScan reads as well.
 */
export function readLinkCode(value: unknown): LinkCode | undefined {
  const { code, link, expiresInMin } = readRecord(value);
  const text = readText(code);
  return text
    ? { code: text, link: readText(link) ?? text, expiresInMin: readNumber(expiresInMin) ?? 0 }
    : undefined;
}

/**
 * The username is sent inside child, and postsLast7d among the counts, but it is kept apart from
 * them here.
 */
export const readOverview = (value: unknown) =>
  readIfRecord(value, ({ child, counts }): ChildOverview => ({
    username: readText(readRecord(child).username),
    counts: readNumbers(counts, ['followers', 'following', 'chats', 'pendingRequests']),
    postsLast7d: readNumber(readRecord(counts).postsLast7d),
  }));

/**
 * An unknown status reads as "declined", not "pending", so no buttons are offered for a request in
 * a state that is not understood.
 */
export const readContactRequest = (value: unknown) =>
  readIfRecord(value, (sent): ContactRequest | undefined => {
    const id = readId(sent.id);
    return id
      ? {
          id,
          fromUserId: readId(sent.fromUserId) ?? '',
          username: readText(sent.username),
          name: readText(sent.name),
          preview: readText(sent.preview),
          status: readOneOf(sent.status, ['pending', 'accepted']) ?? 'declined',
        }
      : undefined;
  });

/**
 * Only the exact word "blocked" blocks; anything else, a missing status included, reads as
 * "approved".
 */
export const readContact = (value: unknown) =>
  readIfRecord(value, (sent): ChildContact | undefined => {
    const userId = readId(sent.userId);
    return userId
      ? {
          userId,
          username: readText(sent.username),
          name: readText(sent.name),
          status: sent.status === 'blocked' ? 'blocked' : 'approved',
        }
      : undefined;
  });

/**
 * Without an id the messages could not be asked for, so such a chat is left out.
 */
export const readConversation = (value: unknown) =>
  readIfRecord(value, ({ name, members, ...sent }): ChildConversation | undefined => {
    const id = readId(sent.id);
    return id ? { id, name: readText(name), members: readList(members, readAccount) } : undefined;
  });

/**
 * An unreadable text becomes an empty string, and the message is kept, since it may consist of a
 * file alone.
 */
export const readMessage = (value: unknown) =>
  readIfRecord(value, (sent): ChildMessage | undefined => {
    const id = readId(sent.id);
    return id
      ? {
          id,
          senderId: readId(sent.senderId) ?? '',
          username: readText(sent.username),
          fromChild: readBoolean(sent.fromChild) ?? false,
          createdAt: readTime(sent.createdAt),
          content: readText(sent.content) ?? '',
          hasFile: readBoolean(sent.hasFile) ?? false,
          mediaType: readText(sent.mediaType),
        }
      : undefined;
  });

/**
 * An entry is kept even if its time, name or action is unreadable, so a look into the account is
 * not hidden.
 */
export const readLogEntry = (value: unknown) =>
  readIfRecord(value, ({ createdAt, username, action }): AccessLogEntry => ({
    createdAt: readTime(createdAt),
    username: readText(username),
    action: readText(action) ?? '',
  }));
