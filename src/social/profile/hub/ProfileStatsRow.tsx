/*
 * Shows a member's follower, following and likes counts and opens the two lists behind the first
 * two. The counts load by user id, apart from the member record, so they are fetched again when
 * the screen is returned to and when the follow state changes.
 */
import { phoneNumber } from '@/core/format/phoneNumber';
import type { Member } from '@/core/user/Member';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { profileStrings } from '@/social/profile/profileStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { NO_FOLLOW_COUNT, fetchFollowCount } from './fetchFollowCount';

interface Props {
  user: Member;
  isOwn: boolean;
  /** The member's lists are closed to the viewer. */
  locked: boolean;
}

export function ProfileStatsRow({ user, isOwn, locked }: Props) {
  const common = useStrings();
  const strings = usePack(profileStrings);
  const { data, status, reload } = useLoad(['follow-count', user.id], () => fetchFollowCount(user.id));
  const counts = data ?? NO_FOLLOW_COUNT;
  // Until the first answer the cells show 0, and after a failure a dash. The lists still receive
  // counts, which is never undefined.
  const shown = status === 'failed' ? undefined : counts;
  useOnReturn(useIsWatched(), reload);
  // Joined into a string, the two flags compare by value: an accepted request goes from false|true
  // to true|false and reloads once.
  useOnChange(`${user.isFollowed}|${user.isRequested}`, reload);

  // A locked list answers with a toast, so the tap is not silently ignored. The likes cell has no
  // list and is therefore a plain View.
  function openList(screen: 'Followers' | 'Followings') {
    if (locked) toast.show(strings.pvListsLocked);
    else navigate(screens.myFavourites, { screen, user_id: user.id, followCount: counts });
  }

  const cell = [styles.cell, isOwn && styles.ownCell];
  return (
    <View style={[styles.row, !isOwn && styles.spaced]}>
      <Touchable style={cell} onPress={() => openList('Followers')}>
        <Stat count={shown?.follower} label={common.followers} />
      </Touchable>
      <Touchable style={cell} onPress={() => openList('Followings')}>
        <Stat count={shown?.following} label={strings.pfFollowing} />
      </Touchable>
      <View accessible style={cell}>
        <Stat count={shown?.likesReceived} label={strings.pfLikes} />
      </View>
    </View>
  );
}

/**
 * Only undefined becomes a dash; a real 0 is formatted like other numbers.
 */
function Stat({ count, label }: { count: number | undefined; label: string }) {
  return (
    <>
      <Typography variant="heading">{count === undefined ? '—' : phoneNumber(count, 0)}</Typography>
      <Typography variant="caption">{label}</Typography>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  spaced: { gap: 26 },
  cell: { minHeight: 44, alignItems: 'flex-start' },
  ownCell: { flex: 1, alignItems: 'center' },
});
