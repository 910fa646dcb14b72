/*
 * Shows one member with a link to their profile and two actions, changing their admin role and
 * removing them from the group. Each action has its own submission and disables the other's button
 * while it runs, so the two do not overlap. On success the sheet closes and a toast confirms it,
 * and on failure a toast appears and the sheet stays.
 */
import { removeMember, setGroupAdmin } from '@/chat/groups/groupChanges';
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { getName } from '@/core/format/names';
import type { User } from '@/core/user/User';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { openProfile } from '@/social/post/postNavigation';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { Sheet } from '@/ui/overlays/Sheet';
import { useMountedSheet } from '@/ui/overlays/useMountedSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { fixedGroupStrings } from './olderGroupStrings';

interface Props {
  item: User;
  room: RoomDetail;
  onClose: () => void;
}

/** What the owner may do with a member, without being asked again. */
export function GroupMemberBottomSheet({ item, room, onClose }: Props) {
  const strings = usePack(fixedGroupStrings);
  // Decides the button's title, the direction of the change and the toasts. With adminIds of 3 and
  // 7, member 7 is an admin, so the button sends false and takes the role away.
  const isAdmin = room.adminIds.includes(item.id);
  const { close, closeThen, props } = useMountedSheet(onClose);

  const toggle = useSubmit(
    async () => {
      // Awaited first, so a failure skips the close and the success toast. The toast afterwards
      // still uses isAdmin from before the change, which is why true means the role was removed.
      await setGroupAdmin(room, item.id, !isAdmin);
      close();
      toast.show(isAdmin ? strings.adminRemoved : strings.adminMade);
    },
    () => toast.show(isAdmin ? strings.removeAdminFailed : strings.makeAdminFailed),
  );
  const removal = useSubmit(
    async () => {
      await removeMember(room, item.id);
      // The row is gone, and this sheet with it. It must not open again if the member returns.
      onClose();
      toast.show(strings.removed);
    },
    () => toast.show(strings.removeFailed),
  );

  // The handle falls back from username to displayName, and with neither only the @ remains. The
  // profile is opened through closeThen, so the sheet is dismissed as part of going there.
  return (
    <Sheet {...props} closeOnBackdrop={false} label={getName(item)}>
      <View style={styles.content}>
        <UserAvatar image={item.avatarUrl ?? item.avatarThumbnailUrl} size={60} />
        <Touchable role="link" onPress={() => closeThen(() => openProfile(item.id))} style={styles.names}>
          <Typography variant="heading">{getName(item)}</Typography>
          <Typography color="mute">{`@${item.username ?? item.displayName ?? ''}`}</Typography>
        </Touchable>
        <BrandButton
          variant="ghost"
          title={isAdmin ? strings.removeAdmin : strings.makeAdmin}
          loading={toggle.busy}
          disabled={removal.busy}
          onPress={() => toggle.submit()}
          style={styles.button}
        />
        <BrandButton
          title={strings.removeMember}
          loading={removal.busy}
          disabled={toggle.busy}
          onPress={() => removal.submit()}
          style={styles.button}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 12, paddingBottom: 24 },
  names: { alignItems: 'center' },
  button: { alignSelf: 'stretch' },
});
