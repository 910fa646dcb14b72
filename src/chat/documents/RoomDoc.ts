/*
 * Turns a stored group document into a typed room, field by field, so that the rest of the app
 * need not check raw data. The nested latest event is read by a helper of its own. Optional texts
 * stay undefined when they are missing, and the views decide what to show instead.
 */
import { readBoolean, readDate, readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import type { StoredDocument } from '@/platform/documents/Documents';

/** The latest event of a room, as its row shows it. */
export interface LastUser {
  id?: string;
  type?: string;
  username?: string;
  firstName?: string;
  lastName?: string;
  avatarUrl?: string;
  lastMessage: string;
  isImage?: boolean;
  updatedAt?: Date;
}

/** A group room, shared by its members. Every list holds user ids. */
export interface RoomDoc {
  id: string;
  roomName?: string;
  photoUrl?: string;
  description?: string;
  typeMessage?: number;
  /** Only rooms that the server makes have one. */
  collections: { collectionName?: string; collectionUrl?: string } | null;
  createdBy?: string;
  members: string[];
  admins: string[];
  muted: string[];
  reads: string[];
  pined: string[];
  archiveIds: string[];
  lastUser: LastUser;
  createdAt?: Date;
  updatedAt?: Date;
}

/**
 * Gives an object even when the room has no latest event, with an empty `lastMessage`, so a row
 * can read it without a check.
 */
function readLastUser(value: unknown): LastUser {
  const stored = readRecord(value);
  return {
    id: readId(stored.id),
    type: readText(stored.type),
    username: readText(stored.username),
    firstName: readText(stored.firstName),
    lastName: readText(stored.lastName),
    avatarUrl: readText(stored.avatarUrl),
    lastMessage: readText(stored.lastMessage) ?? '',
    isImage: readBoolean(stored.isImage),
    updatedAt: readDate(stored.updatedAt),
  };
}

/**
 * The id is the one passed in and not `data.id`. `readArchivedChat` relies on this when it hands
 * over the id that it found inside an archive copy.
 */
export function readRoom({ id, data }: StoredDocument): RoomDoc {
  // Read through `readRecord` because destructuring a missing or null value would throw. Whether
  // there are collections at all is decided below, on the raw value.
  const { collectionName, collectionUrl } = readRecord(data.collections);
  return {
    id,
    roomName: readText(data.roomName),
    photoUrl: readText(data.photoUrl),
    description: readText(data.description),
    typeMessage: readNumber(data.typeMessage),
    collections: data.collections
      ? { collectionName: readText(collectionName), collectionUrl: readText(collectionUrl) }
      : null,
    createdBy: readId(data.createdBy),
    members: readList(data.members, readId),
    admins: readList(data.admins, readId),
    muted: readList(data.muted, readId),
    reads: readList(data.reads, readId),
    pined: readList(data.pined, readId),
    archiveIds: readList(data.archiveIds, readId),
    lastUser: readLastUser(data.lastUser),
    createdAt: readDate(data.createdAt),
    updatedAt: readDate(data.updatedAt),
  };
}
