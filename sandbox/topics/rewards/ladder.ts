import type { V3Onboarding } from '@/rewards/getV3Onboarding';

import { rewards } from '../../kit/routes.ts';

/** @provisional Nothing can be claimed yet. */
rewards.get('me/onboarding', ({ me }): { data: V3Onboarding } => {
  const steps = [
    { key: 'signup', label: 'Create your account', reward: '10', completed: true },
    {
      key: 'profile_photo',
      label: 'Add a profile photo',
      reward: '10',
      completed: Boolean(me.avatarFileKey),
    },
    {
      key: 'verify_email',
      label: 'Verify your e-mail',
      reward: '20',
      completed: Boolean(me.emailVerifiedAt),
    },
    { key: 'link_social', label: 'Link another network', reward: '5', completed: false },
    { key: 'verify_phone', label: 'Verify your phone number', reward: '20', completed: false },
    { key: 'kyc_light', label: 'Confirm your identity', reward: '50', completed: false },
    { key: 'first_purchase', label: 'Make your first purchase', reward: '100', completed: false },
  ];
  const earned = steps.reduce((total, { completed, reward }) => total + (completed ? Number(reward) : 0), 0);
  return { data: { steps, totalEarned: String(earned) } };
});
