/*
 * Shows a member's referral network from several sides: link, levels, rank, direct referrals,
 * group chat and leaderboard. The figures are worked out at each request from the sponsor
 * relations and the ledger; only the group chat's room is kept as state here. Amounts and volumes
 * in the rewards answers are sent as text.
 */
import type { AmbassadorEntry, AmbassadorLeaderboard } from '@/rewards/client/getAmbassadorLeaderboard';
import type { V3Network } from '@/rewards/client/getV3Network';
import type { V3Rank } from '@/rewards/client/getV3Rank';
import type { V3Referrals } from '@/rewards/client/getV3Referrals';

import { api, rewards } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { now } from '../../kit/time.ts';
import { addRoom } from '../../world/chat/rooms.ts';
import { ledger } from '../../world/ledger.ts';
import { ownStoresOf } from '../../world/market/storeTeams.ts';
import { getMember } from '../../world/members.ts';
import {
  ambassadors,
  directsOf,
  inviteCodeOf,
  isVerifiedActive,
  levelsBelow,
  rankAt,
  rankOf,
  sponsors,
  volumeBelow,
  volumeOf,
} from '../../world/sponsors.ts';

const GLOBAL_MASTERS = 3;

/**
 * Turns a list into an object keyed by level, counting from 1: [4, 2] becomes { 1: 4, 2: 2 }.
 */
const byLevel = (counts: number[]) => Object.fromEntries(counts.map((count, index) => [index + 1, count]));

api.get('user/me/referral-link', ({ me }) => {
  const code = inviteCodeOf(me);
  const signups = directsOf(me.id).length;
  // Clicks are not recorded but made up from the signups: 2 signups give 2 * 7 + 3 = 17, so there
  // are always more clicks than signups.
  return {
    data: { code, share_url: `https://corvanta.example/r/${code}`, clicks: signups * 7 + 3, signups },
  };
});

api.get('user/me/social-graph', ({ me }) => {
  const levels = levelsBelow(me.id);
  const activeLevels = levels.map((level) => level.filter(isVerifiedActive));
  // The active count comes from rankOf and not from activeLevels, so total_active agrees with the
  // rank page.
  const { rank, active } = rankOf(me.id);
  // Only moves whose sourceRef starts with "cascade:" count as network rewards. Other rewards,
  // such as those for onboarding, and moves without a sourceRef are left out.
  const earned = ledger(me.id).moves.filter(({ sourceRef }) => sourceRef?.startsWith('cascade:'));
  return {
    data: {
      rankTier: rank.id,
      cumRewardsCvq: String(earned.reduce((total, { amount }) => total + amount, 0)),
      by_level: byLevel(levels.map(({ length }) => length)),
      active_by_level: byLevel(activeLevels.map(({ length }) => length)),
      total_network: levels.flat().length,
      total_active: active,
      metrics: { cumContributionUsd: 0, activeRefsCount: active, lpUsd: 0, volumeUsd: volumeOf(me) },
      computedAt: now(),
    },
  };
});

rewards.get('me/rank', ({ me }): { data: V3Rank } => {
  const { rank, active, needed } = rankOf(me.id);
  return {
    data: {
      rank,
      attainedAt: me.createdAt,
      metrics: { activeDownline: active, gv: String(volumeBelow(me.id)), pv: String(volumeOf(me)) },
      next: needed
        ? {
            rank: rankAt(rank.id + 1),
            requirement: `${needed} active ${needed === 1 ? 'referral' : 'referrals'}`,
            progressPct: (active / needed) * 100,
          }
        : undefined,
    },
  };
});

rewards.get('me/referrals', ({ me }): { data: V3Referrals } => ({
  data: {
    uplineId: sponsors().get(me.id)?.toString(),
    referralCode: inviteCodeOf(me),
    referralUrl: `https://corvanta.example/join?ref=${inviteCodeOf(me)}`,
    directs: directsOf(me.id).map((direct) => ({
      userId: String(direct.id),
      displayName: direct.fullName || direct.username,
      username: direct.username,
      avatarUrl: direct.avatarUrl,
      rank: rankOf(direct.id).rank,
      activeShop: ownStoresOf(direct.id).length > 0,
      joinedAt: direct.createdAt,
    })),
  },
}));

rewards.get('me/network', ({ me, query }): { data: V3Network } => ({
  data: {
    levels: levelsBelow(me.id, query.optional.number('depth')).map((level, index) => ({
      level: index + 1,
      count: level.length,
      activeCount: level.filter(isVerifiedActive).length,
      qv: String(level.reduce((total, member) => total + volumeOf(member), 0)),
    })),
  },
}));

/**
 * The room is made while the member's state is first set up, so later looks return the same roomId
 * instead of adding another room. A member with nobody below gets an empty object and no room.
 */
const networkChats = createMemberState((memberId) => {
  const below = levelsBelow(memberId).flat();
  if (below.length === 0) return {};
  const company = [memberId, ...below.map(({ id }) => id)];
  const name = `${getMember(memberId).firstName}’s group`;
  return { roomId: String(addRoom('GROUP', company, { name, ownerId: memberId }).id) };
});

/** The room opens with the first look at the group. */
rewards.get('me/network-chat', ({ me }) => ({ data: networkChats(me.id) }));

rewards.get('ambassadors/leaderboard', ({ me, query }): { data: AmbassadorLeaderboard } => {
  // The rank is simply the place in the list, so this relies on ambassadors() returning its
  // entries in order of standing.
  const board = ambassadors().map(({ member, count }, index): AmbassadorEntry & { id: number } => ({
    id: member.id,
    rank: index + 1,
    username: member.username,
    displayName: member.fullName,
    verifiedActiveCount: count,
    isGlobalMaster: index < GLOBAL_MASTERS,
  }));
  return {
    data: {
      asOf: now(),
      globalMastersCutoff: GLOBAL_MASTERS,
      me: board.find(({ id }) => id === me.id) ?? null,
      top: board.slice(0, query.optional.number('limit')),
    },
  };
});
