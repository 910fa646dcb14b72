/*
 * Shows one group, with its members as list rows and everything else in the list's header. The
 * screen takes the room id from the route, loads the room, and passes it down once it is there.
 * The role checks are made beside the list and travel down as flags, so the header and the rows do
 * not work them out themselves. Adding and editing open sheets next to the list, while reporting
 * and leaving are handled within the header.
 */
import { useRef, useState } from 'react';

import { leaveGroup } from '@/chat/groups/groupChanges';
import { groupStrings } from '@/chat/groups/groupStrings';
import { useRoomDetail } from '@/chat/info/roomChanges';
import { isRoomAdmin, type RoomDetail } from '@/chat/room/history/RoomDetail';
import { readFailure } from '@/core/http/readFailure';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Divider } from '@/ui/Divider';
import { UIImage } from '@/ui/images/UIImage';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { ReadingList } from '@/ui/list/ReadingList';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/overlays/ConfirmModal';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { AddMemberBottomSheet } from './AddMemberBottomSheet';
import { EditGroupBottomSheet } from './EditGroupBottomSheet';
import { GroupMemberListItem } from './GroupMemberListItem';
import { olderGroupStrings } from './olderGroupStrings';
import { ReportGroupBottomSheet } from './ReportGroupBottomSheet';

/** A group's members and details, and the one place to add members. */
export function GroupInfoScreen() {
  // The screen's own scrolling is turned off because the member list scrolls. Keying the content
  // by group id gives another group fresh state, so a sheet left open for one does not carry over
  // to the next.
  const strings = usePack(olderGroupStrings);
  const { roomId } = useRouteParams(screens.groupInfoScreen);
  const room = useRoomDetail(roomId);
  return (
    <BrandScreen title={strings.groupDetails} scroll={false}>
      <Loaded source={room}>{(group) => <GroupInfo key={group.id} room={group} />}</Loaded>
    </BrandScreen>
  );
}

function GroupInfo({ room }: { room: RoomDetail }) {
  const meId = useCurrentUser()?.id ?? '';
  const clearOfBar = useClearOfSystemBar(styles.content);
  // Both sheets are kept here rather than in the header, which receives only the functions that
  // open them.
  const addition = useSheet();
  const edit = useSheet();

  // Rows also read the room's admins and owner, so extraData makes them redraw when the room
  // changes even if userList is the same array. Acting on members belongs to the owner alone: if
  // the owner is 5, their view gives true for member 8 and false for their own row, and another
  // viewer gets false throughout. Editing is a separate right, decided by isRoomAdmin.
  return (
    <>
      <ReadingList
        data={room.userList}
        keyExtractor={({ id }) => id}
        extraData={room}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={clearOfBar}
        ListHeaderComponent={
          <GroupHead
            room={room}
            mayEdit={isRoomAdmin(room, meId)}
            isOwner={room.ownerId === meId}
            onAdd={addition.open}
            onEdit={edit.open}
          />
        }
        renderItem={({ item }) => (
          <GroupMemberListItem item={item} room={room} mayAct={room.ownerId === meId && item.id !== meId} />
        )}
      />
      <AddMemberBottomSheet visible={addition.visible} room={room} onClose={addition.close} />
      <EditGroupBottomSheet visible={edit.visible} roomInfo={room} onClose={edit.close} />
    </>
  );
}

/**
 * The flag mayEdit shows both the edit button and the link for adding members. isOwner changes
 * nothing in the header itself and is passed on to GroupActs.
 */
interface HeadProps {
  room: RoomDetail;
  mayEdit: boolean;
  isOwner: boolean;
  onAdd: () => void;
  onEdit: () => void;
}

/**
 * The avatar is used twice, as the wide cover and as the round portrait over its lower edge. A
 * missing name leaves an empty heading, while a missing or empty description leaves out its line
 * altogether. The member count is the length of userList, so it always agrees with the rows below.
 */
