/*
 * Draws one follower as a person row with a follow button at its end. The caller's follow handlers
 * pass through to that button untouched, so the row itself sends nothing.
 */
import type { Member } from '@/core/user/Member';
import { usePack } from '@/i18n/usePack';
import { type FollowActions, FollowButton } from '@/social/profile/people/FollowButton';
import { PersonRow } from '@/social/profile/people/PersonRow';
import { profileStrings } from '@/social/profile/profileStrings';

export function FollowerListItem({ item, ...actions }: FollowActions & { item: Member }) {
  const { followings } = usePack(profileStrings);
  return (
    <PersonRow
      member={item}
      action={<FollowButton key={item.id} member={item} followedTitle={followings} {...actions} />}
    />
  );
}
