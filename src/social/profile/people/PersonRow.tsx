/*
 * Draws one member with picture, name, handle, badges and a button that the caller supplies. The
 * small picture is the thumbnail, or the full one where there is no thumbnail, and the full one is
 * what opens large. What the button does is left to the caller; the row just withholds it where it
 * would act on the signed-in member.
 */
import type { ReactNode } from 'react';

import { useIsOwnProfile } from '@/core/format/isOwnProfile';
import { getName } from '@/core/format/names';
import type { Member } from '@/core/user/Member';
import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { MemberBadges } from '@/ui/marks/MemberBadges';
import { Pressable, StyleSheet, Text, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

interface Props {
  member: Member;
  /** Unless given, the member's display name. */
  name?: string;
  /** Drawn on the picture's lower corner. */
  emoji?: string;
  /** The row's button. The signed-in member's own row has none. */
  action: ReactNode;
}

/** A member in a list: the picture opens large, the rest opens the profile. */
export function PersonRow({ member, name = getName(member), emoji, action }: Props) {
  const isMe = useIsOwnProfile(member.id);
  // Shared by the row and the emoji badge. As the badge repeats what the row already offers, it is
  // kept out of the accessibility tree and the focus order, and the profile is announced once.
  const open = () => push(screens.profileHubView, { userId: member.id });

  return (
    <View style={styles.row}>
      <View>
        <UserAvatar
          image={member.avatarThumbnailUrl ?? member.avatarUrl}
          imageHD={member.avatarUrl}
          size={50}
        />
        {emoji ? (
          <Pressable accessible={false} tabIndex={-1} role="none" onPress={open} style={styles.badge}>
            <Text style={styles.emoji}>{emoji}</Text>
          </Pressable>
        ) : null}
      </View>
      <ListRow
        title={name}
        subtitle={member.username && `@${member.username}`}
        badges={<MemberBadges member={member} />}
        action={isMe ? null : action}
        onPress={open}
        style={styles.body}
      />
    </View>
  );
}

/**
 * The badge is a circle, 22 wide with a radius of 11, and stands 4 beyond the picture's edges. Its
 * place is given by end and not right, so it changes sides in right-to-left languages.
 */
const styles = StyleSheet.create({
  row: { gap: 12, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center' },
  body: { flex: 1 },
  badge: {
    position: 'absolute',
    end: -4,
    bottom: -4,
    width: 22,
    height: 22,
    borderWidth: 1,
    borderColor: P.black,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.white,
  },
  emoji: { fontSize: 12, lineHeight: 16, color: P.black },
});