function GroupHead({ room, mayEdit, isOwner, onAdd, onEdit }: HeadProps) {
  const strings = usePack(olderGroupStrings);
  return (
    <View>
      <UIImage source={{ uri: room.avatar }} standIn="group" style={styles.cover} />
      <View style={styles.portrait}>
        <UserAvatar image={room.avatar} standIn="group" size={80} style={styles.picture} />
        {mayEdit && (
          <IconButton
            icon="edit-2"
            variant="primary"
            size={18}
            label={strings.edit_group}
            onPress={onEdit}
            style={styles.edit}
          />
        )}
      </View>
      <Typography role="heading" variant="title" center>
        {room.name ?? ''}
      </Typography>
      {room.description ? (
        <Typography center color="mute">
          {room.description}
        </Typography>
      ) : null}
      <Divider />
      <BrandRow
        icon="image"
        label={strings.media}
        onPress={() => navigate(screens.mediaFileAndLinkScreen, { roomInfo: room })}
      />
      {/* Below the members, it would be a thousand rows away in a large group. */}
      <GroupActs room={room} isOwner={isOwner} />
      <Divider />
      <View style={styles.members}>
        <Typography role="heading" variant="heading">
          {`${strings.gMem}: ${room.userList.length}`}
        </Typography>
        {mayEdit && <TextButton title={strings.addMembers} onPress={onAdd} />}
      </View>
    </View>
  );
}

/**
 * Leaving takes two steps: the button only shows the question, and the submission starts from its
 * yes button. isOwner picks the wording of the button and the question and is also handed to
 * leaveGroup, so what is asked and what is done rest on the same flag. An owner is asked about
 * deleting the group, with an extra line, and others about leaving it.
 */
function GroupActs({ room, isOwner }: { room: RoomDetail; isOwner: boolean }) {
  const common = useStrings();
  const strings = usePack(olderGroupStrings);
  const texts = usePack(groupStrings);
  // Empty until the modal is mounted, which is why the press uses optional chaining.
  const question = useRef<ConfirmModalHandle>(null);
  const [isReporting, setReporting] = useState(false);
  // A failure leaves the member here without a word.
  const { submit: handleLeaveConversation, busy } = useSubmit(
    () => leaveGroup(room.id, isOwner),
    (error) => console.warn('Leaving a group failed:', readFailure(error).message),
  );

  return (
    <View style={styles.acts}>
      <BrandButton variant="ghost" title={strings.reportGroup} onPress={() => setReporting(true)} />
      <BrandButton
        variant="danger"
        loading={busy}
        title={isOwner ? texts.deleteGroup : texts.leaveGroup}
        onPress={() => question.current?.show()}
      />
      <ConfirmModal
        ref={question}
        message={isOwner ? texts.chatDeleteGroup : texts.title_leave_group}
        submessage={isOwner ? strings.deleteForAll : undefined}
        yesTitle={isOwner ? common.delete : texts.leave}
        noTitle={common.cancel}
        onPressYes={handleLeaveConversation}
      />
      <ReportGroupBottomSheet isVisible={isReporting} room={room} onClose={() => setReporting(false)} />
    </View>
  );
}

/**
 * The numbers depend on one another. A cover 344 wide is 164 high, and the portrait row is pulled
 * up by 44, so 44 of the portrait's 80 lie over the cover and 36 below it. Its radius of 40 is
 * half its size, which makes it round. The edit button starts 22 past the centre, within the
 * portrait's half width of 40, so a new portrait size means new values for all of these.
 */
const styles = StyleSheet.create({
  content: { padding: 16 },
  cover: { aspectRatio: 86 / 41, borderRadius: 16 },
  portrait: { alignItems: 'center', marginTop: -44, marginBottom: 8 },
  // Without a radius of its own, the theme would give so thick a border a card's corners.
  picture: { borderWidth: 4, borderRadius: 40, borderColor: P.bg },
  edit: { position: 'absolute', start: '50%', bottom: -8, marginStart: 22 },
  members: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  acts: { gap: 12, paddingVertical: 12 },
});
