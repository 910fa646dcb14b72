/*
 * Shows one chat, private or group, behind its lock. The group screen first picks between a chat
 * handed over in the route, a group whose id is not a number, and a numbered room. ChatRoom then
 * waits until the locks are read, the room is open and a user is signed in before it mounts
 * OpenRoom. That creates one room object and passes it to the header, list, foot and panels, which
 * share it.
 */
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { chatTheme } from '@/chat/core/chatTheme';
import { ChatLockGate } from '@/chat/core/lock/ChatLockGate';
import { lockedRooms, useLockedRooms } from '@/chat/core/lock/lockedRooms';
import { DocumentGroupRoom } from '@/chat/direct/room/DocumentGroupRoom';
import { StoredGroup } from '@/chat/direct/room/StoredGroup';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useStrings } from '@/i18n/useStrings';
import { readNumber } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { useUntold } from '@/lib/useUntold';
import { useIsLockCover } from '@/navigation/appLock';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { StyleSheet, View } from '@/ui/primitives';

import { forgetWanted, useWantedMessage } from './actions/wantedMessage';
import { AttachmentPickers } from './attachments/AttachmentPickers';
import { enterRoom } from './createRoom';
import { PinnedBar, ScheduledBar } from './frame/RoomBars';
import { RoomFoot } from './frame/RoomFoot';
import { RoomHeader } from './frame/RoomHeader';
import { RoomPanel } from './frame/RoomPanel';
import { RoomWallpaper } from './frame/RoomWallpaper';
import { MessageList } from './list/MessageList';
import { openRoom, showRoom } from './openRoom';

export const PrivateChatScreen = () => <ChatRoom isGroup={false} />;

export function GroupChatScreen() {
  const params = useRouteParams(screens.GroupChatMessage);
  // Keyed by id, so another chat on the same route starts with fresh state.
  if ('chat' in params) return <DocumentGroupRoom key={params.chat.id} chat={params.chat} />;
  // The main API numbers its rooms.
  const storedId = readNumber(params.idRoom) === undefined && String(params.idRoom);
  const room = <ChatRoom isGroup />;
  // An idRoom of 512 makes storedId false and gives the plain room. An id that is no number goes
  // to StoredGroup, which gets the plain room as its alternative.
  return storedId ? <StoredGroup key={storedId} id={storedId} otherwise={room} /> : room;
}

/** Until the lock is open there is no room at all, so nothing is drawn, loaded or marked read. */
function ChatRoom({ isGroup }: { isGroup: boolean }) {
  const strings = useStrings();
  const { idRoom, callback } = useRouteParams(screens.chatMessages);
  const roomId = String(idRoom);
  const meId = useCurrentUser()?.id;
  const isFocused = useIsFocused();
  // The locks are known once they have been read.
  const locks = useLoad([roomId], async () => Boolean(await lockedRooms()));
  const isLocked = useLockedRooms().has(roomId);
  // Lasts as long as this screen is mounted, so a locked room asks again on the next visit.
  const [hasUnlocked, setUnlocked] = useState(false);
  // A lock that is set on a screen above holds when the member comes back.
  if (hasUnlocked && !isLocked) setUnlocked(false);
  const isOpen = !isLocked || hasUnlocked;

  useOnUnmount(callback);
  // A wanted message may still be waiting here if the member turned back at the lock. Left in
  // place, it would steer the next visit.
  useOnUnmount(() => forgetWanted(roomId));

  return (
    <View style={styles.screen}>
      {locks.data && !isOpen && isFocused && (
        <ChatLockGate strings={strings} onUnlock={() => setUnlocked(true)} onBack={goBack} />
      )}
      {locks.data && isOpen && meId ? (
        <OpenRoom key={`${meId}:${roomId}`} roomId={roomId} meId={meId} isGroup={isGroup} />
      ) : null}
    </View>
  );
}

/**
 * The parent keys this by user and room, so a change of either mounts it anew. That is why the
 * room can be created once from the first props.
 */
function OpenRoom({ roomId, meId, isGroup }: { roomId: string; meId: string; isGroup: boolean }) {
  const { bottom } = useSafeAreaInsets();
  const [room] = useState(() => enterRoom(roomId, meId, isGroup));
  // Runs while mounted, even with another screen on top; what openRoom returns is the cleanup.
  useEffect(() => openRoom(room), [room]);
  // Whoever cannot pass the lock has seen nothing of what arrives beneath it.
  const isCovered = useIsLockCover();
  // Showing is narrower than opening: it needs focus and no app lock above. The callback is
  // memoised because useFocusEffect runs again whenever it gets a new function.
  useFocusEffect(useCallback(() => (isCovered ? undefined : showRoom(room)), [room, isCovered]));
  useUntold(room.failures);
  useWantedMessage(room);

  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} style={styles.fill}>
      <RoomHeader room={room} />
      <PinnedBar room={room} />
      <View style={styles.fill}>
        <RoomWallpaper room={room} />
        <MessageList room={room} />
        <ScheduledBar room={room} />
        <RoomFoot room={room} />
      </View>
      <AttachmentPickers room={room} />
      <RoomPanel room={room} />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: chatTheme.bg }, fill: { flex: 1 } });
