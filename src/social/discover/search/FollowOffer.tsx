/*
 * Decides whether a member can be offered a follow and in what state the button is. Known changes
 * to members are laid over the one given, so the button can move on without its parent loading the
 * list again.
 */
import { useIsOwnProfile } from '@/core/format/isOwnProfile';
import type { Member } from '@/core/user/Member';
import { memberChanges } from '@/core/user/memberChanges';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useChanged } from '@/lib/useChanged';
import { useSubmit } from '@/lib/useSubmit';
import { profileStrings } from '@/social/profile/profileStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';

interface Props {
  member: Member;
  onFollow: (userId: string) => Promise<unknown>;
}

/** A "Follow" button, for somebody else who is not followed yet. A private member is asked once. */
export function FollowOffer({ member: given, onFollow }: Props) {
  const strings = useStrings();
  const { pvRequested } = usePack(profileStrings);
  const member = useChanged(memberChanges, given);
  const isMe = useIsOwnProfile(member.id);
  const { submit, busy } = useSubmit(onFollow);
  // Has to stay below the hooks, which must run in the same order on every render.
  if (isMe || member.isFollowed) return null;
  // A request already made turns the button into a disabled "requested" one, which prevents a
  // second request.
  const isAsked = member.isRequested === true;
  return (
    <BrandButton
      small
      title={isAsked ? pvRequested : strings.title_follow}
      variant={isAsked ? 'ghost' : 'primary'}
      disabled={isAsked}
      loading={busy}
      onPress={() => submit(member.id)}
    />
  );
}
