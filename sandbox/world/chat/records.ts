/*
 * Shapes stored messages and rooms into what one viewer receives. messageRecord is the core: it
 * hides the internal fields, and adds the sender, the quoted message and poll results.
 * summaryRecord uses it for the last message, and detailRecord extends the summary. The viewer's
 * id runs through them all, because pins, votes, unseen counts and blocks differ from member to
 * member.
 */
import { sandboxUrl } from '../../kit/address.ts';
import { getMember, publicRecord } from '../members.ts';
import { blocks } from '../relations.ts';
import { type Message, peerIn, type Room } from './Room.ts';
import { messagesFor, onlineTimes, seatOf, unseenCount } from './rooms.ts';

/** A picture arrives as an address, or as the path of one. */
export const pictureUrl = (path?: string) => (path && !URL.canParse(path) ? sandboxUrl(`/${path}`) : path);

/**
 * Votes {5: [0, 2], 7: [2], 9: []} on three options give counts [1, 0, 2] and 2 voters, since an
 * emptied ballot doesn't count. Voter ids come out as strings, being object keys, and an anonymous
 * poll leaves them out.
 */
export function pollTally({ meta, votes }: Message) {
  const ballots = Object.entries(votes).filter(([, chosen]) => chosen.length > 0);
  const votersByOption = (meta?.poll?.options ?? []).map((_, index) =>
    ballots.filter(([, chosen]) => chosen.includes(index)).map(([id]) => id),
  );
  return {
    counts: votersByOption.map(({ length }) => length),
    voters: ballots.length,
    closed: meta?.poll?.closed ?? false,
    votersByOption: meta?.poll?.anonymous ? undefined : votersByOption,
  };
}

export const pollResultsFor = (message: Message, viewerId: number) => ({
  ...pollTally(message),
  myVotes: message.votes[viewerId] ?? [],
});

/** View-once media is handed out only by the call that opens it. */
const filesOf = ({ meta, file, fileThumb }: Message) => (meta?.viewOnce ? {} : { file, fileThumb });

function quoteOf(message: Message) {
  const { id, content, mediaType, senderId, deleteType } = message;
  const quote = { id, mediaType, sender: publicRecord(getMember(senderId)) };
  // A message deleted for all is still quoted, but without its content and files.
  return deleteType === 'all' ? { ...quote, deleted: true } : { ...quote, content, ...filesOf(message) };
}

export function messageRecord(room: Room, message: Message, viewerId: number) {
  // Whatever is named here stays out of the spread below: who voted or starred isn't sent as
  // stored, and files come back only through filesOf, which holds back view-once media.
  const {
    votes: _votes,
    starredBy: _starredBy,
    file: _file,
    fileThumb: _thumb,
    openedBy,
    meta,
    ...open
  } = message;
  // If the quoted message is no longer in the room, this is undefined and so is replyTo.
  const quoted = room.messages.find(({ id }) => id === message.replyToId);
  return {
    ...open,
    ...filesOf(message),
    conversationId: room.id,
    sender: publicRecord(getMember(message.senderId)),
    replyTo: quoted && quoteOf(quoted),
    meta: meta && {
      ...meta,
      ...(meta.poll && { pollResults: pollResultsFor(message, viewerId) }),
      ...(meta.viewOnce === true && {
        viewOnceOpenedBy: openedBy.map(String),
        viewOnceOpened: openedBy.includes(viewerId),
      }),
    },
  };
}

/** Newest first. */
export const messageRecords = (
  room: Room,
  viewerId: number,
  keep: (message: Message) => boolean = () => true,
) =>
  messagesFor(room, viewerId)
    .filter(keep)
    .toReversed()
    .map((message) => messageRecord(room, message, viewerId));

export function summaryRecord(room: Room, viewerId: number) {
  const { id, type, name, avatar, ownerId, adminIds, storeId, isSaved = false } = room;
  const { isPinned = false, isArchived = false, isMuted = false } = seatOf(room, viewerId);
  const peerId = peerIn(room, viewerId);
  // The last message that this viewer can see, so two members may get different previews and
  // different updatedAt values for the same room. With none, the room's creation date stands in.
  const last = messagesFor(room, viewerId).at(-1);
  return {
    id,
    type,
    conversationType: type,
    isGroup: type === 'GROUP',
    isZibbo: type === 'ZIBBO',
    name,
    avatar,
    ownerId,
    adminIds,
    storeId,
    isSaved,
    isPinned,
    isArchived,
    isMuted,
    otherUser: peerId && { ...publicRecord(getMember(peerId)), onlineAt: onlineTimes().get(peerId) },
    unseenCount: unseenCount(room, viewerId),
    lastMessage: last && messageRecord(room, last, viewerId),
    updatedAt: last?.createdAt ?? room.createdAt,
  };
}

/**
 * Both block flags are false in a group, which has no single peer to compare.
 */
export function detailRecord(room: Room, viewerId: number) {
  const peerId = peerIn(room, viewerId);
  return {
    ...summaryRecord(room, viewerId),
    description: room.description,
    ephemeralSeconds: room.ephemeralSeconds,
    wallpaper: seatOf(room, viewerId).wallpaper,
    userList: [...room.seats.keys()].map((id) => publicRecord(getMember(id))),
    blockedByMe: peerId !== undefined && blocks.has(viewerId, peerId),
    blockedMe: peerId !== undefined && blocks.has(peerId, viewerId),
  };
}
