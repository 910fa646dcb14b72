import { sendPush } from '../kit/push.ts';
import { createMemberState } from '../kit/state.ts';
import { findMember } from './members.ts';

/** Steps of the onboarding ladder whose reward waits for a claim. */
export const claimableSteps = createMemberState(() => new Set<string>());

/** The seeded members have long had what their profiles earned. */
export const claimedSteps = createMemberState((memberId) => {
  const isSeeded = findMember(memberId)?.avatarFileKey.startsWith('seed/');
  return new Set(isSeeded ? ['signup', 'profile_photo', 'verify_email'] : []);
});

/** The member may claim the step's reward from now on, once. */
export function earnStep(memberId: number, key: 'kyc_light' | 'first_purchase'): void {
  if (claimedSteps(memberId).has(key) || claimableSteps(memberId).has(key)) return;
  claimableSteps(memberId).add(key);
  sendPush(memberId, {
    notification: { title: 'You have vCVQ ready to claim!' },
    data: { type: 'claim_ready' },
  });
}
