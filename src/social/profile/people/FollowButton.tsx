import type { Member } from '@/core/user/Member';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { profileStrings } from '@/social/profile/profileStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet } from '@/ui/primitives';

export interface FollowActions {
  onPressJoined: () => unknown;
  onPressUnjoined: () => unknown;
}

interface Props extends FollowActions {
  member: Pick<Member, 'isFollowed' | 'isRequested'>;
  followedTitle: string;
}

/**
 * Busy until its action ends. A failure leaves the row as it was. A private member is asked once; the request is
 * withdrawn on the profile. Key it by member, since rows are recycled.
 */
export function FollowButton({ member, followedTitle, onPressJoined, onPressUnjoined }: Props) {
  const { title_follow } = useStrings();
  const { pvRequested } = usePack(profileStrings);
  const { isFollowed = false, isRequested = false } = member;
  const isAsked = isRequested && !isFollowed;
  const { submit, busy } = useSubmit(isFollowed ? onPressUnjoined : onPressJoined);

  return (
    <BrandButton
      small
      title={isAsked ? pvRequested : isFollowed ? followedTitle : title_follow}
      variant={isFollowed || isAsked ? 'ghost' : 'primary'}
      disabled={isAsked}
      loading={busy}
      onPress={() => submit()}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({ button: { minWidth: 104 } });
