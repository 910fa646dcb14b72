/*
 * Draws the top of a profile: cover, overlapping avatar, name with badge, headline, facts and
 * whatever the caller adds below. Name, username and avatar come from person, the career facts
 * from profile. They are separate props because their sources differ: OwnProfile passes the
 * signed-in user, MemberProfile the profile's user or just an id.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { dotted } from '@/core/format/dotted';
import { DEFAULT_AVATAR_IMAGE } from '@/core/format/urls';
import { fill } from '@/i18n/fill';
import type { CorvInPerson } from '@/jobs/client/CorvInPerson';
import type { CorvInProfile } from '@/jobs/client/CorvInProfile';
import { CorvInBadge } from '@/jobs/embed/CorvInBadge';
import { CoverBanner } from '@/jobs/kit/CoverBanner';
import { fullName } from '@/jobs/kit/fullName';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Counts without the top inset, which is added on drawing. With an inset of 47 the banner is 104 +
 * 47 = 151 high, and 104 of it stay visible below the status bar.
 */
const COVER_HEIGHT = 104;
const AVATAR_SIZE = 96;
/**
 * Enters the padding, the negative margin and the radius of the ring, so these follow when it
 * changes.
 */
const RING = 4;

interface Props {
  person: CorvInPerson;
  profile: CorvInProfile;
  /** What the viewer can do, under the facts. */
  children?: ReactNode;
}

/** Who it is, in a card of its own. */
export function ProfileHeader({ person, profile, children }: Props) {
  const insets = useSafeAreaInsets();
  // A person may be no more than an id. Then the link to the member is left out and the default
  // avatar is shown.
  const { id, username, avatarUrl } = person;
  const facts = dotted(profile.locationText, profile.industry);

  return (
    <View style={styles.card}>
      <CoverBanner height={COVER_HEIGHT + insets.top} />
      <View style={styles.body}>
        <View style={styles.ring}>
          <UserAvatar image={avatarUrl ?? DEFAULT_AVATAR_IMAGE} size={AVATAR_SIZE} />
        </View>
        <View style={styles.name}>
          <AntonText role="heading" size={26} style={styles.nameText}>
            {fullName(person)}
          </AntonText>
          <CorvInBadge badge={profile.active ? 'pro' : null} size={20} pressable={false} />
        </View>
        {profile.headline ? <Typography>{profile.headline}</Typography> : null}
        <View style={styles.facts}>
          {facts ? <Typography color="mute">{facts}</Typography> : null}
          {username ? (
            <Typography
              role="link"
              color="info"
              onPress={() => navigate(screens.profileHubView, { userId: id })}
            >
              @{username}
            </Typography>
          ) : null}
        </View>
        {profile.openToWork && <OpenToWork roles={profile.openToWorkRoles} />}
        {children}
      </View>
    </View>
  );
}

/**
 * Without roles, or with empty ones, the title stands alone.
 */
function OpenToWork({ roles }: { roles: string | undefined }) {
  const strings = useCorvInStrings();
  return (
    <View style={styles.open}>
      <Typography variant="strong">{strings.openToWork}</Typography>
      {roles ? <Typography variant="caption">{fill(strings.wantedRoles, { roles })}</Typography> : null}
    </View>
  );
}

/**
 * The ring is 96 + 2 * 4 = 104 high and is pulled up by 96 / 2 + 4 = 52, so its centre lies on the
 * lower edge of the cover. The same 52 as radius makes it round. The name may shrink, so that a
 * long one wraps and leaves room for the badge.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: P.surface },
  body: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  ring: {
    alignSelf: 'flex-start',
    marginTop: -(AVATAR_SIZE / 2 + RING),
    padding: RING,
    borderRadius: AVATAR_SIZE / 2 + RING,
    backgroundColor: P.white,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  nameText: { flexShrink: 1, textTransform: 'uppercase' },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  open: {
    alignSelf: 'flex-start',
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 14,
    backgroundColor: P.surfaceAlt,
  },
});
