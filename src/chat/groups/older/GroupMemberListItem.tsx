/*
 * Draws one group member with picture, name, roles and handle, and gives the owner a way to the
 * member's sheet. Pressing the row or the handle opens that sheet, while pressing the name goes to
 * the profile. The sheet is mounted inside the row only while the stored id matches the member
 * shown.
 */
import { useState } from 'react';

import { useFirebaseUser } from '@/chat/documents/chatProfiles';
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { dotted } from '@/core/format/dotted';
import type { User } from '@/core/user/User';
import { usePack } from '@/i18n/usePack';
import { openProfile } from '@/social/post/postNavigation';
import { Touchable } from '@/ui/buttons/Touchable';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { Pressable, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { GroupMemberBottomSheet } from './GroupMemberBottomSheet';
import { olderGroupStrings } from './olderGroupStrings';

interface Props {
  item: User;
  room: RoomDetail;
  /** Only the group's owner acts on members, and not on themselves. */
  mayAct: boolean;
}

export function GroupMemberListItem({ item, room, mayAct }: Props) {
  const strings = usePack(olderGroupStrings);
  // The dot needs online to be exactly true, so a profile that is absent or says nothing about it
  // shows no dot.
  const { firebaseUser } = useFirebaseUser(item.id);
  // By id, because a recycled row is given another member.
  const [openId, setOpenId] = useState<string>();
  // If the sheet was opened for member 4 and the row is then given member 9, the ids differ and no
  // sheet appears for 9.
  const open = () => setOpenId(item.id);
  const { firstName, lastName, username, avatarUrl } = item;
  // Either name part is enough to use the full name. The username stands in only when both are
  // missing or empty.
  const name = firstName || lastName ? `${firstName ?? ''} ${lastName ?? ''}` : (username ?? '');
  // A role that is not held is passed as false. An owner who is also in adminIds gets both roles,
  // admin first.
  const roles = dotted(
    room.adminIds.includes(item.id) && strings.admin_role,
    room.ownerId === item.id && strings.owner_role,
  );

  // Without mayAct both the row and the handle are disabled, but the name still links to the
  // profile. The handle repeats the row's press with a label of its own, as the row itself has the
  // role none.
  return (
    <Pressable role="none" disabled={!mayAct} onPress={open} style={styles.row}>
      <View>
        <UserAvatar image={avatarUrl} imageHD={avatarUrl} size={40} />
        {firebaseUser?.online === true && <View testID="online" style={styles.dot} />}
      </View>
      <View style={styles.names}>
        <View style={styles.nameLine}>
          <Touchable role="link" hitSlop={6} onPress={() => openProfile(item.id)} style={styles.name}>
            <Typography variant="strong" numberOfLines={1}>
              {name}
            </Typography>
          </Touchable>
          {roles ? (
            <Typography variant="caption" color="accent">
              {roles}
            </Typography>
          ) : null}
        </View>
        <Pressable
          disabled={!mayAct}
          accessibilityLabel={`@${username ?? ''}`}
          onPress={open}
          style={styles.handle}
        >
          <Typography variant="caption" numberOfLines={1}>{`@${username ?? ''}`}</Typography>
        </Pressable>
      </View>
      {openId === item.id && (
        <GroupMemberBottomSheet item={item} room={room} onClose={() => setOpenId(undefined)} />
      )}
    </Pressable>
  );
}

/**
 * The dot's radius is half its width of 12, which makes it a circle, and the white border sets it
 * off from the picture.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  dot: {
    position: 'absolute',
    end: -1,
    bottom: -1,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: P.white,
    backgroundColor: '#E9446A',
  },
  names: { flex: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  handle: { minHeight: 24, justifyContent: 'center' },
});
