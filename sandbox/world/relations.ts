/*
 * Keeps three one-way relations between members (follows, requests to follow, and blocks), each as
 * a list of id pairs in its own state. One factory gives all three the same lookups and changes.
 * The functions at the end combine them: a new block clears follows and requests between the two
 * members, and the visibility check reads blocks and follows together.
 */
import { createState } from '../kit/state.ts';
import { findMember, idOf } from './members.ts';
import type { Username } from './people.ts';

type Seed = Partial<Record<Username, Username[]>>;

/** Pairs of member ids, each from one member to another. */
function createRelation(seed: Seed) {
  // Each target becomes one pair in written order, so a seed has to name its newest target first.
  const pairs = createState(() =>
    Object.entries(seed).flatMap(([from, targets]) =>
      targets.map((to) => ({ from: idOf(from as Username), to: idOf(to) })),
    ),
  );
  const indexOf = (from: number, to: number) =>
    pairs().findIndex((pair) => pair.from === from && pair.to === to);
  return {
    has: (from: number, to: number) => indexOf(from, to) >= 0,
    add(from: number, to: number): void {
      // A pair is stored at most once, which is why taking out a single entry is enough to remove
      // it. New pairs go in front to keep both lists newest first.
      if (indexOf(from, to) < 0) pairs().unshift({ from, to });
    },
    remove(from: number, to: number): void {
      // Without this check, an index of -1 would make splice drop the last pair, which belongs to
      // somebody else.
      if (indexOf(from, to) >= 0) pairs().splice(indexOf(from, to), 1);
    },
    /** Whom this member follows, has asked or blocks; newest first. */
    from: (id: number) =>
      pairs()
        .filter(({ from }) => from === id)
        .map(({ to }) => to),
    /** Who follows, has asked or blocks this member; newest first. */
    to: (id: number) =>
      pairs()
        .filter(({ to }) => to === id)
        .map(({ from }) => from),
  };
}

export const follows = createRelation({
  ava: ['liam', 'sofia', 'maya', 'kenji', 'amara', 'diego', 'priya', 'hana'],
  liam: ['ava', 'maya', 'jonas', 'marco', 'diego', 'elena', 'omar'],
  sofia: ['ava', 'amara', 'chloe', 'priya', 'marco'],
  maya: ['liam', 'omar', 'kenji', 'hana', 'chloe'],
  noah: ['ava', 'maya', 'sofia'],
  elena: ['liam', 'diego', 'maya'],
  kenji: ['ava', 'hana', 'maya'],
  amara: ['ava', 'sofia', 'marco', 'maya', 'chloe'],
  diego: ['ava', 'liam', 'elena', 'maya', 'jonas'],
  priya: ['ava', 'sofia', 'maya', 'hana'],
  omar: ['maya', 'diego', 'ava'],
  chloe: ['ava', 'amara', 'maya', 'sofia'],
  marco: ['amara', 'liam', 'ava', 'sofia'],
  hana: ['kenji', 'maya'],
  jonas: ['liam', 'diego', 'maya', 'omar'],
  zoe: ['maya', 'hana'],
});

export const followRequests = createRelation({
  chloe: ['elena'],
  jonas: ['elena'],
  zoe: ['ava'],
});

export const blocks = createRelation({ jonas: ['user482913'], hana: ['sofia'] });

/**
 * In the seeds ava and liam follow each other, so they are friends; noah follows ava but is not
 * followed back, so they are not.
 */
export const areFriends = (a: number, b: number) => follows.has(a, b) && follows.has(b, a);

export const eitherBlocks = (a: number, b: number) => blocks.has(a, b) || blocks.has(b, a);

/** A block also ends whatever joined the two. */
export function block(from: number, to: number): void {
  blocks.add(from, to);
  for (const relation of [follows, followRequests]) {
    relation.remove(from, to);
    relation.remove(to, from);
  }
}

/** Whether a member's posts and stories are open to the viewer. */
export function canSeeContentOf(viewerId: number, ownerId: number): boolean {
  if (viewerId === ownerId) return true;
  const owner = findMember(ownerId);
  // An owner who is not found fails the status test. For a private owner it is the viewer's follow
  // that counts, not the owner's.
  return (
    owner?.status === 'active' &&
    !eitherBlocks(viewerId, ownerId) &&
    (!owner.isPrivate || follows.has(viewerId, ownerId))
  );
}
