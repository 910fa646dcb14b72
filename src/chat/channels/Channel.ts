/*
 * Turns what the service sends about channels into typed objects, and works out a message after
 * the viewer's own reaction. The readers take unknown values and check field by field: a channel
 * or message without an id is refused as a whole, while a missing detail becomes undefined, false,
 * 0 or an empty text. withOwnReaction works on a message that was read this way and leaves the one
 * it is given unchanged.
 */
import { readIfRecord, readId, readList, readNumber, readRecord, readText } from '@/lib/read';

/** A member's broadcast channel: its owner posts, its members react. */
export interface Channel {
  id: string;
  name: string;
  emoji?: string;
  description?: string;
  memberCount: number;
  owner: { username?: string; avatarUrl?: string };
  isMember: boolean;
  isOwner: boolean;
}

export interface ChannelMessage {
  id: string;
  content?: string;
  files: { thumbnailUrl?: string; url?: string; mimetype?: string }[];
  reactions: { emoji: string; count: number }[];
  /** The emojis with which the viewer has reacted. */
  myReactions: string[];
  createdAt?: string;
  seenCount: number;
}

/** Whether the viewer may create a channel, and within which limits. */
export interface ChannelRequirements {
  /**
   * Without ok it is not known whether the check was passed, which is not the same as a failed
   * one.
   */
  checks: { code: string; ok?: boolean }[];
  /** Only `false` forbids it. */
  canCreate?: boolean;
  limits: { nameMin?: number; nameMax?: number; descriptionMax?: number };
  existingChannelId?: string;
}

/**
 * Gives null without a usable id. A missing name becomes '' and a missing count 0, so callers need
 * no check for these.
 */
export function readChannel(value: unknown): Channel | null {
  const sent = readRecord(value);
  const id = readId(sent.id);
  if (!id) return null;
  const owner = readRecord(sent.owner);
  return {
    id,
    name: readText(sent.name) ?? '',
    emoji: readText(sent.emoji),
    description: readText(sent.description),
    memberCount: readNumber(sent.memberCount) ?? 0,
    owner: { username: readText(owner.username), avatarUrl: readText(owner.avatarUrl) },
    isMember: sent.isMember === true,
    isOwner: sent.isOwner === true,
  };
}

/**
 * Unlike readChannel it gives undefined, not null, for a value that is no record or has no id.
 */
export const readChannelMessage = (value: unknown): ChannelMessage | undefined =>
  readIfRecord(value, (sent) => {
    const id = readId(sent.id);
    if (!id) return undefined;
    return {
      id,
      content: readText(sent.content),
      files: readList(sent.files, (file) =>
        readIfRecord(file, ({ thumbnailUrl, url, mimetype }) => ({
          thumbnailUrl: readText(thumbnailUrl),
          url: readText(url),
          mimetype: readText(mimetype),
        })),
      ),
      reactions: readList(sent.reactions, (reaction) => {
        const { emoji, count } = readRecord(reaction);
        const text = readText(emoji);
        // A reaction without an emoji is left out; one without a count stays, with 0.
        return text ? { emoji: text, count: readNumber(count) ?? 0 } : undefined;
      }),
      myReactions: readList(sent.myReactions, readText),
      createdAt: readText(sent.createdAt),
      seenCount: readNumber(sent.seenCount) ?? 0,
    };
  });

/**
 * Gives null if the value is no record. Within a record nothing is required, and limits that were
 * not sent stay undefined instead of becoming 0, which would read as a real limit.
 */
export const readRequirements = (value: unknown): ChannelRequirements | null =>
  readIfRecord(value, ({ checks, canCreate, limits, existingChannelId }) => {
    const { nameMin, nameMax, descriptionMax } = readRecord(limits);
    return {
      checks: readList(checks, (check) => {
        const { code, ok } = readRecord(check);
        // Anything but a boolean counts as unknown, so a text such as 'false' does not become a
        // failed check.
        return { code: readText(code) ?? '', ok: typeof ok === 'boolean' ? ok : undefined };
      }),
      canCreate: typeof canCreate === 'boolean' ? canCreate : undefined,
      limits: {
        nameMin: readNumber(nameMin),
        nameMax: readNumber(nameMax),
        descriptionMax: readNumber(descriptionMax),
      },
      existingChannelId: readId(existingChannelId),
    };
  }) ?? null;

/** The message with or without this reaction of the viewer, as the server will have it. */
export function withOwnReaction(message: ChannelMessage, emoji: string, isOn: boolean): ChannelMessage {
  const { myReactions } = message;
  // Nothing to change: the same object comes back, and putting a reaction on twice does not count
  // it twice.
  if (myReactions.includes(emoji) === isOn) return message;
  // Tells whether others or the viewer already have this emoji on the message. If not, there is no
  // entry to raise and a new one is added below.
  const known = message.reactions.some((reaction) => reaction.emoji === emoji);
  const reactions = message.reactions.map((reaction) =>
    reaction.emoji === emoji ? { emoji, count: reaction.count + (isOn ? 1 : -1) } : reaction,
  );
  // Switching on makes 3 into 4, or adds an entry with 1 at the end if the emoji is new. Switching
  // off makes 3 into 2; from 1 it falls to 0, and the filter takes the entry away. The filter also
  // removes other entries that came with a count of 0.
  return {
    ...message,
    myReactions: isOn ? [...myReactions, emoji] : myReactions.filter((mine) => mine !== emoji),
    reactions: (known || !isOn ? reactions : [...reactions, { emoji, count: 1 }]).filter(
      ({ count }) => count > 0,
    ),
  };
}
