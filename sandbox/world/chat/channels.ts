/*
 * Holds the broadcast channels, each with an owner, its members and a list of updates, and seeds
 * one. The two builders draw ids and fill in defaults, and the seeded channel is put together from
 * them.
 */
import { createIds, createState } from '../../kit/state.ts';
import { ago, now } from '../../kit/time.ts';
import { clip, photo } from '../media.ts';
import { idOf } from '../members.ts';

export interface Update {
  id: number;
  content?: string;
  files: { thumbnailUrl: string; url: string; mimetype: string }[];
  /** Who reacted, by emoji. */
  reactions: Map<string, Set<number>>;
  seenBy: Set<number>;
  createdAt: string;
}

/** Each member may own one. */
export interface StoredChannel {
  id: number;
  ownerId: number;
  name: string;
  emoji?: string;
  description?: string;
  memberIds: Set<number>;
  /** Newest first. */
  updates: Update[];
}

const nextChannelId = createIds(1);
const nextUpdateId = createIds(1);

/**
 * Each call makes its own Map and Set, so updates don't share reactions or viewers unless details
 * pass them in.
 */
export const buildUpdate = (details: Partial<Update>): Update => ({
  id: nextUpdateId(),
  files: [],
  reactions: new Map(),
  seenBy: new Set(),
  createdAt: now(),
  ...details,
});

export const buildChannel = (
  details: Pick<StoredChannel, 'ownerId' | 'name'> & Partial<StoredChannel>,
): StoredChannel => ({ id: nextChannelId(), memberIds: new Set(), updates: [], ...details });

function mayasChannel(): StoredChannel {
  const fans = (['liam', 'sofia', 'kenji', 'amara', 'diego'] as const).map(idOf);
  // Each emoji loses one more fan from the front: the first gets all five, the second four, and
  // the last only diego. The falling counts give the reactions a clear order.
  const reactions = new Map(
    ['🎈', '😍', '🔥', '👏', '😮'].map((emoji, index) => [emoji, new Set(fans.slice(index))]),
  );
  // Oldest first, so that a newer update has the higher id.
  const greeting = buildUpdate({
    content: 'Welcome! Routes and mishaps, as they happen',
    createdAt: ago({ days: 6 }),
  });
  const packing = buildUpdate({
    content: 'Packing light, again',
    files: [photo('balloon-valley')],
    createdAt: ago({ days: 2 }),
  });
  const flight = buildUpdate({
    content: 'We are up!',
    files: [clip('snow-peaks')],
    reactions,
    seenBy: new Set(fans),
    createdAt: ago({ hours: 5 }),
  });
  // The updates were built oldest first for their ids, but are listed the other way round, because
  // the channel keeps the newest first.
  return buildChannel({
    ownerId: idOf('maya'),
    name: 'Maya on the road',
    emoji: '🎈',
    description: 'Where I am, and how I got there',
    memberIds: new Set(fans),
    updates: [flight, packing, greeting],
  });
}

export const channels = createState(() => [mayasChannel()]);
