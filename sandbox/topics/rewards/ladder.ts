import type { V3Onboarding } from '@/rewards/client/getV3Onboarding';

import { control, rewards } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { getMember } from '../../world/members.ts';

const claimableKeys = createMemberState(() => new Set<string>());

rewards.get('me/onboarding', ({ me }): { data: V3Onboarding } => {
  const step = (key: string, label: string, reward: number, completed = false) => ({
    key,
    label,
    reward: String(reward),
    completed,
    claimable: claimableKeys(me.id).has(key),
    repeatable: false,
  });
  const steps = [
    step('signup', 'Create your account', 10, true),
    step('profile_photo', 'Add a profile photo', 10, Boolean(me.avatarFileKey)),
    step('verify_email', 'Verify your e-mail', 20, Boolean(me.emailVerifiedAt)),
    step('link_social', 'Link another network', 5),
    step('verify_phone', 'Verify your phone number', 20),
    step('kyc_light', 'Confirm your identity', 50),
    step('first_purchase', 'Make your first purchase', 100),
  ];
  const earned = steps.reduce((total, { completed, reward }) => total + (completed ? Number(reward) : 0), 0);
  return { data: { steps, totalEarned: String(earned) } };
});

/** Sets the steps whose reward waits for a claim. */
control.post('ladder/claimable', ({ body }) => {
  const keys = claimableKeys(getMember(body.optional.text('username') ?? 'ava').id);
  keys.clear();
  for (const key of body.texts('keys')) keys.add(key);
  return [...keys];
});
