import { useIsOwnProfile } from '@/core/format/isOwnProfile';
import type { Member } from '@/core/user/Member';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';

interface Props {
  member: Member;
  onFollow: (userId: string) => Promise<unknown>;
}

/** A "Follow" button, for somebody else who is not followed yet. */
export function FollowOffer({ member, onFollow }: Props) {
  const strings = useStrings();
  const isMe = useIsOwnProfile(member.id);
  const { submit, busy } = useSubmit(onFollow);
  if (isMe || member.isFollowed) return null;
  return <BrandButton small title={strings.title_follow} loading={busy} onPress={() => submit(member.id)} />;
}
