/*
 * Runs the onboarding steps and their rewards. stepsOf derives the state of each step from the
 * TASKS table, the member's profile and two stored sets of keys, claimed and claimable. Listing
 * and claiming both use it, so a claim is judged by the same state the member sees. A claim moves
 * the key between the sets and credits the reward.
 */
import type { V3ClaimResult } from '@/rewards/client/claimV3OnboardingStep';
import type { V3Onboarding } from '@/rewards/client/getV3Onboarding';

import { found, refuse } from '../../kit/refuse.ts';
import { control, rewards } from '../../kit/routes.ts';
import { credit } from '../../world/ledger.ts';
import { getMember, type Member } from '../../world/members.ts';
import { claimableSteps, claimedSteps } from '../../world/onboarding.ts';

/**
 * A task without isDone can be claimed only after its key is put among the claimable steps.
 */
const TASKS: { key: string; label: string; reward: number; isDone?: (member: Member) => boolean }[] = [
  { key: 'signup', label: 'Create your account', reward: 10, isDone: () => true },
  {
    key: 'profile_photo',
    label: 'Add a profile photo',
    reward: 10,
    isDone: ({ avatarFileKey }) => Boolean(avatarFileKey),
  },
  {
    key: 'verify_email',
    label: 'Verify your e-mail',
    reward: 20,
    isDone: ({ emailVerifiedAt }) => Boolean(emailVerifiedAt),
  },
  { key: 'link_social', label: 'Link another network', reward: 5 },
  { key: 'verify_phone', label: 'Verify your phone number', reward: 20 },
  { key: 'kyc_light', label: 'Confirm your identity', reward: 50 },
  { key: 'first_purchase', label: 'Make your first purchase', reward: 100 },
];

function stepsOf(me: Member) {
  return TASKS.map(({ key, label, reward, isDone }) => {
    const completed = claimedSteps(me.id).has(key);
    // A step is claimable if its key was set by hand, or if its condition holds and it is
    // unclaimed. The signup condition is always true, so that step is open from the start.
    const claimable = claimableSteps(me.id).has(key) || (!completed && Boolean(isDone?.(me)));
    return { key, label, reward: String(reward), completed, claimable, repeatable: false };
  });
}

rewards.get('me/onboarding', ({ me }): { data: V3Onboarding } => {
  const steps = stepsOf(me);
  // Only claimed steps count: with signup and profile_photo claimed, the total is 10 + 10 = 20.
  // Rewards travel as text, hence the Number.
  const earned = steps.reduce((total, { completed, reward }) => total + (completed ? Number(reward) : 0), 0);
  return { data: { steps, totalEarned: String(earned) } };
});

rewards.post('me/onboarding/:key/claim', ({ me, params: { key } }): { data: V3ClaimResult } => {
  const step = found(
    stepsOf(me).find((candidate) => candidate.key === key),
    'unknown_step',
  );
  // The second test matters because the control can mark a step that was already claimed as
  // claimable.
  if (!step.claimable || step.completed) refuse(409, 'not_claimable');
  const missing = {
    fullName: me.fullName ? undefined : true,
    username: /^(fw_|user\d)/.test(me.username) ? true : undefined,
    avatarFileKey: me.avatarFileKey ? undefined : true,
  };
  if (Object.values(missing).some(Boolean)) refuse(403, 'profile_incomplete', { missing });

  claimedSteps(me.id).add(key);
  // Without this, a key set through the control would still be listed as claimable after its
  // claim.
  claimableSteps(me.id).delete(key);
  credit(me.id, {
    kind: 'reward',
    label: 'onboarding',
    token: 'vCVQ',
    amount: Number(step.reward),
    sourceRef: `onboarding:${key}`,
  });
  return { data: { awarded: step.reward } };
});

/** Sets the steps whose reward waits for a claim. */
control.post('ladder/claimable', ({ body }) => {
  const keys = claimableSteps(getMember(body.optional.text('username') ?? 'ava').id);
  // The given keys replace the earlier ones, so an empty list takes back every step set by hand.
  keys.clear();
  for (const key of body.texts('keys')) keys.add(key);
  return [...keys];
});
