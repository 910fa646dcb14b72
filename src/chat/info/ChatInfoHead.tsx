/*
 * Draws the top of a chat's info: picture and name, shared media, settings, then rows that differ
 * for a group and for one person. `ChatInfoHead` works out the other person once, and the rows
 * about that person hang on the result, so saved messages outside a group get neither kind of
 * rows. What the rows show comes from `room` and the set of locked rooms, not from copies held
 * here. Safety actions are handed up through `onSafety`, since the sheet for them is drawn by the
 * parent.
 */
import type { ReactElement } from 'react';

import { ephemeralLabel } from '@/chat/core/ephemeralLabel';
import { useLockedRooms } from '@/chat/core/lock/lockedRooms';
import { lockRoom } from '@/chat/core/lock/lockRoom';
import { RemoveLockGate } from '@/chat/core/lock/RemoveLockGate';
import { groupStrings } from '@/chat/groups/groupStrings';
import { useInviteLink } from '@/chat/groups/useInviteLink';
import { isRoomAdmin, peerOf, type RoomDetail } from '@/chat/room/history/RoomDetail';
import { getName } from '@/core/format/names';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { openProfile } from '@/social/post/postNavigation';
import type { SafetyTarget } from '@/social/safety/SafetyTarget';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { CommonGroups } from './CommonGroups';
import { EphemeralSheet } from './EphemeralSheet';
import { infoStrings } from './infoStrings';
import { roomChanges } from './roomChanges';
import { roomChoices } from './roomChoices';
import { SharedStrip } from './SharedStrip';
import { ChatWallpaper } from './wallpaper/ChatWallpaper';

interface Props {
  /**
   * May be built from a list's summary, in which case `userList` holds one person at most and the
   * settings are mere defaults. The `settings` slot exists to keep those defaults from being drawn
   * as if they were known.
   */
  room: RoomDetail;
  /**
   * Tells the other person of a direct chat from the member, and decides in a group whether the
   * invite row is shown.
   */
  meId: string;
  isGroup: boolean;
  /** What stands in the settings' place until they are known. */
  settings?: ReactElement;
  onSafety: (target: SafetyTarget) => void;
}

/** All of a chat's info but a group's members, who follow as rows. */
export function ChatInfoHead({ room, meId, isGroup, settings, onSafety }: Props) {
  const common = useStrings();
  // Undefined for a group and for saved messages. The username, the common groups and the profile
  // and block rows all need it, so they drop out together.
  const peer = isGroup || room.isSaved ? undefined : peerOf(room, meId);
  // `isGroup` is tested first and wins over `isSaved`. A direct chat has no name of its own to
  // show here, so it takes the other person's.
  const name = isGroup ? room.name : room.isSaved ? common.chatSavedMessages : getName(peer);
  const members = usePack(groupStrings).chatMembers;

  return (
    <View>
      <View style={styles.hero}>
        <UserAvatar
          image={isGroup ? room.avatar : peer?.avatarUrl}
          standIn={isGroup ? 'group' : 'user'}
          size={104}
        />
        <Typography role="heading" variant="title" center numberOfLines={2}>
          {name ?? ''}
        </Typography>
        {isGroup && <Typography color="mute">{`${room.userList.length} ${members}`}</Typography>}
        {peer?.username ? <Typography color="mute">{`@${peer.username}`}</Typography> : null}
        {isGroup && room.description ? <Typography center>{room.description}</Typography> : null}
      </View>
      <SharedStrip roomId={room.id} />
      {settings ?? <ChatSettings room={room} isGroup={isGroup} />}
      {isGroup && <GroupRows room={room} meId={meId} onSafety={onSafety} />}
      {peer && (
        <>
          <CommonGroups roomId={room.id} />
          <PeerRows
            onProfile={() => openProfile(peer.id)}
            isBlocked={room.blockedByMe}
            onSafety={() =>
              onSafety({
                kind: 'user',
                id: peer.id,
                username: peer.username,
                blockedByMe: room.blockedByMe,
              })
            }
          />
        </>
      )}
    </View>
  );
}

/**
 * The two switches keep no state of their own: mute shows `room.isMuted` and lock shows whether
 * the room is in the locked set. What they display therefore follows those sources and not the
 * tap, and a new switch should be wired in the same way.
 */
