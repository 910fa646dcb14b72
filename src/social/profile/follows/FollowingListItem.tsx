/*
 * Draws one followed member as a person row. It differs from the follower's row in the button's
 * followed title, which is the word for removing.
 */
import type { Member } from '@/core/user/Member';
import { useStrings } from '@/i18n/useStrings';
import { type FollowActions, FollowButton } from '@/social/profile/people/FollowButton';
import { PersonRow } from '@/social/profile/people/PersonRow';

export function FollowingListItem({ item, ...actions }: FollowActions & { item: Member }) {
  const { remove } = useStrings();
  return (
    <PersonRow
      member={item}
      action={<FollowButton key={item.id} member={item} followedTitle={remove} {...actions} />}
    />
  );
}
