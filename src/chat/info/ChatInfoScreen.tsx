/*
 * Settles a chat's lock first, then loads the chat and lists its info. `ChatInfo` mounts only once
 * the room counts as open, so its detail is not requested from here while the lock still stands.
 * `ChatInfo` holds the loaded room and the current safety target, and `InfoList` draws the head
 * with one row per member of a group below it. A safety row sets the target, which opens the
 * sheet, and a block made there is noted in `roomChanges`.
 */
import { type ReactElement, useState } from 'react';

import { ChatLockGate } from '@/chat/core/lock/ChatLockGate';
import { lockedRooms } from '@/chat/core/lock/lockedRooms';
import { isRoomAdmin, type RoomDetail } from '@/chat/room/history/RoomDetail';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import type { User } from '@/core/user/User';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad, withFields } from '@/lib/useLoad';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { SafetySheet } from '@/social/safety/SafetySheet';
import type { SafetyTarget } from '@/social/safety/SafetyTarget';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { ReadingList } from '@/ui/list/ReadingList';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';

import { ChatInfoHead } from './ChatInfoHead';
import { infoStrings } from './infoStrings';
import { MemberRow } from './MemberRow';
import { roomChanges, useRoomDetail } from './roomChanges';

/** A locked chat shows nothing of itself here either, unless the member comes from its open room. */
export function ChatInfoScreen() {
  const strings = useStrings();
  const { roomId, isUnlocked = false } = useRouteParams(screens.chatInfo);
  // Holds the room's id and not a plain flag, so that a pass counts for one room only: with '501'
  // open, a change of the route to '510' makes `isOpen` false and the lock is looked up again.
  const [openId, setOpenId] = useState<string>();
  // What the member has open stays so, and is not asked about again.
  const isOpen = isUnlocked || openId === roomId;
  const isLocked = useLoad(isOpen ? null : [roomId], async () => (await lockedRooms()).has(roomId)).data;
  // Setting state while rendering is allowed for a component's own state, and React then renders
  // again at once. It cannot loop, as `isOpen` is true from then on. The test is for `false`
  // itself because undefined means that the answer is not there yet, and then neither the chat nor
  // the gate may be drawn.
  if (!isOpen && isLocked === false) setOpenId(roomId);

  // The key mounts a fresh `ChatInfo` for another room, so a safety target picked in the last one
  // is not carried over.
  if (isOpen) return <ChatInfo key={roomId} />;
  return isLocked ? (
    <ChatLockGate strings={strings} onUnlock={() => setOpenId(roomId)} onBack={goBack} />
  ) : null;
}

/**
 * While `isWhole` is false the room stems from a list and its settings are defaults. A `Loaded`
 * without data then takes their place, so the switches cannot show or change values that are not
 * known.
 */
function ChatInfo() {
  const strings = usePack(infoStrings);
  const { roomId, isGroup, room: given } = useRouteParams(screens.chatInfo);
  const room = useRoomDetail(roomId, given);
  const [target, setTarget] = useState<SafetyTarget>();

  return (
    <BrandScreen title={isGroup ? strings.groupInfo : strings.chatInfo} scroll={false}>
      <Loaded source={room}>
        {(detail) => (
          <InfoList
            room={detail}
            isGroup={isGroup}
            settings={
              room.isWhole ? undefined : (
                <Loaded source={withFields(room, { data: undefined })}>{() => null}</Loaded>
              )
            }
            onSafety={setTarget}
          />
        )}
      </Loaded>
      <SafetySheet
        target={target}
        onClose={() => setTarget(undefined)}
        onBlockChange={(blockedByMe) => {
          // In a group the target is a member or the group itself, whereas `blockedByMe` on a room
          // speaks of the other person in a direct chat.
          if (!isGroup) roomChanges.note(roomId, { blockedByMe });
        }}
      />
    </BrandScreen>
  );
}

interface ListProps {
  room: RoomDetail;
  isGroup: boolean;
  /** What stands in the settings' place until they are known. */
  settings?: ReactElement;
  onSafety: (target: SafetyTarget) => void;
}

/**
 * A direct chat passes an empty list, which leaves just the head. The owner and admin ids go into
 * `extraData` because a row's admin mark depends on them and not on the member item.
 */
function InfoList({ room, isGroup, settings, onSafety }: ListProps) {
  const meId = useCurrentUser()?.id ?? '';
  const clearOfBar = useClearOfSystemBar(styles.content);
  const openSafety = ({ id, username }: User) => onSafety({ kind: 'user', id: String(id), username });

  return (
    <ReadingList
      data={isGroup ? room.userList : []}
      keyExtractor={({ id }) => id}
      extraData={[room.ownerId, room.adminIds]}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={clearOfBar}
      ListHeaderComponent={
        <ChatInfoHead room={room} meId={meId} isGroup={isGroup} settings={settings} onSafety={onSafety} />
      }
      renderItem={({ item, index }) => (
        <MemberRow
          member={item}
          isMe={item.id === meId}
          isAdmin={isRoomAdmin(room, item.id)}
          isFirst={index === 0}
          onLongPress={openSafety}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ content: { padding: 16 } });
