import type { Member } from '@/core/user/Member';

/** "pro" for an active professional profile, null for none, and nothing when the record does not say. */
export function corvinBadgeOf({ corvinBadge }: Pick<Member, 'corvinBadge'>): 'pro' | null | undefined {
  return corvinBadge === 'premium' ? undefined : corvinBadge;
}
