import { useIsOwnProfile } from '@/core/format/isOwnProfile';
import type { Member } from '@/core/user/Member';
import { memberChanges } from '@/core/user/memberChanges';
import { useStrings } from '@/i18n/useStrings';
import { useChanged } from '@/lib/useChanged';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';

interface Props {
  member: Member;
  onFollow: (userId: string) => Promise<unknown>;
}

/** A "Follow" button, for somebody else who is not followed yet. */
export function FollowOffer({ member: given, onFollow }: Props) {
  const strings = useStrings();
  const member = useChanged(memberChanges, given);
  const isMe = useIsOwnProfile(member.id);
  const { submit, busy } = useSubmit(onFollow);
  if (isMe || member.isFollowed) return null;
  return <BrandButton small title={strings.title_follow} loading={busy} onPress={() => submit(member.id)} />;
}
