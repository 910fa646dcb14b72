/*
 * Supplies the wallet's reward, allocation and migration cards. Only the total earned, the profile
 * check and the allocation come from the member's own data; the reward rules are fixed, and the
 * member 'ava' gets sample progress and a finished migration.
 */
import type { EarnRule } from '@/money/balance/client/ActivityRewards';

import { api } from '../../kit/routes.ts';
import { cvrqHolding } from '../../world/cvrqHolding.ts';
import { ledger } from '../../world/ledger.ts';
import { idOf, type Member } from '../../world/members.ts';

const MIN_BIO_LENGTH = 10;

const isAva = (member: Member) => member.id === idOf('ava');

const rule = (kind: string, amount: number, dailyMax: number | null = null, today = 0): EarnRule => ({
  kind,
  amount,
  dailyMax,
  today,
  done: false,
});

api.get('wallet-offline/rewards', ({ me }) => {
  // A bio of 9 characters is still reported as missing; one of 10 is enough and also marks the
  // 'profile_bio' rule as done.
  const profileMissing = me.brief.length < MIN_BIO_LENGTH ? ['bio'] : [];
  // Only moves of kind 'reward' count, so vCVQ credited as 'spend', as for a bought pack, stays
  // out of the total.
  const rewards = ledger(me.id).moves.filter(({ kind, token }) => kind === 'reward' && token === 'vCVQ');
  return {
    data: {
      enabled: true,
      totalEarned: rewards.reduce((total, { amount }) => total + amount, 0),
      profileMissing,
      rules: [
        rule('post', 20, 3, isAva(me) ? 1 : 0),
        rule('video', 50, 2),
        rule('like', 1, 5, isAva(me) ? 5 : 0),
        rule('comment', 2, 10),
        rule('invite_profile', 500),
        { ...rule('profile_bio', 100), done: profileMissing.length === 0 },
      ],
    },
  };
});

api.get('user/me/cvrq-allocation', ({ me }) => ({ data: cvrqHolding(me.id) }));

api.get('user/me/legacy-migration', ({ me }) => ({
  data: isAva(me)
    ? {
        migrated: true,
        totalVcvq: 4300,
        source: { qvr: 1500, staking: 750 },
        credited: { qvr: 3000, staking: 1500 },
        priorManualVcvq: 200,
        stakingInterestQvr: 36.25,
        pending: [],
      }
    : null,
}));
