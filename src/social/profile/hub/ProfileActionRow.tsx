/*
 * Offers the three things a viewer can do with another member: follow, message and share. The
 * label and colour of the first button come from the user prop alone, while useProfileActions does
 * the work and reports when it is busy. A new follow state therefore shows once the parent passes
 * a changed user.
 */
import type { Member } from '@/core/user/Member';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { profileStrings } from '@/social/profile/profileStrings';
import { shareProfile } from '@/social/profile/shareProfile';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { useProfileActions } from './useProfileActions';

const FOLLOW_BLUE = '#1A73E8';

/** Follow, message and share, on another member's profile. */
export function ProfileActionRow({ user }: { user: Member }) {
  const common = useStrings();
  const strings = usePack(profileStrings);
  const { follow, message } = useProfileActions(user);
  // Only a member who is neither followed nor asked gets the blue button with white text; a
  // pending request already looks as quiet as a finished follow.
  const invites = !user.isFollowed && !user.isRequested;
  const pending = user.isRequested ? strings.pvRequested : common.title_follow;
  // Followed wins over requested: with both flags set the label is pvFollowed, with isRequested
  // alone pvRequested, with neither the plain follow title.
  const state = user.isFollowed ? strings.pvFollowed : pending;

  return (
    <View style={styles.row}>
      <Touchable
        hitSlop={6}
        aria-busy={follow.busy}
        disabled={follow.busy}
        onPress={() => follow.submit()}
        style={[
          styles.button,
          styles.wide,
          invites && { backgroundColor: FOLLOW_BLUE, borderColor: FOLLOW_BLUE },
        ]}
      >
        <Typography variant="strong" color={invites ? 'white' : 'ink'} numberOfLines={1}>
          {state}
        </Typography>
      </Touchable>
      <Touchable
        hitSlop={6}
        disabled={message.busy}
        onPress={() => message.submit()}
        style={[styles.button, styles.wide]}
      >
        <Typography variant="strong" numberOfLines={1}>
          {strings.pfMessage}
        </Typography>
      </Touchable>
      <Touchable
        hitSlop={6}
        accessibilityLabel={strings.pfShareProfile}
        onPress={() => void shareProfile(user)}
        style={styles.button}
      >
        <Icon name="share-2" size={18} color={P.ink} />
      </Touchable>
    </View>
  );
}

/**
 * The 34 point minimum plus a hitSlop of 6 on each side gives a touch area of about 46. The two
 * wide buttons share the width that the share button leaves.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: {
    minWidth: 34,
    minHeight: 34,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surface,
  },
  wide: { flex: 1 },
});
