/*
 * Covers the referral code cache, the adapters for link and social graph answers, the distance to
 * the next rank and the reward cascade. Only the cache test goes through the sandbox; the others
 * call the functions directly on fixed input.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { getCachedReferralCode } from './getCachedReferralCode';
import { adaptReferralLink } from './getReferralLink';
import { distanceToNextRank } from './rankLadder';
import { cascadeDistribution, totalCascadePercent } from './rewardCascade';
import { adaptSocialGraphSnapshot } from './socialGraph';

const sandbox = setUpSandbox();
const LINK = 'GET user/me/referral-link';

it('asks for the referral code until one is known, and then no more', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail(LINK);
  // Both calls share one request, which fails and gives null to each. That clears the cache, so
  // the next call asks again and its answer is kept: two requests in all.
  expect(await Promise.all([getCachedReferralCode(), getCachedReferralCode()])).toEqual([null, null]);
  expect(await getCachedReferralCode()).toBe('ava');
  expect(await getCachedReferralCode()).toBe('ava');
  expect(await sandbox.requests(LINK)).toHaveLength(2);

  await signInAs(sandbox, 'liam');
  expect(await getCachedReferralCode()).toBe('liam');
});

test.each([
  [{ code: 'ava' }, { fullUrl: 'https://corvanta.example/r/ava', shortUrl: 'corvanta.example/r/ava' }],
  [
    { share_url: 'https://x.example/a', signups: '2' },
    { fullUrl: 'https://x.example/a', code: null, signups: 2, clicks: 0 },
  ],
  [{ shortUrl: 'short' }, { code: 'short', shortUrl: 'short' }],
])('%j is a link', (answer, link) => expect(adaptReferralLink(answer)).toMatchObject(link));

it('makes no link of an empty answer', () => expect(adaptReferralLink({})).toBeNull());

const metrics = { cumContributionUsd: 0, activeRefsCount: 0, lpUsd: 0, volumeUsd: 0 };

test.each([
  [{ activeRefsCount: 1 }, { current: 1, next: 2, gap: { trigger: 'Active referrals', have: 1, need: 5 } }],
  [{ volumeUsd: 30_000 }, { current: 4, next: 5, gap: { trigger: 'Active referrals', have: 0, need: 500 } }],
  [{ lpUsd: 2_000_000 }, { current: 7, next: null }],
])('with %j the next rank is %j', (have, distance) =>
  expect(distanceToNextRank({ ...metrics, ...have })).toEqual(distance),
);

it('shares a reward out over the chain of sponsors', () => {
  // The direct sponsor at tier 3 gets 7 + 1.5 percent. Ranks further up add nothing, and the four
  // levels without a sponsor get 0.
  expect(cascadeDistribution(100, [3, 0, 5])).toEqual([8.5, 4, 2, 0, 0, 0, 0]);
  // The deeper levels add up to 9.5. Tier 8 is not on the ladder, so it has no boost and gives 7 +
  // 9.5, as tier 0 does.
  expect([0, 7, 8].map(totalCascadePercent)).toEqual([16.5, 20, 16.5]);
});

it('fills every figure of a group that the answer lacks', () => {
  // No `metrics` came, so `activeRefsCount` falls back to `total_active`.
  const { group, metrics: counted } = adaptSocialGraphSnapshot({ by_level: { 2: '3' }, total_active: 4 });
  expect(group).toMatchObject({ perLevel: { 1: 0, 2: 3, 7: 0 }, activePerLevel: { 1: 0 }, totalMembers: 0 });
  expect(counted.activeRefsCount).toBe(4);
});
