/*
 * Shows a member's name with three kinds of badges beside it and, when there is a username, the
 * handle on a line below. Each badge component gets its data from the same `user`.
 */
import { getName } from '@/core/format/names';
import type { Member } from '@/core/user/Member';
import { CorvInBadge } from '@/jobs/embed/CorvInBadge';
import { corvinBadgeOf } from '@/jobs/embed/corvinBadgeOf';
import { SeasonBadge } from '@/rewards/season/SeasonBadge';
import { MemberBadges } from '@/ui/marks/MemberBadges';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';

/** The name with its badges, over the handle. */
export function ProfileName({ user, wraps }: { user: Member; wraps?: boolean }) {
  // `wraps` changes two things together: the name may take two lines, and the row may break, so
  // badges that do not fit move below the name.
  return (
    <View style={styles.block}>
      <View style={[styles.row, wraps && styles.wrapping]}>
        <AntonText role="heading" size={26} numberOfLines={wraps ? 2 : 1} style={styles.name}>
          {getName(user)}
        </AntonText>
        <MemberBadges member={user} size={18} />
        <SeasonBadge badge={user.seasonBadge} size={17} />
        <CorvInBadge userId={user.id} badge={corvinBadgeOf(user)} size={18} />
      </View>
      {user.username ? (
        <Typography color="mute" numberOfLines={1}>
          @{user.username}
        </Typography>
      ) : null}
    </View>
  );
}

/**
 * The block fills the width its neighbour leaves free. Within the row the name is the part told to
 * shrink, so a long one is cut to make room for the badges. The capitals come from the style and
 * leave the text itself as it is.
 */
const styles = StyleSheet.create({
  block: { flex: 1, alignItems: 'flex-start' },
  row: { maxWidth: '100%', columnGap: 6, flexDirection: 'row', alignItems: 'center' },
  wrapping: { flexWrap: 'wrap' },
  name: { flexShrink: 1, textTransform: 'uppercase' },
});
