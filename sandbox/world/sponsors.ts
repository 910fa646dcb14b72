import { createState } from '../kit/state.ts';
import { activeMembers, getMember, idOf, type Member } from './members.ts';
import type { Username } from './people.ts';

const BROUGHT_BY: Partial<Record<Username, Username>> = {
  ava: 'noah',
  elena: 'noah',
  liam: 'ava',
  sofia: 'ava',
  kenji: 'ava',
  chloe: 'ava',
  marco: 'ava',
  maya: 'liam',
  diego: 'liam',
  amara: 'sofia',
  priya: 'maya',
  hana: 'maya',
  omar: 'priya',
  jonas: 'omar',
};

/** Who brought whom: the sponsor's id by the member's. Every group, rank and leaderboard follows from it. */
export const sponsors = createState(
  () =>
    new Map(
      Object.entries(BROUGHT_BY).map(
        ([member, sponsor]) => [idOf(member as Username), idOf(sponsor)] as const,
      ),
    ),
);

/** A member's username is their invite code. */
export const inviteCodeOf = ({ username }: Member) => username;

export const directsOf = (memberId: number): Member[] =>
  [...sponsors()].filter(([, sponsorId]) => sponsorId === memberId).map(([id]) => getMember(id));

/** The members below, level by level, the directs first. */
export function levelsBelow(memberId: number, depth = 7): Member[][] {
  const levels: Member[][] = [];
  let above = [memberId];
  while (levels.length < depth) {
    const level = above.flatMap((id) => directsOf(id));
    levels.push(level);
    above = level.map(({ id }) => id);
  }
  return levels;
}

export const isVerifiedActive = ({ status, emailVerifiedAt }: Member) =>
  status === 'active' && Boolean(emailVerifiedAt);

export const activeBelow = (memberId: number) => levelsBelow(memberId).flat().filter(isVerifiedActive);

/** What a member's activity adds to the groups above. */
export const volumeOf = ({ id, avatarFileKey }: Member) =>
  avatarFileKey.startsWith('seed/') ? 120 + ((id * 137) % 400) : 0;

export const volumeBelow = (memberId: number) =>
  levelsBelow(memberId)
    .flat()
    .reduce((total, member) => total + volumeOf(member), 0);

const RANKS = [
  { name: 'Member', from: 0 },
  { name: 'Initiate', from: 1 },
  { name: 'Builder', from: 5 },
  { name: 'Leader', from: 25 },
  { name: 'Director', from: 100 },
  { name: 'Executive', from: 500 },
  { name: 'Diamond', from: 2500 },
  { name: 'Crown', from: 10_000 },
];

export const rankAt = (id: number) => ({ id, name: RANKS[id]?.name ?? '' });

/** The rank of a member, and what the next one needs. */
export function rankOf(memberId: number) {
  const active = activeBelow(memberId).length;
  const tier = RANKS.findLastIndex(({ from }) => active >= from);
  return { rank: rankAt(tier), active, needed: RANKS[tier + 1]?.from };
}

/** Everybody with a verified group, the largest first. */
export const ambassadors = () =>
  activeMembers()
    .map((member) => ({ member, count: activeBelow(member.id).length }))
    .filter(({ count }) => count > 0)
    .toSorted((a, b) => b.count - a.count);