function ChatSettings({ room, isGroup }: Pick<Props, 'room' | 'isGroup'>) {
  const common = useStrings();
  const strings = usePack(infoStrings);
  const durations = useSheet();
  const lockRemoval = useSheet();
  const isLocked = useLockedRooms().has(room.id);
  // `attempt` gets both the field as it should look and the work that sends it, so the two must
  // carry the same `isMuted`. A rejection has to end here, in a toast, because `void` leaves no
  // caller to catch it.
  const mute = (isMuted: boolean) =>
    void roomChanges
      .attempt(room.id, { isMuted }, () => roomChoices.muted.choose(room.id, isMuted))
      .catch(() => toast.show(common.chatSettingFailed));
  const lock = useSubmit(() => lockRoom(room.id));

  return (
    <BrandSection>
      <BrandRow
        icon="bell-off"
        label={strings.muteChat}
        toggle={{ value: room.isMuted, onValueChange: mute }}
      />
      <BrandRow
        icon="image"
        label={strings.sharedContent}
        onPress={() => navigate(screens.chatSharedContent, { roomId: room.id })}
      />
      <BrandRow
        icon="star"
        label={strings.starred}
        onPress={() => navigate(screens.chatStarred, { roomId: room.id, isGroup })}
      />
      <BrandRow
        icon="droplet"
        label={strings.wallpaper}
        right={
          <View style={styles.swatch}>
            <ChatWallpaper id={room.wallpaper} />
          </View>
        }
        onPress={() => navigate(screens.chatWallpaper, { roomId: room.id, current: room.wallpaper })}
      />
      <BrandRow
        icon="clock"
        label={strings.ephemeral}
        value={ephemeralLabel(room.ephemeralSeconds, common)}
        onPress={durations.open}
      />
      <BrandRow
        icon="lock"
        label={common.chatLockPrompt}
        toggle={{
          value: isLocked,
          // Locking is submitted directly, while unlocking only opens `RemoveLockGate`. Opening
          // the gate changes nothing in the locked set, so the switch still reads as on while the
          // gate is up, and closing it without removing the lock leaves it that way.
          onValueChange: (wanted) => (wanted ? lock.submit() : lockRemoval.open()),
        }}
      />
      <EphemeralSheet sheet={durations} room={room} />
      {lockRemoval.visible && <RemoveLockGate roomId={room.id} onClose={lockRemoval.close} />}
    </BrandSection>
  );
}

/**
 * Only an admin sees the invite row; settings, details and reporting are there for each member.
 * The title comes last because the parent's list draws the member rows right below this head, so
 * anything added after it would stand between the title and its rows.
 */
function GroupRows({ room, meId, onSafety }: Omit<Props, 'isGroup' | 'settings'>) {
  const strings = usePack(infoStrings);
  const texts = usePack(groupStrings);
  // Called for members who are no admins as well, since a hook must run on each render. Only the
  // row that submits it is conditional.
  const invite = useInviteLink(room.id, room.name);
  const { id, name, avatar, description } = room;

  return (
    <>
      <BrandSection>
        {isRoomAdmin(room, meId) && (
          <BrandRow
            icon="link-2"
            label={texts.inviteLink}
            sub={texts.inviteLinkSub}
            onPress={() => invite.submit()}
          />
        )}
        <BrandRow
          icon="settings"
          label={texts.groupSettings}
          onPress={() => navigate(screens.groupAdmin, { roomId: id })}
        />
        <BrandRow
          icon="users"
          label={strings.membersAndDetails}
          onPress={() => navigate(screens.groupInfoScreen, { roomId: id })}
        />
        <BrandRow
          danger
          icon="flag"
          label={strings.reportGroup}
          onPress={() => onSafety({ kind: 'group', id, name, avatar, description })}
        />
      </BrandSection>
      <Typography role="heading" variant="heading" style={styles.membersTitle}>
        {texts.membersTitle}
      </Typography>
    </>
  );
}

interface PeerProps {
  isBlocked: boolean;
  onProfile: () => void;
  onSafety: () => void;
}

/**
 * One row serves both blocking and unblocking. `isBlocked` changes just its label, while the press
 * takes the same way in both cases, and the caller puts the current state into the target as
 * `blockedByMe`.
 */
function PeerRows({ isBlocked, onProfile, onSafety }: PeerProps) {
  const strings = usePack(infoStrings);
  return (
    <BrandSection>
      <BrandRow icon="user" label={strings.viewProfile} onPress={onProfile} />
      <BrandRow
        danger
        icon="slash"
        label={isBlocked ? strings.unblock : strings.blockOrReport}
        onPress={onSafety}
      />
    </BrandSection>
  );
}

/**
 * `ChatWallpaper` fills its parent absolutely and brings no size of its own. The swatch therefore
 * sets a fixed 36 by 36, and `overflow: 'hidden'` cuts the wallpaper to the rounded corners.
 */
const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: 6, paddingBottom: 16 },
  swatch: {
    width: 36,
    height: 36,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: P.edge,
    overflow: 'hidden',
  },
  membersTitle: { marginTop: 16, marginBottom: 4 },
});
