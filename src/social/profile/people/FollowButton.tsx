import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet } from '@/ui/primitives';

export interface FollowActions {
  onPressJoined: () => unknown;
  onPressUnjoined: () => unknown;
}

interface Props extends FollowActions {
  isFollowed: boolean | undefined;
  followedTitle: string;
}

/** Busy until its action ends. A failure leaves the row as it was. Key it by member, since rows are recycled. */
export function FollowButton({ isFollowed, followedTitle, onPressJoined, onPressUnjoined }: Props) {
  const strings = useStrings();
  const { submit, busy } = useSubmit(isFollowed ? onPressUnjoined : onPressJoined);

  return (
    <BrandButton
      small
      title={isFollowed ? followedTitle : strings.title_follow}
      variant={isFollowed ? 'ghost' : 'primary'}
      loading={busy}
      onPress={() => submit()}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({ button: { minWidth: 104 } });
